import type { Attribute } from '../../core/attr/AttributeData';
import { sum } from '../../shared/growth/attributeSums';
import type { RecordRow, RecordTables } from './tables';

/** Common generals have no record. */
export const leastQuality = 3;

type Tables = Partial<RecordTables>;

export interface RecordState {
  quality: number;
  /** 0 until it is activated. */
  lv: number;
  act: boolean;
}

/** The row of the level where it stands, or of one further on. */
export const levelRow = (tables: Tables, { quality, lv }: RecordState, further = 0): RecordRow | undefined =>
  tables.PetMjLvproConfig?.[quality]?.[lv + further];

export const isFull = (tables: Tables, record: RecordState): boolean => levelRow(tables, record, 1) === undefined;

/** The value that activates the record, or raises it. */
export const costOf = (tables: Tables, record: RecordState): number | undefined =>
  (record.act ? levelRow(tables, record) : tables.PetMjConfig?.[record.quality])?.cost;

/** The level that so much fame reaches. */
export function fameLevel({ PetMjFameproConfig: levels = {} }: Tables, fame: number): number {
  const reached = Object.entries(levels).filter(([, row]) => row!.totalfame <= fame);
  return Math.max(0, ...reached.map(([level]) => Number(level)));
}

/** What all levels of fame up to this one give. */
export function fameBonus({ PetMjFameproConfig: levels = {} }: Tables, reached: number): Attribute[] {
  const rows = Object.entries(levels).filter(([level]) => Number(level) <= reached);
  return sum(...rows.map(([, row]) => row!.fameatter));
}

interface Listed {
  readonly quality: number;
  readonly act: boolean;
  readonly generakCfg: { sortid?: number } | undefined;
  canUplv(): boolean;
}

/** First those that can rise, then the other activated ones; each time the common generals first. */
export function stripOrder<Info extends Listed>(infos: readonly Info[]): Info[] {
  const weigh = (info: Info) => {
    const step = info.canUplv() ? 10_000 : info.act ? 100_000 : 1_000_000;
    return step * info.quality + (info.generakCfg?.sortid ?? 0);
  };
  return [...infos].sort((one, other) => weigh(one) - weigh(other));
}
