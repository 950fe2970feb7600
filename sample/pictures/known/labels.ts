import { placeMark } from '../emblems';
import { box, glyph } from '../ink';
import {
  badge,
  bar,
  colors,
  headline,
  icon,
  type Kind,
  kind,
  mark,
  type Pictures,
  panel,
  ribbon,
  type SignName,
  sign,
  square,
  stamp,
  tile,
  title,
  tone,
  words,
} from '../kinds';

const { amber, bronze, gold, ink, jade, lacquer, plum, river, rose, snow, stone, vermilion } = colors;

/** The same for each of some names. */
const each = (names: string, draw: (name: string, at: number) => Kind): Pictures =>
  Object.fromEntries(names.split(' ').map((name, at) => [name, draw(name, at)]));

/** Names with their words, drawn alike. */
const worded = (texts: Readonly<Record<string, string>>, draw: (text: string) => Kind): Pictures =>
  Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, draw(text)]));

const place = (at: number): Kind => square(56, () => placeMark(at + 1));

/** A round lamp, lit or not. */
const lamp = (text: string, isLit: boolean): Kind =>
  square(
    64,
    () =>
      box(6, 6, 88, 88, 44, isLit ? gold : stone, 5) +
      box(16, 16, 68, 68, 34, isLit ? tone(vermilion, -0.1) : lacquer, 0) +
      glyph(text, 50, 68, 50, isLit ? snow : stone, 4),
  );

const gates = Object.entries({
  kai: '开',
  xiu: '休',
  sheng: '生',
  shang: '伤',
  du: '杜',
  jing0: '景',
  jing: '惊',
  si: '死',
});
const stars: readonly (readonly [name: string, sign: SignName, color: string])[] = [
  ['pojun', 'broken-wall', vermilion],
  ['qisha', 'crossed-swords', plum],
  ['lianzhen', 'scales', jade],
  ['ziwei', 'crown', gold],
  ['tianfu', 'citadel', amber],
  ['tanlang', 'wolf-head', river],
  ['wuqu', 'battle-axe', stone],
  ['tianxiang', 'seal', rose],
];
const talents = Object.entries({ hs: vermilion, js: gold, ls: river, lvs: jade });

