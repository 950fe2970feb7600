/*
 * Turns a gain in a growth system into what the celebration popup shows. describeGrowth picks the
 * system's entry in contents; the entry, made by of, reads the rows of the new and the previous
 * skin and builds a GrowthContent from them. Heads and figure come back as functions that draw
 * into a component the caller passes, while name, bonus and clip paths are already worked out.
 * Nothing is kept between calls, so tables and models are read afresh each time.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import type { Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import type { GodSoldierHeadItem } from '../../role_growth/ui/GodSoldierHeadItem';
import type { GeneralShowPanel } from '../general/GeneralShowPanel';
import { showPlayer } from '../player/showPlayer';

/** The systems whose gains are celebrated. */
export enum PanelType {
  /**
   * These numbers are not those of SkinType: the halo is 4 here and 1 there.
   */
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
  /**
   * The numbers choose the file, since titleEffect adds 1: UpStar, 6, gives eff_ui_huodetis7. As 0
   * is a valid effect, test for undefined and not for truth.
   */
  Huanling = 0,
  Active = 1,
  Awake = 2,
  UpGrade = 3,
  Refine = 4,
  UpLevel = 5,
  UpStar = 6,
  Break = 7,
}

/** Empty for unknown numbers. */
export const titleEffect = (type: TitleEffectType): string =>
  type in TitleEffectType ? `eff_ui_huodetis${type + 1}` : '';

type ShowHead = (head: GodSoldierHeadItem) => void;

/** What the popup shows of one gain. */
export interface GrowthContent {
  name: string;
  /** Of the single head that an activation shows. */
  activated: ShowHead;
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

interface Skin {
  name?: string;
  quality?: number;
  icon?: string;
  itemid?: { id: number }[];
}

const head = (path: (icon: string) => string, skin: Skin | undefined): ShowHead => {
  // Without a row, as for an unknown previous skin, this does nothing and the head stays as it
  // was. path is called without its object, so the functions given to head must not rely on their
  // this.
  return (item) => skin && item.setRideInfo(path(skin.icon ?? ''), skin.quality, skin.name);
};

/** Systems whose stages all have one head show it under each stage's name and in its colour. */
function sharedHead(headId: number | undefined, previous: Skin | undefined, skin: Skin) {
  // Without a head id or an icon the picture is empty, yet each head still gets its name and
  // quality.
  const icon = GG.GetItem(headId ?? 0)?.icon;
  const picture = icon ? ResDataPath.GetItemFullPath(icon) : '';
  const show = (stage: Skin | undefined): ShowHead => {
    return (item) => item.setRideInfo(picture, skin.quality, stage?.name);
  };
  // Spread into an entry, this fills both heads and the title effect, so the entry adds only the
  // activated head, the bonus and a figure or clips.
  return { before: show(previous), after: show(skin), titleEffect: TitleEffectType.UpGrade };
}

const activationItem = ({ itemid }: Skin): ShowHead => {
  // Only the first item of the list is shown; without one the id is 0.
  return (item) => item.setItemIcon(itemid?.[0]?.id ?? 0);
};

type Describe = (id: number, previous: number) => GrowthContent | undefined;

/** Reads a row; undefined for unknown ids. */
function of<Row extends Skin>(
  table: () => Table<Row> | undefined,
  describe: (row: Row, previous: Row | undefined, id: number) => Omit<GrowthContent, 'name'>,
): Describe {
  return (id, previous) => {
    const rows = table();
    const row = rows?.[id];
    // An unknown id ends here with undefined, before describe runs. The previous row may be
    // missing, which describe has to accept.
    return row && { name: row.name ?? '', ...describe(row, rows?.[previous], id) };
  };
}

/**
 * GodWeapon and RoleProp have no entry, so describeGrowth answers undefined for them.
 */
const contents: Partial<Record<PanelType, Describe>> = {
  [PanelType.Ride]: of(
    () => GG.Config.RideBasicsConfig,
    (row, previous, id) => ({
      activated: head(ResDataPath.GetRideHeadImgPath, row),
      before: head(ResDataPath.GetRideHeadImgPath, previous),
      after: head(ResDataPath.GetRideHeadImgPath, row),
      bonus: GG.RideModel.GetRideSkinAddiText(id),
      figure: (panel) => panel.SetUpdateRideId(id),
    }),
  ),

  [PanelType.Guard]: of(
    () => GG.Config.GuardSkinConfig,
    (row, previous, id) => ({
      activated: activationItem(row),
      ...sharedHead(GG.Config.GuardBaseConfig?.headid, previous, row),
      bonus: GG.GuardModel.GetRideSkinAddiText(id),
      figure: (panel) => showPlayer(panel, { guard: id }),
    }),
  ),

  [PanelType.RoleGS]: of(
    () => GG.Config.WeaponGodSkinConfig,
    (row, previous, id) => ({
      activated: head(ResDataPath.GetItemFullPath, row),
      ...sharedHead(GG.Config.WeaponGodBaseConfig?.headid, previous, row),
      bonus: GG.RoleGodSoldierModel.m_RoleGSInfo?.GetRideSkinAddiText(id) ?? '',
      figure: (panel) => showPlayer(panel, { weapon: id }),
    }),
  ),

  [PanelType.GuangHuan]: of(
    () => GG.Config.HaloSkinConfig,
    (row, previous, id) => {
      // An unknown halo yields two empty names, and && below then passes on the empty string
      // instead of building a path from it.
      const { upSkin = '', downSkin = '' } = GG.ghModel.getGhSkinName(id) ?? {};
      return {
        activated: activationItem(row),
        ...sharedHead(GG.Config.HaloBaseConfig?.headid, previous, row),
        bonus: GG.ghModel.GetRideSkinAddiText(id),
        clips: {
          above: upSkin && ResDataPath.GetHalo(upSkin),
          below: downSkin && ResDataPath.GetHalo(downSkin),
          y: 100,
        },
      };
    },
  ),

  [PanelType.ZhenFa]: of(
    () => GG.Config.ArrayBasicsConfig,
    (row, previous, id) => ({
      activated: head(ResDataPath.GetItemFullPath, row),
      before: head(ResDataPath.GetItemFullPath, previous),
      after: head(ResDataPath.GetItemFullPath, row),
      titleEffect: TitleEffectType.UpGrade,
      bonus: GG.NewZhenFaModel.GetRideSkinAddiText(id),
      clips: { below: ResDataPath.GetFormationEft(row.pid ?? ''), scale: 0.8 },
    }),
  ),
};

/** Nothing for systems that have nothing to show. */
export function describeGrowth(type: PanelType, id: number, previous: number): GrowthContent | undefined {
  return contents[type]?.(id, previous);
}
