/*
 * Gives each general two items, a card and its fragments, with ids calculated from the general's
 * own. Both rows share the relation, the camp and the first star.
 */
import { ItemType, ItemUseType } from '../../src/items/constants/itemKinds';
import { firstStar, kinds } from '../generals/list';
import { cardOf, fragmentOf } from './cardIds';
import { row } from './row';

/** The rarer, the more fragments. */
const neededFragments = (quality: number): number => 10 * Math.max(1, quality);

/** Every general comes as a card, or piece by piece. */
export const generalItems = kinds.flatMap(({ id, name, quality, skill, camp }) => {
  // Items have fewer qualities.
  const color = Math.min(6, quality);
  // Counted from the general's own quality, not from the capped `color`: quality 7 would need 70
  // fragments though the item shows 6. The description and `useArg` must name the same number.
  const needed = neededFragments(quality);
  const card = { relationsys: 1, relationid: id, subType: camp, star: firstStar(quality) };
  return [
    row(cardOf(id), name, color, `招募武将${name}，独门绝技“${skill}”。`, {
      type: ItemType.HERO_ITEM,
      itemeff: 1,
      ...card,
    }),
    row(fragmentOf(id), `${name}碎片`, color, `集齐${needed}个，可合成武将${name}。`, {
      type: ItemType.GENERAL_DEBRIS,
      useType: ItemUseType.TYPE014,
      useArg: { count: needed },
      view: [{ type: 1, id: cardOf(id), count: 1 }],
      ...card,
    }),
  ];
});
