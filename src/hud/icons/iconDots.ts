import type { TagType } from '../../redpoint/constants/TagType';
import { activityIconRows, topIcons as cityIcons } from '../city/ui/cityIcons';
import { topIcons as fieldIcons, leftIcons } from '../field/fieldIcons';
import type { IconClass } from './iconRules';

/** The icons of the main screens by their red dots. */
const icons = new Map<TagType, IconClass[]>();
for (const { tag, cls } of [...cityIcons, ...activityIconRows(), ...fieldIcons, ...leftIcons()])
  if (tag && cls) icons.set(tag, [...(icons.get(tag) ?? []), cls]);

/** Whether the player can see what a red dot stands for. Dots without an icon belong to buttons that are always there. */
export function hasWayIn(tag: TagType): boolean {
  return icons.get(tag)?.some((icon) => icon.isInUse()) ?? true;
}
