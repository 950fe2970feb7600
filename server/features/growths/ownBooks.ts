import * as tables from '../../../sample/tables/books';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { type BookGrowth, raisedAttributes, refineRow } from '../../../src/role_growth/dunshu/bookRules';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** The books that the player has activated, by id, and those that go into battle, by slot. */
export const ownBooks = slice('books', () => ({
  owned: {} as Record<number, BookGrowth>,
  worn: [] as number[],
}));

export const attributesOfBooks = (actor: Actor): readonly Attribute[] =>
  Object.values(ownBooks({ actor }).owned).flatMap((book) => [...raisedAttributes(tables, book), ...book.xilianAttrs]);

/** What the player's books can do in a battle. Their slots count from 1. */
export function bookSkillsOf(actor: Actor): { id: number; index: number }[] {
  const { owned, worn } = ownBooks({ actor });
  return worn.flatMap((book, slot) => {
    const id = owned[book] && refineRow(tables, owned[book])?.skill;
    return id ? [{ id, index: slot + 1 }] : [];
  });
}
