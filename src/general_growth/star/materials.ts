import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import { ITEM_QUALITY } from '../../items/constants/itemKinds';
import type { ItemData } from '../../shared/items/ItemData';
import type { JxVO } from './JxVO';

/** Stars of the bag that something uses up, as the player chooses. */
export interface Need {
  /** Handles of those that he has marked. */
  marked: Set<number>;
  /** Among which he chooses. */
  stars: readonly ItemData[];
  count: number;
}

/** The marked stars that are still in the bag, at most as many as needed. */
export const chosenFor = ({ marked, stars, count }: Need): ItemData[] =>
  stars.filter(({ handle }) => marked.has(handle)).slice(0, count);

/** Answers whether there was room for another one. */
export function mark(need: Need, { handle }: ItemData): boolean {
  const wasMarked = need.marked.delete(handle);
  const hasRoom = chosenFor(need).length < need.count;
  if (!wasMarked && hasRoom) need.marked.add(handle);
  noteChange(GG.JiangXingModel);
  return wasMarked || hasRoom;
}

export const starsInBag = (): ItemData[] => GG.UserBag.getItemListConcat(BagType.STAR);

/** Others of the same kind. */
export const needOfStar = (star: JxVO, isInBag: boolean): Need => ({
  marked: GG.JiangXingModel.mAddMaterialList,
  stars: starsInBag().filter(({ configID, handle }) => configID === star.itemid && !(isInBag && handle === star.pos)),
  count: star.getStarCost()?.count ?? 0,
});

/** Red stars of any kind, for the soul of a place. */
export const needOfResonance = (place: number): Need => ({
  marked: GG.JiangXingModel.resonMap,
  stars: starsInBag().filter(({ itemConfig }) => itemConfig.quality === ITEM_QUALITY.RED_QUALITY),
  count: GG.Config.NewStarResonanceGrowConfig?.[GG.JiangXingModel.soulMap.get(place)?.resonlv ?? 0]?.cost ?? 0,
});

/** Stars of a kind for which the soul of a place asks. */
export function needOfSoulStar(place: number, kind: number): Need {
  const { upStarMap, soulMap } = GG.JiangXingModel;
  const marked = upStarMap.get(kind) ?? new Set<number>();
  upStarMap.set(kind, marked);
  const stars = starsInBag().filter(({ configID }) => configID === kind);
  return { marked, stars, count: GG.Config.NewStarNumGrowConfig?.[soulMap.get(place)?.starlv ?? 0]?.numneed ?? 0 };
}
