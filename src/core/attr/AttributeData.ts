import type { TextRun } from '../../engine/text/run';
import { MathUtils } from '../helpers/MathUtils';
import { GG } from '../registry/GG';
import { StringUtils } from '../text/StringUtils';
import { TextFlowMaker } from '../text/TextFlowMaker';

/** One attribute and its value; rows of tables list them in this form, too. */
export interface Attribute {
  type: number;
  value: number;
}

export interface AttrPowerRow {
  name: string;
  icon: string;
  /** 1 shows the value as it is, 10000 as a percentage of two more digits, anything else not at all. */
  showType?: number;
  /** What one unit adds to the power score. */
  power: number;
  /** For a collective name such as "all attributes": the attributes that it covers. */
  attrType?: readonly number[];
  fullName?: string;
  /** What a tap on it explains. */
  txt?: string;
  /** How to raise it, and ways that lead there. */
  func?: string;
  jump?: readonly { jumpid: number; icon: string }[];
  /** Day of the server from which it is listed; 0 and -1 never list it. */
  openShow?: number;
  /** The list in which it stands, and its place there; 0 for none. */
  group?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    AttrPowerConfig: Table<AttrPowerRow>;
  }
}

/** What adds up to a total: a base, and attributes that raise it by a rate. */
export interface TotalSpec {
  baseAttrs?: readonly Attribute[];
  /** Values are parts of `rate`. */
  rateAttrs?: readonly Attribute[];
  rate?: number;
  /** Raises every attribute of the base. */
  rateAll?: number;
  extraAttrs?: readonly Attribute[];
}

type List = readonly Attribute[];

function rateList({ baseAttrs, rateAttrs, rate = 100 }: TotalSpec): Attribute[] {
  const factors = new Map(rateAttrs?.map(({ type, value }) => [type, value / rate]));
  const raised = baseAttrs?.filter(({ type }) => factors.get(type)) ?? [];
  return raised.map(({ type, value }) => ({ type, value: MathUtils.Floor(value * factors.get(type)!) }));
}

function writeLine({ type, value }: Attribute, width: number, sign: string, colors: string): string {
  const name = StringUtils.complementByChar(AttributeData.getAttrStrByType(type), 8 * width);
  const text = sign + AttributeData.toAttValue(type, value);
  const cut = colors.indexOf('&');
  if (cut < 0) return name + text;
  return `|C:0x${colors.slice(1, cut)}&T:${name}|C:0x${colors.slice(cut + 2)}&T:${text}`;
}

/** An attribute that something grants, and what is done with lists of them. */
export class AttributeData implements Attribute {
  /** Shown with the role: health, attack, defence. */
  static readonly RoleShowAtts: readonly number[] = [1, 2, 3];

  type = 0;
  value = 0;

  constructor(source?: Attribute) {
    if (source) this.parser(source);
  }

  parser(source: Attribute): void {
    this.type = source.type;
    this.value = source.value;
  }

  /** One entry for each type, by rising type. In the first list a repeated type replaces, in the second it adds. */
  static AttrAddition(first: List | null | undefined, second: List | null | undefined): AttributeData[] {
    const sums: number[] = [];
    if (first) for (const { type, value } of first) sums[type] = value;
    if (second) for (const { type, value } of second) sums[type] = (sums[type] ?? 0) + value;
    const merged: AttributeData[] = [];
    sums.forEach((value, type) => {
      merged.push(new AttributeData({ type, value }));
    });
    return merged;
  }

  /** Adds a list to sums by type, in place. */
  static AttrAddTo(sums: Record<number, number>, list: List): void {
    for (const { type, value } of list) sums[type] = (sums[type] ?? 0) + value;
  }

  static AttrXCoefficient(list: List, factor: number, isWhole = false): AttributeData[] {
    if (!factor) return [];
    const scale = (value: number) => (isWhole ? MathUtils.Floor(value * factor) : value * factor);
    return list.map(({ type, value }) => new AttributeData({ type, value: scale(value) }));
  }

  static AttrMulti(list: List | null | undefined, factor?: number): Attribute[] {
    if (!list || !factor) return [];
    return list.map(({ type, value }) => ({ type, value: MathUtils.Floor(value * factor) }));
  }

  static GetTotalAttr(spec: TotalSpec | null | undefined): AttributeData[] {
    if (!spec) return [];
    const { baseAttrs = [], rateAll, extraAttrs } = spec;
    let total = AttributeData.AttrAddition(baseAttrs, rateList(spec));
    if (rateAll) total = AttributeData.AttrAddition(total, AttributeData.AttrXCoefficient(baseAttrs, rateAll, true));
    return extraAttrs?.length ? AttributeData.AttrAddition(total, extraAttrs) : total;
  }

  static getAttrStrByType(type: number): string {
    return GG.Config.AttrPowerConfig[type]?.name ?? '';
  }

  static getAttImg(type: number): string {
    return GG.Config.AttrPowerConfig[type]?.icon ?? '';
  }

  static toAttValue(type: number, value: number, decimals = 0): string {
    const showType = GG.Config.AttrPowerConfig[type]?.showType;
    if (showType === 1) return value.toFixed(decimals);
    return showType === 10000 ? `${(value / 100).toFixed(decimals)}%` : '';
  }

  /** A line for each attribute, each name filled up to `width` times four Chinese characters. */
  static getAttStr(attributes: AttributeData | List | null | undefined, width = 4, breaks = 1, sign = '+'): string {
    if (attributes instanceof AttributeData) return writeLine(attributes, width, sign, '#ffffff');
    if (!Array.isArray(attributes)) return '';
    return attributes.map((one: Attribute) => writeLine(one, width, sign, '#ffffff')).join('\n'.repeat(breaks));
  }

  /** The attributes with their names in the first colour and their values in the second. */
  static GetAttrTabString(list: List, separator = '\n', colors = '#FFFFFF&#58BC58'): TextRun[] {
    return TextFlowMaker.generateTextFlow(list.map((one) => `${writeLine(one, 0, '+', colors)}|`).join(separator));
  }

  /** One line for attributes that all rise by the rate of the first. */
  static GetSumRateAttrText(list: List | null | undefined, divisor = 100, template = '人物{0}+{1}%'): string {
    if (!list?.length || !divisor) return '';
    const names = list.map(({ type }) => AttributeData.getAttrStrByType(type)).join('、');
    return StringUtils.format(template, names, (list[0].value || 0) / divisor);
  }
}
