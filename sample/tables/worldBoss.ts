import { worldBoss } from '../dungeons/worldBoss';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

export const GlobalBossConfig: Sample<'GlobalBossConfig'> = {
  txt: '每小时10分、40分开启',
  box: [200_019],
  yuanbao: 50,
  protecttime: 30,
  boxlimit: 10,
};

const boss = {
  bossid: worldBoss.monster,
  showitem: [coins(50_000), item(200_018, 2)],
  rankingreward1: 6,
  rankingreward2: 5,
  rankingreward3: 4,
  rankingreward4: 3,
  rankingreward5: 1,
  rankingreward6: 2,
};

/** There is one kind, with one boss, who is found by his place in the row and by his number. */
export const GlobalBossCopyConfig: Sample<'GlobalBossCopyConfig'> = { 1: { 0: boss, 1: boss } };

const rewardsFor = (worth: number) => ({
  1: { id: 1, rank: 1, showitem: [ingots(100 * worth), coins(100_000 * worth), item(200_002, 5 * worth)] },
  2: { id: 2, rank: 2, showitem: [ingots(80 * worth), coins(80_000 * worth), item(200_002, 4 * worth)] },
  3: { id: 3, rank: 3, showitem: [ingots(60 * worth), coins(60_000 * worth), item(200_002, 3 * worth)] },
  4: { id: 4, rank: 10, showitem: [ingots(40 * worth), coins(40_000 * worth)] },
  5: { id: 11, rank: 999_999, showitem: [ingots(20 * worth), coins(20_000 * worth)] },
});

/** The longer the server has been open, the more he is worth. */
export const GlobalRankRewardConfig: Sample<'GlobalRankRewardConfig'> = {
  7: rewardsFor(1),
  30: rewardsFor(2),
  9999: rewardsFor(3),
};
