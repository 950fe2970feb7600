/*
 * Builds the reward tables for recharging: tiers paid out over three days, a ladder of five
 * rewards, cumulative sums grouped in stages, daily sums and gift bags. Short lists of rewards go
 * through small helpers or a map that add ids, texts and picture names, so the order of a list
 * often decides the id of a row. The daily rows also look up their purchase id in PayItemsConfig.
 * All of it is computed once, when the module loads.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import { avatarOf, idOfGeneral } from '../generals/list';
import { cardOf } from '../items/cardIds';
import { invitation, supplies } from '../items/payGifts';
import { rideAvatar } from '../looks';
import type { Sample } from '../types';
import { PayItemsConfig } from './payItems';

/**
 * Names and item ids are matched by position, so a new id must be added at the same place on both
 * sides.
 */
const [recruiting, elite, refining, gem, powder] = [1001001, 1001010, 200002, 4101, 200003];
/**
 * The same two ids feed both cardOf and avatarOf, which keeps the card that is given and the
 * portrait that is shown on the same general.
 */
const [zhaoyun, guanyu] = [idOfGeneral('赵云'), idOfGeneral('关羽')];

/** What a sum brings that is paid at once, on that day and the two that follow. */
const first = (id: number, recharge: number, ...days: RewardEntry[][]) => ({
  id,
  recharge,
  show: days.map((rewards, at) => ({ day: at + 1, rewards })),
});

/**
 * Each tier repeats its key as the first argument, and the two must agree. The lists after the sum
 * become days 1, 2 and 3 in the order written: in tier 2, with sum 30, the third list is day 3 and
 * gives the elite item, 20 powder and 100 ingots.
 */
export const FirstChongConfig: Sample<'FirstChongConfig'> = {
  1: first(
    1,
    6,
    [item(cardOf(zhaoyun)), item(recruiting, 5), ingots(60), coins(50_000)],
    [item(refining, 30), item(recruiting, 3), coins(80_000)],
    [item(powder, 10), item(gem), coins(100_000)],
  ),
  2: first(
    2,
    30,
    [item(supplies), item(recruiting, 10), ingots(300)],
    [item(refining, 60), item(gem, 2), ingots(100)],
    [item(elite), item(powder, 20), ingots(100)],
  ),
  3: first(
    3,
    100,
    [item(elite, 3), ingots(1000), coins(300_000)],
    [item(gem, 5), item(refining, 100), ingots(300)],
    [item(invitation), item(powder, 50), ingots(300)],
  ),
  4: first(
    4,
    200,
    [item(elite, 6), ingots(2000), item(200_017)],
    [item(4105), item(refining, 200), ingots(600)],
    [item(200_033), item(elite, 3), ingots(600)],
  ),
};

export const FirstRechargeBaseConfig: Sample<'FirstRechargeBaseConfig'> = {
  overday1: 8,
  overday2: 8,
  everrechargeLimit: 6,
};

/**
 * Rows are numbered from 1 in the order of the list, so inserting one in the middle shifts the ids
 * of those after it.
 */
export const EverRechargeConfig: Sample<'EverRechargeConfig'> = Object.fromEntries(
  [
    [item(recruiting, 3), coins(50_000)],
    [item(refining, 30), ingots(60)],
    [item(gem, 2), item(recruiting, 5), ingots(100)],
    [item(elite), item(powder, 10), ingots(150)],
    [item(elite, 2), item(gem, 5), ingots(300)],
  ].map((reward, at) => {
    const id = at + 1;
    // Days are not consecutive: the fourth reward gets id 4 but day 5, and the fifth gets day 7.
    // The list of days has to grow with the rewards, since the exclamation mark only quiets the
    // type checker and a sixth reward would have an undefined day.
    return [id, { id, day: [1, 2, 3, 5, 7][at]!, reward }];
  }),
);

/** Of each stage: its pictures, and the sums with what they bring. */
const stages: readonly (readonly [general: string, sums: readonly (readonly [recharge: number, RewardEntry[]])[]])[] = [
  [
    '赵云',
    [
      [6, [item(recruiting, 2), ingots(60)]],
      [30, [item(refining, 30), item(recruiting, 5), ingots(200)]],
      [98, [item(cardOf(zhaoyun)), item(gem, 3), ingots(500)]],
    ],
  ],
  [
    '关羽',
    [
      [198, [item(elite, 2), item(refining, 80), ingots(800)]],
      [328, [item(elite, 3), item(gem, 5), ingots(1200)]],
      [648, [item(cardOf(guanyu)), item(elite, 5), ingots(2500)]],
    ],
  ],
  [
    '王侯',
    [
      [1280, [item(200_033), item(4105), ingots(5000)]],
      [1980, [item(200_033, 2), item(elite, 10), ingots(8000)]],
    ],
  ],
];

