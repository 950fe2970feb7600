/*
 * Gathers the resources of several paths for one callback, counting down the missing ones until
 * the last has arrived.
 */
import { TimerManager } from '../core/timer/TimerManager';

interface PathCache {
  hasRes(path: string): boolean;
  getRes(path: string): unknown;
}

type ListCallback = (data: unknown[], paths: string[], params: unknown) => void;

/** One request for several paths. */
export class ResListLoad {
  /** Paths still to arrive. */
  private size: number;

  constructor(
    private readonly _cache: PathCache,
    private resPaths: string[],
    private back: ListCallback | null,
    private param: unknown,
    private thisObject: unknown,
  ) {
    // A missing path that is listed twice counts twice, so it must also arrive twice.
    this.size = resPaths.filter((path) => !_cache.hasRes(path)).length;
    if (!this.size) TimerManager.ins().doNext(this._finish, this);
  }

  onLoaded(): void {
    if (--this.size === 0) this._finish();
  }

  private _finish(): void {
    const { back, resPaths, param, thisObject } = this;
    // Emptied before the call, so a second finish could not call back again.
    this.back = null;
    this.resPaths = [];
    this.param = this.thisObject = undefined;
    const data = resPaths.map((path) => this._cache.getRes(path));
    back?.call(thisObject, data, resPaths, param);
  }
}
