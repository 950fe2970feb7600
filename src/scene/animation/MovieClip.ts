import { ResDataPath } from '../../assets/ResDataPath';
import { LogController } from '../../battle/constants/LogController';
import { DisplayObjectUtil } from '../../core/display/DisplayObjectUtil';
import { PoolUtil } from '../../core/pool/PoolUtil';
import type { UiClip } from '../../ui/widgets/clips';
import { MovieClipLoader } from './MovieClipLoader';

/** A frame animation for maps and windows. Return it with `destory`, unless it was created to do so itself. */
export class MovieClip extends MovieClipLoader implements UiClip {
  private mIsAutoDestory = true;

  /** With `autoDestroy` it returns to the pool when it has played or leaves the stage. */
  static create(autoDestroy = true): MovieClip {
    const clip = PoolUtil.create(MovieClip);
    DisplayObjectUtil.reset(clip);
    clip.name = '';
    clip.touchEnabled = false;
    clip.timeScale = 1;
    clip.mIsAutoDestory = autoDestroy;
    return clip;
  }

  /** Plays an interface effect once. */
  loadUIEft(name: string): void {
    this.loadFile(ResDataPath.GetUIEffePath(name), true, 1);
  }

  loadUIEftLoop(name: string): void {
    this.loadFile(ResDataPath.GetUIEffePath(name));
  }

  loadFile(
    path: string,
    autoPlay = true,
    playCount = -1,
    onReady?: (...args: unknown[]) => void,
    owner?: unknown,
    args?: unknown[],
  ): void {
    this.loadURL(path, undefined, autoPlay, playCount, onReady, owner, args);
  }

  override destory(): void {
    super.destory();
    // The clip is reused: the next user must not trigger these listeners.
    this.removeListeners();
    PoolUtil.release(this);
    if (LogController.MovieClipLog) console.log('MovieClip', PoolUtil.getLen(MovieClip));
  }

  override fail(path: string): void {
    super.fail(path);
    if (this.mIsAutoDestory) this.destory();
  }

  protected override checkStage(): void {
    if (this.stage) return;
    if (this.mIsAutoDestory) this.destory();
    else this.stop();
  }

  protected override completed(): void {
    super.completed();
    // A listener may have started another animation.
    if (this.mIsAutoDestory && this.mComplet && !this.isPlaying) this.destory();
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    if (this.mComplet && !this.isPlaying) this.play(this.playCount);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    if (this.mIsAutoDestory) this.destory();
    else this.stop();
  }
}
