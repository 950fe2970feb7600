import { reportError } from '../base/report';
import type { Armature } from './Armature';
import { ArmatureEvent } from './events';
import type { Motion } from './motion';

/** Plays the animations of one armature. */
export class Animation {
  timeScale = 1;
  private _motion: Motion;
  private _time = 0;
  /** Plays still to come, with the running one; 0 is without end. */
  private _timesLeft = 0;
  private _isPlaying = false;
  private _isFresh = false;
  /** Rises with every change from outside, so that a step that raised an event knows that it is out of date. */
  private _turn = 0;

  constructor(private readonly _armature: Armature) {
    this._motion = _armature.skeleton.rest;
  }

  get isPlaying(): boolean {
    return this._isPlaying;
  }

  /** Name of the animation that plays or played last; empty before the first. */
  get name(): string {
    return this._motion.name;
  }

  get names(): readonly string[] {
    return this._armature.skeleton.animationNames;
  }

  /**
   * Starts an animation from its beginning: without a name the last one again, or else the first that there is.
   * It plays so many times, 0 is without end, -1 as often as the animation itself says. Answers false when the figure
   * has no such animation; then all stays as it was.
   */
  play(name?: string | null, times = -1): boolean {
    const wanted = name || this.name || this.names[0] || '';
    const motion = this._armature.skeleton.motion(wanted);
    if (!motion) {
      reportError(new Error(`no animation "${wanted}"`), `armature ${this._armature.name}`);
      return false;
    }
    this._turn++;
    this._motion = motion;
    this._time = 0;
    this._timesLeft = times < 0 ? motion.times : times;
    this._isPlaying = this._isFresh = true;
    this._armature.pose(motion, 0);
    return true;
  }

  /** Holds the figure in the pose it is in. */
  stop(): void {
    this._turn++;
    this._isPlaying = false;
  }

  /** Forgets all: the figure stands as it was drawn, at normal speed. */
  reset(): void {
    this.stop();
    this.timeScale = 1;
    this._motion = this._armature.skeleton.rest;
    this._time = 0;
    this._armature.pose(this._motion, 0);
  }

  /** Only for the armature. */
  advance(seconds: number): void {
    if (!this._isPlaying) return;
    const turn = this._turn;
    if (this._isFresh) {
      this._isFresh = false;
      this._tell(ArmatureEvent.START);
      if (turn === this._turn) this._tellCues(-1, 0, turn);
    }
    const frames = seconds * this.timeScale * this._motion.frameRate;
    if (turn !== this._turn || !(frames > 0)) return;
    const isOver = this._move(frames, turn);
    if (turn !== this._turn) return;
    this._armature.pose(this._motion, this._time);
    if (!isOver) return;
    this._isPlaying = false;
    this._tell(ArmatureEvent.COMPLETE);
  }

  /** Walks on frame by frame so far as events are concerned; answers whether the last play is over. */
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

  /** Tells what lies after `from` and not after `to`. */
  private _tellCues(from: number, to: number, turn: number): void {
    for (const cue of this._motion.cues) {
      if (cue.frame <= from) continue;
      if (cue.frame > to) return;
      this._tell(cue.type, cue.name, cue.numbers);
      if (turn !== this._turn) return;
    }
  }

  private _tell(type: string, name?: string, numbers?: readonly number[]): void {
    if (!this._armature.hasEventListener(type)) return;
    this._armature.dispatchEvent(new ArmatureEvent(type, this._motion.name, name, numbers));
  }
}
