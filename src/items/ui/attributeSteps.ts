import type { Attribute } from '../../core/attr/AttributeData';
import type { Group } from '../../engine/ui/Group';
import { GeneralAttributeUp2 } from '../../ui/widgets/attr/GeneralAttributeUp';
import { reuseLines } from '../../ui/widgets/attr/reuseLines';

type List = readonly Attribute[];

/** Fills a group with a line for each attribute that there is now or after the next step. */
export function showSteps(group: Group, current: List = [], next: List = []): void {
  const count = Math.max(current.length, next.length);
  reuseLines(group, count, GeneralAttributeUp2).forEach((line, index) => {
    line.data = { curAttr: current[index], nextAttr: next[index] };
  });
}