/** What the window shows that has a page for each sum: a picture, a general, a weapon, a mount, the player. */
const showcases = [
  { showtype: 1, show: [avatarOf(zhaoyun)] },
  { showtype: 4, show: [0] },
  { showtype: 1, show: [avatarOf(zhaoyun)] },
  { showtype: 3, show: [rideAvatar(2)] },
  { showtype: 2, show: ['lance_blaze'] },
  { showtype: 1, show: [avatarOf(guanyu)] },
  { showtype: 0, show: ['ui_sc_dl_zs'] },
  { showtype: 0, show: ['ui_sc_dl_zs'] },
];

/**
 * Flattening the stages first lets ids run on across them, while the type stays that of the stage.
 * The sum 198 opens the second stage, so it has id 4, type 2, picture ui_ljcz_tp2, a power text of
 * 19800 and a value text of 9900. Showcases are joined by the same running position, so a sum
 * inserted above needs its showcase at the same place; beyond the end of that list the spread adds
 * nothing and the row lacks showtype and show.
 */
export const FirstRechargeConfig: Sample<'FirstRechargeConfig'> = Object.fromEntries(
  stages
    .flatMap(([general, sums], at) =>
      sums.map(([recharge, rewards]) => ({ general, stage: at + 1, recharge, rewards })),
    )
    .map(({ general, stage, recharge, rewards }, at) => [
      at + 1,
      {
        id: at + 1,
        recharge,
        type: stage,
        item: rewards,
        slogan: `累计充值|C:0xd53232&T:${recharge}|元`,
        picture: `ui_ljcz_tp${stage}`,
        name: `ui_ljcz_mz${stage}`,
        titleicon: `ui_ljcz_mz${stage}`,
        powertitle: `战力+${recharge * 100}`,
        valuetitle: `价值|C:0xffd34d&T:${recharge * 50}元宝|的${general}厚礼`,
        Rechargeicona: `ui_sc_dl_${recharge}a`,
        Rechargeiconb: `ui_sc_dl_${recharge}b`,
        ...showcases[at],
      },
    ]),
);

/** Ingots that are bought for a sum. */
const payIdOf = (recharge: number) =>
  Object.values(PayItemsConfig).find((row) => row?.type === 1 && row.cash === recharge)?.id ?? 0;

/** What comes with a sum on the day, and for as many days. */
const daily = (recharge: number, icon: string, reward: RewardEntry[], combo: RewardEntry[]) => ({
  recharge,
  reward,
  rewardcombo: combo.map((one, at): readonly [number, RewardEntry] => [[1, 3, 7][at]!, one]),
  rechargeid: payIdOf(recharge),
  icon,
  rate: Math.round(5 + recharge / 20),
  ...(recharge === 6 && { showtype: 1, show: avatarOf(zhaoyun), dec: '每日充值，常山赵子龙相随左右' }),
});

/**
 * The rate grows with the sum and is rounded: 6 gives 5, 30 gives 7 and 98 gives 10. Combo rewards
 * fall on days 1, 3 and 7 by position, so there is room for three. The purchase id is that of the
 * first type 1 row in PayItemsConfig whose cash equals the sum, or 0 if there is none; changing a
 * sum here therefore needs a matching row there. Just the sum of 6 also carries a portrait and its
 * line of text.
 */
export const DayRechargeConfig: Sample<'DayRechargeConfig'> = {
  1: daily(
    6,
    'ui_ttcz_dj1',
    [item(recruiting), coins(50_000), ingots(30), item(200_018)],
    [item(recruiting, 2), item(refining, 30), item(gem)],
  ),
  2: daily(
    30,
    'ui_ttcz_dj2',
    [item(recruiting, 3), coins(150_000), ingots(150), item(200_031)],
    [item(refining, 30), item(gem, 2), item(elite)],
  ),
  3: daily(
    98,
    'ui_ttcz_dj3',
    [item(elite), coins(500_000), ingots(500), item(200_019)],
    [item(gem, 2), item(elite), item(200_032)],
  ),
};

/**
 * Three bags share one itemid, so the Id tells them apart, and it serves as both key and field.
 * The const assertion keeps each row a tuple; without it the three parts would merge into one
 * union type and Id could not be used as a number.
 */
export const paybagConfig: Sample<'paybagConfig'> = Object.fromEntries(
  (
    [
      [2211, supplies, [item(refining, 30), coins(200_000), item(recruiting, 3)]],
      [2212, supplies, [item(gem, 3), item(powder, 20), item(200_031, 2), ingots(200)]],
      [2213, supplies, [item(elite, 2), item(200_032), item(gem, 5), ingots(500), coins(500_000)]],
      [2214, invitation, [item(cardOf(idOfGeneral('黄忠'))), item(recruiting, 5), ingots(100)]],
    ] as const
  ).map(([Id, itemid, items]) => [Id, { Id, itemid, items }]),
);
