import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

/** What further challenges cost, and how many come of one purchase. */
export interface ChallengeShop {
  /** How many challenges a player can hold. */
  maxCount: number;
  cost: { count: number };
  income: number;
}

interface BossRow {
  id: number;
  /** The player's level from which on he can be fought. */
  level: number;
  /** A monster. */
  bossid: number;
  /** For calling him back at once. */
  needmoney: Cost;
}

declare module '../config/tables' {
  interface ConfigTables {
    FieldBossConfig: Table<{ fbid: number; level: number; needbossprops?: { id: number; count: number } }>;
    /**
     * `Openime` is shown as the next time during the nightly pause; `escapetime` is the minute of each half hour at
     * which they leave.
     */
    FieldBossCommonConfig: { Openime: string; escapetime: number };
    /** The preview of the rewards comes in up to three groups, the main ones first. */
    PublicBossConfig: Table<BossRow & { showitem: readonly (readonly Cost[])[] }>;
    PublicBossBaseConfig: ChallengeShop;
    /** By VIP level: purchases of challenges, and dead public bosses called back, of a day. */
    VipChallengeTimesConfig: Table<{ challenge: number; purchasingtimes: number }>;
    FieldbossRewardsConfig: Table<{ showitem: readonly (readonly Cost[])[] }>;

    VipBoss1Config: Table<{
      id: number;
      name: string;
      head: string;
      /** The general whose figure he has. */
      bossid: number;
      levelLimit: number;
      viplvlimit: number;
      showItem: readonly Cost[];
      costgold: Cost;
    }>;

    PublicSpanBossBossConfig: Table<BossRow & { showitem: readonly Cost[] }>;
    PublicSpanBossBaseConfig: ChallengeShop;
    /** What places 1, 2, 3, 4 to 10, and all later ones get. */
    PublicSpanBossRewardsConfig: Table<
      { killreward: readonly Cost[] } & Record<`rankingreward${1 | 2 | 3 | 4 | 5}`, readonly Cost[]>
    >;

    /** The world boss: by kind, then one after the other. Boxes for places 1, 2, 3, 4 to 10, later ones, and the last hit. */
    GlobalBossCopyConfig: Table<
      Table<{ bossid: number; showitem: readonly Cost[] } & Record<`rankingreward${1 | 2 | 3 | 4 | 5 | 6}`, number>>
    >;
  }
}
