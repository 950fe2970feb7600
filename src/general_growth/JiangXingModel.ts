import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { BagType } from '../items/constants/BagType';
import { JxVO } from './JxVO';

const slots = [1, 2, 3, 4, 5, 6];
const bestQuality = 5;

/** Stars that generals wear. They belong to the places of the formation, which have the numbers 1 to 10 here. */
export class JiangXingModel extends BaseSystem {
  /** By place, then by slot from 1. */
  readonly allPosMap = new Map<number, Map<number, JxVO>>();

  /** Whether the bag holds a better star for one of the slots that are open at a place. */
  IsCanEquip(place: number): boolean {
    const bag = GG.UserBag.getItemListConcat(BagType.STAR).map(JxVO.parseBagItemData);
    const stars = bag.filter(({ baseCfg }) => baseCfg);
    if (!stars.length) return false;
    const worn = this.allPosMap.get(place);
    return slots.some((slot) => this._isOpen(slot, place) && this._hasBetter(worn?.get(slot), stars, place));
  }

  private _isOpen(slot: number, place: number): boolean {
    const needed = GG.Config.NewStarBaseConfig?.NeedStars[slot - 1] ?? Infinity;
    return (GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(place - 1))?.mstar ?? 0) >= needed;
  }

  private _hasBetter(worn: JxVO | undefined, stars: readonly JxVO[], place: number): boolean {
    if (worn) return stars.some((star) => star.type === worn.type && star.power > worn.power);
    const kinds = new Set([...(this.allPosMap.get(place)?.values() ?? [])].map(({ type }) => type));
    return stars.some(({ quality, type }) => quality <= bestQuality && !kinds.has(type));
  }
}
