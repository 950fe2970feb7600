import { noteRead } from '../core/events/reads';
import { BaseClass } from '../core/registry/BaseClass';
import type { GameEvent } from '../engine/base/events';
import { DisplayEvent, type DisplayObject } from '../engine/display/DisplayObject';
import { TagType } from './constants/TagType';
import { type TagClass, TagEvent, TagRed } from './TagRed';
import { tagClasses } from './tagRules';
import { rules } from './tags';

/**
 * Shows every bound control, usually the `redPoint` of a button, while its rule is red. Windows bind them through
 * `registerTag`, tabs through the `TAG` of their page. Whoever asks first has all rules constructed.
 */
export class TagManager extends BaseClass {
  private readonly mTags = new Map<TagType, TagRed>();
  private readonly mTagViews = new Map<TagType, Set<DisplayObject>>();
  private readonly mViewToTypes = new Map<DisplayObject, TagType>();
  /** The keys of controls that show a dot of their own. */
  private readonly mParams = new Map<DisplayObject, string>();

  constructor(classes: Iterable<TagClass> = tagClasses(rules).values()) {
    super();
    for (const tagClass of classes) this.addTagCounter(TagRed.create(tagClass));
  }

  static t(): TagManager {
    return TagManager.ins();
  }

  /** A control follows one rule at a time. With a key it shows the rule's answer for that key. */
  registerTag(type: TagType, view: DisplayObject, key?: string): void {
    if (type <= TagType.None) {
      // Rows and tabs are used again, and what they show now may have no rule.
      if (this.mViewToTypes.has(view)) this.unRegisterTag(view);
      return;
    }
    const rule = this.mTags.get(type);
    if (!rule) throw new Error(`Error : TagType:${TagType[type]} not addTagCounter !!!`);
    if (this.mViewToTypes.has(view)) this.unRegisterTag(view);
    this.mViewToTypes.set(view, type);
    if (key) this.mParams.set(view, key);
    this.mTagViews.get(type)!.add(view);
    view.addEventListener(DisplayEvent.ADDED_TO_STAGE, this.onAddToStage, this);
    rule.isRegister = true;
    if (view.stage) this.setTagRed(view, this._isRedFor(view, rule));
  }

  unRegisterTag(view: DisplayObject): void {
    this.setTagRed(view, false);
    const type = this.mViewToTypes.get(view);
    if (type === undefined) return;
    this.mViewToTypes.delete(view);
    this.mParams.delete(view);
    this.mTagViews.get(type)!.delete(view);
    view.removeEventListener(DisplayEvent.ADDED_TO_STAGE, this.onAddToStage, this);
    this.mTags.get(type)!.isRegister = false;
  }

  /** For those who show the answer in a way of their own. An id without a rule is never red. */
  checkIsRed(type: TagType): boolean {
    const rule = TagRed.find(type);
    if (rule) noteRead(rule);
    return rule?.isRed() ?? false;
  }

  private addTagCounter(rule: TagRed): void {
    this.mTags.set(rule.getType(), rule);
    this.mTagViews.set(rule.getType(), new Set());
    rule.addEventListener(TagEvent.TAG_CHANGE, this.onTagChanged, this);
  }

  private onAddToStage({ currentTarget }: GameEvent): void {
    const view = currentTarget as DisplayObject;
    this.setTagRed(view, this._isRedFor(view, this.mTags.get(this.mViewToTypes.get(view)!)!));
  }

  private onTagChanged({ tag }: TagEvent): void {
    this.freshTag(tag);
  }

  /** Controls off the stage are told when they come back. */
  private freshTag(rule: TagRed): void {
    for (const view of this.mTagViews.get(rule.getType())!) {
      if (view.stage) this.setTagRed(view, this._isRedFor(view, rule));
    }
  }

  private setTagRed(view: DisplayObject, isRed: boolean): void {
    view.visible = isRed;
  }

  private _isRedFor(view: DisplayObject, rule: TagRed): boolean {
    const key = this.mParams.get(view);
    return key === undefined ? rule.isRed() : rule.isRedByParam(key);
  }
}
