import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { AvatarView } from '../../scene/animation/AvatarView';
import { ActionKey } from '../../scene/things/constants/actions';

const GeneralShowPanelSkin = skin(
  'GeneralShowPanelSkin',
  { touchEnabled: false, touchThrough: true },
  image('shadow', {
    source: ResDataPath.GetShadowByUI(),
    width: 150,
    height: 60,
    anchorOffsetX: 75,
    anchorOffsetY: 30,
  }),
);

/** Figures are drawn for a scene that is shown smaller. */
const windowScale = 1 / 0.7;

/** Avatar of a ride; without one the figure's own. */
function rideOf(sex: number, ride: number): number {
  const id = ride || GG.Config.playerBiographyConfig[sex]?.ride || 0;
  return GG.Config.RideBasicsConfig[id]?.mountsmod ?? 0;
}

/** Any figure in a window. It stands on the component's origin. */
export class GeneralShowPanel extends skinned(Component, GeneralShowPanelSkin) {
  private _view: AvatarView | undefined;

  /** The figure itself; it is made when it is first needed. */
  GetView(): AvatarView {
    if (!this._view) {
      this._view = this.addChild(AvatarView.create(false));
      this._view.scaleX = this._view.scaleY = windowScale;
    }
    return this._view;
  }

  SetUpdateAvatarId(
    avatar: number | string,
    _kind?: unknown,
    weapon = 0,
    level = 0,
    spotSkin = -1,
    action: string = ActionKey.Steady,
  ): void {
    this.GetView().loadAvatar(avatar, action, weapon, level, spotSkin);
  }

  /** The player without a fashion. */
  SetUpdateAvatarId1(sex: number, weapon = 0, level = 0, ride = 0, spotSkin = -1, halo = 0, guard = 0): void {
    this.SetUpdateAvatarId2(sex, 0, weapon, level, ride, spotSkin, halo, guard);
  }

  /** The player on a ride, in a fashion. */
  SetUpdateAvatarId2(
    sex: number,
    fashion: number,
    weapon = 0,
    level = 0,
    ride = 0,
    spotSkin = -1,
    halo = 0,
    guard = 0,
    action: string = ActionKey.SteadyRide,
  ): void {
    const mount = rideOf(sex, ride);
    const avatar = GG.roleSkinModel.getRoleSkinName(sex, fashion, mount);
    if (avatar) this.GetView().loadAvatar(avatar, action, weapon, level, spotSkin, mount, halo, guard, true);
  }

  /** The same, riding on. */
  SetUpdateAvatarIdMove(
    sex: number,
    fashion: number,
    weapon = 0,
    level = 0,
    ride = 0,
    spotSkin = -1,
    halo = 0,
    guard = 0,
  ): void {
    this.SetUpdateAvatarId2(sex, fashion, weapon, level, ride, spotSkin, halo, guard, ActionKey.RunRide);
  }

  SetUpdateAvatarId4(sex: number, fashion: number, weapon = 0, ride = 0, spotSkin = -1, halo = 0, guard = 0): void {
    this.SetUpdateAvatarId2(sex, fashion, weapon, 0, ride, spotSkin, halo, guard);
  }

  /** A general who rejoices once. */
  SetUpdateGeneralId(id: number, _kind?: unknown, weapon = 0, level = 0, _more?: unknown, spotSkin = -1): void {
    this.GetView().updateGeneral(id, false, weapon, level, spotSkin, 0, ActionKey.Succ);
  }

  /** A general, in a skin if there is one. */
  SetUpdateGeneralId2(id: number, skinId = 0, weapon = 0, level = 0, skinRef = 0): void {
    const avatar = GG.Config.PetSkinConfig[skinId]?.pid || GG.Config.petBiographyConfig[id]?.actionid;
    if (avatar) this._showGeneral(avatar, weapon, level, skinRef);
  }

  SetUpdateGeneralSkin(skinId: number, weapon = 0, level = 0, skinRef = 0): void {
    const avatar = GG.Config.PetSkinConfig[skinId]?.pid;
    if (avatar) this._showGeneral(String(avatar), weapon, level, skinRef);
  }

  SetUpdateRideId(ride: number, action: string = ActionKey.SteadyRide): void {
    const avatar = GG.Config.RideBasicsConfig[ride]?.mountsmod;
    if (avatar) this.GetView().loadAvatar(avatar, action);
  }

  CleanAvatar(): void {
    this._view?.clean();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._view?.destory();
    this._view = undefined;
  }

  private _showGeneral(avatar: number | string, weapon: number, level: number, skinRef: number): void {
    this.GetView().loadAvatar(avatar, ActionKey.Steady, weapon, level, -1, 0, 0, 0, false, skinRef);
  }
}

export const generalShowPanel = part(GeneralShowPanel);
