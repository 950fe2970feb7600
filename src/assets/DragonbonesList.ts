import { TimerManager } from '../core/timer/TimerManager';
import type { DragonbonesInfo } from './DragonbonesInfo';

const UNLOCK_FRAMES = 20;

/** Unlocks the animations of a finished list some frames later, when their users have locked them. */
class DelayUnlockDragonBone {
  constructor(private readonly _infos: readonly DragonbonesInfo[]) {
    TimerManager.ins().doFrame(UNLOCK_FRAMES, 1, this._unlock, this);
  }

  private _unlock(): void {
    for (const info of this._infos) info.updateLock(false);
  }
}

/** Several animations that one caller waits for. None of them is cleaned up before the caller could use it. */
export class DragonbonesList {
  private readonly _waiting: Set<string>;
  private readonly _total: number;
  private readonly _infos: DragonbonesInfo[] = [];

  constructor(
    names: readonly string[],
    private readonly _progress: ((done: number, total: number) => void) | undefined,
    private readonly _owner: unknown,
    private readonly _onDone: () => void,
    private readonly _onLate: ((name: string) => void) | undefined,
  ) {
    this._waiting = new Set(names);
    this._total = names.length;
  }

  hold(info: DragonbonesInfo): void {
    info.updateLock(true);
    this._infos.push(info);
  }

  /** An animation is ready to be built. */
  arrive(name: string): void {
    if (this._waiting.has(name)) this._finish(name);
    else this._onLate?.call(this._owner, name);
  }

  /** No longer waits for the animation that a file belongs to. */
  giveUp(path: string): void {
    for (const name of [...this._waiting]) if (path.includes(`/dragonbones/${name}/`)) this._finish(name);
  }

  private _finish(name: string): void {
    this._waiting.delete(name);
    this._progress?.call(this._owner, this._total - this._waiting.size, this._total);
    if (this._waiting.size) return;
    new DelayUnlockDragonBone(this._infos);
    this._onDone();
  }
}
