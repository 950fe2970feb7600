/*
 * Turns a gain in a growth system into what the popup needs: a name, functions that draw the
 * heads, the bonus text, and a figure or clips. describeGrowth picks the entry for the system,
 * which finds the row of the new id and, for the head before the gain, the row of the previous
 * one. The heads and figures are callbacks, so nothing is drawn until the popup hands in its own
 * components.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import type { GeneralShowPanel } from '../../general/ui/GeneralShowPanel';
import type { GodSoldierHeadItem } from './GodSoldierHeadItem';
import { showPlayer } from './showPlayer';

/** The systems whose gains are celebrated. */
export enum PanelType {
  Ride = 0,
  GodWeapon = 1,
  Guard = 2,
  RoleGS = 3,
  GuangHuan = 4,
  RoleProp = 5,
  ZhenFa = 6,
}

export enum AttrChangeType {
  Active = 0,
  UpLevel = 1,
}

/** Effects that spell what has happened. */
export enum TitleEffectType {
  Huanling = 0,
  Active = 1,
  Awake = 2,
  UpGrade = 3,
  Refine = 4,
  UpLevel = 5,
  UpStar = 6,
  Break = 7,
}

/**
 * Draws into a head that the caller owns, so one description can fill several heads.
 */
type ShowHead = (head: GodSoldierHeadItem) => void;

/** What the popup shows of one gain. */
export interface GrowthContent {
  name: string;
  /** Of the single head that an activation shows. */
  activated: ShowHead;
  /**
   * The two heads of a change: the stage left behind and the one reached.
   */
  before: ShowHead;
  after: ShowHead;
  /** Absent where the caller chooses. */
  titleEffect?: TitleEffectType;
  /** Markup: what the skin adds. */
  bonus: string;
  figure?: (panel: GeneralShowPanel) => void;
  /** Looping clips behind and in front of everything, how high they stand and how large they are. */
  clips?: { below?: string; above?: string; y?: number; scale?: number };
}

/**
 * The columns that the helpers below read from the rows of different systems; all are optional, so
 * each helper needs an answer for a missing one.
 */
interface Skin {
  name?: string;
  quality?: number;
  icon?: string;
  itemid?: { id: number }[];
}

/**
 * The path getter is called as a bare function, so one passed in here must not rely on `this`.
 * Without a skin, as when the previous id has no row, the head is left untouched.
 */
const head = (path: (icon: string) => string, skin: Skin | undefined): ShowHead => {
  return (item) => skin && item.setRideInfo(path(skin.icon ?? ''), skin.quality, skin.name);
};

/** Systems whose stages all have one head show it under each stage's name and in its colour. */
const sharedHead = (headId: number | undefined, skin: Skin | undefined, quality: number | undefined): ShowHead => {
  // The icon is looked up once, while the gain is being described, and not at each drawing. A
  // missing skin still draws the shared picture, just without a name; a missing quality becomes 0
  // through the default of setRideInfo.
  const icon = GG.GetItem(headId ?? 0)?.icon;
  return (item) => item.setRideInfo(icon ? ResDataPath.GetItemFullPath(icon) : '', quality, skin?.name);
};

const activationItem = ({ itemid }: Skin): ShowHead => {
  // Only the first item of the list counts. Without one the id is 0, and setItemIcon changes
  // nothing if no item is found for it.
  return (item) => item.setItemIcon(itemid?.[0]?.id ?? 0);
};

type Describe = (id: number, previous: number) => GrowthContent | undefined;

/**
 * GodWeapon and RoleProp have no entry, so describeGrowth gives undefined for them. An entry added
 * here is picked up without any other change in this module.
 */
