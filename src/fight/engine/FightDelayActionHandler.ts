import { TimerManager } from '../../core/timer/TimerManager';
import { clock } from '../../engine/time/clock';
import type { FightAvatarViewBase } from '../../scene/things/FightAvatarViewBase';
import type { ThingInfo } from '../things/ThingInfo';
import type { FightDispatcher } from './FightDispatcher';
import type { FightEventBeatingData, FightEventFloatingData } from './FightEventData';

/** Between two runs, and at most for one. */
const PAUSE = 20;

interface Reaction {
  readonly type: 'Floating' | 'Beating';
  readonly record: FightEventFloatingData | FightEventBeatingData;
  readonly thing: FightAvatarViewBase;
  readonly data: ThingInfo | undefined;
}

/**
 * Reactions to hits that wait for their turn. The first after a quiet moment comes at once, and the same reaction of
 * the same thing waits only once.
 */
export class FightDelayActionHandler {
  private readonly _waiting = new Map<string, Reaction>();
  private _lastRun = -Infinity;
  private _isRunning = false;

  constructor(private readonly _dispatcher: FightDispatcher) {}

  addFloatAction(record: FightEventFloatingData, thing: FightAvatarViewBase): void {
    this._add({ type: 'Floating', record, thing, data: thing.data });
  }

  addBeatAction(record: FightEventBeatingData, thing: FightAvatarViewBase): void {
    this._add({ type: 'Beating', record, thing, data: thing.data });
  }

  step(): void {
    if (this._isRunning || !this._waiting.size || clock.now - this._lastRun < PAUSE) return;
    this._isRunning = true;
    const start = clock.now;
    for (const [id, reaction] of [...this._waiting]) {
      this._waiting.delete(id);
      this._react(reaction);
      if (clock.now - start > PAUSE) break;
    }
    this._isRunning = false;
    this._lastRun = clock.now;
  }

  clear(): void {
    this._waiting.clear();
  }

  addEvents(): void {
    this._lastRun = -Infinity;
    TimerManager.ins().doFrame(1, 0, this.step, this);
  }

  delEvents(): void {
    TimerManager.ins().remove(this.step, this);
  }

  private _add(reaction: Reaction): void {
    const { type, record, thing, data } = reaction;
    const id = `${record.getID()}_${thing.hashCode}_${data?.handler ?? 0}${type}`;
    if (this._waiting.has(id)) return;
    this._waiting.set(id, reaction);
    this.step();
  }

  /** Whoever was given back meanwhile may be someone else by now. */
  private _react({ type, record, thing, data }: Reaction): void {
    if (!thing.isClean && thing.data === data) this._dispatcher.dispatch(type, record as never, thing);
  }
}
