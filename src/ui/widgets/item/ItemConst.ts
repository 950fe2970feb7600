import { ItemType } from '../../../items/constants/itemKinds';

const { EQUIP, DEITY_EQUIP, PET_TL, HERO_EQUIP, RIDE, WING, FIGHT, XIAN_XW, ATT_ITEM, SACRIFICE } = ItemType;
const { HUA, LINGQI, GH_EQUIP, GUARD_EQUIP, ROLEGS, ZHENFA_EQUIP } = ItemType;

/** Equipment of the systems that grow by ranks. */
const ranked = [RIDE, WING, FIGHT, ATT_ITEM, SACRIFICE, HUA, LINGQI, GH_EQUIP, GUARD_EQUIP, ROLEGS, ZHENFA_EQUIP];

type TextByType = Readonly<Partial<Record<number, string>>>;

/** What the kind of an item decides about its icon and its tip. */
export class ItemConst {
  /** A tap opens the tip for equipment. */
  static readonly OPEN_EQUIPS_TIPS: ReadonlySet<number> = new Set([EQUIP, DEITY_EQUIP, PET_TL, HERO_EQUIP, ...ranked]);

  /** The icon names the rank, not the item. */
  static readonly ITEM_SHOW_RANK_TYPE: ReadonlySet<number> = new Set([XIAN_XW, ...ranked]);

  /** Mark on the icon. */
  static readonly KEY_NAME: TextByType = {
    [GH_EQUIP]: '光',
    [GUARD_EQUIP]: '守',
    [ROLEGS]: '兵',
    [ZHENFA_EQUIP]: '法',
  };

  /** The system that the equipment belongs to. */
  static readonly TYPE_NAME: TextByType = {
    [RIDE]: '坐骑',
    [WING]: '翅膀',
    [FIGHT]: '法阵',
    [XIAN_XW]: '仙位',
    [ATT_ITEM]: '兽魂',
    [SACRIFICE]: '守护',
    [HUA]: '花辇',
    [LINGQI]: '灵气',
  };
}
