/*
 * Names the icons, banners, buttons and badges of the shops. Most shops appear twice, once as an
 * icon with a word in its name and once as a banner with a number, and nothing in the code ties
 * the two together. They match by repeating the same sign, as with the ingot for ui_sd_icon_ingots
 * and ui_sd_banner_1, so a new sign has to be set in both places. The banners share one size, 696
 * by 180, written out in each entry.
 */
import { badge, banner, button, colors, icon, type Pictures, strip } from '../kinds';

const { amber, bronze, gold, jade, plum, river, snow, vermilion } = colors;

/** The shops. */
export const pictures: Pictures = {
  sc_smsc: icon('lantern', plum),
  qxzl_mjsd: icon('standard', amber),
  ui_smsd_banner: banner('神秘商城', 'lantern', plum, 696, 180),
  ui_sd_btn_get: button(jade, '前往获取'),
  ui_sd_btn_resolve: button(river, '橙装分解'),
  ui_gz_badge: strip(plum),
  ui_czsd_yjxgbq: badge('限购', vermilion),
  ui_sd_banner_10000001: banner('名将商城', 'standard', amber, 696, 180),
  ui_sd_btn_recharge: button(vermilion, '充值'),

  ui_sd_icon_equip: icon('heart-armor', amber),
  ui_sd_icon_ingots: icon('ingot', gold),
  ui_sd_icon_arena: icon('crossed-swords', vermilion),
  ui_sd_icon_treasure: icon('gem', plum),
  ui_sd_icon_contest: icon('sword-brandish', river),
  ui_sd_icon_general: icon('comrades', jade),
  ui_sd_icon_sundry: icon('shop', bronze),
  ui_sd_icon_conquest: icon('citadel', river),
  ui_sd_icon_expedition: icon('scroll', bronze),
  ui_sd_icon_world: icon('medal', gold),
  ui_sd_icon_tournament: icon('crown', amber),

  ui_sd_banner_0: banner('神装商店', 'heart-armor', amber, 696, 180),
  ui_sd_banner_1: banner('元宝商城', 'ingot', gold, 696, 180),
  ui_sd_banner_2: banner('竞技商店', 'crossed-swords', vermilion, 696, 180),
  ui_sd_banner_3: banner('珍宝商店', 'gem', plum, 696, 180),
  ui_sd_banner_4: banner('比武商店', 'sword-brandish', river, 696, 180),
  ui_sd_banner_5: banner('武将商店', 'comrades', jade, 696, 180),
  ui_sd_banner_6: banner('杂货商店', 'shop', bronze, 696, 180),
  ui_sd_banner_9: banner('攻城商店', 'citadel', river, 696, 180),
  ui_sd_banner_10: banner('远征商店', 'scroll', bronze, 696, 180),
  ui_sd_banner_11: banner('天下商店', 'medal', gold, 696, 180),
  ui_sd_banner_12: banner('巅峰商店', 'crown', snow, 696, 180),
};
