import type { Component } from '../../../engine/ui/Component';
import type { Group } from '../../../engine/ui/Group';

/** Answers so many lines of a group, those that are there first. Lines that are too many are hidden. */
export function reuseLines<T extends Component>(
  group: Group,
  count: number,
  type: new () => T,
  isEmptied = false,
): T[] {
  if (isEmptied) group.removeChildren();
  while (group.numChildren < count) group.addChild(new type());
  const lines = group.children as readonly T[];
  lines.forEach((line, index) => {
    line.visible = line.includeInLayout = index < count;
  });
  return lines.slice(0, count);
}
