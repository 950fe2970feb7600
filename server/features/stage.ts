import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

export const campaign = slice('campaign', () => ({ stage: 1, target: 1, waves: 0 }));

export function tellStage(player: Player): void {
  const { stage, target, waves } = campaign(player);
  player.push('sc_raid_chapter_init_info', {
    cid: stage,
    chapterid: 1,
    sid: 1001 + ((stage - 1) % 3),
    killMonsterCount: waves,
    stageTargetId: target,
    bossNeedWave: 5,
    minunm: 2,
    maxnum: 4,
  });
}

/** The campaign: the stage that the player stands on. */
export const stage: Feature = { enter: tellStage };
