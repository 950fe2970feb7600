import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';

type List = readonly Attribute[];

/** A level of the record of a general. */
export interface RecordRow {
  /** The value that the next level takes. */
  cost: number;
  /** What the level gives, and the fame that it is worth. */
  lvproatter: List;
  fame: number;
}

export interface FameRow {
  /** The fame that reaches the level. */
  totalfame: number;
  /** What it adds to the levels before. */
  fameatter: List;
}

export interface RecordTables {
  /** By quality: the value that activates the record of a general. */
  PetMjConfig: Table<{ cost: number }>;
  /** By quality, then by level from 0. */
  PetMjLvproConfig: Table<Table<RecordRow>>;
  /** By level of fame, from 1. */
  PetMjFameproConfig: Table<FameRow>;
}

declare module '../../config/tables' {
  interface ConfigTables extends RecordTables {
    /** By quality, then by star: by how many percent the basic attributes of a famous general rise. */
    PetGetMjvalueConfig: Table<Table<{ staratter: number }>>;
  }
}
