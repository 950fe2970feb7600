import { copyText } from '../../engine/base/clipboard';
import type { TextRun } from '../../engine/text/run';
import { GG } from '../registry/GG';
import { StringUtils } from '../text/StringUtils';
import { TextFlowMaker } from '../text/TextFlowMaker';
import { BitUtil } from './BitUtil';
import { ChangeChinese, Int2String, overLength, overLengthOne, overLengthTwo } from './numberTexts';

const enough = 0x54de6a;
const tooFew = 0xd63232;
const halfWord = 2 ** 31;

/** Small operations that every feature uses. */
export class CommonUtils {
  static readonly MAX_BIT_LEN = 32;
  static readonly overLength = overLength;
  static readonly overLengthOne = overLengthOne;
  static readonly overLengthTwo = overLengthTwo;
  static readonly Int2String = Int2String;
  static readonly ChangeChinese = ChangeChinese;

  /** Answers whether the text is on the clipboard now. */
  static CopyToClipboard(text: string): boolean {
    return Boolean(text) && copyText(text);
  }

  static getObjectLength(record: object | null | undefined): number {
    return record ? Object.keys(record).length : 0;
  }

  /** Copies lists and records with all that they hold. */
  static copyDataHandler<T>(value: T): T {
    if (Array.isArray(value)) return value.map(CommonUtils.copyDataHandler) as T;
    if (value instanceof Map) return new Map([...value].map(CommonUtils.copyDataHandler)) as T;
    if (typeof value !== 'object' || value === null) return value;
    const entries = Object.entries(value).map(([key, member]) => [key, CommonUtils.copyDataHandler(member)]);
    return Object.fromEntries(entries) as T;
  }

  /** The record's values: whole-number keys rising, then the others; sorted by a numeric field if one is given. */
  static GetArray<T>(
    record: Readonly<Record<string, T>> | null | undefined,
    field?: keyof T & string,
    isAscending = true,
  ): T[] {
    const values = record ? Object.values(record) : [];
    if (!field) return values;
    const sign = isAscending ? 1 : -1;
    try {
      return values.sort((a, b) => sign * (Number(a[field]) - Number(b[field])));
    } catch {
      return values;
    }
  }

  /** Reads a flag of the words wider than 32 bits that the server sends as plain numbers. */
  static IsOneInBinary(value: number, bit: number): boolean {
    const half = bit < 31 ? value % halfWord : Math.floor(value / halfWord);
    return ((half >> (bit % 31)) & 1) === 1;
  }

  /** The lowest flags of a status word. */
  static uintToVecBool(word: number, count: number): boolean[] {
    return Array.from({ length: Math.min(count, CommonUtils.MAX_BIT_LEN) }, (_, bit) => BitUtil.Has(word, bit));
  }

  /** How many of an item the player has, green or red, over how many are needed. */
  static SetCostStr(itemId: number, needed: number): string {
    const owned = GG.UserBag.GetCount(itemId);
    return `${StringUtils.addColor(overLength(owned), owned >= needed ? enough : tooFew)}/${overLength(needed)}`;
  }

  static SetCostStyle(itemId: number, needed: number): TextRun[] {
    return TextFlowMaker.generateTextFlow(CommonUtils.SetCostStr(itemId, needed));
  }
}
