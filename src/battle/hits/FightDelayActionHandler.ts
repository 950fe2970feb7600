import { TimerManager } from '../../core/timer/TimerManager';
import { clock } from '../../engine/time/clock';
import type { FightDispatcher } from '../engine/FightDispatcher';
import type { FightEventBeatingData, FightEventFloatingData } from '../engine/FightEventData';
import type { ThingInfo } from '../records/ThingInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { TempFightStateHandler } from './TempFightStateHandler';

/** Milliseconds between two runs, and the longest that one run may take. */
const PAUSE = 20;

interface Reaction {
  readonly type: 'Floating' | 'Beating';
  readonly record: FightEventFloatingData | FightEventBeatingData;
  readonly thing: FightAvatarViewBase;
  readonly data: ThingInfo | undefined;
}

const isAlike = (one: Reaction, other: Reaction): boolean =>
  one.thing === other.thing &&
  one.data === other.data &&
  one.type === other.type &&
  one.record.getID() === other.record.getID();

/**
 * A queue of reactions to hits, which spreads them over frames. The first after a pause runs at once, and equal
 * reactions of one thing are queued once.
 */
export class FightDelayActionHandler {
  private readonly _waiting: Reaction[] = [];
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
    if (this._isRunning || !this._waiting.length || clock.frameTime - this._lastRun < PAUSE) return;
    this._isRunning = true;
    const start = clock.now;
    // Reactions that are added during this run wait for the next one.
    for (let count = this._waiting.length; count > 0 && clock.now - start <= PAUSE; count--) {
      const reaction = this._waiting.shift();
      if (reaction) this._react(reaction);
    }
    this._isRunning = false;
    this._lastRun = clock.frameTime;
  }

  clear(): void {
    this._waiting.length = 0;
  }

  addEvents(): void {
    this._lastRun = -Infinity;
    TimerManager.ins().doFrame(1, 0, this.step, this);
  }

  delEvents(): void {
    TimerManager.ins().remove(this.step, this);
  }

  private _add(reaction: Reaction): void {
    if (this._waiting.some((other) => isAlike(other, reaction))) return;
    this._waiting.push(reaction);
    this.step();
  }

  /** Things are pooled: this one may have been reused for someone else since the hit. */
  private _react({ type, record, thing, data }: Reaction): void {
    if (thing.isClean || thing.data !== data) return;
    const react = () => void this._dispatcher.dispatch(type, record as never, thing);
    const reactLate = () => {
      react();
      // He may have landed meanwhile; that event does not come again, so he is unlocked here.
      if (!thing.ctl.eft.hasFloating(thing)) thing.unLockAotuSteady = true;
    };
    if (!TempFightStateHandler.speak(thing, record.act?.usedSkillID ?? 0, reactLate)) react();
  }
}
