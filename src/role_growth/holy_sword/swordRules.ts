import type { ConfigTables, Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Sproto } from '../../net/schema';
import { attributesOfStage, sumOf } from '../../shared/growth/growthRules';
import type { SwordRow } from '../tables';

/** How holy swords rise and what they give, for client and server alike. */

/** Unlocked by tasks; all others are bought. */
export const byTasks = 1;
/** The last step of each tier of infusing, by `dnengjie`; it needs nothing. */
export const breakthrough = 5;

type Rows = Table<SwordRow> | undefined;

/** How far a sword has come on one of its ways: steps fill a level. */
export interface SwordPlace {
  level: number;
  steps: number;
}

export function placeAfter(rows: Rows, { level, steps }: SwordPlace): SwordPlace {
  const isFull = steps + 1 >= (rows?.[level]?.upnum ?? 0);
  return isFull ? { level: level + 1, steps: 0 } : { level, steps: steps + 1 };
}

export const attributesOfPlace = (rows: Rows, { level, steps }: SwordPlace): Attribute[] =>
  attributesOfStage(rows?.[level], steps, true);

/** An activated sword. */
export interface SwordGrowth {
  id: number;
  level: SwordPlace;
  grade: SwordPlace;
  /** Of infusing. */
  sprite: number;
}

type SwordTables = Pick<
  ConfigTables,
  'dunshuListConfig' | 'dunshuLvproConfig' | 'dunshuProConfig' | 'dunshuZhulingConfig'
>;

/** Everything that it gives. */
export function attributesOfSword(tables: SwordTables, { id, level, grade, sprite }: SwordGrowth): Attribute[] {
  return sumOf(
    tables.dunshuListConfig[id]?.atter,
    attributesOfPlace(tables.dunshuLvproConfig, level),
    attributesOfPlace(tables.dunshuProConfig[id], grade),
    tables.dunshuZhulingConfig[sprite]?.atter,
  );
}

// Tasks that unlock a sword

export enum TaskPhase {
  Claimable = -1,
  Doing = 0,
  Claimed = 1,
}

/** The status tells whether the reward was taken. What the server has not told of is not done. */
export function phaseOf(task: Sproto['godbook_task'] | undefined, target = 0): TaskPhase {
  if (!task) return TaskPhase.Doing;
  if (task.status) return TaskPhase.Claimed;
  return (task.progress ?? 0) < target ? TaskPhase.Doing : TaskPhase.Claimable;
}

/** What can be claimed comes first, what was claimed last. */
export function sortTasks(ids: readonly number[], phase: (id: number) => TaskPhase): number[] {
  return [...ids].sort((one, other) => phase(one) - phase(other) || one - other);
}
