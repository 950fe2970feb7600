import { pictureNames } from '../../sample/pictures/find';

/** One or two examples of every kind of picture, to see whether they look like one game. */
const groups: Record<string, string[]> = {
  'image/item_single': ['101', '102', '103', '100', ...Array.from({ length: 44 }, (_, i) => String(200001 + i))],
  'image/general': Array.from({ length: 18 }, (_, i) => `${1001 + i}`),
  'image/skill': Array.from({ length: 10 }, (_, i) => `${i + 1}`),
  'image/wayIcon': Array.from({ length: 10 }, (_, i) => `${i + 1}`),
  'image/generaldraw': ['1', '2', '3'],
  'image/tujian': ['1', '2', '3'],
  'image/newMainCity': ['1', '2', '3', '4', '5', '6', '7', '8'],
  'movie/mapElements/statics': ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10'],
  'movie/uiEffe': ['eff_ui_1', 'eff_ui_2'],
  'movie/monster': ['m1'],
  'map/1001/image': ['0_0', '0_1'],
};

const names = (
  'tyzy_DJK1 tyzy_DJK2 tyzy_DJK3 tyzy_DJK4 tyzy_DJK5 tyzy_DJK6 tyzy_DJK7 tyzy_DJK8 tyzy_DJK9 ui_beibao_di ' +
  'tyzy_wujiangtouxiang2 tyzy_wujiangtouxiang3 tyzy_wujiangtouxiang4 tyzy_wujiangtouxiang5 tyzy_wujiangtouxiang6 ' +
  'tyzy_jb1 tyzy_huobi3 tyzy_jb8 ui_js_wq ui_js_tk ui_js_xl ui_js_yf ui_js_yp ui_js_yd ui_js_hw ui_js_jz ui_js_kz ' +
  'ui_js_xz ui_zjm_ntxz ui_zjm_zntx ui_A_chongzhi ui_A_fuli ui_A_phb ui_A_shouchong ui_fy1_baowu ui_zl_icon_dj ' +
  'ui_jx_hongxing ui_jx_lanxing ui_wj_xx tyzy_suo tyzy_jiahao tyzy_jiantoulv tyzy_jiantouhong tyzy_red ui_xzpm_gou ' +
  'ui_xzpm_cha load_Reel _ui_xzjs_h1 ui_wjlb_gj_weiguo ui_wjlb_gj_shuguo ui_wjlb_gj_wuguo ui_wjlb_gj_qun ' +
  'ui_qd_yilingqu ui_qd_kelingqu ui_qrkh_weidacheng ui_js_shengli ui_js_shibai ui_jmg_baoxiang01 tyzy_jindutiao ' +
  'tyzy_jindutiao1 tyzy_jdtiaolan ui_smrz_anniu ui_hyyq_an_yqhy ui_dfpm_fenye01 ui_dfpm_fenye02 ui_bt_jmg ' +
  'ui_wj_bq3_jj ui_zjm_liaotiandi ui_sbxt_mbg1 ui_jllb_banner2 ui_cj_0 ui_cj_1 tyzy_Bg1'
).split(' ');

const credits =
  'Symbols: <a href="https://game-icons.net">game-icons.net</a> by Lorc, Delapouite and contributors, ' +
  '<a href="https://creativecommons.org/licenses/by/3.0/">CC BY 3.0</a>, coloured and outlined.';

export function galleryPage(): string {
  const picture = (url: string) => `<img loading="lazy" title="${url}" src="/${url}">`;
  const section = (title: string, urls: string[]) => `<h2>${title}</h2>${urls.map(picture).join('')}`;
  const sections = [
    ...pictureNames.map(([feature, list]) =>
      section(
        `rules/${feature}`,
        list.map((name) => `resource/${name.replaceAll('*', '1')}`),
      ),
    ),
    section(
      'by name',
      names.map((name) => `resource/${name}`),
    ),
    ...Object.entries(groups).map(([folder, files]) =>
      section(
        folder,
        files.map((name) => `resource/assets/${folder}/${name}.png`),
      ),
    ),
  ];
  return (
    '<!doctype html><meta charset="utf-8"><title>Pictures</title><style>body{background:#6d5a48;color:#f6ead0;' +
    'font:14px sans-serif}a{color:inherit}img{margin:4px;vertical-align:top;max-height:360px}' +
    `h2{font-size:14px;margin:8px 4px}</style>${credits}${sections.join('')}`
  );
}
