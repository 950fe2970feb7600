import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

export interface QuestRow {
  id: number;
  name: string;
  desc: string;
  /** What it asks for (`GuideIndexDef`), and how much of it. */
  condition: { type: number; value: number };
  showAward: readonly RewardEntry[];
  /** The guide that leads to where it is done; after so many times it does not begin by itself any more. */
  guide?: number;
  guidecount?: number;
  /** The function without which it cannot be done. */
  funcopen?: number;
  /** The quest that follows; the last one names none that exists. */
  nextid?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    TaskConfig: Table<QuestRow>;
  }
}
