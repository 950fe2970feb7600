import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

interface Price {
  id: number;
  count: number;
}

/** What a VIP level brings. */
export interface VipRow {
  id: number;
  rewards: readonly RewardEntry[];
  /** The level's gift: what is in it, what it would cost and what it costs. */
  sellpool: readonly RewardEntry[];
  oldcost: Price;
  cost: Price;
  /** Rich text, a line for each privilege. */
  description: string;
  /** What the list of levels says of it. */
  givedes: string;
  /** For the first level: the price at which it can be had at once. */
  opencost?: Price;
}

/** A gift that brings privileges. It is bought for money if it has a `payid`, else for ingots. */
export interface PrivilegeGiftRow {
  type: number;
  /** `vipSpecType`. */
  special?: readonly number[];
  reward: readonly RewardEntry[];
  payid?: number;
  cost?: Price;
  /** Its name, how often it can be bought ("%"), and what its privileges are. */
  decone: string;
  dectwo: string;
  dec?: string;
}

/** Something to do for a VIP level. What leads there is one function or several. */
export interface VipTargetRow {
  id: number;
  type: number;
  desc: string;
  condition: { value: number };
  showAward: readonly RewardEntry[];
  Unlockid?: number | readonly number[];
  Interfaceid: number | readonly number[];
  passname?: readonly string[];
  showicon?: readonly string[];
}

export interface VipTypeRow {
  type: number;
  desc: string;
  descpicture: string;
  /** Rich text, a line for each privilege. */
  description: string;
  finishreward: readonly RewardEntry[];
  showtext?: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** Function that opens the targets by which the VIP level rises. */
    ArtifactBaseConfig: { openid: number };
    /** VIP levels. */
    VipConfig: Table<VipRow>;
    /** The targets for each of them. */
    ArtifactTypeConfig: Table<VipTypeRow>;
    ArtifactTargetConfig: Table<Table<VipTargetRow>>;
    /** Privileges by the gift that brings them. */
    AddConfig: Table<PrivilegeGiftRow>;
  }
}
