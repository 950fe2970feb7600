/*
 * Gives the signs, entries and banners laid over the city their symbols, colours and sizes. It is
 * a plain table without drawing code: makers of kinds do the work, and the shared size of 60 keeps
 * the row of main icons even, with smaller ones for folding and the arrow.
 */
import { banner, colors, entry, icon, mark, type Pictures, strip, tone } from '../kinds';

const { amber, bronze, gold, jade, plum, river, stone, vermilion } = colors;

/** What lies over the city. */
export const pictures: Pictures = {
  ui_zc_youjian: icon('envelope', river, 60),
  ui_zc_haoyou: icon('comrades', jade, 60),
  ui_zc_richang: icon('checklist', amber, 60),
  ui_zc_tujian: icon('book', bronze, 60),
  ui_zc_paihang: icon('honours', gold, 60),
  ui_zc_chengjiu: icon('tripod', gold, 60),
  ui_zc_liaotian: icon('scroll', jade, 60),
  ui_zc_shouqi: icon('cancel', stone, 44),
  ui_zc_jiantou: mark('right', gold, 48),
  ui_zjm_syth: entry('十元特惠', 'two-coins', jade),
  ui_zjm_czzk: entry('超值周卡', 'calendar', plum),
  ui_zjm_zzhl: entry('至尊豪礼', 'crown', gold),
  ui_zjm_kaiqishijian: strip(tone(vermilion, -0.8), 88, 22),
  ui_zjm_kaiqishijian2: strip(tone(jade, -0.8), 88, 22),
  ui_ggt_1065: banner('换上锦袍', 'robe', plum, 300, 150),
  ui_ggt_34: banner('名扬天下', 'banner', vermilion, 300, 150),
};
