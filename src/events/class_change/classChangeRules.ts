import { rowsOf, type Table } from '../../config/tables';
import type { ProfessionBase, TalentRow } from './tables';

/** What professions cost and how far they go. Client and server follow the same rules. */

type ExpTable = Table<{ exp?: number; buyExp?: number }>;
type Base = Partial<ProfessionBase> | undefined;

/** How much experience the pool holds, and how much can be gained in a day, by the highest level of all professions. */
export function poolMaximum(level: number): number {
  const tier = Math.floor((level - 1) / 5 + 1);
  return 10 * Math.round((400_000 * tier ** 0.335) / 10);
}

/** What the next level takes; nothing before the first and after the last. */
export function expForNext(table: ExpTable | undefined, level: number): number | undefined {
  return level > 0 && level < rowsOf(table).length ? table![level]?.exp || undefined : undefined;
}

/** How often a player of this nobility buys experience in a day. Beyond the list the last entry holds. */
export const purchasesPerDay = (base: Base, nobility: number): number =>
  base?.buyNumber?.[nobility] ?? base?.buyNumber?.at(-1) ?? 0;

/** In ingots, for whoever has bought so often today. */
export const purchasePrice = (base: Base, bought: number): number =>
  base?.expCost?.[bought] || base?.expCost?.at(-1) || 0;

/** Conditions for a training, by its number. From the third on they stay the same. */
export const openingOf = (base: Base, round: number) => base?.awakenCondition?.[Math.min(round, 3) - 1];

/** The row that describes a talent, and says what the next step takes. */
export const talentRow = (rows: readonly TalentRow[] | undefined, level: number): TalentRow | undefined =>
  rows?.[Math.max(0, level - 1)];

/** Whether everything is learnt that must come before. */
export const isTalentOpen = ({ preskill }: TalentRow, levelOf: (talent: number) => number): boolean =>
  preskill.every(([talent, level]) => levelOf(talent) >= level);
