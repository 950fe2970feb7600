import { reportError } from '../base/report';
import { clock } from './clock';
import { Ease, type Easing } from './ease';

export { Ease, type Easing } from './ease';

interface TweenStep {
  duration: number;
  /** The step begins. Values that glide start from where they are the first time round, in loops from there again. */
  begin?(): void;
  /** Part of the step that is done, from 0 to 1. */
  show?(part: number): void;
  call?(): void;
}

/** A frame may fall short of its time by a rounding error. */
const TOLERANCE = 1e-6;

/**
 * Moves numbers of an object through time:
 *
 *   Tween.get(card).to({ y: 120 }, 300, Ease.backOut).wait(500).call(this.flip, this);
 *
 * One object can have several tweens at once. Removing them never runs the calls that were still to come.
 */
export class Tween<T extends object = object> {
  private readonly _steps: TweenStep[] = [];
  private _index = 0;
  private _begun = 0;
  private _hasBegun = false;
  private _isRunning = false;

  private constructor(
    readonly target: T,
    private readonly _loops: boolean,
  ) {}

  static get<T extends object>(target: T, options: { loop?: boolean } = {}): Tween<T> {
    return new Tween(target, options.loop ?? false);
  }

  static removeTweens(target: object): void {
    for (const tween of running) if (tween.target === target) tween.stop();
  }

  static isMoving(target: object): boolean {
    return running.some((tween) => tween.target === target && tween.isRunning);
  }

  /** For tests that look for leftovers. */
  static countRunning(): number {
    return running.filter((tween) => tween.isRunning).length;
  }

  /** Glides to the given values of number members, setters included. */
  to<K extends keyof T>(values: Record<K, number>, duration = 0, ease: Easing = Ease.linear): this {
    const target = this.target as Record<string, number>;
    const keys = Object.keys(values);
    const ends = Object.values<number>(values);
    let starts: number[] | undefined;
    return this._add({
      duration,
      begin: () => {
        starts ??= keys.map((key) => Number(target[key]) || 0);
      },
      show: (part) => {
        const done = part === 1 ? 1 : ease(part);
        for (let index = 0; index < keys.length; index++) {
          const start = starts![index];
          target[keys[index]] = done === 1 ? ends[index] : start + (ends[index] - start) * done;
        }
      },
    });
  }

  wait(duration: number): this {
    return this._add({ duration });
  }

  call<A extends unknown[]>(callback: (...args: A) => void, owner?: unknown, ...args: A): this {
    return this._add({ duration: 0, call: () => callback.apply(owner, args) });
  }

  get isRunning(): boolean {
    return this._isRunning;
  }

  stop(): void {
    this._isRunning = false;
  }

  private _add(step: TweenStep): this {
    this._steps.push(step);
    if (!this._isRunning) {
      this._isRunning = true;
      this._begun = clock.now;
      start(this);
    }
    return this;
  }

  /** Brings the tween to the given time, through as many steps as that takes. Answers whether it goes on. */
  advance(now: number): boolean {
    try {
      while (this._isRunning) {
        if (this._index === this._steps.length && !this._startAgain(now)) break;
        const step = this._steps[this._index];
        if (!this._hasBegun) {
          this._hasBegun = true;
          step.begin?.();
        }
        // A timer of this frame may have begun the tween a little after the frame's time.
        const passed = Math.max(0, now - this._begun);
        if (passed < step.duration - TOLERANCE) {
          step.show?.(passed / step.duration);
          return true;
        }
        this._begun += step.duration;
        this._hasBegun = false;
        this._index++;
        step.show?.(1);
        step.call?.();
      }
    } catch (error) {
      reportError(error, 'tween');
    }
    this._isRunning = false;
    return false;
  }

  /** A loop that fell far behind, in a page that was hidden, leaves out the rounds it missed. */
  private _startAgain(now: number): boolean {
    if (!this._loops) return false;
    let round = 0;
    for (const step of this._steps) round += step.duration;
    if (!round) throw new Error('A loop must take time.');
    this._index = 0;
    this._begun += Math.floor(Math.max(0, now - this._begun) / round) * round;
    return true;
  }
}

let running: Tween[] = [];

function start(tween: Tween): void {
  // The frame loop was lost, as when the clock is reset: drops the old tweens.
  if (clock.addFrame(runTweens)) running = [];
  if (!running.includes(tween)) running.push(tween);
}

function runTweens(now: number): void {
  const count = running.length;
  let kept = 0;
  for (let index = 0; index < count; index++) {
    const tween = running[index];
    if (tween.advance(now)) running[kept++] = tween;
  }
  // Tweens that began meanwhile move from the next frame on.
  for (let index = count; index < running.length; index++) running[kept++] = running[index];
  running.length = kept;
  if (!kept) clock.removeFrame(runTweens);
}
