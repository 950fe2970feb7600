/*
 * Joins a figure's armature with three sets of lights: glows and flashes on the weapon and an aura
 * on the figure's own slot. create builds the view and wires its events to the listener; play then
 * starts an action, and the show methods choose the clips from the figure's resource name. At the
 * end destory drops the lights and gives the view back to the factory.
 */
import type { FightActionInfo } from '../../battle/actions/FightActionInfo';
import type { FightInfo } from '../../battle/actions/FightInfo';
import { AvatarInfo } from '../../battle/records/AvatarInfo';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import { ArmatureEvent } from '../../engine/armature/events';
import { playAction } from './AvatarEftView';
import { DragonBoneFactory } from './DragonBoneFactory';
import { SlotClip, WeaponClips } from './SlotClip';
import { SELF_SLOT } from './slots';

export interface BodyListener {
  onActionEnd(): void;
  /** The animation passed a marked frame. */
  onMark(name: string): void;
}

/** The figure itself in a window, with the lights that move with it. */
export class AvatarBody {
  private readonly _glows = new WeaponClips('weaponEffect');
  private readonly _flashes = new WeaponClips('weaponFlash');
  private readonly _aura = new SlotClip(SELF_SLOT, 'add');

  /**
   * Private, so that create stays the only way in and `display` is always there.
   */
  private constructor(
    readonly display: ArmatureDisplay,
    readonly actionSet: FightInfo,
    listener: BodyListener,
  ) {
    const { armature } = display;
    // The listener is passed as `this` as well, so onActionEnd may be an ordinary method.
    armature.addEventListener(ArmatureEvent.COMPLETE, listener.onActionEnd, listener);
    armature.addEventListener(ArmatureEvent.FRAME, ({ name }: ArmatureEvent) => listener.onMark(name));
  }

  /** Nothing when its animation is not loaded. */
  static create(actionSet: FightInfo, listener: BodyListener): AvatarBody | undefined {
    const display = DragonBoneFactory.ins().createView(actionSet.res, actionSet.viewName);
    return display && new AvatarBody(display, actionSet, listener);
  }

  play(action: FightActionInfo): void {
    playAction(this.display, action);
    // Weapon lights are seen only during actions marked isGod. They are hidden rather than
    // dropped, so a later action can show them again.
    this._glows.visible = this._flashes.visible = action.isGod;
  }

  showGlows(action: FightActionInfo, weapon: number, isRole: boolean, level: number): void {
    const { res } = this.actionSet;
    // With godIsEqu every index gives the path of index 0, so all glows look alike; otherwise each
    // index has its own path.
    const pathOf = (index: number) =>
      AvatarInfo.getWeaponEffect(res, weapon, action.godIsEqu ? 0 : index, isRole, level);
    // Without a weapon the count is 0, whatever the action asks for.
    this._glows.show(this.display.armature, weapon > 0 ? action.godNum : 0, pathOf, action.isGod);
  }

  showFlashes(action: FightActionInfo, spotSkin: number): void {
    const path = AvatarInfo.getWeaponCSEffect(this.actionSet.res, spotSkin);
    // At most two flashes: a godNum of 3 gives 2, a godNum of 1 gives 1, and without a skin there
    // are none.
    const count = spotSkin > 0 ? Math.min(2, action.godNum) : 0;
    this._flashes.show(this.display.armature, count, () => path, action.isGod);
  }

  showAura(skinRef: number): void {
    // A skinRef of 0 gives no path, and show is still called with that, so the aura follows a
    // change to none.
    const path = skinRef > 0 ? AvatarInfo.getSelfEffect(this.actionSet.res, skinRef) : undefined;
    this._aura.show(this.display.armature, path);
  }

  destory(): void {
    // The lights sit on the armature of the display, so they go before the view is handed back.
    for (const lights of [this._glows, this._flashes, this._aura]) lights.drop();
    DragonBoneFactory.ins().releaseView(this.display);
  }
}