const describe: Partial<Record<PanelType, Describe>> = {
  [PanelType.Ride]: (id, previous) => {
    const rows = GG.Config.RideBasicsConfig;
    const row = rows?.[id];
    if (!row) return undefined;
    const show = head(ResDataPath.GetRideHeadImgPath, row);
    // No titleEffect is set here, which leaves the choice to the caller. The activation and the
    // stage reached share one head, since both come from the new row.
    return {
      ...{ name: row.name ?? '', activated: show, after: show },
      before: head(ResDataPath.GetRideHeadImgPath, rows[previous]),
      bonus: GG.RideModel.GetRideSkinAddiText(id),
      figure: (panel) => panel.SetUpdateRideId(id),
    };
  },

  [PanelType.Guard]: (id, previous) => {
    const rows = GG.Config.GuardSkinConfig;
    const row = rows?.[id];
    if (!row) return undefined;
    const headId = GG.Config.GuardBaseConfig?.headid;
    // An activation shows the item from the row, whereas the two heads of an upgrade share the
    // picture of `headid` and differ by name.
    return {
      ...{ name: row.name ?? '', activated: activationItem(row), titleEffect: TitleEffectType.UpGrade },
      before: sharedHead(headId, rows[previous], row.quality),
      after: sharedHead(headId, row, row.quality),
      bonus: GG.GuardModel.GetRideSkinAddiText(id),
      figure: (panel) => showPlayer(panel, { guard: id }),
    };
  },

  [PanelType.RoleGS]: (id, previous) => {
    const rows = GG.Config.WeaponGodSkinConfig;
    const row = rows?.[id];
    if (!row) return undefined;
    const headId = GG.Config.WeaponGodBaseConfig?.headid;
    // The activation uses the row's own icon, not the shared head. The bonus is empty as long as
    // the model has no m_RoleGSInfo.
    return {
      ...{ name: row.name ?? '', titleEffect: TitleEffectType.UpGrade },
      activated: head(ResDataPath.GetItemFullPath, row),
      before: sharedHead(headId, rows[previous], row.quality),
      after: sharedHead(headId, row, row.quality),
      bonus: GG.RoleGodSoldierModel.m_RoleGSInfo?.GetRideSkinAddiText(id) ?? '',
      figure: (panel) => showPlayer(panel, { weapon: id }),
    };
  },

  [PanelType.GuangHuan]: (id, previous) => {
    const rows = GG.Config.HaloSkinConfig;
    const row = rows?.[id];
    if (!row) return undefined;
    const headId = GG.Config.HaloBaseConfig?.headid;
    // A missing upSkin leaves `above` out, because spreading a falsy string adds no key; `below`
    // is set in either case.
    const { upSkin = '', downSkin = '' } = GG.ghModel.getGhSkinName(id) ?? {};
    return {
      ...{ name: row.name ?? '', activated: activationItem(row), titleEffect: TitleEffectType.UpGrade },
      before: sharedHead(headId, rows[previous], row.quality),
      after: sharedHead(headId, row, row.quality),
      bonus: GG.ghModel.GetRideSkinAddiText(id),
      clips: {
        ...(upSkin && { above: ResDataPath.GetHalo(upSkin) }),
        ...{ below: ResDataPath.GetHalo(downSkin), y: 100 },
      },
    };
  },

  [PanelType.ZhenFa]: (id, previous) => {
    const rows = GG.Config.ArrayBasicsConfig;
    const row = rows?.[id];
    if (!row) return undefined;
    const show = head(ResDataPath.GetItemFullPath, row);
    // This system has no figure; its clip behind everything, at 0.8 of its size, stands in that
    // place.
    return {
      ...{ name: row.name ?? '', activated: show, after: show, titleEffect: TitleEffectType.UpGrade },
      before: head(ResDataPath.GetItemFullPath, rows[previous]),
      bonus: GG.NewZhenFaModel.GetRideSkinAddiText(id),
      clips: { below: ResDataPath.GetFormationEft(row.pid ?? ''), scale: 0.8 },
    };
  },
};

/** Nothing for systems that have nothing to show, and for ids without a row. */
export function describeGrowth(type: PanelType, id: number, previous: number): GrowthContent | undefined {
  // The first `?.` covers systems without an entry; ids without a row are answered inside the
  // entries.
  return describe[type]?.(id, previous);
}
