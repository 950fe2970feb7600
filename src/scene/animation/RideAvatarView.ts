/*
 * Loads the armature of a mount and plays the action that a key names, along with the effects of
 * that action. The constructor looks up the action set and starts loading; `_create` then builds
 * the view, finds the seat slot and plays the key that is current by then. A `play` call before
 * that only stores its key. `destory` gives the view back to the factory.
 */
import { ResLoadManager } from '../../assets/ResLoadManager';
import { FightActionManager } from '../../battle/actions/FightActionManager';
import type { FightInfo } from '../../battle/actions/FightInfo';
import { ActionKey } from '../../battle/constants/actions';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import type { Slot } from '../../engine/armature/Slot';
import { Container } from '../../engine/display/Container';
import type { PointLike } from '../../engine/display/geometry';
import { AvatarEftView, playAction } from './AvatarEftView';
import { DragonBoneFactory } from './DragonBoneFactory';
import { FollowEffects } from './FollowEffects';
import { findSlot } from './slots';

/** What a figure in a window rides. */
export class RideAvatarView extends Container {
  private readonly _actionSet: FightInfo | undefined;
  private readonly _effects = new FollowEffects((actionSet) => this.addChild(new AvatarEftView(actionSet)));
  private readonly _site: PointLike = { x: 0, y: 0 };
  private _view: ArmatureDisplay | undefined;
  private _seat: Slot | undefined;
  private _isGone = false;
  private _key = '';

  constructor(avatarId: number | string, key: string) {
    super();
    this._actionSet = FightActionManager.instance.getPlayerFightInfo(avatarId);
    this._key = this._keyFor(key);
    if (this._actionSet) {
      ResLoadManager.instance.loadDragonbonesList(this._actionSet.getResList(), this._create, this);
    }
  }

  play(key: string): void {
    // The fallback is applied before the comparison, so going from one missing action to another
    // does not restart the standing one.
    const next = this._keyFor(key);
    if (next === this._key) return;
    this._key = next;
    this._play();
  }

  /** Where the rider sits. */
  getRideSite(): Readonly<PointLike> {
    // Without a view or a seat slot the site keeps its last values, at first 0, 0. A seat y of
    // -80.5 at a scaleY of 0.5 gives -40, cut toward zero.
    if (this._seat && this._view) {
      this._site.x = this._seat.x * this._view.scaleX;
      this._site.y = Math.trunc(this._seat.y * this._view.scaleY);
    }
    // The same object is returned each time, so a caller that keeps it sees later values.
    return this._site;
  }

  destory(): void {
    this._isGone = true;
    this.removeFromParent();
    this._effects.destory();
    DragonBoneFactory.ins().releaseView(this._view);
    this._view = this._seat = undefined;
  }

  /** Rides that lack an action stand. */
  private _keyFor(key: string): string {
    return this._actionSet?.hasAction(key) ? key : ActionKey.SteadyRide;
  }

  private _create(): void {
    const { _actionSet: actionSet } = this;
    // Loading can end after `destory`; without this check a view would be made that nothing gives
    // back.
    if (this._isGone || !actionSet) return;
    this._view = DragonBoneFactory.ins().createView(actionSet.res, actionSet.viewName);
    if (!this._view) return;
    this.addChildAt(this._view, 0);
    this._seat = findSlot(this._view.armature, 'roleRideSite');
    this._play();
  }

  private _play(): void {
    const action = this._actionSet?.actions.get(this._key);
    if (!action || !this._view) return;
    playAction(this._view, action);
    this._effects.show(action, FightActionManager.instance);
  }
}
