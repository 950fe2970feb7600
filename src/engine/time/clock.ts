import { reportError } from '../base/report';
import { Alarms } from './Alarms';

/** Told on every frame with the clock's time. */
type FrameCallback = (now: number) => void;

interface FrameEntry {
  callback: FrameCallback;
  owner: unknown;
  isRemoved: boolean;
}

/**
 * The one clock of the client: milliseconds from about 0, frames, and alarms. The browser drives it with its
 * animation frames, tests with `advance`; nothing else in the client knows another time.
 */
export class Clock {
  private _now = 0;
  private _frames: readonly FrameEntry[] = [];
  private _alarms = new Alarms();
  private _nextFrame: (() => void)[] = [];
  /** Reads real time between frames, for work with a time limit. In tests it is not set, and time stands still. */
  private _source: (() => number) | undefined;

  /** Milliseconds since start. Within a frame it moves on with real time. */
  get now(): number {
    return this._source ? Math.max(this._source(), this._now) : this._now;
  }

  /** When the last frame began. To read it costs nothing, and everybody in a frame reads the same. */
  get frameTime(): number {
    return this._now;
  }

  useSource(source: (() => number) | undefined): void {
    this._source = source;
  }

  /** Calls back on every frame, in order of registration, until removed. Answers false for one that is there already. */
  addFrame(callback: FrameCallback, owner?: unknown): boolean {
    if (this._frames.some((entry) => entry.callback === callback && entry.owner === owner)) return false;
    this._frames = [...this._frames, { callback, owner, isRemoved: false }];
    return true;
  }

  removeFrame(callback: FrameCallback, owner?: unknown): void {
    const entry = this._frames.find((other) => other.callback === callback && other.owner === owner);
    if (!entry) return;
    entry.isRemoved = true;
    this._frames = this._frames.filter((other) => other !== entry);
  }

  /** Once, at the beginning of the next frame. */
  onNextFrame(callback: () => void): void {
    this._nextFrame.push(callback);
  }

  /** Once, after so many milliseconds; the answer cancels it through `cancel`. */
  after(delay: number, callback: () => void): number {
    return this._alarms.set(this.now + Math.max(0, delay), 0, callback);
  }

  every(period: number, callback: () => void): number {
    return this._alarms.set(this.now + Math.max(0, period), Math.max(1, period), callback);
  }

  cancel(id: number | undefined): void {
    if (id) this._alarms.cancel(id);
  }

  /** One frame at the given time: due alarms, next-frame calls, then everyone who wants each frame. */
  tick(now: number): void {
    this._now = Math.max(now, this._now);
    this._alarms.ring(this._now);
    if (this._nextFrame.length) this._startFrame();
    const frames = this._frames;
    for (let i = 0; i < frames.length; i++) {
      const entry = frames[i];
      if (entry.isRemoved) continue;
      try {
        entry.callback.call(entry.owner, this._now);
      } catch (error) {
        reportError(error, 'frame');
      }
    }
  }

  /** For tests: lets time pass in frames of 60 a second. */
  advance(milliseconds: number, frame = 1000 / 60): void {
    const end = this._now + milliseconds;
    while (this._now < end) {
      const next = this._now + frame;
      // The last frame ends exactly at the given time, despite rounding errors.
      this.tick(end - next > 1e-6 ? next : end);
    }
  }

  /** For tests: time 0, and nothing waits any more. */
  reset(): void {
    this._now = 0;
    this._source = undefined;
    this._frames = [];
    this._alarms = new Alarms();
    this._nextFrame = [];
  }

  /** For tests: what still waits for time to pass. */
  countWaiting(): number {
    return this._alarms.count + this._frames.length + this._nextFrame.length;
  }

  private _startFrame(): void {
    const callbacks = this._nextFrame;
    this._nextFrame = [];
    for (const callback of callbacks) {
      try {
        callback();
      } catch (error) {
        reportError(error, 'next frame');
      }
    }
  }
}

export const clock = new Clock();
