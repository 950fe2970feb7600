import { GameEvent } from '../base/events';
import type { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';

export const Touch = {
  BEGIN: 'touchBegin',
  MOVE: 'touchMove',
  /** To whatever lies under the finger when it lifts. A cancelled touch ends like any other. */
  END: 'touchEnd',
  /** To the object on which the touch began, when it ended elsewhere. */
  RELEASE_OUTSIDE: 'touchReleaseOutside',
  /** After the end, when the touch began and ended on the same object and no scroller claimed it. */
  TAP: 'touchTap',
} as const;

export class TouchEvent extends GameEvent {
  constructor(
    type: string,
    readonly stageX: number,
    readonly stageY: number,
    readonly touchId: number,
  ) {
    super(type, true, undefined, true);
  }
}

interface Finger {
  target: DisplayObject;
  isClaimed: boolean;
}

/** Turns what the page (or a test) reports of fingers into events on the display tree. */
export class TouchInput {
  private readonly _fingers = new Map<number, Finger>();

  constructor(readonly stage: Stage) {}

  begin(x: number, y: number, id = 0): void {
    if (this._fingers.has(id) || this._fingers.size >= this.stage.maxTouches) return;
    const target = this.targetAt(x, y);
    this._fingers.set(id, { target, isClaimed: false });
    target.dispatchEvent(new TouchEvent(Touch.BEGIN, x, y, id));
  }

  move(x: number, y: number, id = 0): void {
    if (!this._fingers.has(id)) return;
    this.targetAt(x, y).dispatchEvent(new TouchEvent(Touch.MOVE, x, y, id));
  }

  end(x: number, y: number, id = 0): void {
    const finger = this._fingers.get(id);
    if (!finger) return;
    this._fingers.delete(id);
    const target = this.targetAt(x, y);
    target.dispatchEvent(new TouchEvent(Touch.END, x, y, id));
    if (target !== finger.target) finger.target.dispatchEvent(new TouchEvent(Touch.RELEASE_OUTSIDE, x, y, id));
    else if (!finger.isClaimed) target.dispatchEvent(new TouchEvent(Touch.TAP, x, y, id));
  }

  /** A touch that became a drag: it ends without a tap, and what was pressed is let go. */
  claim(id: number, x: number, y: number): void {
    const finger = this._fingers.get(id);
    if (!finger || finger.isClaimed) return;
    finger.isClaimed = true;
    finger.target.dispatchEvent(new TouchEvent(Touch.RELEASE_OUTSIDE, x, y, id));
  }

  /** The page lost its touches: they end where they are, without a tap. */
  cancel(x: number, y: number, id = 0): void {
    const finger = this._fingers.get(id);
    if (finger) finger.isClaimed = true;
    this.end(x, y, id);
  }

  private targetAt(x: number, y: number): DisplayObject {
    return this.stage.hitTest(x, y) ?? this.stage;
  }
}
