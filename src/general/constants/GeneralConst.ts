type ByNumber<T> = Readonly<Partial<Record<number, T>>>;

/** By display quality: how frames of heads are named, the colour in other names, and that of the name itself. */
const qualities: ByNumber<readonly [frame: string, color: string, font: string, nameColor: number]> = {
  2: ['ui_wjlb_txklvs', 'lvse', 'lv', 0x83f27a],
  3: ['ui_wjlb_txklls', 'lanse', 'lan', 0x7ebffc],
  4: ['ui_wjlb_txkzvs', 'zise', 'zi', 0xe2b0ff],
  5: ['ui_wjlb_txkhs', 'chengse', 'cheng', 0xfcaf5c],
  6: ['ui_wjlb_txkhongs', 'hongse', 'hong', 0xff4343],
  7: ['ui_wjlb_txkfs', 'fense', 'fen', 0xff71a6],
  8: ['ui_wjlb_txkfs', 'fense', 'fen', 0xff71a6],
};

/** By the quality of a kind, which differs from the display quality. */
const kindFonts: ByNumber<string> = { 1: 'lv', 2: 'lan', 3: 'cheng', 4: 'cheng', 5: 'hong', 6: 'fen', 7: 'fen' };

/** By the bonus of a line-up, from none on. */
const lineups = ['_0ge', '_3ge', '_3jia2ge', '_4ge', '_5ge', '2_3ge', '2_3jia2ge', '2_4ge', '2_5ge', '3_5ge'];

const fontOf = (color = 'lan') => `ui_wj_wjm_${color}_fnt`;
const handbookFrame = (star: number, part: number) => {
  const color = qualities[GeneralConst.GetQualityByStarLv(star)]?.[1];
  return color ? `ui_wjzm2_kuan_${color}${part}` : '';
};

/** How generals are shown everywhere. What the tables say of a kind, `GeneralKind` tells. */
export class GeneralConst {
  // By camp

  static readonly COUNTRY_NAME: ByNumber<string> = { 0: '全部', 1: '蜀国', 2: '吴国', 3: '魏国', 4: '群雄', 5: '神' };
  static readonly HEAD_CAMP_ICON: ByNumber<string> = {
    1: 'ui_wjlb_gj_shuguo',
    2: 'ui_wjlb_gj_wuguo',
    3: 'ui_wjlb_gj_weiguo',
    4: 'ui_wjlb_gj_qun',
    5: 'ui_wjlb_gj_shenguo',
  };
  /** These pictures go in an order of their own. */
  static readonly ComposeCampIcon: ByNumber<string> = {
    1: 'ui_wjhc_wei',
    2: 'ui_wjhc_shu',
    3: 'ui_wjhc_wu',
    4: 'ui_wjhc_qun',
  };
  /** What a general is best at, by the number that stands for his camp, too. */
  static readonly JOB_IMG: ByNumber<string> = {
    1: 'ui_tyzy_sxicon_li',
    2: 'ui_tyzy_sxicon_ji',
    3: 'ui_tyzy_sxicon_su',
    4: 'ui_tyzy_sxicon_j',
  };

  // By the quality of a kind

  static readonly GENERAL_QUALITY_STR: ByNumber<string> = {
    1: '士卒',
    2: '精锐',
    3: '飞将',
    4: '无双',
    5: '无双',
    6: '无双',
    7: '无双',
  };
  static readonly GENERAL_TITLE_STR: ByNumber<string> = titles('ui_wj_bq1');
  static readonly GENERAL_LONG_TITLE_STR: ByNumber<string> = titles('ui_wj_bq2');
  /** Groups of the handbook. */
  static readonly transferQulity: ByNumber<number> = { 1: 1, 2: 2, 3: 3, 4: 4, 5: 4, 6: 4, 7: 4 };

  // By the quality of a skill that two use together

  static readonly CombSkillFrameIcon: ByNumber<string> = {
    2: 'ui_heji_pzk1',
    3: 'ui_heji_pzk2',
    4: 'ui_heji_pzk1',
    5: 'ui_heji_pzk2',
    6: 'ui_heji_pzk2',
  };
  static readonly CombSkillBg: ByNumber<string> = {
    2: 'ui_heji_ck',
    3: 'ui_heji_hk',
    4: 'ui_heji_ck',
    5: 'ui_heji_hk',
    6: 'ui_heji_hk',
  };

  /** By the type of an attribute. */
  static readonly HEAD_ATTR_TAG: ByNumber<string> = {
    0: 'ui_djk_bq_jian',
    1: 'ui_djk_bq_ti',
    2: 'ui_djk_bq_gong',
    3: 'ui_djk_bq_fang',
    14: 'ui_djk_bq_sha',
    15: 'ui_djk_bq_gang',
  };

  /** Empty slots of a general's equipment. */
  static readonly HEROEQUIP_NONE_ICON = ['ui_js_wq', 'ui_js_tk', 'ui_js_xz', 'ui_js_yf'];
  static readonly HEROEQUIP_NONE_NAME = ['武器', '头盔', '鞋子', '衣服'];

  /** Puts the two numbers of a skill in place of "a" and "b" in its description. */
  static repalceStr(text: string, [first, second]: readonly (number | string)[] = []): string {
    if (!first) return text;
    const filled = text.replace('a', String(first));
    return second ? filled.replace('b', String(second)) : filled;
  }

  /** Display quality of a star level, 0 for none. */
  static GetQualityByStarLv(star: number): number {
    if (star < 1 || star > 20) return 0;
    if (star <= 5) return Math.max(2, star);
    return star <= 10 ? 6 : star <= 15 ? 7 : 8;
  }

  static GetFrameIconByStarLv(star: number): string {
    return qualities[GeneralConst.GetQualityByStarLv(star)]?.[0] ?? '';
  }

  /** For heads without a name beneath. */
  static GetFrameIconByStarLvNotName(star: number): string {
    const frame = GeneralConst.GetFrameIconByStarLv(star);
    return frame && `${frame}2`;
  }

  static GetIconBgByStarLv(star: number): string {
    const frame = GeneralConst.GetFrameIconByStarLv(star);
    return frame && `${frame}3`;
  }

  static GetHandBookFrameIconByStarLv(star: number): string {
    return handbookFrame(star, 1);
  }

  /** What a general stands on in the handbook. */
  static GetHandBookIconBottomByStarLv(star: number): string {
    return handbookFrame(star, 2);
  }

  static GetGeneralNameFntByStarLv(star: number): string {
    return fontOf(qualities[GeneralConst.GetQualityByStarLv(star)]?.[2]);
  }

  static GetGeneralNameFntByQuality(kindQuality: number): string {
    return fontOf(kindFonts[kindQuality]);
  }

  static GetTxtNameColorByQaulity(displayQuality: number): number {
    return qualities[displayQuality]?.[3] ?? 0xf8ecdd;
  }

  /** The bonus of a line-up, -1 for none. */
  static GetImgRestraintStr(index: number): string {
    return `ui_wjzrxk_t${lineups[index + 1] ?? lineups[0]}`;
  }
}

function titles(start: string): ByNumber<string> {
  const best = `${start}_wushuang`;
  return {
    1: `${start}_shizu`,
    2: `${start}_mengjiang`,
    3: `${start}_feijiang`,
    4: best,
    5: best,
    6: best,
    7: best,
  };
}
