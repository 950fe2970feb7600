import { Deblocking } from '../core/deblocking/Deblocking';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { BagType } from '../items/constants/BagType';
import type { ItemBaseData } from '../items/ItemBaseData';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';
import { HeroTreasureInfo } from './HeroTreasureInfo';
import './tables';

/** What the icon of a treasure tells: its camp and the type of its first attribute. */
export interface TreasureMarks {
  camp: number;
  attribute: number;
}

/** Treasures of the generals. */
export class HeroTreasureModel extends BaseSystem {
  /** By place of the formation: what is worn in its two slots. */
  readonly heroTreaList = new Map<number, readonly (HeroTreasureInfo | undefined)[]>();

  /** The treasures of a place, as they come together with its equipment. Slots without one keep what they hold. */
  InitHeroTreaList({ id: place = 0, treasure = [] }: Sproto['station_data']): void {
    const slots = [...(this.heroTreaList.get(place) ?? [])];
    treasure.forEach((record, slot) => {
      if (record.id) slots[slot] = HeroTreasureInfo.wornOn(place, slot, record);
    });
    this.heroTreaList.set(place, slots);
  }

  /** All that are worn. */
  getDressBwInfos(): HeroTreasureInfo[] {
    return [...this.heroTreaList.values()].flat().flatMap((info) => (info?.itemid ? info : []));
  }

  /** What is worn on a place of the formation. */
  GetHeroTreaData(place: number): readonly (HeroTreasureInfo | undefined)[] | undefined {
    return this.heroTreaList.get(place);
  }

  GetHeroTreaPosData(place: number, slot: number): HeroTreasureInfo | undefined {
    return this.heroTreaList.get(place)?.[slot];
  }

  GetTreasurePowerByBattleId(place: number): number {
    return (this.GetHeroTreaData(place) ?? []).reduce((power, info) => power + (info?.power ?? 0), 0);
  }

  IsIdentify({ otherdatas }: ItemBaseData): boolean {
    return Boolean(otherdatas?.type02?.attrs?.length);
  }

  CheckBwOpen(): boolean {
    const { openId } = GG.Config.baowuBaseConfig ?? {};
    return openId !== undefined && Deblocking.Check(openId, true);
  }

  /** Whether the general on a place could wear something, and wears nothing. */
  CheckZWTreasureRp(place: number): boolean {
    return this.CheckBwOpen() && this.CheckIsCanChangeRp(place, 0);
  }

  /** A treasure of the bag that is stronger than what is worn in a slot. */
  GetBetterBw(place: number, slot: number): ItemBaseData | undefined {
    if (!this.CheckBwOpen()) return undefined;
    const least = this.GetHeroTreaPosData(place, slot)?.power ?? -1;
    return this._identified().findLast((item) => powerOf(item) > least);
  }

  CheckEquipRedPoint(place: number, slot: number): boolean {
    return this.GetBetterBw(place, slot) !== undefined;
  }

  SendHeroTreaUpOrDown(place: number, slot: number, itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_station_treasure_wear, { id: place, pos: slot, itemHandle });
  }

  /** Puts the strongest treasures of the bag on a place, the best one instead of the weaker that is worn. */
  ExchangeBw(place: number): void {
    if (!this.CheckBwOpen()) return;
    const powerIn = (slot: number) => this.GetHeroTreaPosData(place, slot)?.power ?? 0;
    const weakestFirst = [0, 1].sort((one, other) => powerIn(one) - powerIn(other));
    const bag = this._identified().sort((one, other) => powerOf(other) - powerOf(one));
    weakestFirst.forEach((slot, rank) => {
      const item = bag[rank];
      const isEmpty = !this.GetHeroTreaPosData(place, slot)?.itemid;
      if (item && (isEmpty || powerOf(item) > powerIn(slot))) this.SendHeroTreaUpOrDown(place, slot, item.handle);
    });
  }

  CheckIsCanChangeRp(place: number, slot: number): boolean {
    if (GG.GeneralModel.GetDbidByPos(place) <= 0 || this.heroTreaList.get(place)?.[slot]?.itemid) return false;
    return GG.UserBag.getItemListConcat(BagType.HERO_TREASURE).length > 0;
  }

  /** Marks of a treasure in the bag. */
  marksOf(item: ItemBaseData): TreasureMarks {
    const info = read(item);
    return { camp: info.camp, attribute: info.attrs[0]?.type ?? 0 };
  }

  /** Marks of a treasure that a reward promises: `preset` is the reward's own field `add`. */
  marksOfPreset(preset: number, quality: number): TreasureMarks {
    const row = GG.Config.baowuDingConfig?.[preset];
    const camp = HeroTreasureInfo.campOf(quality, row?.baowuzyskillid ?? 0);
    return { camp, attribute: row?.atter?.[0]?.type ?? 0 };
  }

  private _identified(): ItemBaseData[] {
    return GG.UserBag.getItemListConcat(BagType.HERO_TREASURE).filter((item) => this.IsIdentify(item));
  }
}

function read(item: ItemBaseData): HeroTreasureInfo {
  const info = new HeroTreasureInfo();
  info.parseBagItemData(item);
  return info;
}

const powerOf = (item: ItemBaseData): number => read(item).power;
