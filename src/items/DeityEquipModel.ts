import { DeityEquipData } from '../actor/DeityEquipData';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { BagType } from './constants/BagType';
import { ItemType } from './constants/itemKinds';
import type { ItemData } from './ItemData';

/** The red deity equipment. */
export class DeityEquipModel extends BaseSystem {
  /** By slot. */
  mDeityEquipList: DeityEquipData[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_equip_red_update_data, ({ equipPos = 0, equipDatas = {} }) => {
      this.mDeityEquipList[equipPos]?.UpdateInfo(equipDatas);
      GG.MessageCenter.dispatch(MessageDef.NEWDEITY_EQUIP_INFO);
      GG.MessageCenter.dispatch(MessageDef.CHANGE_DEITY_EQUIP);
    });
  }

  InitDeityEquipList(records: readonly Sproto['equip_data_red'][]): void {
    this.mDeityEquipList = records.map((record) => {
      const data = new DeityEquipData();
      data.UpdateInfo(record);
      return data;
    });
  }

  GetDeityEquipData(slot: number): DeityEquipData | undefined {
    return this.mDeityEquipList[slot];
  }

  /** Bag handle of a better piece for the slot, 0 for none. */
  GetDeityEquipHandleId(slot: number): number {
    const candidate = this._bestInBag(slot);
    if (!candidate) return 0;
    const worn = this.GetDeityEquipData(slot)?.item;
    return !worn?.configID || candidate.GetScore() > worn.GetScore() ? candidate.handle : 0;
  }

  CheckDeityEquipRp(slot: number): boolean {
    return this.GetDeityEquipHandleId(slot) > 0;
  }

  CheckAnyDeityEquipRp(): boolean {
    return this.mDeityEquipList.some((_, slot) => this.CheckDeityEquipRp(slot));
  }

  private _bestInBag(slot: number): ItemData | undefined {
    const pieces = GG.UserBag.getItemListByItemType(BagType.DEITYEQUIP, ItemType.DEITY_EQUIP);
    const fitting = pieces.filter(({ itemConfig }) => itemConfig.subType === slot);
    const wearable = fitting.filter(({ itemConfig }) => itemConfig.level <= GG.actorModel.level);
    return wearable.sort((a, b) => b.GetScore() - a.GetScore())[0];
  }
}
