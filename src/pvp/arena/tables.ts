import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { RankBand } from '../../shared/ranks/rankBands';

type Rewards = readonly Cost[];

/** The pictures of the ladder's seven tiers: `ICON1` to `ICON7`. */
type TierIcons = { [Name in `ICON${number}`]?: string };

declare module '../../config/tables' {
  interface ConfigTables {
    ArenaConfig: {
      /** The place of whoever has not fought yet. */
      initRank: number;
      /** Challenges a day; nobody buys more than he has room for. */
      normalPKCount: number;
      /** Ingots for some more, and how many those are. */
      pkCountPrice: number;
      buyPKCount: number;
      /** When places are rewarded. */
      rewardHour: number;
    };
    /** Purchases a day, by VIP level. */
    ArenaVipConfig: Table<{ maxBuyTime: number }>;
    /** What places are worth each day, and each week. */
    ArenaRankRewardConfig: Table<RankBand>;
    ArenaRankReward2Config: Table<RankBand>;
    /** Goals: a place that was ever reached, and challenges in a week. */
    ArenaRankTargetConfig: Table<{ id: number; rank: number; rankReward?: Rewards }>;
    ArenaMarkTargetConfig: Table<{ id: number; mark: number; markTask?: string; markReward?: Rewards }>;

    /** Matches a day on the season's ladder, and its times as rich text. */
    OverlordBaseConfig: TierIcons & { quantity: number; timetext?: string };
    /** By stage: what it is worth at the end of the season. */
    OverlordSegmentconfig: Table<{ reward: Rewards }>;
    /** By stage: the score that it takes, and what matches give there. */
    OverlordPromotionconfig: Table<{ VictoryIntegral: number; winreward?: Rewards; losereward?: Rewards }>;
    /** By VIP level: how often more matches can be bought in a day, and for how much. */
    OverlordFrequencyconfig: Table<{ challenge: number; money: Rewards }>;
    /** The rows of the season's rewards: the tier's picture, the stage, and the place that they take, if any. */
    OverlordAvatarconfig: Table<{
      segment?: number;
      avatarid?: number;
      type?: number;
      rank?: number;
      /** Frame around the heads of those who have earned it. */
      avatar?: string;
    }>;
  }
}
