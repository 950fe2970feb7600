import { AttributeData } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';

const gold = (count: number) => `|C:0xEdd35b&T:${count}|`;

/** What the battle line needs for each bonus, as rich text. */
const conditions: readonly string[] = [
  `上阵${gold(3)}名同阵营武将`,
  `上阵${gold(3)}名同阵营武将+${gold(2)}名另一阵容武将`,
  `上阵${gold(4)}名同阵营武将`,
  `上阵${gold(5)}名同阵营武将`,
  `上阵${gold(3)}名神族武将`,
  `上阵${gold(3)}名神族武将+${gold(2)}名另一阵容武将`,
  `上阵${gold(4)}名神族武将`,
  `上阵${gold(5)}名神族武将`,
  `上阵${gold(5)}名不同阵营的武将`,
];

const value = '0x58bc58';

/** Each bonus of a line-up with its attributes, whose names have a colour such as "FFFFFF". */
export function lineupTexts(colorOf: (bonus: number) => string): string[] {
  return conditions.map((condition, bonus) => `${condition}\n${lineupAttributes(bonus, colorOf(bonus))}`);
}

/** What a bonus gives, as rich text. */
export function lineupAttributes(bonus: number, color: string): string {
  const attributes = GG.Config.petbaseConfig?.[`lineup${bonus + 1}`] ?? [];
  const { getAttrStrByType: nameOf, toAttValue: textOf } = AttributeData;
  return attributes
    .map((one) => `|C:0x${color}&T:${nameOf(one.type)}|C:${value}&T:+${textOf(one.type, one.value)}|`)
    .join(' ');
}
