/*
 * Keeps one record per equipment slot, with the list index as slot number, and answers which slots
 * could take a next step or a better piece. The list is filled as a whole first; later pushes from
 * the server change single records in place and then notify listeners. Each Has method passes its
 * own condition to one shared search over the slots, so all of them answer false while the list is
 * empty.
 */
import { DeityEquipData } from '../actor/DeityEquipData';
import { Checker } from '../core/checks/Checker';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { BagType } from './constants/BagType';
import { ITEM_QUALITY, ItemType } from './constants/itemKinds';
import type { ItemBaseData } from './ItemBaseData';
import type { ItemData } from './ItemData';

/**
 * An empty slot has configID 0 and fails the first test.
 */
const isDeity = ({ configID, itemConfig }: ItemBaseData): boolean =>
  configID > 0 && itemConfig?.quality >= ITEM_QUALITY.RED_QUALITY;

/** The red deity equipment. */
export class DeityEquipModel extends BaseSystem {
  /** By slot. */
  mDeityEquipList: DeityEquipData[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_equip_red_update_data, ({ equipPos = 0, equipDatas = {} }) => {
      // A push without a position goes to slot 0. If the slot has no record yet the data is
      // dropped, but both messages are still sent.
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

  // Whether the player can pay for the next step of some slot

  HasDeityEquipCompose(): boolean {
    return this._has((slot, { item }) => {
      // Only an empty slot can be composed, and only the first entry of the cost is checked.
      return !item.configID && Checker.Data(GG.Config.DeityComposeConfig?.[slot]?.cost?.[0], false);
    });
  }

  HasDeityEquipAwake(): boolean {
    return this._has((_slot, { item }) => {
      const row = GG.Config.DeityAwakeConfig?.[item.configID];
      // Here `attrpower` is used as the id of the resulting item, whose level the player must have
      // reached.
      const next = GG.GetItem(row?.attrpower ?? 0);
      return next !== undefined && next.level <= GG.actorModel.level && Checker.Data(row?.cost?.[0], false);
    });
  }

  HasDeityEquipInject(): boolean {
    return this._has((slot, { item, injectLevel }) => {
      const stages = GG.Config.DeitySpiritConfig?.[slot];
      // The cost stands in the row of the current level, so the last row needs this extra test: at
      // level 10 without a row 11 nothing more can be done. Level 0 skips it and depends on its
      // cost alone.
      const isAtTop = injectLevel > 0 && !stages?.[injectLevel + 1];
      return isDeity(item) && !isAtTop && Checker.Data(stages?.[injectLevel]?.cost?.[0], false);
    });
  }

  HasDeityEquipSoul(): boolean {
    return this._has((slot, { item, soulLv }) => {
      return isDeity(item) && Checker.Datas(GG.Config.DeityBHunConfig?.[slot]?.[soulLv]?.cost, false);
    });
  }

  HasDeityEquipSuitUpgrade(): boolean {
    return this._has((_slot, { item, suitLevel }) => {
      const levels = GG.Config.DeitySuitcostConfig;
      // The next row only has to exist; the price is in the current one. Going from 2 to 3 needs
      // row 3 and pays the cost of row 2.
      return item.configID > 0 && Boolean(levels?.[suitLevel + 1]) && Checker.Datas(levels[suitLevel]?.cost, false);
    });
  }

  /** Bag handle of a better piece for the slot, 0 for none. */
  GetDeityEquipHandleId(slot: number): number {
    const candidate = this._bestInBag(slot);
    if (!candidate) return 0;
    const worn = this.GetDeityEquipData(slot)?.item;
    // An empty slot accepts any candidate, while a worn piece must be beaten outright, so an equal
    // score gives 0.
    return !worn?.configID || candidate.GetScore() > worn.GetScore() ? candidate.handle : 0;
  }

  CheckDeityEquipRp(slot: number): boolean {
    return this.GetDeityEquipHandleId(slot) > 0;
  }

  CheckAnyDeityEquipRp(): boolean {
    return this.mDeityEquipList.some((_, slot) => this.CheckDeityEquipRp(slot));
  }

  private _has(isSo: (slot: number, data: DeityEquipData) => boolean): boolean {
    return this.mDeityEquipList.some((data, slot) => isSo(slot, data));
  }

  private _bestInBag(slot: number): ItemData | undefined {
    const pieces = GG.UserBag.getItemListByItemType(BagType.DEITYEQUIP, ItemType.DEITY_EQUIP);
    const fitting = pieces.filter(({ itemConfig }) => itemConfig.subType === slot);
    const wearable = fitting.filter(({ itemConfig }) => itemConfig.level <= GG.actorModel.level);
    // Sorting in place is fine here because the filters made new arrays; the bag's own list is
    // cached and must keep its order. Without a wearable piece the result is undefined.
    return wearable.sort((a, b) => b.GetScore() - a.GetScore())[0];
  }
}
