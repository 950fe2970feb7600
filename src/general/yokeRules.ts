import type { Table } from '../config/tables';
import type { BonusAttribute, PetRelationRow, YokeStepRow } from './tables';

/** How generals of a group strengthen each other by their stars, for client and server alike. */

const usualCap = 9;

/** The star that so many generals have reached, by the best stars of their group. A cap of 0 is none. */
function reachedBy(stars: readonly number[], count: number, cap: number): number {
  const reached = [...stars].sort((one, other) => other - one)[count - 1] ?? 0;
  return cap ? Math.min(reached, cap) : reached;
}

/** The stars that two of them and that all of them have reached, by the best star of each one who is there. */
export function yokeStars({ team = [], maxlevel }: Partial<PetRelationRow>, stars: readonly number[]) {
  const capOf = (group: number) => (maxlevel ? (maxlevel[group] ?? 0) : usualCap);
  return { ofTwo: reachedBy(stars, 2, capOf(0)), ofAll: reachedBy(stars, team.length, capOf(1)) };
}

/** What these stars give, each attribute once. Some attributes also raise the role; if wanted, only those. */
export function yokeGifts(
  bonuses: Table<Table<YokeStepRow>>,
  { ofTwo, ofAll }: ReturnType<typeof yokeStars>,
  roleFieldsOnly = false,
): BonusAttribute[] {
  const read = (group: number, star: number) =>
    (bonuses[group]?.[star]?.attr ?? []).filter(({ field }) => !roleFieldsOnly || field === 1);
  const total: BonusAttribute[] = read(0, ofTwo).map((one) => ({ ...one }));
  for (const bonus of ofAll ? read(1, ofAll) : []) {
    const same = total.find(({ type }) => type === bonus.type);
    if (same) same.value += bonus.value;
    else total.push({ ...bonus });
  }
  return total;
}
