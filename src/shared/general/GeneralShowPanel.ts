/*
 * Shows an animated figure with a shadow under it: any avatar, the player on a ride, a ride alone,
 * or a general. The SetUpdate methods turn ids into avatars through the configuration tables and
 * pass them to a single AvatarView. GetView creates that view when first needed, and it is reused
 * for later figures until the component leaves the stage. Afterwards the next call starts with a
 * new view, so the figure has to be loaded again.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { ActionKey } from '../../battle/constants/actions';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { AvatarView } from '../../scene/animation/AvatarView';
import { GeneralKind } from './GeneralKind';

/**
 * The anchor is half the size, 75 of 150 and 30 of 60, which centres the shadow on the origin
 * where the figure stands.
 */
const shadow = { width: 150, height: 60, anchorOffsetX: 75, anchorOffsetY: 30, visible: false } as const;

const GeneralShowPanelSkin = skin(
  'GeneralShowPanelSkin',
  { touchEnabled: false, touchThrough: true },
  image('shadow', { source: ResDataPath.GetShadowByUI(), ...shadow }),
);

/** Figures stand larger in windows than on maps. */
const windowScale = 1 / 0.7;

/**
 * Turns a ride's id into its avatar; 0 when the ride is unknown.
 */
const rideAvatar = (id: number): number => GG.Config.RideBasicsConfig?.[id]?.mountsmod ?? 0;

export interface FigureLook {
  weapon?: number;
  weaponLevel?: number;
  /** Skin of the flashes on his weapon. */
  flash?: number;
  /** What he does. */
  action?: string;
}

/** Shows a figure in a window, standing on the component's origin. */
export class GeneralShowPanel extends skinned(Component, GeneralShowPanelSkin) {
  private _view: AvatarView | undefined;

  /** Any avatar. */
  SetUpdateAvatarId(avatar: number | string, look: FigureLook = {}): void {
    const { weapon, weaponLevel, flash, action } = look;
    this.GetView().loadAvatar(avatar, action, weapon, weaponLevel, flash);
  }

  // The player

  SetUpdateAvatarId1(sex: number, weapon = 0, weaponLevel = 0, rideId = 0, flash = -1, halo = 0, guard = 0): void {
    // Fashion 0; everything else goes on unchanged.
    this.SetUpdateAvatarId2(sex, 0, weapon, weaponLevel, rideId, flash, halo, guard);
  }

  /** In a fashion, with weapon, ride, halo and guard. Whoever has no ride is shown on the usual one. */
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
    // A rideId of 0 is replaced by the ride in the player's biography row for that sex, and stays
    // 0 if the row is missing.
    const ownRide = rideId || (GG.Config.playerBiographyConfig[sex]?.ride ?? 0);
    const ride = rideAvatar(ownRide);
    // The body is looked up with the ride's avatar, not its id, so the ride must be resolved
    // first.
    const body = GG.roleSkinModel.getRoleSkinName(sex, fashion, ride) ?? 0;
    this.GetView().loadAvatar(body, action, weapon, weaponLevel, flash, ride, halo, guard, true);
  }

  /** Riding on. */
  SetUpdateAvatarIdMove(
    sex: number,
    fashion: number,
    weapon = 0,
    weaponLevel = 0,
    rideId = 0,
    flash = -1,
    halo = 0,
    guard = 0,
  ): void {
    this.SetUpdateAvatarId2(sex, fashion, weapon, weaponLevel, rideId, flash, halo, guard, ActionKey.RunRide);
  }

  SetUpdateAvatarId4(sex: number, fashion: number, weapon = 0, rideId = 0, flash = -1, halo = 0, guard = 0): void {
    // Takes no weapon level and passes 0, so the arguments after weapon sit one place earlier than
    // in SetUpdateAvatarId2.
    this.SetUpdateAvatarId2(sex, fashion, weapon, 0, rideId, flash, halo, guard);
  }

  SetUpdateRideId(rideId: number, action: string = ActionKey.SteadyRide): void {
    this.GetView().loadAvatar(rideAvatar(rideId), action);
  }

  // Generals

  /** A kind of general, who cheers once. */
  SetUpdateGeneralId(id: number, look: FigureLook = {}): void {
    const { weapon, weaponLevel, flash, action = ActionKey.Succ } = look;
    this.GetView().updateGeneral(id, false, weapon, weaponLevel, flash, 0, action);
  }

  /** In a skin, 0 for his own looks. */
  SetUpdateGeneralId2(id: number, skinId = 0, weapon = 0, weaponLevel = 0, refined = 0): void {
    // The fallback also covers a skin that has no avatar in the table: its 0 leads to the
    // general's own actionid, or to 0 if the general is unknown.
    const avatar = GeneralKind.GetSkinShowId(skinId) || (GeneralKind.GetGeneralListConfig(id)?.actionid ?? 0);
    this._loadGeneral(avatar, weapon, weaponLevel, refined);
  }

  SetUpdateGeneralSkin(skinId: number, weapon = 0, weaponLevel = 0, refined = 0): void {
    // No general's id is given here, so there are no own looks to fall back on.
    this._loadGeneral(String(GeneralKind.GetSkinShowId(skinId)), weapon, weaponLevel, refined);
  }

  /** One of the player's own, as he is. */
  ShowMyGeneral(general: NewGeneralInfo): void {
    // The weapon is looked up by mPetId, the kind of general, while cs below is looked up by
    // mPetDbid, the individual one.
    const [weapon, weaponLevel] = GG.MagicWeaponModel.getGeneralIdLv(general.mPetId);
    // mSkinId counts just when mSkinData has entries; otherwise 0 selects his own looks.
    const skin = general.mSkinData.length ? general.mSkinId : 0;
    const { cs } = GG.GeneralModel.GetGSInfoData(general.mPetDbid);
    this.SetUpdateGeneralId2(general.mPetId, skin, weapon, weaponLevel, cs);
  }

  private _loadGeneral(avatar: number | string, weapon: number, weaponLevel: number, refined: number): void {
    // Generals stand still without flash, ride, halo or guard, hence the fixed -1 and zeros
    // between weaponLevel and refined.
    this.GetView().loadAvatar(avatar, ActionKey.Steady, weapon, weaponLevel, -1, 0, 0, 0, false, refined);
  }

  /**
   * Empties the view but keeps it, so the next figure can reuse it; GetView brings the shadow
   * back.
   */
  CleanAvatar(): void {
    this._view?.clean();
    this.shadow.visible = false;
  }

  /** Whether the figure goes for good when it leaves the stage. */
  setAutoDestory(isOn: boolean): void {
    // Goes through GetView, so calling this before any figure is loaded already creates the view
    // and shows the shadow.
    this.GetView().setAutoDestory(isOn);
  }

  GetView(): AvatarView {
    // Comes before the early return, because CleanAvatar hides the shadow while leaving the view
    // in place.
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
    // Forgetting the destroyed view makes GetView create a fresh one if the component is put on
    // the stage again.
    this._view = undefined;
  }
}

export const generalShowPanel = part(GeneralShowPanel);
