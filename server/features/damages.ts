import type { Battle } from '../battle/Battle';

/** Who fights by himself for a place in the ranking of an event. */
export interface Contender {
  id: number;
  /** Of the battles that are over. */
  damage: number;
}

/** The battle that each is in. */
export const fights = new WeakMap<Contender, Battle>();

export const damageOf = (one: Contender): number => one.damage + (fights.get(one)?.damageOf(one.id) ?? 0);

/** Who has dealt any, the hardest first. */
export const rankByDamage = <One extends Contender>(all: Readonly<Record<number, One>>): One[] =>
  Object.values(all)
    .filter((one) => damageOf(one) > 0)
    .sort((one, other) => damageOf(other) - damageOf(one));
