import { ItemConfig } from '../config/ItemConfig';
import { Checker } from '../core/checks/Checker';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { ItemData } from '../items/ItemData';
import { UserBag } from '../items/UserBag';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';
import './tables';

/** Equipment of the generals. It belongs to the places of the formation. */
export class HeroEquipModel extends BaseSystem {
  /** By place: its slots. */
  readonly heroEquipList = new Map<number, readonly Sproto['station_equip_data'][]>();

  /** What is worn in a slot of a place. */
  GetHeroEquipPosData(place: number, slot: number): Sproto['station_equip_data'] | undefined {
    return this.heroEquipList.get(place)?.[slot];
  }

  /** The slot whose piece was strengthened least, -1 while nothing is worn on the place. */
  GetWearEquipPos(place: number): number {
    const levels = (this.heroEquipList.get(place) ?? []).map(({ item }) =>
      item?.id ? (item.attrs?.strengthen ?? 0) : Infinity,
    );
    const lowest = Math.min(...levels);
    return lowest === Infinity ? -1 : levels.indexOf(lowest);
  }

  /** The piece of the bag that is to take the place of what is worn in a slot. */
  DoOneBattleEquip(place: number, slot: number): ItemData | undefined {
    const worn = this.GetHeroEquipPosData(place, slot);
    const [best] = worn ? UserBag.getHeroPartEquip(slot) : [];
    if (!best || !worn?.item?.id) return best;
    const gradeOf = (id: number) => GG.Config.heroConfig?.[id]?.Qualification ?? 0;
    const isHigher = gradeOf(best.configID) - gradeOf(worn.item.id);
    const hasMoreStars = (GG.GetItem(worn.item.id)?.star ?? 0) < (best.itemConfig.star ?? 0);
    return isHigher > 0 || (!isHigher && hasMoreStars) ? best : undefined;
  }

  /** How many pieces of a suit are worn on a place. */
  CheckSuitEquipActive(place: number, suit: number): number {
    const isOfSuit = ({ item }: Sproto['station_equip_data']) => GG.Config.heroConfig?.[item?.id ?? 0]?.suitid === suit;
    return (this.heroEquipList.get(place) ?? []).filter(isOfSuit).length;
  }

  /** Whether the player can pay for awakening a piece of this stage. */
  IsGenEquipAwake(itemId: number, stage: number): boolean {
    return Checker.Datas(GG.Config.herostrengShengjieConfig?.[itemId]?.[stage]?.strengthencost, false);
  }

  IsGenEquipRecast(): boolean {
    return Checker.Datas(GG.Config.workoutBaseConfig?.zhenyingCost, false);
  }

  /** Puts a piece of the bag on; the handle 0 takes off what is worn. */
  SendHeroEquipUpOrDown(place: number, itemHandle: number, equipPos: number): void {
    this.Rpc(C2sProtocol.cs_station_equip_wear, { id: place, itemHandle, equipPos });
  }

  /** Whether a piece of any place can be strengthened with what the player has. */
  IsAllPosEquipStre(): boolean {
    return [...this.heroEquipList.keys()].some((place) => this.IsPosEquipStre(place));
  }

  /** What the pieces on a place of the formation are worth. */
  GetBattlePosPower(place: number): number {
    const worn = (this.heroEquipList.get(place) ?? []).flatMap(({ item }) => item?.id ?? []);
    return worn.reduce((power, id) => power + ItemConfig.CalcAttrScoreValue(GG.Config.heroConfig?.[id]?.heroattrs), 0);
  }

  IsPosEquipStre(place: number): boolean {
    const slots = this.heroEquipList.get(place) ?? [];
    return slots.some(({ item }, slot) => {
      const levels = GG.Config.herostrengthenConfig?.[slot];
      const level = item?.attrs?.strengthen ?? 0;
      return Boolean(item?.id && levels?.[level + 1]) && Checker.Datas(levels?.[level]?.strengthencost, false);
    });
  }
}
