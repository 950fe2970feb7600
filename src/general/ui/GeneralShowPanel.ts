/*
 * Puts an animated figure with a shadow into a window. The setters work out which models to load
 * and hand them to one `AvatarView`, which `GetView` creates at first need and later calls reuse.
 * Cleaning empties that view but keeps it, while leaving the stage destroys it.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { AvatarView } from '../../scene/animation/AvatarView';
import { ActionKey } from '../../scene/things/constants/actions';

/**
 * The anchor is half of the size, 75 of 150 and 30 of 60, which centres the shadow on the origin.
 * It stays hidden until a view is asked for.
 */
const shadow = { width: 150, height: 60, anchorOffsetX: 75, anchorOffsetY: 30, visible: false } as const;

const GeneralShowPanelSkin = skin(
  'GeneralShowPanelSkin',
  { touchEnabled: false, touchThrough: true },
  image('shadow', { source: ResDataPath.GetShadowByUI(), ...shadow }),
);

/** Figures stand larger in windows than on maps. */
const windowScale = 1 / 0.7;

/** Shows a figure in a window, standing on the component's origin. */
export class GeneralShowPanel extends skinned(Component, GeneralShowPanelSkin) {
  private _view: AvatarView | undefined;

  /** The player in a fashion, with weapon, ride, halo and guard. Whoever has no ride is shown on the usual one. */
  SetUpdateAvatarId2(
    sex: number,
    fashion: number,
    weapon = 0,
    weaponLevel = 0,
    rideId = 0,
    flash = -1,
    halo = 0,
    guard = 0,
    action: string = ActionKey.SteadyRide,
  ): void {
    // A `rideId` of 0 falls back to the ride of the role's row; the body's look is then chosen to
    // go with that ride.
    const ownRide = rideId || (GG.Config.playerBiographyConfig[sex]?.ride ?? 0);
    const ride = GG.Config.RideBasicsConfig?.[ownRide]?.mountsmod ?? 0;
    const body = GG.roleSkinModel.getRoleSkinName(sex, fashion, ride) ?? 0;
    this.GetView().loadAvatar(body, action, weapon, weaponLevel, flash, ride, halo, guard, true);
  }

  SetUpdateRideId(rideId: number, action: string = ActionKey.SteadyRide): void {
    this.GetView().loadAvatar(GG.Config.RideBasicsConfig?.[rideId]?.mountsmod ?? 0, action);
  }

  CleanAvatar(): void {
    this._view?.clean();
    this.shadow.visible = false;
  }

  GetView(): AvatarView {
    // Set even when the view exists already, because `CleanAvatar` hides the shadow and keeps the
    // view.
    this.shadow.visible = true;
    if (this._view) return this._view;
    const view = AvatarView.create(false);
    view.scaleX = view.scaleY = windowScale;
    this._view = this.addChild(view);
    return view;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._view?.destory();
    // Forgetting the destroyed view makes the next `GetView` create a new one.
    this._view = undefined;
  }
}

export const generalShowPanel = part(GeneralShowPanel);
