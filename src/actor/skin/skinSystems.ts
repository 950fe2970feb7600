/*
 * Gives five appearance systems, whose models name their methods differently, one common set of
 * questions and requests. Each system is a plain object of closures that look up `GG` when called,
 * so loading this module needs no model to exist and answers follow the model's present state.
 * Rides and formations share their closures through `steed`; the others spell them out. The
 * exported record picks a system by `SkinType`, and its type demands an entry for each of them
 * except `roleCloth`.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { GeneralShowPanel } from '../../general/ui/GeneralShowPanel';
import type { SteedModel } from '../../role_growth/SteedModel';
import type { SkinRow, SkinStars } from '../../role_growth/tables';
import { PanelType } from '../../role_growth/ui/growthContents';
import { showPlayer } from '../../role_growth/ui/showPlayer';
import { SkinType } from './SkinType';

/** What a skin page asks of the appearance system whose skins it shows. */
export interface SkinSystem {
  title: string;
  /** What the popup of an activation is told. */
  panel: PanelType;
  /**
   * `items` is a list because a system may depend on more than one item event, as formations do;
   * the other three are single events.
   */
  events: { activated: MessageDef; worn: MessageDef; star: MessageDef; items: readonly MessageDef[] };
  /**
   * A function, like `stars`, so that the configuration is read when asked for and not while this
   * module loads.
   */
  rows(): Table<SkinRow>;
  stars(): SkinStars;
  /**
   * Handed on from the model without a copy being made here, hence readonly: whoever wants another
   * order should sort a copy.
   */
  list(): readonly number[];
  worn(): number;
  isActivated(skin: number): boolean;
  isAtTop(skin: number): boolean;
  starOf(skin: number): number;
  /**
   * Without `star` the model receives undefined and settles the star itself. Pass a number to ask
   * about another star, such as the next one.
   */
  attributesOf(skin: number, star?: number): readonly Attribute[];
  bonusOf(skin: number): string;
  powerOf(skin: number): number;
  canActivate(skin: number): boolean;
  hasRedDot(skin: number): boolean;
  totalPower(): number;
  activatedCount(): number;
  /**
   * This and the next two hand the request to the model and return nothing, so a caller learns of
   * the outcome through `events`.
   */
  activate(skin: number): void;
  wear(skin: number): void;
  addStar(skin: number): void;
  /** Shows a skin on a figure. */
  figure?(panel: GeneralShowPanel, skin: number): void;
  /** Or shows it as looping clips; nothing for a skin that has none. */
  clips?(skin: number): { below: string; above?: string; scale?: number } | undefined;
}

/** Rides and formations are asked by the same names. */
const steed = (model: () => SteedModel) => ({
  // `model` is called inside each closure and not once up front. Taking the model out of `GG`
  // while building this object would tie it to whatever stood there at loading.
  list: () => model().allRideSkinList,
  worn: () => model().ridingId,
  isActivated: (skin: number) => model().CheckRideSkinIsAct(skin),
  isAtTop: (skin: number) => model().CheckSkinStarIsMax(skin),
  starOf: (skin: number) => model().GetRideSkinStarLv(skin),
  attributesOf: (skin: number, star?: number) => model().GetRideSkinAttr(skin, star),
  bonusOf: (skin: number) => model().GetRideSkinAddiText(skin),
  powerOf: (skin: number) => model().GetRideSkinPower(skin),
  canActivate: (skin: number) => model().CheckIsCanActive(skin),
  hasRedDot: (skin: number) => model().CheckSkinRedPoint(skin),
  totalPower: () => model().GetActRideSkinPower(),
  // Counts the model's list of activated skins, whereas the other systems ask their model for a
  // number.
  activatedCount: () => model().mRideSkinActList.length,
  activate: (skin: number) => model().SendSkinActive(skin),
  wear: (skin: number) => model().SendHorseRide(skin),
  addStar: (skin: number) => model().SendRideSkinUpStar(skin),
});

/**
 * The spread supplies the questions that rides share with formations; what follows is the part
 * that differs, namely texts, events, tables and the way of showing a skin.
 */
