/*
 * Lists the banners, buttons, tabs and stamps for rewards and invitations. The tabs are worked out
 * from three names with two states each, which gives six pictures: ui_hyyq_zi_mryq1 is the chosen
 * tab and ui_hyyq_zi_mryq2 the same text not chosen. They become pairs of name and picture first,
 * and are spread into the table through Object.fromEntries.
 */
import { banner, button, colors, headline, icon, type Pictures, scene, sign, stamp, tab } from '../kinds';

const { amber, gold, jade, plum, river, rose, vermilion } = colors;

/**
 * Width and height of the banners that share one size. The const assertion makes it a tuple of
 * two; a plain array of numbers could not be spread into fixed parameters.
 */
const head = [556, 190] as const;

/** Of the tabs of the invitations, chosen and not. */
const tabs = Object.entries({ mryq: '每日邀请', hyyq: '好友邀请', hysj: '好友升级' }).flatMap(([name, text]) =>
  [1, 2].map((state) => [`ui_hyyq_zi_${name}${state}`, tab(state === 1, text, 180, 60)]),
);

export const pictures: Pictures = {
  ui_ptyl_dingyue: banner('订阅有礼', 'ringing-bell', vermilion, ...head),
  ui_ptyl_zhuomian: banner('添加桌面', 'house', river, ...head),
  ui_ptyl_guankan: banner('观看有礼', 'film-projector', plum, ...head),
  ui_ptyl_shoucang: banner('收藏有礼', 'round-star', gold, ...head),
  ui_ptyl_guanzhu: banner('关注有礼', 'hearts', rose, ...head),
  ui_ptyl_shouji: banner('绑定手机', 'smartphone', river, ...head),
  ui_ptyl_shiming: banner('实名认证', 'id-card', jade, ...head),
  ui_ptyl_fenxiang: banner('分享有礼', 'share', amber, ...head),
  ui_ptyl_an_fx: button(vermilion, '立即分享', 220, 66),
  ui_ptyl_qun: banner('玩家交流群', 'conversation', river, 680, 300),
  ui_dhm_bg: scene(),
  ui_dhm_bt: headline('礼包兑换'),
  ui_dhm_lihe: sign('chest', gold, 260),
  tyzy_dhm: icon('ticket', amber),
  wj_yjjq: icon('conversation', river),
  ui_fzp_banner: banner('防骗指南', 'shield', jade, 680, 220),

  ui_hyyq_banner: banner('邀请好友', 'shaking-hands', amber, 640, 170),
  ui_hyyq_an_yqhy: button(vermilion, '邀请', 110, 44),
  ui_hyyq_an_yqhy2: stamp('已邀请', jade, 116, 44),
  ui_hyyq_dian: icon('present', gold, 44),
  ...Object.fromEntries(tabs),

  ui_smrz_anniu: button(vermilion, '立即前往', 220, 66),
  ui_smrz_anniu2: button(jade, '领取奖励', 220, 66),
};
