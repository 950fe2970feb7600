/** Who fights by himself for a place in the ranking of an event. */
export interface Contender {
  id: number;
  damage: number;
}

/** Who has dealt any, the hardest first. */
export const rankByDamage = <One extends Contender>(all: Readonly<Record<number, One>>): One[] =>
  Object.values(all)
    .filter((one) => one.damage > 0)
    .sort((one, other) => other.damage - one.damage);
