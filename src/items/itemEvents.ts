import type { ItemConfig } from '../config/records';
import type { PlainEvent } from '../core/events/EventArgs';
import { MessageDef } from '../core/events/MessageDef';
import { ItemType } from './constants/itemKinds';

/** Events by the `RedDot` of an item's row. */
const byRedDot: Readonly<Record<number, readonly PlainEvent[]>> = {
  2: [MessageDef.ITEM_RIDE_SKILL],
  12: [MessageDef.ITEM_TITLE],
  13: [MessageDef.ITEM_ZHEN_FA],
  15: [MessageDef.ITEM_GEM],
  16: [MessageDef.ITEM_BAGBOX],
  18: [MessageDef.ITEM_AWAKEN, MessageDef.ITEM_HEROEQUIP_UPGRADESTONE],
  19: [MessageDef.ITEM_BAGBOX],
  22: [MessageDef.ITEM_CHIP],
  24: [MessageDef.ITEM_RIDE_EQUIP],
  25: [MessageDef.DEITYEQUIP_ITEM],
  26: [MessageDef.ITEM_HERO_EQUIP],
  28: [MessageDef.ITEM_XUNBAOLING],
  31: [MessageDef.RIDE_ACTIVE_ITEM],
  32: [MessageDef.RIDE_DANUSE],
  39: [MessageDef.ROLE_GOD_EQUIP],
  40: [MessageDef.GUARD_SKINITEM],
  41: [MessageDef.GUARD_SKILLITEM, MessageDef.GUARD_EQUIPITEM],
  42: [MessageDef.UPDATE_ITEM_GH],
  43: [MessageDef.UPDATE_EQUIP_GH],
  44: [MessageDef.UPDATE_SKILL_GH],
  45: [MessageDef.UPDATE_SKIN_GH],
  47: [MessageDef.UPDATE_ITEM_ROLE_SKIN],
  60: [MessageDef.ITEM_ZHEN_FA_EQUIP],
  68: [MessageDef.ROLEGS_INFO_ACT_ITEM],
  69: [MessageDef.NEWZHENFA_ACTIVE_ITEM],
  70: [MessageDef.NEWDUNSHU_ITEM],
};

const byKind: Readonly<Partial<Record<number, PlainEvent>>> = {
  [ItemType.EQUIP]: MessageDef.BAG_USER_EQUIP_COUNT_UPDATE,
  [ItemType.STAR]: MessageDef.JIANG_XING_INFO_UPDATE,
  [ItemType.HERO_TREASURE]: MessageDef.BAOWU_REDPOINT,
  [ItemType.GENERAL_GEM]: MessageDef.GENERAL_GEM_UPDATE,
};

/** The events to raise for items without registered events. */
export function eventsOf(item: ItemConfig | undefined): readonly PlainEvent[] {
  if (!item) return [];
  const kind = byKind[item.type];
  return [...(byRedDot[item.RedDot] ?? []), ...(kind === undefined ? [] : [kind])];
}
