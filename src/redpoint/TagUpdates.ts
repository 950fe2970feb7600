import { BaseClass } from '../core/registry/BaseClass';
import { TimerManager } from '../core/timer/TimerManager';
import type { TagClass, TagRed } from './TagRed';

/**
 * All rules there are, and the work of a frame. It comes after the client events of the frame: however many of them
 * name a rule, it tests once, and however many rules changed beneath a group, its dots are shown anew once.
 */
export class TagUpdates extends BaseClass {
  /** By id and by class. */
  readonly cache = new Map<number | TagClass, TagRed>();
  private _changed = new Set<TagRed>();
  private _stale = new Set<TagRed>();

  constructor() {
    super();
    TimerManager.ins().doFrame(1, 0, this._run, this);
  }

  /** An event came after which the rule may answer otherwise. */
  addChanged(rule: TagRed): void {
    this._changed.add(rule);
  }

  /** The controls of the rule may have to show something else. */
  addStale(rule: TagRed): void {
    this._stale.add(rule);
  }

  private _run(): void {
    for (const rule of this._changed) rule.settle();
    this._changed.clear();
    for (const rule of this._stale) rule.dispatchChanged();
    this._stale.clear();
  }
}
