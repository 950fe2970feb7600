import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

/** A reward for invitations. `index` is how many are needed; for targets it is only the row's number. */
interface InvitationRow {
  index: number;
  text: string;
}

export interface DailyInvitationRow extends InvitationRow {
  dailyreward: readonly Cost[];
}

export interface FriendInvitationRow extends InvitationRow {
  reward: readonly Cost[];
}

export interface FriendTargetRow extends FriendInvitationRow {
  /** How often the reward can be taken. */
  count: number;
}

declare module '../tables' {
  interface WelfareBase {
    /**
     * Rewards for joining the group of players, keeping the game, following it, and for a telephone and the real name.
     */
    rewardqqun?: readonly Cost[];
    storereward?: readonly Cost[];
    followreward?: readonly Cost[];
    bindingphone?: readonly Cost[];
    verified?: readonly Cost[];
    /** The reward for sharing the game, and how often it can be had. */
    sharereward?: readonly Cost[];
    sharecnt?: number;
  }
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** By `PlatformAwardType`. */
    PlatRewardConfig: Table<{ reward?: readonly Cost[] }>;
    InvitationBaseConfig: {
      /** For the first friend who reaches `PlayerLevel`, or for the payment in his place. */
      FirstInvitationReward: readonly Cost[];
      PlayerLevel?: number;
      FirstInvitationRechargeId: number;
      /** Rows of `HelpInfoConfig` for the first friend and for all. */
      helpinfo1: number;
      helpinfo2: number;
    };
    InvitationDailyConfig: Table<DailyInvitationRow>;
    InvitationFriendConfig: Table<FriendInvitationRow>;
    InvitationLvupConfig: Table<FriendTargetRow>;
  }
}
