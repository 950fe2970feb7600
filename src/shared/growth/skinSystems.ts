/*
 * Puts five appearance systems behind one interface, so that a page can activate, wear and raise
 * skins without knowing which model does it. Each object hands these calls on to its model in GG,
 * under whatever name the method has there, and shows a skin either on a figure or as clips. The
 * models are looked up inside the functions, at each call, so the objects hold no state of their
 * own.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { GeneralShowPanel } from '../general/GeneralShowPanel';
import { showPlayer } from '../player/showPlayer';
import type { GrowthSkins } from './GrowthSkins';
import { PanelType } from './growthContents';
import { RoleGodSoldierInfo } from './RoleGodSoldierInfo';
import { SkinType } from './SkinType';

/** What a skin page asks of the appearance system whose skins it shows. */
export interface SkinSystem {
  title: string;
  /** The type that the activation popup gets. */
  panel: PanelType;
  activated: MessageDef;
  /**
   * Ask again at each use instead of keeping the result: for the god weapon it changes once the
   * server has sent the weapons.
   */
  skins(): GrowthSkins;
  worn(): number;
  activate(skin: number): void;
  wear(skin: number): void;
  addStar(skin: number): void;
  /** Shows a skin on a figure. */
  figure?(panel: GeneralShowPanel, skin: number): void;
  /** Or shows it as looping clips; nothing for a skin that has none. */
  clips?(skin: number): { below: string; above?: string; scale?: number } | undefined;
}

const ride: SkinSystem = {
  title: '坐骑皮肤',
  panel: PanelType.Ride,
  activated: MessageDef.RIDE_ACTIVE,
  skins: () => GG.RideModel.skins,
  worn: () => GG.RideModel.ridingId,
  activate: (skin) => GG.RideModel.SendSkinActive(skin),
  wear: (skin) => GG.RideModel.SendHorseRide(skin),
  addStar: (skin) => GG.RideModel.SendRideSkinUpStar(skin),
  figure: (panel, skin) => panel.SetUpdateRideId(skin),
};

const formation: SkinSystem = {
  title: '法宝皮肤',
  panel: PanelType.ZhenFa,
  activated: MessageDef.NEWZHENFA_ACTIVE,
  skins: () => GG.NewZhenFaModel.skins,
  worn: () => GG.NewZhenFaModel.ridingId,
  activate: (skin) => GG.NewZhenFaModel.SendSkinActive(skin),
  wear: (skin) => GG.NewZhenFaModel.SendHorseRide(skin),
  addStar: (skin) => GG.NewZhenFaModel.SendRideSkinUpStar(skin),
  clips(skin) {
    const name = GG.NewZhenFaModel.GetSkinEffName(skin);
    // On undefined SkinPreview stops before it creates or loads a clip. The 0.8 multiplies the 1.9
    // of its effect group, so the clip stands at 1.52.
    return name ? { below: ResDataPath.GetFormationEft(name), scale: 0.8 } : undefined;
  },
};

const halo: SkinSystem = {
  title: '光环皮肤',
  panel: PanelType.GuangHuan,
  activated: MessageDef.ACTIVE_RING_GH,
  skins: () => GG.ghModel.skins,
  worn: () => GG.ghModel.currentRingId,
  activate: (skin) => GG.ghModel.activeRing(skin),
  wear: (skin) => GG.ghModel.adornRing(skin),
  addStar: (skin) => GG.ghModel.SendHaloSkinUpStar(skin),
  clips(skin) {
    const names = GG.ghModel.getGhSkinName(skin);
    if (!names) return undefined;
    // A halo without a front name leaves the key out, and SkinPreview then uses its own default.
    const above = names.upSkin ? { above: ResDataPath.GetHalo(names.upSkin) } : {};
    return { below: ResDataPath.GetHalo(names.downSkin), ...above };
  },
};

const guard: SkinSystem = {
  title: '守护皮肤',
  panel: PanelType.Guard,
  activated: MessageDef.GUARD_ACTIVE,
  skins: () => GG.GuardModel.skins,
  worn: () => GG.GuardModel.curGuardId,
  activate: (skin) => GG.GuardModel.SendActiveGuard(skin),
  wear: (skin) => GG.GuardModel.SendWearGuard(skin),
  addStar: (skin) => GG.GuardModel.SendGuardSkinUpStar(skin),
  figure(panel, skin) {
    // An id without a row is ignored, which leaves the figure as it was. The ride and the god
    // weapon pass on whatever id they get.
    if (GG.Config.GuardSkinConfig[skin]) showPlayer(panel, { guard: skin });
  },
};

/** Used until the server has sent the weapons. */
const nothingYet = new RoleGodSoldierInfo();

const godWeapon: SkinSystem = {
  title: '神兵皮肤',
  panel: PanelType.RoleGS,
  activated: MessageDef.ROLEGS_SKINACTIVE,
  // Callers get a GrowthSkins in either case. The empty one owns no skin and has 0 stars for each,
  // yet it reads the same tables, so skins can already be listed and described. All calls share
  // it, so it must only be read.
  skins: () => (GG.RoleGodSoldierModel.m_RoleGSInfo ?? nothingYet).skins,
  worn: () => GG.RoleGodSoldierModel.m_WearId,
  activate: (skin) => GG.RoleGodSoldierModel._SendSkinActive(skin),
  wear: (skin) => GG.RoleGodSoldierModel._SendWear(skin),
  addStar: (skin) => GG.RoleGodSoldierModel._SendSkinUpStar(skin),
  figure: (panel, skin) => showPlayer(panel, { weapon: skin }),
};

/** Fashions have a window of their own. */
export const skinSystems: Readonly<Record<Exclude<SkinType, SkinType.roleCloth>, SkinSystem>> = {
  [SkinType.Ride]: ride,
  [SkinType.Halo]: halo,
  [SkinType.Guard]: guard,
  [SkinType.GodWeapon]: godWeapon,
  [SkinType.ZhenFa]: formation,
};
