import type { ItemConfig } from '../../../config/records';
import type { Label } from '../../../engine/ui/Label';
import { Color } from '../Color';

type Colors = readonly number[];

const { White1Color, GreenColor, BlueColor, PurpleColor, OrangeColor, RedColor, PinkColor } = Color;

/** Names of items, by quality 0 to 9. */
export const QUALITY_COLOR: Colors = [
  White1Color,
  GreenColor,
  BlueColor,
  PurpleColor,
  OrangeColor,
  RedColor,
  PinkColor,
  RedColor,
  RedColor,
  RedColor,
];

export const QUALITY_NAME: readonly string[] = ['白色', '绿色', '蓝色', '紫色', '橙色', '红色', '粉色'];

/** Names in the windows that describe one item. */
export const QUALITY_TIP_COLOR: Colors = [0xfdf1d2, 0x4eec73, 0x3fd7f1, 0xd56dfb, 0xff6c00, 0xff4141, 0xefcbfb];

/** Grades of an escort, 0 to 4. */
export const HUSONG_GRADE_COLOR: Colors = [0x0afe2c, 0x14adfd, 0xd95bfe, 0xe88433, 0xff1919];
export const HUSONG_NAME_COLOR: Colors = [GreenColor, BlueColor, PurpleColor, OrangeColor, RedColor];

/** What lies beyond the end counts as the last entry. */
export function colorIn(colors: Colors, index: number): number {
  return colors[Math.min(index, colors.length - 1)] ?? colors[0]!;
}

/** Colours a name by its quality; the rarest ones get an outline too. */
export function colorByQuality(label: Label | undefined, quality: number): void {
  if (!label) return;
  label.textColor = colorIn(QUALITY_COLOR, quality);
  label.stroke = quality >= 6 ? 2 : 0;
  if (quality >= 6) label.strokeColor = quality === 8 ? 0x610025 : Color.Black;
}

/** An item's name, in the colour of its quality. */
export function showItemName(label: Label, item: Pick<ItemConfig, 'name' | 'quality'> | undefined): void {
  label.text = item?.name;
  colorByQuality(label, item?.quality ?? 0);
}
