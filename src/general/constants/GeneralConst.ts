type ByNumber<T> = Readonly<Partial<Record<number, T>>>;

/** By display quality: how frames of heads are named, and the colour of the name. */
const qualities: ByNumber<readonly [frame: string, nameColor: number]> = {
  2: ['ui_wjlb_txklvs', 0x83f27a],
  3: ['ui_wjlb_txklls', 0x7ebffc],
  4: ['ui_wjlb_txkzvs', 0xe2b0ff],
  5: ['ui_wjlb_txkhs', 0xfcaf5c],
  6: ['ui_wjlb_txkhongs', 0xff4343],
  7: ['ui_wjlb_txkfs', 0xff71a6],
  8: ['ui_wjlb_txkfs', 0xff71a6],
};

/** By display quality: frames in the handbook. */
const handbookFrames: ByNumber<string> = {
  2: 'lvse',
  3: 'lanse',
  4: 'zise',
  5: 'chengse',
  6: 'hongse',
  7: 'fense',
  8: 'fense',
};

/** By the bonus of a line-up, from none on. */
const lineups = ['_0ge', '_3ge', '_3jia2ge', '_4ge', '_5ge', '2_3ge', '2_3jia2ge', '2_4ge', '2_5ge', '3_5ge'];

/** How generals are shown everywhere. */
export class GeneralConst {
  /** By camp. */
  static readonly HEAD_CAMP_ICON: ByNumber<string> = {
    1: 'ui_wjlb_gj_shuguo',
    2: 'ui_wjlb_gj_wuguo',
    3: 'ui_wjlb_gj_weiguo',
    4: 'ui_wjlb_gj_qun',
    5: 'ui_wjlb_gj_shenguo',
  };

  /** What a general is best at, by the number that stands for his camp, too. */
  static readonly JOB_IMG: ByNumber<string> = {
    1: 'ui_tyzy_sxicon_li',
    2: 'ui_tyzy_sxicon_ji',
    3: 'ui_tyzy_sxicon_su',
    4: 'ui_tyzy_sxicon_j',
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

  /** Puts the two numbers of a skill in place of "a" and "b" in its description. */
  static repalceStr(text: string, [first, second]: readonly number[] = []): string {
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

  /** What a general stands on in the handbook. */
  static GetHandBookIconBottomByStarLv(star: number): string {
    const color = handbookFrames[GeneralConst.GetQualityByStarLv(star)];
    return color ? `ui_wjzm2_kuan_${color}2` : '';
  }

  /** The bonus of a line-up, -1 for none. */
  static GetImgRestraintStr(index: number): string {
    return `ui_wjzrxk_t${lineups[index + 1] ?? lineups[0]}`;
  }

  static GetTxtNameColorByQaulity(quality: number): number {
    return qualities[quality]?.[1] ?? 0xf8ecdd;
  }
}
