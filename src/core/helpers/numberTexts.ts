import { StringUtils } from '../text/StringUtils';
import { TextFlowMaker } from '../text/TextFlowMaker';

const wan = 10_000;
const yi = 100_000_000;

/** The short form of a large number; a small one stays a number. */
export function overLength(value: number | null | undefined): number | string {
  if (value == null) return '';
  if (value < wan) return value;
  if (value < yi) return `${Math.floor(value / 1000) / 10}万`;
  if (value >= 10 * yi) return `${Math.floor(value / 1_000_000) / 100}亿`;
  const rest = value % yi;
  return `${Math.floor(value / yi)}亿${rest > wan ? `${Math.floor(rest / wan)}万` : ''}`;
}

export function overLengthTwo(value: number | null | undefined): string {
  if (value == null) return '';
  if (value < wan) return String(value);
  if (value >= yi) return `${value % yi === 0 ? value / yi : (value / yi).toFixed(2)}亿`;
  return `${value >= 1000 * wan ? Math.floor(value / wan) : Math.floor(value / 1000) / 10}万`;
}

export function overLengthOne(value: number | null | undefined): number | string {
  if (!value) return 0;
  return value > yi ? `${Math.round((value / yi) * 10) / 10}亿` : String(value);
}

/** Chinese numeral of 0 to 99, nothing for other numbers. */
export function Int2String(value: number): string {
  return value < 100 ? StringUtils.numberToChinese(Math.floor(value)) : '';
}

/** Chinese numeral that names the unit of every digit, "一十" too. */
export function ChangeChinese(value: number): string {
  if (value !== (value | 0) || value < 0) return '';
  if (value === 0) return TextFlowMaker.numberList[0];
  const { numberList, chnUnitChar } = TextFlowMaker;
  let text = '';
  let below = 0;
  for (let position = 0, rest = value; rest > 0; position++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit) text = numberList[digit] + chnUnitChar[position] + text;
    else if (below) text = numberList[0] + text;
    below = digit;
  }
  return text;
}
