import { clock } from '../time/clock';
import { Ease, type Easing, Tween } from '../time/tween';

/** A thrown content flies as far as its speed would carry it in this many milliseconds. */
const REACH = 400;
/** How far it flies beyond an end before it comes back. */
const OVERSHOOT = 80;
const RETURN_TIME = 250;
/** Pixels a millisecond below which a finger counts as resting, and for how long its last speed counts. */
const SLOWEST = 0.08;
const MEMORY = 80;

/** Scrolls along one axis: follows the finger, flies on when it lifts and comes back from beyond the ends. */
export class TouchScroll {
  /** Whether the content can be pulled and thrown beyond its ends. */
  bounces = true;
  /** Whether the content flies on when the finger lifts. */
  throws = true;
  /** The current position of the content. Setting it moves nothing: it is where the next movement begins. */
  position = 0;
  protected least = 0;
  protected most = 0;
  private _flight: Tween | undefined;
  private _finger = 0;
  private _speed = 0;
  private _time = 0;

  constructor(
    private readonly _update: (position: number) => void,
    private readonly _end: () => void,
  ) {}

  get maxPosition(): number {
    return this.most;
  }
  set maxPosition(value: number) {
    this.setRange(value);
  }

  /** Whether a throw or an animation is under way. */
  get isFlying(): boolean {
    return this._flight !== undefined;
  }

  /** Override for content that lies elsewhere, for example at negative positions. */
  protected setRange(maximum: number): void {
    this.least = 0;
    this.most = Math.max(0, maximum);
  }

  clamp(position: number): number {
    return Math.max(this.least, Math.min(this.most, position));
  }

  /** A drag begins with the finger there. */
  hold(finger: number): void {
    this.stop();
    this._finger = finger;
    this._speed = 0;
    this._time = clock.now;
  }

  move(finger: number): void {
    const step = this._finger - finger;
    this._finger = finger;
    const time = clock.now;
    const speed = step / Math.max(1, time - this._time);
    this._speed = this._speed ? this._speed * 0.3 + speed * 0.7 : speed;
    this._time = time;
    const next = this.position + step;
    const isBeyond = next !== this.clamp(next);
    this._show(isBeyond ? (this.bounces ? this.position + step / 2 : this.clamp(next)) : next);
  }

  /** The finger lifted. */
  release(): void {
    const speed = this.throws && clock.now - this._time <= MEMORY ? this._speed : 0;
    const isBeyond = this.position !== this.clamp(this.position);
    if (isBeyond || Math.abs(speed) < SLOWEST) {
      this._comeTo(this.clamp(Math.round(this.position)));
      return;
    }
    const far = Math.round(this.position + speed * REACH);
    const end = this.clamp(far);
    const beyond = this.bounces ? Math.max(-OVERSHOOT, Math.min(OVERSHOOT, (far - end) / 4)) : 0;
    const way = end + beyond - this.position;
    // Makes the curve start at the speed of the finger.
    this.throwTo(end + beyond, (3 * Math.abs(way)) / Math.abs(speed));
  }

  /** Glides to a position. */
  throwTo(position: number, duration = 500, ease: Easing = Ease.cubicOut): void {
    this.stop();
    this._flight = Tween.get<TouchScroll>(this).to({ flown: position }, duration, ease).call(this._land, this);
  }

  /** Stays where it is. */
  stop(): void {
    this._flight?.stop();
    this._flight = undefined;
  }

  /** The animated value of a throw. */
  get flown(): number {
    return this.position;
  }
  set flown(value: number) {
    this._show(value);
  }

  private _land(): void {
    this._flight = undefined;
    this._comeTo(this.clamp(this.position));
  }

  private _comeTo(edge: number): void {
    if (Math.abs(edge - this.position) > 1) this.throwTo(edge, RETURN_TIME);
    else {
      this._show(edge);
      this._end();
    }
  }

  private _show(position: number): void {
    if (this.position === position) return;
    this.position = position;
    this._update(position);
  }
}
