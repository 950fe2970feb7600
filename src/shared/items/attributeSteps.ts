import type { Attribute } from '../../core/attr/AttributeData';
import type { Group } from '../../engine/ui/Group';
import { type GeneralAttributeUp, GeneralAttributeUp2 } from '../../ui/widgets/attr/GeneralAttributeUp';
import { reuseLines } from '../../ui/widgets/attr/reuseLines';

type List = readonly Attribute[];

/** Fills a group with a line for each attribute that there is now or after the next step. */
export function showSteps(
  group: Group,
  current: List = [],
  next: List = [],
  lineType: new () => GeneralAttributeUp = GeneralAttributeUp2,
): void {
  const types = [...new Set([...current, ...next].map(({ type }) => type))];
  const find = (list: List, type: number) => list.find((attribute) => attribute.type === type);
  reuseLines(group, types.length, lineType).forEach((line, index) => {
    const type = types[index]!;
    line.data = { curAttr: find(current, type), nextAttr: find(next, type) };
  });
}