const ride: SkinSystem = {
  ...steed(() => GG.RideModel),
  title: '坐骑皮肤',
  panel: PanelType.Ride,
  events: {
    activated: MessageDef.RIDE_ACTIVE,
    worn: MessageDef.RIDE_RIDECHANGE,
    star: MessageDef.RIDE_SKINUPSTAR,
    items: [MessageDef.RIDE_ACTIVE_ITEM],
  },
  rows: () => GG.Config.RideBasicsConfig,
  stars: () => GG.Config.RideSkinLevelConfig,
  figure: (panel, skin) => panel.SetUpdateRideId(skin),
};

/**
 * Listens to the ride's item event besides its own, so one change of that item concerns both
 * pages. It has `clips` in place of `figure`.
 */
const formation: SkinSystem = {
  ...steed(() => GG.NewZhenFaModel),
  title: '法宝皮肤',
  panel: PanelType.ZhenFa,
  events: {
    activated: MessageDef.NEWZHENFA_ACTIVE,
    worn: MessageDef.NEWZHENFA_RIDECHANGE,
    star: MessageDef.NEWZHENFA_SKINUPSTAR,
    items: [MessageDef.RIDE_ACTIVE_ITEM, MessageDef.NEWZHENFA_ITEM_SKIN],
  },
  rows: () => GG.Config.ArrayBasicsConfig,
  stars: () => GG.Config.ArrayLevelConfig,
  clips(skin) {
    const name = GG.NewZhenFaModel.GetSkinEffName(skin);
    // A skin without an effect name gives undefined, not a path built from nothing. The clip is
    // shown at 0.8 of its size.
    return name ? { below: ResDataPath.GetFormationEft(name), scale: 0.8 } : undefined;
  },
};

const halo: SkinSystem = {
  title: '光环皮肤',
  panel: PanelType.GuangHuan,
  events: {
    activated: MessageDef.ACTIVE_RING_GH,
    worn: MessageDef.UPDATE_WEAR_GH,
    star: MessageDef.UPDATE_SKINSTAR_GH,
    items: [MessageDef.UPDATE_SKIN_GH],
  },
  // Attributes and stars come from the halo model, but these two tables come straight from the
  // configuration.
  rows: () => GG.Config.HaloSkinConfig,
  stars: () => GG.Config.HaloSkinLevelConfig,
  list: () => GG.ghModel.haloSkinList,
  worn: () => GG.ghModel.currentRingId,
  isActivated: (skin) => GG.ghModel.CheckGHSkinIsAct(skin),
  isAtTop: (skin) => GG.ghModel.CheckSkinStarIsMax(skin),
  starOf: (skin) => GG.ghModel.GetHaloSkinStarLv(skin),
  attributesOf: (skin, star) => GG.ghModel.getSkinAttr(skin, star),
  bonusOf: (skin) => GG.ghModel.GetRideSkinAddiText(skin),
  powerOf: (skin) => GG.ghModel.getGhSingleSkinsPower(skin),
  canActivate: (skin) => GG.ghModel.CheckGHSkinCanAct(skin),
  hasRedDot: (skin) => GG.ghModel.ghSkinRed(skin),
  totalPower: () => GG.ghModel.getGhSkinsPower(),
  activatedCount: () => GG.ghModel.getActiveSkinCount(),
  activate: (skin) => GG.ghModel.activeRing(skin),
  wear: (skin) => GG.ghModel.adornRing(skin),
  addStar: (skin) => GG.ghModel.SendHaloSkinUpStar(skin),
  clips(skin) {
    // A halo can have two clips, one behind the figure and one in front. Without any names there
    // is nothing to show.
    const names = GG.ghModel.getGhSkinName(skin);
    if (!names) return undefined;
    // With no upper clip the key `above` is left out altogether instead of being set to undefined,
    // so spreading or testing for the key gives the right answer.
    const above = names.upSkin ? { above: ResDataPath.GetHalo(names.upSkin) } : {};
    return { below: ResDataPath.GetHalo(names.downSkin), ...above };
  },
};

