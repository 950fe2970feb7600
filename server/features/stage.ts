import type { Feature } from '../game/feature';
import { slice } from '../game/Player';

const campaign = slice('campaign', () => ({ stage: 1, target: 1, waves: 0 }));

/** The campaign: the stage that the player stands on. */
export const stage: Feature = {
  enter(player) {
    const { stage, target, waves } = campaign(player);
    player.push('sc_raid_chapter_init_info', {
      cid: stage,
      chapterid: 1,
      sid: 1001,
      killMonsterCount: waves,
      stageTargetId: target,
      bossNeedWave: 5,
      minunm: 2,
      maxnum: 4,
    });
  },
};
