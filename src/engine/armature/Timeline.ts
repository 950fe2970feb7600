import { ArmatureEvent } from './events';
import type { Cue, Motion } from './motion';

/**
 * The course of an animation in time, without any figure: its start, its marked frames, its end. Subclasses report
 * events in `tell` and follow the time in `moved`.
 */
export abstract class Timeline {
  timeScale = 1;
  private _time = 0;
  /** Plays still to come, with the running one; 0 is without end. */
  private _timesLeft = 0;
  private _isPlaying = false;
  private _isFresh = false;
  /**
   * Rises with every call from outside. A step compares it after each event, and stops if a listener has changed the
   * animation.
   */
  private _turn = 0;

  constructor(private _motion: Motion) {}

  /** The animation that plays or played last. */
  get motion(): Motion {
    return this._motion;
  }

  /** How far it is, in frames. */
  get time(): number {
    return this._time;
  }

  get isPlaying(): boolean {
    return this._isPlaying;
  }

  /** Name of the animation that plays or played last; empty before the first. */
  get name(): string {
    return this._motion.name;
  }

  /** Holds still where it is. */
  stop(): void {
    this._turn++;
    this._isPlaying = false;
  }

  advance(seconds: number): void {
    if (!this._isPlaying) return;
    const turn = this._turn;
    if (this._isFresh) {
      this._isFresh = false;
      this.tell(ArmatureEvent.START);
      if (turn === this._turn) this._tellCues(-1, 0, turn);
    }
    const frames = seconds * this.timeScale * this._motion.frameRate;
    if (turn !== this._turn || !(frames > 0)) return;
    const isOver = this._move(frames, turn);
    if (turn !== this._turn) return;
    this.moved();
    if (!isOver) return;
    this._isPlaying = false;
    this.tell(ArmatureEvent.COMPLETE);
  }

  /** Plays from the beginning, so many times; 0 is without end, -1 as often as the animation itself says. */
  protected begin(motion: Motion, times = -1): void {
    this._turn++;
    this._motion = motion;
    this._time = 0;
    this._timesLeft = times < 0 ? motion.times : times;
    this._isPlaying = this._isFresh = true;
    this.moved();
  }

  /** Stands at the beginning of an animation without playing it. */
  protected rest(motion: Motion): void {
    this.stop();
    this._motion = motion;
    this._time = 0;
    this.moved();
  }

  protected moved(): void {}

  /** `cue` comes with marked frames and sounds. */
  protected abstract tell(type: string, cue?: Cue): void;

  /** Advances frame by frame and raises the events on the way. True when the last play has ended. */
  private _move(frames: number, turn: number): boolean {
    const length = this._motion.frames;
    for (let left = frames; ; ) {
      const from = this._time;
      this._time = Math.min(from + left, length);
      left -= this._time - from;
      this._tellCues(from, this._time, turn);
      if (turn !== this._turn || this._time < length) return false;
      if (this._timesLeft === 1) return true;
      if (left <= 0) return false;
      if (this._timesLeft) this._timesLeft--;
      this._time = 0;
      this._tellCues(-1, 0, turn);
      if (turn !== this._turn) return false;
    }
  }

  /** Reports the marked frames after `from`, up to and including `to`. */
  private _tellCues(from: number, to: number, turn: number): void {
    const { cues } = this._motion;
    for (let i = 0; i < cues.length; i++) {
      const cue = cues[i];
      if (cue.frame <= from) continue;
      if (cue.frame > to) return;
      this.tell(cue.type, cue);
      if (turn !== this._turn) return;
    }
  }
}
