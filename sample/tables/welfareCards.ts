/*
 * Holds the rewards of three cards, and those that the card for life gives by level. The latter
 * grow by 200 ingots with each step, so level 60, the third, brings 600.
 */
import { coins, ingots, item } from '../entries';
import { fashions } from '../looks';
import type { Sample } from '../types';
import { lifetimeCardId } from './payItems';

const [recruiting, campRecruiting, refining, breaking, sweeping] = [1001001, 1001012, 200002, 1001002, 200007];
/**
 * Found by name, so the name must match the one in `fashions` exactly; otherwise reading
 * `robe.item` throws as the module loads.
 */
const robe = fashions.find(({ name }) => name === '龙渊帝袍')!;

/** The monthly card, the greater one, and the greatest, for life. */
export const NewMonthCardConfig: Sample<'NewMonthCardConfig'> = {
  1: { money: 30, reward: [ingots(800)] },
  2: { money: 98, reward: [ingots(1800)], reward2: [item(campRecruiting, 5)], reward3: [item(recruiting, 10)] },
  3: {
    money: lifetimeCardId,
    reward: [item(robe.item), ingots(2000), item(campRecruiting, 10), coins(1_000_000)],
    reward1: [ingots(600), item(refining, 20), item(breaking, 10), item(sweeping)],
    skin: robe.id,
  },
};

/** Rewards of the card for life by level. */
export const LifeLongRewardConfig: Sample<'LifeLongRewardConfig'> = Object.fromEntries(
  [20, 40, 60, 80, 100, 120, 150, 180].map((level, at) => [
    at + 1,
    { index: at + 1, level, reward: [ingots(200 * (at + 1))] },
  ]),
);
