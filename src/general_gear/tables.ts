import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';

/** A treasure whose attributes are fixed, as rewards grant it. */
export interface FixedTreasureRow {
  /** Place of its camp among those of its quality, from 1. */
  baowuzyskillid?: number;
  atter?: Attribute[];
}

declare module '../config/tables' {
  interface ConfigTables {
    DispatchBaseConfig: {
      /** Of intelligence, which idle income brings. */
      intelligencemax: number;
      /** Warns that there is no room for more: first what the player has, then the most. */
      tips: string;
    };
    baowuDingConfig: Table<FixedTreasureRow>;
    /** By quality; `probability1` is the camp. */
    baowuZYSkillConfig: Table<{ probability1: number }[]>;
  }
}
