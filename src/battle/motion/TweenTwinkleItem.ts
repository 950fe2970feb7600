import { Ease } from '../../engine/time/ease';
import { TweenBase, TweenType } from './TweenBase';

const BLINKS = 5;
const FAINT = 0.2;
/** Parts of a blink: it fades out, stays faint, comes back, and stays clear. */
const OUT = 0.4;
const BACK = 0.5;
const CLEAR = 0.9;

const fadeOut = (part: number): number => Math.min(1, 1 + FAINT - Ease.circIn(Math.min(part, 1)));

/** Lets a thing flicker before it goes. */
export class TweenTwinkleItem extends TweenBase {
  readonly type = TweenType.Hide;
  private _onEnd: (() => void) | undefined;
  private _time = 0;

  init(milliseconds: number, onEnd: () => void): void {
    this._time = milliseconds;
    this._onEnd = onEnd;
  }

  /** After the last blink it fades out once more. */
  step(): void {
    const passed = this.getDiffTimeSum();
    if (passed >= this._time) {
      this._finish();
      return;
    }
    const last = (this._time / BLINKS) * OUT;
    const blink = (this._time - last) / BLINKS;
    const part = (passed % blink) / blink;
    if (passed >= blink * BLINKS) this.thing.alpha = fadeOut((passed - blink * BLINKS) / last);
    else if (part < BACK) this.thing.alpha = fadeOut(part / OUT);
    else this.thing.alpha = FAINT + (1 - FAINT) * Ease.circIn(Math.min((part - BACK) / (CLEAR - BACK), 1));
  }

  private _finish(): void {
    const onEnd = this._onEnd;
    this.thing.alpha = 1;
    this.tweenComplete();
    onEnd?.();
  }

  override clean(): void {
    this._onEnd = undefined;
    super.clean();
  }
}