/** Names that say something: states, ranks, titles. A file in `rules/` may draw any of them anew. */
export const pictures: Pictures = {
  ...worded(
    {
      ui_bt_chongsheng: '重生',
      ui_dlhb_zi_thlb: '特惠礼包',
      ui_gxhd_hdwj: '恭喜获得',
      ui_hyyq_bt_hyyq: '好友邀请',
      ui_hyyq_bt_hysj: '好友升级',
      ui_hyyq_bt_mryq: '每日邀请',
      ui_lbrz_tcbt_djjl: '等级奖励',
      ui_lmmb_bt_lcjl: '累充奖励',
      ui_lmmb_bt_lmjx: '龙脉觉醒',
      ui_dz_erji_dzds: '强化大师',
      ui_dz_erji_jlds: '精炼大师',
      ui_dz_erji_bsds: '宝石大师',
      ui_xdh_bt_xiandaohui: '仙道会',
      ui_qxgj_tgjl: '通关奖励',
      ui_qxgj_tgjl2: '首通奖励',
      ui_tfmj_zi_stjl: '首通奖励',
      ui_tfmj_zi_sdjl: '扫荡奖励',
      ui_zl_bgzi_rysl: '荣耀试炼',
      ui_zl_bgzi_zjsl: '战将试炼',
    },
    (text) => title(text),
  ),
  ...worded(
    {
      ui_wj_bq1_shizu: '士卒',
      ui_wj_bq1_mengjiang: '猛将',
      ui_wj_bq1_feijiang: '飞将',
      ui_wj_bq1_wushuang: '无双',
      ui_wj_bq2_shizu: '士卒',
      ui_wj_bq2_mengjiang: '猛将',
      ui_wj_bq2_feijiang: '飞将',
      ui_wj_bq2_wushuang: '无双',
      ui_vipsl_bqweimanzu: '未满足',
      ui_vipsl_bqyijibai: '已击败',
      ui_xszm_zmglts: '概率提升',
    },
    (text) => ribbon(vermilion, text, 30 + 26 * text.length, 36),
  ),
  ...worded(
    {
      ui_wj_bq3_sx: '可升星',
      ui_wj_bq3_jj: '可进阶',
      ui_wj_bq3_sj: '可升级',
      ui_tfmj_ebq_shoui: '首',
      ui_tfmj_ebq_zhong: '中',
      ui_tfmj_ebq_mo: '末',
      ui_wjxt_zzhan1: '主战',
      ui_wjxt_zzhan2: '助战',
      ui_jh_czz: '出战中',
    },
    (text) => badge(text, jade),
  ),
  ...worded({ ui_wj_ymchong: '已满', ui_wj_ymji: '已满级', ui_wj_ymjie: '已满阶' }, (text) => stamp(text, gold)),
  ...worded({ ui_qd_jihuolingqu: '激活领取', ui_qd_zailingyici: '再领一次' }, (text) => stamp(text, vermilion)),
  ...worded(
    {
      ui_kfhd_zi_gjzm: '高级招募',
      ui_kfhd_zi_xhyb: '消耗元宝',
      ui_wjzm_zdgjziti: '必得高级武将',
      ui_ssg_djtz: '点击挑战',
      ui_ssg_tfms: '前往商店',
    },
    (text) => words(text),
  ),
  ui_mrsc_bzdd: panel(tone(amber, -0.3), 180, 66),
  ui_nmrq_anshoudong: badge('手动', river),
  ui_nmrq_anzidong: badge('自动', jade),
  ui_nmrq_djs3: headline('三', vermilion, 220, 150),
  ui_nmrq_djs2: headline('二', vermilion, 220, 150),
  ui_nmrq_djs1: headline('一', vermilion, 220, 150),

  ...each('ui_jj_pmicon_1 ui_jj_pmicon_2 ui_jj_pmicon_3', (_, at) => place(at)),
  ...each('ui_tyzy_mc1 ui_tyzy_mc2 ui_tyzy_mc3', (_, at) => place(at)),
  ...each('ui_jjc_pmbq01 ui_jjc_pmbq02 ui_jjc_pmbq03', (_, at) => place(at)),
  ui_xzpm_zy: place(0),
  ui_xzpm_by: place(1),
  ui_xzpm_th: place(2),

  ...Object.fromEntries(
    gates.flatMap(([name, text]) => [
      [`ui_qimen_${name}`, lamp(text, true)],
      [`ui_qimen_${name}2`, lamp(text, true)],
      [`ui_qimen_${name}1`, lamp(text, false)],
    ]),
  ),
  ...Object.fromEntries(
    stars.flatMap(([name, symbol, color]) => [
      [`ui_sz_zl_${name}`, tile(symbol, color, 60)],
      [`ui_sz_xiaoqiu_${name}2`, icon(symbol, color, 200)],
    ]),
  ),
  // Lines between talents: lit, and not.
  ...Object.fromEntries(
    talents.flatMap(([name, color]) => [
      [`ui_wjtf_xt_${name}2`, bar(color, 120, 10)],
      [`ui_wjtf_xt_${name}1`, bar(tone(color, -0.6), 120, 10)],
    ]),
  ),
  'ui_zhuanzhi_*wjhx': bar(tone(stone, -0.5), 120, 10),
  'ui_zhuanzhi_*jhx': bar(gold, 120, 10),
  ui_hz_yh01: square(30, () => box(8, 8, 84, 84, 42, gold, 8)),
  ui_hz_yh02: square(30, () => box(8, 8, 84, 84, 42, lacquer, 8)),
  'ui_fuyin_*': square(40, () => box(8, 8, 84, 84, 42, plum, 8)),
  'ui_fuyin_0*': square(40, () => box(8, 8, 84, 84, 42, lacquer, 8)),
  ui_wj_baoshi04: mark('star', stone, 24),

  js_jx: icon('star-swirl', gold),
  tyzy_cjjl: icon('upgrade', jade),
  tyzy_yk: icon('moon', river),
  tyzy_yjj: icon('treasureBowl', gold),
  tyzy_jineng2: sign('help', plum),
  ui_qs: icon('open-gate', bronze),
  ui_fjsd: icon('gold-stack', gold),
  ui_cjhd_kfcc_xffh: icon('pay-money', amber),
  ui_mrph_cz: icon('ingot', gold),
  ui_mrph_db: icon('medal', amber),
  ui_mrph_xg: icon('saleTag', vermilion),
  ui_mrph_ph: icon('honours', gold),
  ui_mjl_mjl: icon('book-pile', river),
  ui_zrtj_zrtj: icon('comrades', jade),
  ui_zxns_zxns: icon('standard', amber),
  ui_wjqn_qianneng: icon('enlightenment', plum),
  ui_qzddb_qzdb: icon('fortune', jade),
  ui_tyzy_shenzhuang: icon('heart-armor', amber),
  ui_tyzy_dunshu: icon('book', jade),
  ui_tyzy_bt_wjbs: icon('gem', plum),
  ui_tyzy_bt_fzp: icon('shield', vermilion),
  ui_tyzy_bt_zyt: icon('pagoda', river),
  ui_tyzy_yj_gcnd: icon('siege-tower', bronze),
  ui_tyzy_yj_zsl: icon('infinity', gold),
  ui_tyzy_yj_ljcz: icon('gold-stack', gold),
  ui_tyzy_yj_lxcz: icon('calendar', gold),
  ui_xtb_bq: icon('biceps', vermilion),
  ui_xtb_tz: icon('forest-camp', jade),
  ui_zjm_beijie: icon('beast', vermilion),
  ui_zjm_pmd: sign('hunting-horn', gold, 40),
  ui_zjm_xitong: badge('系统', vermilion),
  ui_zjm_shijie: badge('世界', river),
  ui_zjm_lianmeng: badge('联盟', jade),
  ui_lmhy_zc: icon('calendar', river, 64),
  ui_lmhy_rc: icon('checklist', amber, 64),
  ui_lmzb_zhanzheng: sign('crossed-swords', vermilion, 70),
  ui_ssg_gjjc: sign('crossed-swords', vermilion, 56),
  ui_ssg_fyjc: sign('shield', jade, 56),
  ui_ssg_bjjc: sign('bullseye', river, 56),
  ui_ssg_gjjctb: sign('crossed-swords', vermilion),
  ui_ssg_fyjctb: sign('shield', jade),
  ui_ssg_bjjctb: sign('bullseye', river),
  ui_ssg_jdths: bar(vermilion),
  ui_ssg_jdtls: bar(jade),
  ui_ssg_jdtlans: bar(river),
  ui_wjhc_wztxztx: sign('character', stone),
  ui_sjdt_black: kind(64, 64, (_, w, h) => `<rect width="${w}" height="${h}" fill="${ink}"/>`),
  zz_ggzj: icon('saber-slash', vermilion),
  zz_lmhy: icon('campfire', amber),
  zz_qxgj: icon('comrades', rose),
  zz_scyw: icon('archery-target', amber),
  zz_ssg: icon('gate', river),
};