const guard: SkinSystem = {
  title: '守护皮肤',
  panel: PanelType.Guard,
  events: {
    activated: MessageDef.GUARD_ACTIVE,
    worn: MessageDef.GUARD_CHANGE,
    star: MessageDef.GUARD_SKINUPSTAR,
    items: [MessageDef.GUARD_SKINITEM],
  },
  rows: () => GG.Config.GuardSkinConfig,
  stars: () => GG.Config.GuardSkinLevelConfig,
  list: () => GG.GuardModel.guardSkinList,
  worn: () => GG.GuardModel.curGuardId,
  isActivated: (skin) => GG.GuardModel.CheckIsActGuard(skin),
  isAtTop: (skin) => GG.GuardModel.CheckSkinStarIsMax(skin),
  starOf: (skin) => GG.GuardModel.GetGuardSkinStarLv(skin),
  attributesOf: (skin, star) => GG.GuardModel.GetGuardBaseAttr(skin, star),
  bonusOf: (skin) => GG.GuardModel.GetRideSkinAddiText(skin),
  powerOf: (skin) => GG.GuardModel.GetSingleGuardSkinPower(skin),
  canActivate: (skin) => GG.GuardModel.CheckSkinCanAct(skin),
  hasRedDot: (skin) => GG.GuardModel.CheckSkinIconRp(skin),
  totalPower: () => GG.GuardModel.GetGuardSkinPower(),
  activatedCount: () => GG.GuardModel.GetSkinActCount(),
  activate: (skin) => GG.GuardModel.SendActiveGuard(skin),
  wear: (skin) => GG.GuardModel.SendWearGuard(skin),
  addStar: (skin) => GG.GuardModel.SendGuardSkinUpStar(skin),
  figure(panel, skin) {
    // An id that the table lacks leaves the panel as it is, which covers the 0 that stands for no
    // guard if the table has no such row.
    if (GG.Config.GuardSkinConfig[skin]) showPlayer(panel, { guard: skin });
  },
};

/** Before the server has told of it, nothing is activated. */
const weaponInfo = () => GG.RoleGodSoldierModel.m_RoleGSInfo;

/**
 * The state is split in two: the list, the worn id, the red dots and the requests are on the model
 * itself, while stars, attributes and power are on its info object. That object may still be
 * undefined, so each question to it needs a fallback.
 */
const godWeapon: SkinSystem = {
  title: '神兵皮肤',
  panel: PanelType.RoleGS,
  events: {
    activated: MessageDef.ROLEGS_SKINACTIVE,
    worn: MessageDef.ROLEGS_WEAR,
    star: MessageDef.ROLEGS_SKINUPSTAR,
    items: [MessageDef.ROLE_GOD_EQUIP],
  },
  rows: () => GG.Config.WeaponGodSkinConfig,
  stars: () => GG.Config.WeaponGodSkinLevelConfig,
  list: () => GG.RoleGodSoldierModel.godWeaponSkinList,
  worn: () => GG.RoleGodSoldierModel.m_WearId,
  // The fallbacks describe a player without skins: not activated, star 0, no attributes, power 0.
  // A page can therefore be drawn before the info arrives, and has to be drawn again once it does.
  isActivated: (skin) => weaponInfo()?.CheckSkinIsAct(skin) ?? false,
  isAtTop: (skin) => weaponInfo()?.CheckSkinStarIsMax(skin) ?? false,
  starOf: (skin) => weaponInfo()?.GetSkinStarLv(skin) ?? 0,
  attributesOf: (skin, star) => weaponInfo()?.GetSkinAttr(skin, star) ?? [],
  bonusOf: (skin) => weaponInfo()?.GetRideSkinAddiText(skin) ?? '',
  powerOf: (skin) => weaponInfo()?.GetSingleSkinPower(skin) ?? 0,
  // Needs no fallback, because this goes to the model and not to the info object.
  canActivate: (skin) => GG.RoleGodSoldierModel.CheckSkinCanAct(skin),
  hasRedDot: (skin) => GG.RoleGodSoldierModel.CheckSkinIconRp(skin),
  totalPower: () => weaponInfo()?.GetAllSkinPower() ?? 0,
  activatedCount: () => weaponInfo()?.GetSkinActCount() ?? 0,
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
