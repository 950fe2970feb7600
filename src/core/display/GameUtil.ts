import type { TextRun } from '../../engine/text/run';
import type { Label } from '../../engine/ui/Label';

/** The countries by their number; the first stands for none. */
export const CountyName = ['中立', '魏', '蜀', '吴'] as const;
export const CountyNameColors = [0xffffff, 0xab72e1, 0xfb572a, 0xc0be3f] as const;

interface NameStyle {
  stroke: number;
  strokeColor: number;
  textColor: number;
  size?: number;
}

const dead: NameStyle = { stroke: 1, strokeColor: 0x252525, textColor: 0xaeada9 };
const own: NameStyle = { stroke: 1, strokeColor: 0x252525, textColor: 0x31ffb4 };
/** Neutral, blue, red, yellow. */
const byCamp: readonly NameStyle[] = [
  { stroke: 2, strokeColor: 0x1c311e, textColor: 0x26f72b, size: 22 },
  { stroke: 1, strokeColor: 0x252525, textColor: 0xffea89, size: 22 },
  { stroke: 1, strokeColor: 0x252525, textColor: 0xff4d49, size: 22 },
  { stroke: 1, strokeColor: 0x252525, textColor: 0xffea89, size: 22 },
];

export class GameUtil {
  static isEmpty(value: unknown): boolean {
    return value === null || value === undefined || Number.isNaN(value);
  }

  static ArrayConnect<T>(list: T[], more?: readonly T[]): void {
    if (more) list.push(...more);
  }

  /** Sorts the list itself by a field, the highest value first unless told otherwise. */
  static sort<T>(list: T[], field: keyof T, isFalling = true): T[] {
    const sign = isFalling ? -1 : 1;
    return list.sort((a, b) => (a[field] === b[field] ? 0 : a[field] > b[field] ? sign : -sign));
  }

  /** The country in brackets and in its colour, then the name as it was typed. */
  static updatePlayerName(country: number, name: string): TextRun[] {
    const tag: TextRun = { text: `[${CountyName[country] ?? ''}]`, style: { color: CountyNameColors[country] } };
    return [tag, { text: name }];
  }

  /** Styles the name of a player on a map. */
  static updatePlayerTxt(camp: number, label: Label, isSelf = false, isDead = false): void {
    const style = isDead ? dead : isSelf ? own : byCamp[camp];
    if (style) Object.assign(label, style);
    label.fontFamily = '';
  }
}
