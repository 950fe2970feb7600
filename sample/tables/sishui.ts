/*
 * Derives the tables of the pass from its chapters: the boss of each, the buffs and medicines on
 * offer, the chests and the shop. Chests are made by keeping the chapters whose event is a chest;
 * they are numbered in that order, yet their ingots and coins scale with the chapter number, which
 * is kept as the weight. A chest in chapter 5 would hold 20 ingots and 15000 coins.
 */
import { PassEvent } from '../../src/fb/pass/constants/PassEvent';
import { chapters, eventOf, lordOf } from '../dungeons/sishui';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

export const sishuiguanConfig: Sample<'sishuiguanConfig'> = Object.fromEntries(
  chapters.map((chapter) => [chapter, { bossId: lordOf(chapter).id }]),
);

/**
 * The gain is filled in here, whereas %s remains in the text for the number of layers.
 */
const buff = (id: number, name: string, icon: string, gain: string) => ({
  id,
  name,
  icon,
  desc: `出战武将的${gain}。已叠加%s层`,
  numberLimit: 5,
});
const medicine = (id: number, name: string, icon: string, percent: number) => ({
  id,
  name,
  icon,
  desc: `恢复出战武将${percent}%的生命`,
  numberLimit: 3,
});

/** By medicine, in percent of a general's life. */
export const healing = [30, 60, 100];

/**
 * Medicine texts take their percentages from the exported healing list, so a change there reaches
 * both. The percentages of the buffs are written into their texts by hand.
 */
export const sishuiguanEventConfig: Sample<'sishuiguanEventConfig'> = {
  [PassEvent.Buff]: [
    buff(1, '攻击加成', 'ui_dj_sd_gj', '伤害每层提高10%'),
    buff(2, '防御加成', 'ui_dj_sd_fy', '防御每层提高20%'),
    buff(3, '暴击加成', 'ui_dj_sd_bj', '暴击几率每层提高8%'),
  ],
  [PassEvent.Medicine]: [
    medicine(1, '金创药', 'ui_dj_sd_yp1', healing[0]!),
    medicine(2, '续命丹', 'ui_dj_sd_yp2', healing[1]!),
    medicine(3, '九转还魂丹', 'ui_dj_sd_yp3', healing[2]!),
  ],
};

/** Behind every so many chapters stands a chest. */
export const sishuiguanEvent2Config: Sample<'sishuiguanEvent2Config'> = Object.fromEntries(
  chapters
    .filter((chapter) => eventOf(chapter) === PassEvent.Chest)
    .map((weight, at) => [
      at + 1,
      {
        id: at + 1,
        weight,
        awards: [ingots(10 + 2 * weight), coins(3000 * weight), item(1001001, 1 + at), item(200018, 1)],
      },
    ]),
);

/**
 * There is one cost for each of the three kills, rising from 30 to 100 ingots; a higher killnumber
 * calls for a longer list.
 */
export const sishuiguanBaseConfig: Sample<'sishuiguanBaseConfig'> = {
  killDesc: { name: '斩将令', desc: '无需战斗，立即斩杀本关守将', icon: 'order_5' },
  killnumber: 3,
  killCost: [[ingots(30)], [ingots(60)], [ingots(100)]],
};

type Goods = [reward: ReturnType<typeof item>, cost: ReturnType<typeof item>, discount?: string];

const goods: readonly Goods[] = [
  [item(1001001, 2), ingots(40), 'ui_sb_jb_7z'],
  [item(1001002, 5), coins(40_000)],
  [item(200001, 20), coins(30_000), 'ui_sb_jb_8z'],
  [item(200003, 3), ingots(60), 'ui_sb_jb_5z'],
  [item(1001010, 1), ingots(80), 'ui_sb_jb_8z'],
  [item(200014, 1), coins(60_000)],
  [item(1001057, 5), ingots(50)],
  [item(4101, 2), coins(50_000), 'ui_sb_jb_9z'],
];

/**
 * Goods without a discount picture get no zhekou field at all, as with the second row. Index and
 * key both follow the order of the list.
 */
export const sishuiguanShopConfig: Sample<'sishuiguanShopConfig'> = Object.fromEntries(
  goods.map(([reward, cost, zhekou], at) => [
    at + 1,
    { index: at + 1, item: [reward], currency: [cost], ...(zhekou && { zhekou }) },
  ]),
);
