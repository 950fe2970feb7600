/*
 * Builds the rows of the login rewards, one for each entry of days, numbered from 1. The order of
 * days is the calendar, and the order within a day matters too, since the first reward alone is
 * shown in advance and decides whether the day gets its light.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import { idOfGeneral } from '../generals/list';
import { cardOf } from '../items/cardIds';
import type { Sample } from '../types';

const card = (name: string) => item(cardOf(idOfGeneral(name)));
/**
 * Names are matched to ids by position, so both lists must be changed together.
 */
const [recruiting, campRecruiting, refining, breaking, riding, sweeping] = [
  1001001, 1001012, 200002, 1001002, 200003, 200007,
];

/**
 * Holds card ids, as the rewards do, and not ids of generals. Days 2, 7 and 10 match; a card
 * placed second in its day would not.
 */
const generals = new Set(['黄忠', '马超', '赵云'].map((name) => cardOf(idOfGeneral(name))));

/** What each day has to offer; the first is what the window praises. */
const days: readonly (readonly [RewardEntry, ...RewardEntry[]])[] = [
  [item(recruiting, 5), coins(50_000), item(refining, 10)],
  [card('黄忠'), coins(80_000), ingots(50)],
  [item(riding, 20), item(refining, 20), coins(100_000)],
  [item(breaking, 30), item(recruiting, 3), ingots(80)],
  [item(campRecruiting, 3), item(sweeping, 2), coins(150_000)],
  [item(refining, 50), item(riding, 30), ingots(100)],
  [card('马超'), item(recruiting, 5), ingots(200)],
  [item(breaking, 50), coins(300_000), ingots(120)],
  [item(campRecruiting, 5), item(refining, 60), ingots(150)],
  [card('赵云'), item(recruiting, 10), ingots(300)],
];

export const SevenDayConfig: Sample<'SevenDayConfig'> = Object.fromEntries(
  days.map((rewards, at) => [
    at + 1,
    {
      index: at + 1,
      image: `ui_dlhl_${at + 1}`,
      // A light about the generals.
      ...(generals.has(rewards[0].id) && { pic: 'eff_ui_denglu_gy' }),
      rewards,
      showrewards: rewards.slice(0, 1),
    },
  ]),
);
