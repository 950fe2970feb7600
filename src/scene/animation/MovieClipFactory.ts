import { ConfigProxy } from '../../assets/ConfigProxy';
import type { ResLoadData } from '../../assets/ResLoadData';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { BaseClass } from '../../core/registry/BaseClass';
import { DelayCallback } from '../../core/timer/DelayCallback';
import { reportError } from '../../engine/base/report';
import { type ClipData, type ClipDescription, ClipFactory } from '../../engine/clip/ClipFactory';
import type { Texture } from '../../engine/display/texture';
import { clock } from '../../engine/time/clock';

/** Milliseconds for which an unused animation is kept. */
export const AUTO_CLEAN_TIME_MC = 38000;
/** Milliseconds that one cleaning may take. */
const BUDGET = 20;

/** One who waits for an animation. */
export interface ClipWaiter {
  onReady(): void;
  /** Its files do not exist. */
  onFail?(): void;
}

/** One frame animation: its sheet, its description, and how many show it. */
export class MovieClipFactoryItem {
  /** Number of clips in use. */
  num = 0;
  /** When something was handed out last; at first, when it was asked for. */
  curTime = clock.now;
  callbackList: ClipWaiter[] = [];
  private txtData: ClipDescription | undefined;
  private pngData: Texture | undefined;
  private fac: ClipFactory | undefined;
  private readonly datas: ClipData[] = [];

  constructor(
    readonly path: string,
    private readonly _onFail: (item: MovieClipFactoryItem) => void,
  ) {
    const loader = ResLoadManager.instance;
    const description = ConfigProxy.getMCDataByPath(path);
    if (typeof description === 'string') loader.loadByPath(`${path}.json`, this._takeText, [], this, 'json');
    else this.txtData = description;
    loader.loadByPath(`${path}.png`, this._takePicture, [], this, 'image');
  }

  get mIsInit(): boolean {
    return this.fac !== undefined;
  }

  get scale(): number {
    return (this.txtData?.scale || 100) / 100;
  }

  /** Each caller is called back once, in the order of the requests. */
  callBacks(): void {
    for (const waiter of this.callbackList.splice(0)) {
      try {
        waiter.onReady();
      } catch (error) {
        reportError(error, this.path);
      }
    }
  }

  build(): ClipData | null {
    this.curTime = clock.now;
    const data = this.datas.pop() ?? this.fac?.generate() ?? null;
    if (data) this.num++;
    return data;
  }

  release(data: ClipData): void {
    this.datas.push(data);
    this.num--;
  }

  get isIdle(): boolean {
    return this.num < 1 && !this.callbackList.length && clock.now - this.curTime > AUTO_CLEAN_TIME_MC;
  }

  destory(): void {
    const loader = ResLoadManager.instance;
    loader.destoryRes(`${this.path}.json`);
    loader.destoryRes(`${this.path}.png`);
    this.fac?.clear();
    this.fac = undefined;
    this.pngData?.dispose();
    this.datas.length = this.callbackList.length = 0;
  }

  private _takeText({ data }: ResLoadData<ClipDescription>): void {
    this.txtData = data ?? undefined;
    this._check(data !== null);
  }

  private _takePicture({ data }: ResLoadData<Texture>): void {
    this.pngData = data ?? undefined;
    this._check(data !== null);
  }

  private _check(isThere: boolean): void {
    if (!isThere) this._onFail(this);
    else if (this.txtData && this.pngData) {
      this.fac = new ClipFactory(this.txtData, this.pngData);
      this.callBacks();
    }
  }
}

/** Cache of frame animations: loads each once for all its users, and drops it when it was unused for a while. */
export class MovieClipFactory extends BaseClass {
  private readonly caches = new Map<string, MovieClipFactoryItem>();
  /** The item that each clip in use came from. */
  private readonly _makers = new Map<ClipData, MovieClipFactoryItem>();
  private timeHandler: number | undefined;

  /** Tells the waiter when the animation can be shown, never within the call. */
  loadCreate(path: string, waiter: ClipWaiter): void {
    if (!path) return;
    let item = this.caches.get(path);
    if (!item) {
      item = new MovieClipFactoryItem(path, (failed) => this._fail(failed));
      this.caches.set(path, item);
      this.timeHandler ??= clock.every(AUTO_CLEAN_TIME_MC, () => this.timeClean());
    }
    item.callbackList.push(waiter);
    if (item.mIsInit) DelayCallback.callback(item.callBacks, item);
  }

  hasData(path: string): boolean {
    return this.caches.get(path)?.mIsInit ?? false;
  }

  /** The size at which the sheet was drawn. */
  getScale(path: string): number {
    const item = this.caches.get(path);
    return item?.mIsInit ? item.scale : 1;
  }

  /** Only for an animation that is ready. */
  build(path: string): ClipData | null {
    const item = this.caches.get(path);
    const data = item?.build() ?? null;
    if (data) this._makers.set(data, item!);
    return data;
  }

  /** Answers false for a clip that did not come from this cache. */
  release(data: ClipData | null): boolean {
    const maker = data && this._makers.get(data);
    if (!maker) return false;
    this._makers.delete(data);
    maker.release(data);
    return true;
  }

  /** Number of clips in use, for tests that look for leaks. */
  countOut(): number {
    return this._makers.size;
  }

  timeClean(): void {
    const start = clock.now;
    for (const item of [...this.caches.values()]) {
      if (!item.isIdle) continue;
      this.caches.delete(item.path);
      item.destory();
      if (clock.now - start > BUDGET) break;
    }
    if (this.caches.size) return;
    clock.cancel(this.timeHandler);
    this.timeHandler = undefined;
  }

  /** Drops an animation that could not be loaded, so that the next request tries again. */
  private _fail(item: MovieClipFactoryItem): void {
    if (this.caches.get(item.path) !== item) return;
    this.caches.delete(item.path);
    const waiting = item.callbackList.splice(0);
    item.destory();
    for (const waiter of waiting) waiter.onFail?.();
  }
}
