import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import { GeneralGemItemData } from './GeneralGemItemData';

/** Which gems of the bag a general should wear: of each type one, and the strongest. */

type Gem = GeneralGemItemData;
/** The strongest gem of each type. */
export type BestGems = ReadonlyMap<number, Gem>;

export const gemsInBag = (): Gem[] =>
  GG.UserBag.getItemListConcat(BagType.GENERAL_GEM).map((item) => new GeneralGemItemData(0, 0, item));

/** From the strongest to the weakest; equal ones stay in their order. */
export const sortByPower = (gems: Gem[]): Gem[] => gems.sort((one, other) => other.gemPower - one.gemPower);

/** Of equal ones the last counts. */
export function bestByType(gems: readonly Gem[], before?: BestGems): Map<number, Gem> {
  const best = new Map(before);
  for (const gem of gems) if (gem.gemPower >= (best.get(gem.gemType)?.gemPower ?? 0)) best.set(gem.gemType, gem);
  return best;
}

/** What a general wears joins the best of the bag, and what nothing there beats stays. */
const joinBest = (worn: readonly Gem[], inBag: BestGems): BestGems =>
  bestByType(
    worn.filter(({ gemData, isUnlock }) => gemData.gemId && isUnlock),
    inBag,
  );

/** How many slots a general with so many stars has. */
function countSlots(stars: number): number {
  const needs = GG.Config.baoshiBaseConfig?.NeedStars ?? [];
  const locked = needs.findIndex((needed) => stars < needed);
  return locked < 0 ? needs.length : locked;
}

/** Whether one of the bag's gems would find a slot. */
export function isBetterInBag(stars: number, worn: readonly Gem[], inBag: BestGems): boolean {
  const best = [...joinBest(worn, inBag).values()];
  const kept = best.filter((gem) => worn.includes(gem)).length;
  return kept < best.length && kept < countSlots(stars);
}

const slots = [1, 2, 3, 4, 5, 6];

/**
 * What the general takes from the bag to wear the best, each gem in its new slot. The strongest ones go, as many as
 * there is room for; the weakest of them into the first slot.
 */
export function chooseBest(dbid: number, worn: readonly Gem[], inBag: BestGems): Gem[] {
  const byType = [...joinBest(worn, inBag)].sort(([one], [other]) => one - other);
  const best = sortByPower(byType.map(([, gem]) => gem)).slice(0, slots.length);
  const kept = new Set(best.filter((gem) => worn.includes(gem)).map(({ gemPos }) => gemPos));
  const free = slots.filter((slot) => !kept.has(slot) && new GeneralGemItemData(dbid, slot).isUnlock);
  const chosen = best.filter((gem) => !worn.includes(gem)).slice(0, free.length);
  return chosen.reverse().map(({ gemData }, index) => new GeneralGemItemData(dbid, free[index]!, gemData));
}
