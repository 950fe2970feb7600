import { ColorMatrixFilter, type Filter, GlowFilter } from '../../engine/display/filters';

/** A row of a color matrix: how bright a color looks. */
const brightness = [0.3086, 0.6094, 0.082, 0, 0];

/**
 * The named colours of texts. `White1Color` is ordinary light text, `GreenColor1` and `RedColor1` tell whether a cost
 * can be paid, `GreenColor` marks links.
 */
export class Color {
  static readonly Red = 0xd22626;
  static readonly White1Color = 0xe8dfd5;
  static readonly Orange = 0xe88433;
  static readonly YellowWishColor = 0xebc892;
  static readonly Green = 0x66d266;
  static readonly GreenColor1 = 0x66d266;
  static readonly Greens = 0x166507;
  static readonly YellowColor = 0xe5ab47;
  static readonly Blue = 0x5e7fd3;
  static readonly RedColor1 = 0xd22626;
  static readonly White = 0xffffff;
  static readonly RBlueColor = 0x0e97f4;
  static readonly Black = 0x000000;
  static readonly RYellowColor = 0xf4b724;
  static readonly Yellow = 0xffeb04;
  static readonly RGrayColor = 0xc1c1c1;
  static readonly Cyan = 0x00ffff;
  static readonly RPurplet = 0xb123d3;
  static readonly Magenta = 0xff00ff;
  static readonly GradeGreen = 0x166507;
  static readonly Gold = 0xedd35b;
  static readonly GradeBlue = 0x15378c;
  static readonly GrayAttr = 0x7c7c7c;
  static readonly GradePurplet = 0x791292;
  static readonly GrayLabel = 0x505050;
  static readonly GradeOrange = 0xba4213;
  static readonly l_green_1 = 0x019704;
  static readonly GradeRed = 0x961010;
  static readonly l_green_2 = 0x58bc58;
  static readonly BlackFrameGreen = 0x57c068;
  static readonly l_brown_2 = 0x682f00;
  static readonly BlackFrameBlue = 0x2a5ad3;
  static readonly l_gray = 0x94999b;
  static readonly BlackFramePurplet = 0xb127d3;
  static readonly GREEN_LIGHT = 0x32ff00;
  static readonly BlackFrameOrange = 0xef6b00;
  static readonly l_normal = 0x6e330b;
  static readonly BlackFrameRed = 0xd22626;
  static readonly PurpletPin = 0xff00ff;
  static readonly BlackFrameYellow = 0xfee056;
  static readonly RedPin = 0xff1e1e;
  static readonly RankFirstColor = 0xedd35b;
  static readonly NameBlue = 0x00a5ff;
  static readonly RankSecondColor = 0xb127d3;
  static readonly TitleYellow = 0xf5d061;
  static readonly RankThirdColor = 0x05efd3;
  static readonly PinkColor = 0xff3389;
  static readonly ZhenFaGray = 0xcbcadb;
  static readonly GodColor = 0xedd35b;
  static readonly Gray = 0xa8a8a9;
  static readonly GreenColor = 0x54de6a;
  static readonly OrangeColor = 0xff9540;
  static readonly PurpleColor = 0xd565f1;
  static readonly RedColor = 0xd63232;
  static readonly BlueColor = 0x6a93fb;

  /** Colours by quality. Names of items take theirs from `ItemBase`. */
  static readonly ITEM_COLORS: readonly number[] = [
    Color.White1Color,
    Color.GreenColor,
    Color.BlueColor,
    Color.RPurplet,
    Color.OrangeColor,
    Color.RedColor,
    Color.RedColor,
  ];
  static readonly DISTASK_COLOR: readonly number[] = [
    Color.White1Color,
    Color.GreenColor,
    Color.BlueColor,
    Color.PurpleColor,
    Color.OrangeColor,
    Color.RedColor,
  ];

  /** Shared by all that is locked or out of reach. */
  static readonly grayFilters: readonly Filter[] = Object.freeze([
    new ColorMatrixFilter([...brightness, ...brightness, ...brightness, 0, 0, 0, 1, 0]),
  ]);
  static readonly redFilters: readonly Filter[] = Object.freeze([
    new ColorMatrixFilter([1, 0, 0, 0, 100, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0]),
  ]);
  static readonly GlowFilters = new GlowFilter(Color.Yellow, 0.8, 35, 2);

  /** What greys a picture: `icon.filters = Color.GetFilter()`; null brings the colours back. */
  static GetFilter(): readonly Filter[] {
    return Color.grayFilters;
  }

  /** A colour for the key "C:" of rich text. */
  static GetStr(color: number | null | undefined): string {
    return `0x${(color ?? 0).toString(16)}`;
  }

  static GetItemQualityColor(quality: number): number | undefined {
    return Color.ITEM_COLORS[quality];
  }
}
