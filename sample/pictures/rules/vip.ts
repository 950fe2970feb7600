/*
 * Ties the names of VIP, nobility and privilege pictures to icons, signs, stamps and panels. Most
 * entries are written out; the nobility badges and gift names are generated, with the position in
 * a list as the level in the key. Badges come from the list here and names from the shared ranks,
 * so a new rank needs a badge added here as well.
 */
import { ranks } from '../../nobility';
import { banner, colors, dark, headline, icon, type Pictures, panel, sign, stamp, strip, words } from '../kinds';

const { amber, bronze, gold, ink, jade, plum, river, vermilion } = colors;

/**
 * Four crowns are made once and shared by all the levels of a band.
 */
const [low, middle, high, top] = [
  icon('crown', bronze, 130),
  icon('crown', jade, 130),
  icon('crown', gold, 130),
  icon('crown', vermilion, 130),
];
/**
 * The index is the level, counted from 0: bronze for 0 to 2, jade for 3 to 6, gold for 7 to 10,
 * vermilion for 11 and 12.
 */
const badges = [low, low, low, middle, middle, middle, middle, high, high, high, high, top, top];

/** VIP levels, privileges and nobility. */
export const pictures: Pictures = {
  zzdt_vip: icon('crown', gold),
  vip_vipyl: icon('scroll', amber),
  vip_point: sign('diamonds', gold, 14),
  vip_activated: words('激活成功', gold, 60),
  vip_band: strip(ink, 720, 220),
  vip_bought: stamp('已购买', jade),
  vip_max: headline('已达最高等级', plum, 420, 160),
  vip_bonus_1: sign('crown', gold, 220),
  vip_bonus_2: sign('crown', amber, 220),
  vip_bonus_3: sign('crown', jade, 220),
  vip_bonus_4: sign('crown', vermilion, 220),
  vip_way_exp: icon('upgrade', jade),
  vip_way_escort: icon('horse', bronze),
  vip_way_recruit: icon('comrades', river),
  vip_way_recharge: icon('ingot', gold),

  ui_fy1_gz: icon('seal', plum),
  ui_gz_soldout: stamp('已售罄', vermilion),
  ...Object.fromEntries(badges.map((badge, level) => [`ui_gz_rank${level}`, badge!])),
  ...Object.fromEntries(ranks.map((rank, level) => [`ui_gz_name${level}`, words(`${rank}礼包`, gold, 52)])),

  ui_tq_tq: icon('order', gold),
  ui_tq_banner: banner('尊享特权', 'order', plum, 696, 180),
  ui_tq_yjh: stamp('已激活', jade),
  ui_tq_icon1: icon('run', amber, 116),
  ui_tq_icon2: icon('chest', gold, 116),
  ui_tq_icon3: icon('horse', jade, 116),
  ui_tq_icon4: icon('crown', vermilion, 116),
  ui_tq_icon5: icon('wooden-crate', bronze, 116),
  ui_tq_di1: panel(dark(amber), 696, 164, amber),
  ui_tq_di2: panel(dark(gold), 696, 164, gold),
  ui_tq_di3: panel(dark(jade), 696, 164, jade),
  ui_tq_di4: panel(dark(vermilion), 696, 164, vermilion),
  ui_tq_di5: panel(dark(river), 696, 164, river),
};
