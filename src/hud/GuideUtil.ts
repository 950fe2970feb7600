import { clock } from '../engine/time/clock';

/** The pointer that leads new players. It follows its target from frame to frame. */
export class GuideUtil {
  /** Frames since the start; the pointer moves on some of them only. */
  frames = 0;
  /** A control was pointed at that is shown only once. */
  isOnlyOneTime = false;

  Init(): void {
    this.frames = 0;
    clock.addFrame(this._follow, this);
  }

  private _follow(): boolean {
    this.frames++;
    return true;
  }
}
