import { BaseClass } from '../core/registry/BaseClass';
import { TimerManager } from '../core/timer/TimerManager';
import type { TagClass, TagRed } from './TagRed';

/**
 * All rules, and their update once a frame, after its client events: a rule is tested once, however many events name
 * it, and a group's dots are refreshed once, however many rules beneath it changed.
 */
export class TagUpdates extends BaseClass {
  /** By id and by class. */
  readonly cache = new Map<number | TagClass, TagRed>();
  private _changed = new Set<TagRed>();
  private _stale = new Set<TagRed>();

  constructor() {
    super();
    // Without an owner: timers tell of a change of theirs, and whoever has read this would be shown again in each frame.
    TimerManager.ins().doFrame(1, 0, () => this._run());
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
