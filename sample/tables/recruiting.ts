/*
 * Describes the ways to recruit and hunt: what a draw costs, which chances are shown and what many
 * draws earn. Fixed entries, camp entries and hunt entries are spread into common tables keyed by
 * draw type, so those types must not overlap, or the later entry replaces the earlier one. The
 * hunt data also yields a comreward field per type, whose rewards stand at successive multiples of
 * drawsForReward.
 */
import { bookInk, bookSpirit } from '../books';
import { ingots, item } from '../entries';
import { idOfGeneral } from '../generals/list';
import { anybody, campChances, ofCamp } from '../generals/recruiting';
import { cardOf } from '../items/cardIds';
import { drawsForReward, hunts } from '../lottery';
import type { Sample } from '../types';

/**
 * Goes from a name to the general's id and then to the card, so rewards below can be written by
 * name.
 */
const card = (name: string) => item(cardOf(idOfGeneral(name)));

/**
 * Camps 1 to 4 take draw types 4 to 7, while camp 5 jumps to 11.
 */
const [hour, camps, Gods] = [3600, [1, 2, 3, 4, 5], 5];
/** Shu, Wu, Wei, the free lords, and the gods. */
const recruitsOf = (camp: number): number => (camp === Gods ? 11 : 3 + camp);

/** `cd`: seconds until the next free draw. */
export const LuckTypeConfig: Sample<'LuckTypeConfig'> = {
  1: { type: 1, drawcost: item(1001001), cd: 4 * hour, picture: 'ui_wjzm_hang1', button: 'ui_btn_blue' },
  9: {
    type: 9,
    drawcost: item(1001010),
    money: ingots(100),
    tenmoney: ingots(900),
    dropcount: 20,
    picture: 'ui_wjzm_hang9',
    button: 'ui_btn_blue',
  },
  2: {
    type: 2,
    drawcost: item(1001011),
    money: ingots(280),
    tenmoney: ingots(2500),
    cd: 24 * hour,
    dropcount: 10,
    picture: 'ui_wjzm_hang2',
    button: 'ui_btn_yellow',
  },
  ...Object.fromEntries(
    camps.map((camp) => {
      const type = recruitsOf(camp);
      // A draw for the gods takes three of the token, for the other camps one.
      return [type, { type, drawcost: item(1001012, camp === Gods ? 3 : 1), dropcount: 30 }];
    }),
  ),
  ...Object.fromEntries(
    hunts.map(({ type, name, token, openid, price, cd }) => {
      const costs = { money: ingots(price), tenmoney: ingots(9 * price) };
      // A price of 100 becomes 80 for one draw and 700 for the tenmoney counterpart, against 900
      // without the privilege. Prices should be multiples of five, or the 0.8 leaves a fraction.
      const cheap = { priMoney: ingots(0.8 * price), priTenmoney: ingots(7 * price) };
      const looks = { name, icon: `ui_xb_tab_${type}`, picture: `ui_xb_bg_${type}` };
      // A cd of zero is left out just like a missing one.
      return [type, { type, openid, drawcost: item(token.id), ...costs, ...cheap, ...looks, ...(cd && { cd }) }];
    }),
  ),
};

export const LuckStageConfig: Sample<'LuckStageConfig'> = {
  ...Object.fromEntries(anybody.map(({ type }) => [type, { luckrewardshow: 1 }])),
  ...Object.fromEntries(camps.map((camp) => [recruitsOf(camp), { probability: campChances(camp) }])),
  ...Object.fromEntries(
    hunts.map(({ type, lots }) => [
      type,
      {
        showitem: lots.map(([reward]) => reward),
        chanceitem: lots.map(([{ id }, percent]) => [id, `${percent}%`] as const),
      },
    ]),
  ),
};

/**
 * Rarest first. The map before the sort makes a new array, so the imported chances keep their own
 * order.
 */
export const LuckRewardshow1Config: Sample<'LuckRewardshow1Config'> = {
  1: anybody.map(({ name, byStar, chances }) => ({
    typeName: name,
    probability: byStar,
    details: chances.map(({ id, rate }) => ({ id, rate })).sort((one, other) => one.rate - other.rate),
  })),
};

/**
 * Keyed by the camp itself, 1 to 5, and not by the draw type from recruitsOf.
 */
export const LuckRewardshowConfig: Sample<'LuckRewardshowConfig'> = Object.fromEntries(
  camps.map((camp) => [camp, ofCamp(camp)]),
);

const bookPrivilege = 301;
/** Whoever recruits a lot is rewarded for it. */
export const LuckBaseConfig: Sample<'LuckBaseConfig'> = {
  luckreward: [
    [20, item(1001001, 5)],
    [60, item(1001012, 2)],
    [150, card('太史慈')],
    [300, item(1001011, 5)],
    [600, card('张辽')],
    [1000, item(1001012, 10)],
    [1600, card('吕布')],
  ],
  rewardCondition: 0,
  rewardConditionDesc: '累计充值任意金额后可领取',
  rewardCondition2: 6,
  rewardConditionDesc2: '累计充值6元后可领取额外奖励',
  dunshuPriReward: [item(bookInk, 20), item(bookSpirit, 10), ingots(300)],
  dunshuPriRechargeId: bookPrivilege,
  ...Object.fromEntries(
    hunts.map(({ type, stages }) => [
      `comreward${type}`,
      stages.map((reward, at) => [drawsForReward * (at + 1), reward] as const),
    ]),
  ),
};
