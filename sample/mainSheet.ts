import type { SheetDescription } from '../src/assets/ConfigProxy';
import { pictures } from '../src/engine/ui/theme';
import { kindOf } from './pictures/find';

/** What the main screens, the first battle and the frames of all windows show, but for what fills a screen. */
const names = `
  _ui_xzjs_h1 _ui_xzjs_h2 _ui_xzjs_h3 _ui_xzjs_h4 tyzy_DJK2 tyzy_DJK3 tyzy_huobi1 tyzy_huobi3 tyzy_huobi8 tyzy_red
  ui_A_dyyl ui_A_gzyl ui_A_jj ui_A_phb ui_A_scyx ui_A_shouchong ui_A_shouling ui_A_tq ui_A_yqhy ui_beibao_di
  ui_btn_help ui_btn_return ui_cj_jiantou_you ui_cj_jiantou_zuo ui_dialog_bg ui_dialog_title ui_fca ui_guaji_jinbi1
  ui_guaji_jinbi2 ui_guaji_jinbi3 ui_guaji_xiang ui_gz_badge ui_hddj_bg2 ui_js_icon_chongzhi ui_tyzy_circle
  ui_tyzy_hd ui_tyzy_jiahao ui_tyzy_sxicon_li ui_window_bottom ui_window_top ui_wj_xingxinghuang ui_wjlb_gj_shuguo
  ui_wjlb_gj_wuguo ui_wjzrxk_t_3ge ui_xian_hui ui_yg_hua ui_yg_jt ui_yg_pan ui_yindao_shou ui_youjian ui_zc_haoyou
  ui_zc_liaotian ui_zc_shouqi ui_zd_bm_tishibg ui_zd_bosslaixi ui_zd_bosstx_2 ui_zd_bosstx_3 ui_zd_bosstx_bai
  ui_zd_hudunposui ui_zd_jinengkuang ui_zd_jinengxuan ui_zd_shizhong ui_zd_touxiangquan ui_zd_wjxt ui_zd_wjxt2
  ui_zjm_bossdi ui_zjm_bt_gkyl ui_zjm_ditu ui_zjm_djdi ui_zjm_icon_bb ui_zjm_icon_bz ui_zjm_icon_js ui_zjm_icon_lm
  ui_zjm_icon_wj ui_zjm_icon_xcsf ui_zjm_icon_zc2 ui_zjm_icon_zq ui_zjm_kaiqishijian2 ui_zjm_liaotian ui_zjm_ltdi
  ui_zjm_nanzj ui_zjm_renwudi ui_zjm_shijie ui_zjm_tb_fksl ui_zjm_tjzm ui_zjm_toudi ui_zjm_txk ui_zjm_vipdi
  ui_zjm_xitong ui_zjm_xjhb_xjhb ui_zjm_xuanzhong ui_zjm_zidong
`;
export const mainPictures = [...Object.values(pictures), ...names.trim().split(/\s+/)];

/** Below "resource/", without an ending. */
export const mainSheetUrl = 'assets/atlas_ui/zjm';

/** Every graphics card takes a picture of this size. */
const WIDTH = 2048;
/** Neighbours must not show through at the edges. */
const GAP = 2;

/** These pictures lie on one sheet, in rows from the highest to the lowest: one by one they keep a weak phone busy. */
export function describeMainSheet(): SheetDescription {
  const frames: SheetDescription['frames'] = {};
  const kinds = mainPictures.map((name) => ({ name, w: kindOf(name).width, h: kindOf(name).height }));
  let [x, y, rowHeight] = [0, 0, 0];
  for (const { name, w, h } of kinds.sort((one, other) => other.h - one.h)) {
    if (x + w > WIDTH) [x, y, rowHeight] = [0, y + rowHeight, 0];
    frames[name] = { x, y, w, h };
    x += w + GAP;
    rowHeight = Math.max(rowHeight, h + GAP);
  }
  return { file: 'zjm.png', frames };
}
