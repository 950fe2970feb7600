import { ItemType, ItemUseType } from '../../src/items/constants/itemKinds';
import { petBiographyConfig } from '../tables/fighters';
import { row } from './row';

/** The item that becomes the general, and the fragments of which it is made. */
export const cardOf = (general: number): number => 230_000 + general;
export const fragmentOf = (general: number): number => 240_000 + general;

const quality = 5;
const firstStar = 3;
const neededFragments = 30;

/** Every general comes as a card, or piece by piece. */
export const generalItems = Object.entries(petBiographyConfig).flatMap(([key, general]) => {
  const id = Number(key);
  const name = general?.name ?? '';
  const card = { relationsys: 1, relationid: id, star: firstStar, itemeff: 1 };
  return [
    row(cardOf(id), name, quality, `招募武将${name}。`, { type: ItemType.HERO_ITEM, ...card }),
    row(fragmentOf(id), `${name}碎片`, quality, `集齐${neededFragments}个，可合成武将${name}。`, {
      type: ItemType.GENERAL_DEBRIS,
      useType: ItemUseType.TYPE014,
      useArg: { count: neededFragments },
      relationsys: 1,
      relationid: id,
      star: firstStar,
      view: [{ type: 1, id: cardOf(id), count: 1 }],
    }),
  ];
});
