/*
 * Loads one skeletal animation by its key and plays it as a child of this container. loadAvatar
 * and play only record what is wanted while the files are on their way; _create then builds the
 * figure and applies the record. The end of the animation and the events in its frames go out
 * through the message center.
 */
import { ResLoadManager } from '../../assets/ResLoadManager';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import { ArmatureEvent } from '../../engine/armature/events';
import { Container } from '../../engine/display/Container';
import { DragonBoneFactory } from './DragonBoneFactory';

/** One skeletal animation in a window. Raises "complete" once it is there. */
export class DragonBonesBaseView extends Container {
  static readonly COMPLETE = 'complete';

  private resID = '';
  private animationName = '';
  private viewName = '';
  /** 0 is without end, -1 as often as the animation itself says. */
  private rounds = -1;
  private timeScale = 1;
  private scale = 1;
  private isStop = false;
  private _view: ArmatureDisplay | undefined;
  /** Number of the latest load; results of earlier ones are ignored. */
  private _load = 0;

  constructor(resId = '', animationName = '', armatureName?: string) {
    super();
    if (resId) this.loadAvatar(resId, animationName, armatureName);
  }

  get isLoadComplete(): boolean {
    return this._view !== undefined;
  }

  get isLoading(): boolean {
    return this.resID !== '' && !this._view;
  }

  loadAvatar(resId: string, animationName: string, armatureName = 'armatureName'): void {
    // Comes first because it empties resID and raises the load number that is captured below.
    this.clean();
    this.resID = resId;
    this.animationName = animationName;
    this.viewName = armatureName;
    const load = this._load;
    ResLoadManager.instance.loadDragonbonesList([resId], () => load === this._load && this._create());
  }

  /** Continues an animation that is already playing, unless `reset` is true. */
  play(name: string, rounds = 0, reset = false, scale = 1, timeScale = 1): void {
    // With "run" going at 0 rounds, play("run") only adjusts size and speed, while play("run", 1)
    // starts over. After a load rounds is -1, so the first play with the default of 0 starts the
    // animation.
    const isNew = reset || name !== this.animationName || rounds !== this.rounds;
    this.isStop = false;
    this.animationName = name;
    this.rounds = rounds;
    this.scale = scale;
    this.timeScale = timeScale;
    if (this._view) this._apply(this._view, isNew);
  }

  stop(): void {
    this.isStop = true;
    this._view?.animation.stop();
  }

  clean(): void {
    this._load++;
    // Also takes off the listeners that _create added, and accepts undefined when nothing was
    // loaded. Name, size and speed are kept for the next load.
    DragonBoneFactory.ins().releaseView(this._view);
    this._view = undefined;
    this.resID = '';
    this.isStop = false;
    this.rounds = -1;
  }

  destory(): void {
    this.clean();
    this.removeFromParent();
  }

  private _create(): void {
    const view = DragonBoneFactory.ins().createView(this.resID, this.viewName);
    // If the animation has no figure of that name, nothing is shown and "complete" is not raised.
    if (!view) return;
    this._view = this.addChild(view);
    view.armature.addEventListener(ArmatureEvent.COMPLETE, this._tellOver, this);
    view.armature.addEventListener(ArmatureEvent.FRAME, this._tellEvent, this);
    // Without a name, or after a stop during loading, the figure gets its size and speed but does
    // not start.
    this._apply(view, Boolean(this.animationName) && !this.isStop);
    this.dispatchEventWith(DragonBonesBaseView.COMPLETE);
  }

  private _apply(view: ArmatureDisplay, isNew: boolean): void {
    view.scaleX = view.scaleY = this.scale;
    view.animation.timeScale = this.timeScale;
    if (isNew) view.animation.play(this.animationName, this.rounds);
  }

  private _tellOver(): void {
    // Carries the key of the animation, not the view: two views of the same animation send equal
    // messages.
    GG.MessageCenter.dispatch(MessageDef.PLAY_OVER, this.resID);
  }

  private _tellEvent({ numbers }: ArmatureEvent): void {
    GG.MessageCenter.dispatch(MessageDef.PLAY_EVENT, numbers[0]);
  }
}
