import { resources } from '../engine/res/ResourceManager';
import { clock } from '../engine/time/clock';

/** One resource that components show. */
export interface UseEntry {
  readonly res: string;
  /** How many show it. */
  num: number;
  /** When the last one stopped showing it. */
  time: number;
  /** The sheet that it is a part of; the sheet has an entry of its own. */
  sheet?: string;
  /** Attempts left to release it, after one has failed. */
  trynum: number;
}

const KEEP = 20000;
const BUDGET = 8;
const RETRIES = 3;

/** Counts the users of resources and destroys, a little at a time, what nobody has used for a while. */
export class UseTable {
  private readonly _entries = new Map<string, UseEntry>();
  private readonly _failed = new Map<string, UseEntry>();
  private _ticks = 0;
  private _stoppedEarly = false;

  /** All entries are checked once in so many frames of the clock. */
  constructor(private readonly _interval: number) {}

  start(): void {
    clock.addFrame(this.tick, this);
  }

  get(res: string): UseEntry | undefined {
    return this._entries.get(res);
  }

  /** Number of components that show anything, for tests that look for leaks. */
  countUsers(): number {
    let count = 0;
    for (const { num } of this._entries.values()) count += num;
    return count;
  }

  count(res: string): UseEntry {
    let entry = this._entries.get(res);
    if (!entry) this._entries.set(res, (entry = { res, num: 0, time: 0, trynum: 0 }));
    entry.num++;
    this._failed.delete(res);
    return entry;
  }

  release(res: string): void {
    const entry = this._entries.get(res);
    if (!entry) return;
    if (--entry.num <= 0) entry.time = clock.now;
    if (entry.sheet) this.release(entry.sheet);
  }

  tick(now: number): void {
    this._ticks++;
    if (this._stoppedEarly && this._ticks % 2 === 0) this._sweep(now);
    else if (this._ticks % this._interval === 0) {
      this._retry(now);
      this._sweep(now);
    }
  }

  private _sweep(now: number): void {
    this._stoppedEarly = false;
    for (const entry of this._entries.values()) {
      if (clock.now - now > BUDGET) {
        this._stoppedEarly = true;
        return;
      }
      if (entry.num > 0 || now - entry.time <= KEEP) continue;
      this._entries.delete(entry.res);
      if (entry.sheet || resources.destroyRes(entry.res)) continue;
      entry.trynum = RETRIES;
      this._failed.set(entry.res, entry);
    }
  }

  private _retry(now: number): void {
    for (const entry of this._failed.values()) {
      if (clock.now - now > BUDGET) return;
      entry.trynum--;
      if (resources.destroyRes(entry.res) || entry.trynum < 0) this._failed.delete(entry.res);
    }
  }
}
