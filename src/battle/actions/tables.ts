/*
 * Adds two tables to the `ConfigTables` type by declaration merging; the settings row accepts just
 * the names in `tunable`.
 */
import type { Table } from '../../config/tables';
import type { tunable } from '../constants/FightConst';
import type { EmitterRecord } from './EmitterInfo';

declare module '../../config/tables' {
  interface ConfigTables {
    EmitterDesConfig: Table<EmitterRecord>;
    /** One row. */
    FightBaseConfig: Partial<Record<(typeof tunable)[number], number>>;
  }
}
