import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { sum } from '../../shared/growth/attributeSums';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { JxVO } from './JxVO';

/** What windows ask of the stars at a place of the formation, 1 to 10, and of its slots, 1 to 6. */
export const JxUtil = {
  getJxVO: (place: number, slot: number): JxVO | undefined => GG.JiangXingModel.allPosMap.get(place)?.get(slot),

  /** Stars of the general who stands there; 0 for nobody. */
  getStarByPos: (place: number): number =>
    GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(place - 1))?.mstar ?? 0,

  /** How many stars the general needs for the slot. */
  needOf: (slot: number): number => GG.Config.NewStarBaseConfig?.NeedStars[slot - 1] ?? Infinity,

  checkJxOpen: (slot: number, place: number): boolean => JxUtil.getStarByPos(place) >= JxUtil.needOf(slot),

  getJxPower: (item: ItemBaseData): number => JxVO.parseBagItemData(item).power,

  /** All that the stars of a place give, with what its soul adds. */
  getAttrByPos: (place: number): Attribute[] =>
    sum(...GG.JiangXingModel.starsAt(place).map((star) => star.getAllAttrs(true))),
};
