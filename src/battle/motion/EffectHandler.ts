/*
 * Starts, replaces and ends the motions that push, throw, pull or fade things on one map. The
 * starting methods hand a tween to `_begin`, which binds it to the thing and puts it into the
 * MotionList. That list's timer then steps it until it calls `tweenComplete`, or until a newer
 * motion or a cleanup removes it. Pooled tweens go back through `release`.
 */
import { PoolUtil } from '../../core/pool/PoolUtil';
import { Tween } from '../../engine/time/tween';
import type { FightTriggerEvent } from '../actions/FightTriggerInfo';
import type { IEffectHandler } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingViewBase } from '../things/ThingViewBase';
import { FloatingItem } from './FloatingItem';
import { AdvanceItem, BeatBackItem, FlopDownItem, GravitationItem } from './glides';
import { MotionList } from './MotionList';
import { type TweenBase, TweenType } from './TweenBase';
import { TweenTwinkleItem } from './TweenTwinkleItem';

const kinds = [
  TweenType.Advance,
  TweenType.Floating,
  TweenType.BeatBack,
  TweenType.Hide,
  TweenType.Gravitation,
  TweenType.FlopDown,
];
const FADING = 2000;

/** Moves what is hit on one map. A new motion takes the place of the last one of its kind. */
export class EffectHandler implements IEffectHandler {
  private readonly _tweens = new MotionList<TweenBase>();

  constructor(readonly ctl: FightCtrlInfo) {}

  beatBack(target: ThingViewBase, _sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void {
    this._begin(PoolUtil.create(BeatBackItem), target).init(trigger, toRight);
  }

  advance(mover: ThingViewBase, _sender: undefined, trigger: FightTriggerEvent, toRight: boolean): void {
    this._begin(PoolUtil.create(AdvanceItem), mover).init(trigger, toRight);
  }

  gravitation(target: ThingViewBase, sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void {
    this._begin(PoolUtil.create(GravitationItem), target).init(sender, trigger, toRight);
  }

  flopDown(target: ThingViewBase, sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void {
    this._begin(PoolUtil.create(FlopDownItem), target).init(sender, trigger, toRight);
  }

  floating(
    target: ThingViewBase,
    sender: ThingViewBase | undefined,
    trigger: FightTriggerEvent,
    toRight: boolean,
    key: string,
  ): void {
    this._begin(new FloatingItem(), target).init(sender, trigger, toRight, key);
  }

  /**
   * `onEnd` runs only when the fading has lasted its full time; if `cleanItem`, `clean` or a newer
   * fading removes the motion first, it is not called.
   */
  delTween(thing: ThingViewBase, onEnd: () => void, milliseconds = FADING): void {
    this._begin(PoolUtil.create(TweenTwinkleItem), thing).init(milliseconds, onEnd);
  }

  toHitClean(thing: ThingViewBase): void {
    this.tweenComplete(thing, TweenType.Advance);
  }

  floatingFraming(thing: ThingViewBase): void {
    (this._tweens.get(thing, TweenType.Floating) as FloatingItem | undefined)?.restFraming();
  }

  hasFloating(thing: ThingViewBase): boolean {
    return this._tweens.get(thing, TweenType.Floating) !== undefined;
  }

  shift(thing: ThingViewBase, dx: number, dy: number): void {
    // Motions that keep fixed start points move them along: a push begun at x 100 goes on from 132
    // after a dx of 32.
    for (const kind of kinds) this._tweens.get(thing, kind)?.shift(dx, dy);
  }

  cleanItem(thing: ThingViewBase): void {
    // The next throw takes its ground from `y` only if this is unset.
    thing.initY = undefined;
    Tween.removeTweens(thing);
    if (this._tweens.has(thing)) for (const kind of kinds) this.tweenComplete(thing, kind);
  }

  /** The thing has no such motion any more. */
  tweenComplete(thing: ThingViewBase, kind: TweenType): void {
    release(this._tweens.delete(thing, kind));
  }

  pause(): void {
    this._tweens.pause();
  }

  resume(): void {
    this._tweens.resume();
  }

  clean(): void {
    this._tweens.takeAll().forEach(release);
  }

  private _begin<Tween extends TweenBase>(tween: Tween, thing: ThingViewBase): Tween {
    // The old motion must go first: `add` would overwrite its entry but leave it in the set that
    // is stepped, so both would move the thing.
    this.tweenComplete(thing, tween.type);
    tween.begin(this, thing);
    this._tweens.add(thing, tween.type, tween);
    return tween;
  }
}

/**
 * A FloatingItem is not pooled: its `init` does not reset phase or touches, so a used one would
 * begin in its fall.
 */
function release(tween: TweenBase | undefined): void {
  if (tween && tween.type !== TweenType.Floating) PoolUtil.releaseDelay(tween);
}
