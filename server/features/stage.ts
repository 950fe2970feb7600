import { fieldOf, soldiersOf } from '../../sample/campaign';
import { MonstersConfig } from '../../sample/tables/fighters';
import { InstanceConfig } from '../../sample/tables/fighting';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

export const campaign = slice('campaign', () => ({ stage: 1, target: 1, waves: 0 }));

const wavesToBoss = 5;

/** Who comes in the waves of a stage. They grow with it. */
function monstersOf(stage: number): Sproto['monster_data'][] {
  return soldiersOf(stage).map((id, index) => {
    const { name, type, ms, actionid, head, skill, scale } = MonstersConfig[id]!;
    const hp = Math.round(300 * (1 + 0.25 * index) * (1 + 0.2 * (stage - 1)));
    return { id, name, type, level: stage, ms, actionid, head, skill: [...(skill ?? [])], scale, hp };
  });
}

export function tellStage(player: Player): void {
  const { stage, target, waves } = campaign(player);
  player.push('sc_raid_chapter_init_info', {
    cid: stage,
    chapterid: 1,
    sid: fieldOf(stage),
    killMonsterCount: waves,
    stageTargetId: target,
    bossNeedWave: wavesToBoss,
    minunm: 2,
    maxnum: 4,
    waveMonsterId: monstersOf(stage),
    jbutton: InstanceConfig[stage]?.jbutton,
  });
}

/** The campaign: the stage that the player stands on, and the waves on its field. */
export const stage: Feature = {
  requests: {
    cs_raid_wave_complete(player, { killCount = 0 }) {
      const own = campaign(player);
      if (killCount > 0) own.waves++;
      player.push('sc_raid_chapter_wave_data', { wave: own.waves });
    },
  },

  enter: tellStage,
};
