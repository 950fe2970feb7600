import { DeblockingType } from '../core/deblocking/DeblockingType';
import type { MessageDef } from '../core/events/MessageDef';
import type { TagType } from './constants/TagType';
import { type TagClass, TagRed } from './TagRed';

/** When one red dot shows. */
export interface TagRule {
  id: TagType;
  /** The function that must be unlocked, or a function that reads its id from a table. */
  unlock?: number | (() => number | undefined);
  /**
   * Events that tell what the player has done in a window. Nothing else needs one: a rule is asked again when a model
   * that it has asked gets a message, an event or a call of its timer.
   */
  events?: readonly MessageDef[];
  /** Rules that light this one, too, in the order in which they are asked. */
  children?: readonly TagType[];
  /**
   * Whether something waits for the player. It changes nothing, and asks no model for what the server may not have
   * sent yet: then nothing waits.
   */
  isRed?: () => boolean;
  /** In place of `isRed`, for controls with dots of their own: the answers by the key that each is bound with. */
  isRedByKey?: () => Readonly<Record<string, boolean>>;
  /** Runs once, when the rule and its children exist. */
  start?: () => void;
}

/** By the names of the rules' classes. */
export type TagRules = Readonly<Record<string, TagRule>>;

/** Makes the class of each rule, by id. */
export function tagClasses(rules: TagRules): ReadonlyMap<TagType, TagClass> {
  const classes = new Map<TagType, TagClass>();
  for (const [name, rule] of Object.entries(rules)) {
    if (classes.has(rule.id)) throw new Error(`${name} has the id of another rule`);
    classes.set(rule.id, tagClass(name, rule, classes));
  }
  return classes;
}

function tagClass(name: string, rule: TagRule, classes: ReadonlyMap<TagType, TagClass>): TagClass {
  const { id, unlock = DeblockingType.None, events = [], children = [], isRed, isRedByKey, start } = rule;
  const named = {
    [name]: class extends TagRed {
      initChilds(): void {
        for (const child of children) this.addChildTag(TagRed.create(classes.get(child)!));
        start?.();
      }

      getType(): TagType {
        return id;
      }

      checkRed(): void {
        if (isRedByKey) this.mIsRedMap = isRedByKey();
        this.mIsRed = isRed?.() ?? Object.values(this.mIsRedMap).includes(true);
      }

      getDeblockingType(): number {
        return typeof unlock === 'number' ? unlock : (unlock() ?? DeblockingType.None);
      }

      getMessages(): readonly MessageDef[] {
        return events;
      }
    },
  };
  return named[name]!;
}
