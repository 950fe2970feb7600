import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { ItemBaseData } from '../shared/items/ItemBaseData';
import { ItemData } from '../shared/items/ItemData';

type Maybe<T> = T | null | undefined;

/** Puts equipment on the role, and melts what it no longer needs. */
export class UserEquip extends BaseSystem {
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_equip_update_data, this._worn);
    this.regNetMsg(S2cProtocol.sc_bag_deal_smelt_result, ({ state }) => {
      if (state) GG.MessageCenter.dispatch(MessageDef.BAG_DEAL_SMELT);
      else GG.UserTips.ErrorTip('熔炼失败！');
    });
  }

  /** The better of two pieces; of two that are equal the first. */
  static contrastEquip<T extends ItemBaseData>(first: Maybe<T>, second: Maybe<T>): Maybe<T> {
    if (!first?.handle) return second;
    return second?.handle && second.GetScore() > first.GetScore() ? second : first;
  }

  sendWearEquipment(itemHandle: number, pos: number, isRed = false): void {
    this.Rpc(C2sProtocol.cs_equip_wear, { itemHandle, pos, isRed });
  }

  /** Buys a piece of the equipment exchange and wears it. */
  sendWearCheng(id: number, pos: number): void {
    this.Rpc(C2sProtocol.cs_equip_quick_wear, { id, pos });
  }

  /** Answers whether there was anything to melt. */
  sendSmeltEquip(items: readonly Maybe<ItemBaseData>[]): boolean {
    const itemHandle = items.flatMap((item) => (item ? [item.handle] : []));
    if (itemHandle.length) this.Rpc(C2sProtocol.cs_bag_smelt, { type: 0, itemHandle });
    return itemHandle.length > 0;
  }

  private _worn({ equipPos = 0, data }: Sproto['sc_equip_update_data_request']): void {
    GG.SubRoles.changeRole((role) => {
      const slot = role.getEquipByIndex(equipPos);
      if (!slot) return;
      slot.item = new ItemData();
      slot.item.parser(data);
      GG.MessageCenter.dispatch(MessageDef.CHANGE_EQUIP);
    });
  }
}
