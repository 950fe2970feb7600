import type { Table } from '../../config/tables';
import type { RewardEntry } from '../helpers/Util';
import type { FateShowModelType } from './FateShowModelType';

/** A function that is announced before it opens. */
export interface FuncNoticeRow {
  /** Place among the announcements, from 1; claimed rewards are named by it. */
  index: number;
  /** The function. */
  id: number;
  /** Its name, and what the preview says of it. */
  des1: string;
  des5: string;
  /** What opens it. */
  tips: string;
  /** Its picture. */
  pid: string | number;
  reward: RewardEntry[];
  /** What it has to do with. */
  type?: FateShowModelType;
}

declare module '../../config/tables' {
  interface ConfigTables {
    FuncNoticeConfig: Table<FuncNoticeRow>;
  }
}
