/*
 * Lists the lettering, discount badges and banners of the race. Seven numbered banners carry no
 * text, only a sign on a colour, and share one size; the last banner has its own words and its own
 * size.
 */
import { badge, banner, colors, type Pictures, words } from '../kinds';

const { amber, gold, jade, river, vermilion } = colors;

/**
 * Width and height, spread into the numbered banners so that they stay alike.
 */
const head = [596, 150] as const;

/** The race of a server's first days. */
export const pictures: Pictures = {
  ui_mrph_zi_leichong: words('每日累充', gold, 32),
  ui_mrph_zi_db: words('每日达标', gold, 32),
  ui_mrph_zi_xg: words('每日限购', gold, 32),
  ui_mrph_zi_ph: words('每日排行', gold, 32),
  ui_mrph_3z: badge('3折'),
  ui_mrph_5z: badge('5折'),
  ui_mrph_banner_1: banner('', 'horse', amber, ...head),
  ui_mrph_banner_2: banner('', 'sun', gold, ...head),
  ui_mrph_banner_3: banner('', 'shield', jade, ...head),
  ui_mrph_banner_4: banner('', 'crossed-swords', vermilion, ...head),
  ui_mrph_banner_5: banner('', 'scroll-unfurled', river, ...head),
  ui_mrph_banner_6: banner('', 'star-formation', gold, ...head),
  ui_mrph_banner_7: banner('', 'honours', vermilion, ...head),
  ui_kfcc_cjjl: banner('冲级奖励', 'upgrade', jade, 720, 300),
};
