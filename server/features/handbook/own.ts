import * as tables from '../../../sample/tables/handbook';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { attributesOfCard, suitAt } from '../../../src/general_gear/handbook/handbookRules';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** The stars of the cards that the player has activated, and the levels that types have reached. */
export const handbookOf = slice('handbook', () => ({
  stars: {} as Record<number, number>,
  suits: {} as Record<number, number>,
}));

export function attributesOfHandbook(actor: Actor): Attribute[] {
  const { stars, suits } = handbookOf({ actor });
  return [
    ...Object.entries(stars).flatMap(([card, star]) => attributesOfCard(tables, Number(card), star)),
    ...Object.entries(suits).flatMap(([type, level]) => suitAt(tables, Number(type), level)?.atter ?? []),
  ];
}
