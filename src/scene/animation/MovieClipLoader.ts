import { identityOf, nextIdentity } from '../../engine/base/identity';
import { FrameClip } from '../../engine/clip/FrameClip';
import { MovieClipFactory } from './MovieClipFactory';

/** Equal keys mean the same request. Callbacks are left out. */
function keyOf(values: readonly unknown[]): string {
  const texts = values.map((value) => {
    if (typeof value === 'function') return '';
    return typeof value === 'object' && value ? identityOf(value) : value || 0;
  });
  return texts.join();
}

type Callback = (...args: unknown[]) => void;

/** A clip that loads what it shows. Sheets drawn smaller are shown at full size. */
export class MovieClipLoader extends FrameClip {
  path = '';
  protected playCount = -1;
  /** Whether the requested animation is loaded. */
  protected mComplet = false;
  private prevKey = '';
  /** Identifies the latest request; results of earlier ones are ignored. */
  private cacheKey = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _cacheScale = 1;

  override get scaleX(): number {
    return this._scaleX;
  }
  override set scaleX(value: number) {
    this._scaleX = value;
    super.scaleX = value / this._cacheScale;
  }

  override get scaleY(): number {
    return this._scaleY;
  }
  override set scaleY(value: number) {
    this._scaleY = value;
    super.scaleY = value / this._cacheScale;
  }

  /** The size at which the sheet was drawn. */
  getCacheScale(): number {
    return this._cacheScale;
  }

  get canPlay(): boolean {
    return this.mComplet;
  }

  get isClean(): boolean {
    return !this.path;
  }

  /** Shows the animation at a path without extension. A different `extra` makes it a new request. */
  loadURL(
    path: string,
    extra?: unknown,
    autoPlay = true,
    playCount = -1,
    onReady?: Callback,
    owner?: unknown,
    args: unknown[] = [],
  ): void {
    if (!path) {
      this.clean();
      return;
    }
    const key = keyOf([path, extra, autoPlay, playCount, owner, ...args]);
    if (key === this.prevKey) return;
    this.prevKey = key;
    this.path = path;
    this.playCount = playCount;
    this.mComplet = false;
    this.visible = true;
    const call = nextIdentity();
    this.cacheKey = call;
    MovieClipFactory.ins().loadCreate(path, {
      onReady: () => {
        if (call !== this.cacheKey) return;
        this.onLoadComplete(autoPlay);
        onReady?.apply(owner, args);
        // The callback may have requested another animation.
        if (call === this.cacheKey) this.checkStage();
      },
      onFail: () => call === this.cacheKey && this._showNothing(),
    });
  }

  /** Releases the animation and cancels a pending request. */
  clean(): void {
    if (this.isClean) return;
    this.path = this.prevKey = '';
    this.cacheKey = 0;
    this.playCount = -1;
    this.mComplet = false;
    this._replace(null);
    this.touchEnabled = false;
    this._cacheScale = 1;
    this.scaleX = this.scaleY = 1;
  }

  destory(): void {
    this.clean();
    this.removeFromParent();
  }

  /** Hook: what was asked for is there, and the owner knows it. */
  protected checkStage(): void {}

  private onLoadComplete(autoPlay: boolean): void {
    const factory = MovieClipFactory.ins();
    this.mComplet = true;
    this._replace(factory.build(this.path));
    const scale = factory.getScale(this.path);
    if (scale !== this._cacheScale) {
      this._cacheScale = scale;
      this.scaleX = this._scaleX;
      this.scaleY = this._scaleY;
    }
    if (autoPlay) this.play(this.playCount);
  }

  /** Also drops the previous animation. A new request loads it again. */
  private _showNothing(): void {
    this.prevKey = '';
    this._replace(null);
    this.fail(this.path);
  }

  private _replace(data: FrameClip['data']): void {
    const previous = this.data;
    this.data = data;
    MovieClipFactory.ins().release(previous);
  }
}
