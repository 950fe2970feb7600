import { ItemConfig } from '../config/ItemConfig';
import { Checker } from '../core/checks/Checker';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

/** Equipment of the generals. It belongs to the places of the formation. */
export class HeroEquipModel extends BaseSystem {
  /** By place: its slots. */
  readonly heroEquipList = new Map<number, readonly Sproto['station_equip_data'][]>();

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
