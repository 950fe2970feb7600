import type { RewardEntry } from '../src/core/helpers/Util';
import { coins, ingots, item } from './entries';

/** What codes bring. A player gets each gift once, whichever of its codes he has. */
export const gifts: Readonly<Record<number, { name: string; rewards: readonly RewardEntry[] }>> = {
  1: { name: '新手礼包', rewards: [ingots(100), coins(50_000), item(200001, 10)] },
  2: { name: '粉丝礼包', rewards: [ingots(200), item(200012, 3)] },
  3: { name: '周年礼包', rewards: [ingots(300), item(200002, 20)] },
};

interface RedeemCode {
  gift: number;
  /** How many players can use it; everybody, if nothing is said. */
  uses?: number;
  isOver?: true;
}

export const codes: Readonly<Record<string, RedeemCode>> = {
  SANGUO666: { gift: 1 },
  SANGUO888: { gift: 1 },
  FENSI001: { gift: 2, uses: 1 },
  ZHOUNIAN: { gift: 3, isOver: true },
};
