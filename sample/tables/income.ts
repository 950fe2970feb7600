import type { Sample } from '../types';

/** What comes in while the player's figures fight on their own. */
export const ChaptersCommonConfig: Sample<'ChaptersCommonConfig'> = {
  drop_times: 480,
  state_times: [0, 1, 30, 120],
  tips: '挂机收益积攒中，稍后再来领取',
};

export const DispatchBaseConfig: Sample<'DispatchBaseConfig'> = {
  intelligencemax: 2000,
  tips: '情报已满（%d/%d），继续领取将无法获得情报，是否领取？',
};
