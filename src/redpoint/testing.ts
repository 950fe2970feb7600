import { DisplayObject } from '../engine/display/DisplayObject';
import { Stage } from '../engine/display/Stage';
import type { TagType } from './constants/TagType';
import { TagManager } from './TagManager';
import { tagClasses } from './tagRules';
import { rules } from './tags';

/**
 * For unit tests: a red dot on screen, `visible` as of the last frame. It follows the rule's own test and events; its
 * children, which read other models, are left out.
 *
 *     const dot = showRedDot(TagType.Email);
 *     mails.receive([unread]);
 *     advance(40);
 *     expect(dot.visible).toBe(true);
 */
export function showRedDot(type: TagType, key?: string): DisplayObject {
  const [name, rule] = Object.entries(rules).find(([, { id }]) => id === type)!;
  const alone = tagClasses({ [name]: { ...rule, children: [] } });
  const dot = new DisplayObject();
  new Stage().addChild(dot);
  new TagManager([alone.get(type)!]).registerTag(type, dot, key);
  return dot;
}
