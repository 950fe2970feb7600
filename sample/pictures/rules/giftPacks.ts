/*
 * Supplies banners, stamps, tabs and entries for the packs on sale. The growth packs come from a
 * short table, the rest are listed by hand. Tabs come in pairs with the same text and size, _1
 * chosen and _2 not.
 */
import { banner, colors, entry, icon, type Pictures, scene, stamp, strip, tab, words } from '../kinds';

const { amber, gold, jade, plum, river, vermilion } = colors;

const head = [592, 220] as const;

/**
 * Each row gives an icon, a name and a heading, numbered from 1: the horse makes ui_czlb_icon1,
 * ui_czlb_name1 and ui_czlb_bt1. Without as const the sign names would widen to plain strings.
 */
const growing = (
  [
    ['坐骑', 'horse', jade],
    ['光环', 'sun', amber],
    ['神兵', 'broadsword', river],
  ] as const
).flatMap(([name, thing, color], at) => [
  [`ui_czlb_icon${at + 1}`, icon(thing, color, 150)],
  [`ui_czlb_name${at + 1}`, words(name, gold, 28)],
  [`ui_czlb_bt${at + 1}`, words(`${name}成长`, gold, 48)],
]);

/** Packs that are sold for a while, and the menu that leads to them. */
export const pictures: Pictures = {
  ui_A_wjzl: entry('武将助力', 'standard', amber),
  ui_zjm_wjzs_wjzs: entry('升星助力', 'stars-stack', plum),
  ui_zjm_thzl_thzl: entry('特惠助力', 'swap-bag', vermilion),

  ui_thzl_box1: banner('升级特惠', 'chest', vermilion, ...head),
  ui_thzl_box2: banner('征战特惠', 'open-treasure-chest', river, ...head),
  ui_thzl_zk1: stamp('三折', gold, 110, 110),
  ui_thzl_zk2: stamp('四折', gold, 110, 110),

  ui_czlb_banner: scene(...head),
  ui_czlb_huaxian: strip(vermilion, 100, 3),
  ...Object.fromEntries(growing),

  ui_wjzl_banner: banner('武将助力', 'standard', amber, ...head),
  ui_wjzl_tips: words('一次买齐更划算', gold, 40),
  ui_wjzl_zk: stamp('超值', vermilion, 120, 60),
  ui_wjzl_tab5_1: tab(true, '橙将助力', 140, 64),
  ui_wjzl_tab5_2: tab(false, '橙将助力', 140, 64),
  ui_wjzl_tab6_1: tab(true, '红将助力', 140, 64),
  ui_wjzl_tab6_2: tab(false, '红将助力', 140, 64),
  ui_wjzs_banner: banner('升星助力', 'stars-stack', plum, ...head),
};
