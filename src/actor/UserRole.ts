import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { BagType } from '../items/constants/BagType';
import { ForgeConst } from '../items/constants/ForgeConst';
import { ItemType } from '../items/constants/itemKinds';
import type { ItemData } from '../shared/items/ItemData';
import type { Role } from './Role';
import { UserEquip } from './UserEquip';

const { contrastEquip } = UserEquip;
/** From this quality on, a piece that was replaced is melted. */
const melted = 4;

/** Finds better equipment in the bag. */
export class UserRole extends BaseSystem {
  /** Item id of the good piece that the last change took off; whoever melts it clears this. */
  static Ana: number | undefined;

  /** By slot: the item id of a better piece, 0 for none. Empty when there is nothing better for any slot. */
  canChangeEquips: number[] = [];

  protected override Init(): void {
    for (const event of [MessageDef.LEVEL_CHANGE, MessageDef.BAG_USER_EQUIP_COUNT_UPDATE, MessageDef.CHANGE_EQUIP]) {
      GG.MessageCenter.addListener(event, this._check, this);
    }
  }

  /** Puts on all better pieces. `canChangeEquips` changes with the server's answer. */
  SendEquip(): void {
    this.checkHaveCan(true);
    GG.GameSocket.follow((outcome) => {
      if (outcome !== 'done') UserRole.Ana = undefined;
    });
  }

  checkHaveCan(isWorn = false): void {
    const role = GG.SubRoles.GetRoleData();
    if (!role) return;
    const best = this._findBest(role);
    this.canChangeEquips = role.equipsData.map(({ item }, slot) => {
      const better = best[slot];
      if (!better || better === item) return 0;
      if (isWorn) this._replace(item, better, slot);
      return better.configID;
    });
    if (!this.canChangeEquips.some(Boolean)) this.canChangeEquips = [];
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.ROLE_HINT);
  }

  /** What the role could wear of the bag, by the kind of equipment. */
  GetCanEquipList(job: number): Map<number, ItemData[]> {
    const found = new Map<number, ItemData[]>();
    for (const item of GG.UserBag.getItemListByItemType(BagType.EQUIP, ItemType.EQUIP)) {
      const { itemConfig } = item;
      if (!itemConfig || (itemConfig.job && itemConfig.job !== job) || itemConfig.level > GG.actorModel.level) continue;
      found.set(itemConfig.subType, [...(found.get(itemConfig.subType) ?? []), item]);
    }
    return found;
  }

  /** Empty slots choose first. No piece is chosen twice. */
  private _findBest(role: Role): (ItemData | undefined)[] {
    const candidates = this.GetCanEquipList(role.job);
    const best: (ItemData | undefined)[] = [];
    const slots = role.equipsData.map(({ item }, slot) => ({ item, slot }));
    const free = (subType: number) => (candidates.get(subType) ?? []).filter((item) => !best.includes(item));
    for (const { slot } of slots.filter(({ item }) => !item.handle)) {
      for (const item of free(ForgeConst.EQUIP_POS_TO_SUB[slot] ?? slot)) {
        best[slot] = contrastEquip(item, best[slot]) ?? undefined;
      }
    }
    for (const { item: worn, slot } of slots.filter(({ item }) => item.handle && item.itemConfig)) {
      for (const item of free(worn.itemConfig.subType)) {
        best[slot] = contrastEquip(best[slot] ?? worn, item) ?? undefined;
      }
    }
    return best;
  }

  private _replace(worn: ItemData, better: ItemData, slot: number): void {
    GG.UserEquip.sendWearEquipment(better.handle, slot);
    if (worn.itemConfig?.quality >= melted) UserRole.Ana = worn.configID;
  }

  private _check(): void {
    this.checkHaveCan();
  }
}
