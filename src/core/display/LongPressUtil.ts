import type { DisplayObject } from '../../engine/display/DisplayObject';
import { repeated, Touch, type TouchEvent, type TouchFollower } from '../../engine/input/touch';
import { clock } from '../../engine/time/clock';

/** How long a touch is held before it begins to repeat. */
const startDelay = 300;

type PressCallback = (object: DisplayObject, count: number) => void;

/** Turns a held touch into repeated clicks, until it lifts or becomes a drag. The tap at its end is one more click. */
export class LongPressItem implements TouchFollower {
  private _count = 0;
  private _alarm: number | undefined;

  constructor(
    private readonly _object: DisplayObject,
    private readonly _callback: PressCallback,
    private readonly _owner: unknown,
    private readonly _interval: number,
  ) {
    _object.addEventListener(Touch.TAP, this._tap, this);
    _object.addEventListener(Touch.BEGIN, this._press, this);
    _object.addEventListener(Touch.RELEASE_OUTSIDE, this._stop, this);
  }

  destory(): void {
    this._stop();
    this._object.removeEventListener(Touch.TAP, this._tap, this);
    this._object.removeEventListener(Touch.BEGIN, this._press, this);
    this._object.removeEventListener(Touch.RELEASE_OUTSIDE, this._stop, this);
  }

  touchMoved(): void {}

  /** Wherever the finger lifts: a click may have taken away what it touched, which then hears of no end. */
  touchEnded(): void {
    this._stop();
  }

  private _tap(): void {
    this._stop();
    this._count = 0;
    this._click();
  }

  private _press(event: TouchEvent): void {
    this._stop();
    event.follow(this);
    this._count = 0;
    this._alarm = clock.after(startDelay, () => {
      this._alarm = clock.every(this._interval, () => this._click());
    });
  }

  private _stop(): void {
    clock.cancel(this._alarm);
    this._alarm = undefined;
  }

  private _click(): void {
    this._count++;
    repeated(() => this._callback.call(this._owner, this._object, this._count));
  }
}

export class LongPressUtil {
  private static readonly _items = new Map<number, LongPressItem>();

  static register(object: DisplayObject, callback: PressCallback, owner?: unknown, interval = 300): void {
    LongPressUtil.unRegister(object);
    LongPressUtil._items.set(object.hashCode, new LongPressItem(object, callback, owner, interval));
  }

  static unRegister(object: DisplayObject): void {
    LongPressUtil._items.get(object.hashCode)?.destory();
    LongPressUtil._items.delete(object.hashCode);
  }
}
