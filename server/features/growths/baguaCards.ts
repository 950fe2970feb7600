import * as tables from '../../../sample/tables/bagua';
import { rowsOf } from '../../../src/config/tables';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { attributesOfCard, awakeLevel, type BaguaCard, skillOf } from '../../../src/role_growth/bagua/baguaRules';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

const newCard = (type: number): BaguaCard => ({
  type,
  strengthLv: 0,
  awakeData: [],
  fuYinLv: 0,
  specialLv: 0,
  specialExp: 0,
});

/** A card of each type, and the type of the one that goes into battle, 0 for none. */
export const ownBagua = slice('bagua', () => ({
  battle: 0,
  cards: rowsOf(tables.baguapaiTypeConfig).map(({ type }) => newCard(type)),
}));

export const attributesOfBagua = (actor: Actor): readonly Attribute[] =>
  ownBagua({ actor }).cards.flatMap((card) => attributesOfCard(tables, card).flat());

/** What the player's card can do in a battle; nothing without one. */
export function baguaSkillsOf(actor: Actor): number[] {
  const { battle, cards } = ownBagua({ actor });
  const card = cards.find(({ type }) => type === battle);
  return card ? [skillOf(tables, card.type, awakeLevel(card))] : [];
}
