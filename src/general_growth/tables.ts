import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

type Attributes = readonly Attribute[];

declare module '../config/tables' {
  interface ConfigTables {
    /** By slot: the stars that the general on a place of the formation needs to wear a star there. */
    NewStarBaseConfig: { NeedStars: readonly number[] };
    /** Stars by item, then by level: their kind, quality and attributes. */
    NewStarAttrsConfig: Table<Table<{ sort: number; type: number; attars?: Attributes }>>;
    /** By item, then by star: what that adds. */
    NewStarStrengthenConfig: Table<Table<{ attrs?: Attributes; cost?: readonly Cost[] }>>;
  }
}
