/*
 * Keeps a player's place in the campaign: the stage, the waves beaten there and the next milestone
 * to be rewarded. Finished waves raise a counter, and refuseEarly compares it with the number that
 * the boss demands. The client gets the whole stage on entering, and just the counter after a
 * wave.
 */
import { chapterOf, demandsOf, fieldOf, landOf, lastStage, soldiersOf } from '../../sample/campaign';
import { MonstersConfig } from '../../sample/tables/fighters';
import { InstanceConfig } from '../../sample/tables/fighting';
import { MilestonesConfig } from '../../sample/tables/milestones';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { levelOf } from './character';

/**
 * Here target is the id of the next milestone, which moves on by one when its reward is taken.
 */
export const campaign = slice('campaign', () => ({ stage: 1, target: 1, waves: 0 }));

export const wavesToBoss = 5;
/** Behind the last stage no boss comes. */
const never = 999_999;
/**
 * One past lastStage is a valid stage: it means that all are beaten.
 */
const wavesOf = (stage: number): number => (stage > lastStage ? never : wavesToBoss);

/** Who comes in the waves of a stage. They grow with it. */
function monstersOf(stage: number): Sproto['monster_data'][] {
  return soldiersOf(stage).map((id, index) => {
    const { name, type, ms, actionid, head, skill, scale } = MonstersConfig[id]!;
    // Each further soldier has 25% more of the base, and each stage adds 20%. The second soldier
    // of stage 3 has 300 * 1.25 * 1.4 = 525.
    const hp = Math.round(300 * (1 + 0.25 * index) * (1 + 0.2 * (stage - 1)));
    return { id, name, type, level: stage, ms, actionid, head, skill: [...(skill ?? [])], scale, hp };
  });
}

export function tellStage(player: Player): void {
  const { stage, target, waves } = campaign(player);
  player.push('sc_raid_chapter_init_info', {
    cid: stage,
    chapterid: chapterOf(stage),
    sid: fieldOf(stage),
    killMonsterCount: waves,
    stageTargetId: target,
    bossNeedWave: wavesOf(stage),
    desc: landOf(stage),
    minunm: 2,
    maxnum: 4,
    waveMonsterId: monstersOf(stage),
    jbutton: InstanceConfig[stage]?.jbutton,
  });
}

/** Its boss comes to those who are ready for him. */
export function refuseEarly(player: Player): void {
  // The end of the campaign is checked first, so demands are looked up just for stages up to the
  // last.
  const { stage, waves } = campaign(player);
  if (stage > lastStage) player.refuse('已通关全部关卡');
  const { level } = demandsOf(stage);
  if (levelOf(player.actor) < level) player.refuse(`${level}级可挑战`);
  if (waves < wavesToBoss) player.refuse('击杀敌波数不足');
}

function tellWaves(player: Player): void {
  player.push('sc_raid_chapter_wave_data', { wave: campaign(player).waves });
}

/** The campaign: the stage that the player stands on, and the waves on its field. */
export const stage: Feature = {
  requests: {
    cs_raid_wave_complete(player, { killCount = 0 }) {
      const own = campaign(player);
      // A wave without kills does not count, but the client still gets the present number. The
      // counter may pass wavesToBoss, as the boss asks for at least that many.
      if (killCount > 0) own.waves++;
      tellWaves(player);
    },

    cs_raid_get_stageTarget_rewards(player, { stageTargetId }) {
      const own = campaign(player);
      const goal = MilestonesConfig[own.target];
      // Milestones are taken in order, since just the current target is accepted. The stage in the
      // condition must lie behind the player: condition 10 needs stage 11.
      if (!goal || stageTargetId !== own.target || own.stage <= goal.condition) return player.refuse('未达到条件');
      give(player, goal.reward);
      // Raised before it is returned, so the client learns the next target.
      return { stageTargetId: ++own.target };
    },

    /** The client challenges the bosses itself. */
    cs_raid_open_auto() {},
  },

  enter: tellStage,

  veteran(player) {
    const own = campaign(player);
    // Moves just those who still stand on the first stage, so progress beyond it is kept.
    if (own.stage === 1) Object.assign(own, { stage: 43, target: 8 });
  },

  commands: {
    stage(player, stage = 1) {
      // Stage 0 becomes 1, and too high a number becomes the place behind the last stage. The
      // waves start anew, as they belong to the stage left behind.
      Object.assign(campaign(player), { stage: Math.min(Math.max(1, stage), lastStage + 1), waves: 0 });
      tellStage(player);
    },
    // Without a number, just enough waves for the boss.
    waves(player, waves = wavesToBoss) {
      campaign(player).waves = waves;
      tellWaves(player);
    },
  },
};
