import type { AtlasFile } from '../engine/armature/format';
import type { Texture } from '../engine/display/texture';
import { clock } from '../engine/time/clock';
import { ResDataPath } from './ResDataPath';

/** Milliseconds for which an unused animation is kept. */
export const AUTO_CLEAN_TIME = 65000;

/** A callback that waits for an animation. It gets the animation and then its own parameters. */
export interface DragonbonesWaiter {
  // biome-ignore lint/suspicious/noExplicitAny: the parameters are the caller's
  back: (info: DragonbonesInfo, ...params: any[]) => void;
  thisObject: unknown;
  params: readonly unknown[];
}

/** A skeletal animation while it loads. Once its factory is built, this owns its picture. */
export class DragonbonesInfo {
  readonly skeURL: string;
  readonly texURL: string;
  pngURL: string;
  ske: Uint8Array | null = null;
  tex: AtlasFile | null = null;
  png: Texture | null = null;
  backs: DragonbonesWaiter[] | null = [];
  private _isBuild = false;
  private _lockNum = 0;
  private _time = clock.now;

  constructor(
    public res: string,
    /** Releases a loaded file. */
    private readonly _release: (path: string) => void,
  ) {
    this.skeURL = ResDataPath.GetDragonBonesSke(res);
    this.texURL = ResDataPath.GetDragonBonesTex(res);
    this.pngURL = ResDataPath.GetDragonBonesPng(res);
  }

  /** Everything that building needs is there, or it is built. */
  get isComplete(): boolean {
    return this._isBuild || Boolean(this.ske && this.tex && this.png);
  }

  hasBuild(): boolean {
    return this._isBuild;
  }

  getRes(): string {
    return this.res;
  }

  updateLock(on: boolean): void {
    this._lockNum += on ? 1 : -1;
    if (on) this._time = clock.now;
  }

  isLock(): boolean {
    return this._lockNum > 0 || clock.now - this._time < AUTO_CLEAN_TIME;
  }

  /** The factory has read skeleton and atlas description: only the picture is still needed. */
  updateBuild(): void {
    this._release(this.skeURL);
    this._release(this.texURL);
    this.ske = this.tex = null;
    this._isBuild = true;
  }

  destory(): void {
    this._release(this.pngURL);
    this.png?.dispose();
    this.png = null;
    this.res = this.pngURL = '';
    this._isBuild = false;
    this.backs = null;
  }
}
