import { rowsOf } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';

interface InvitationReward {
  index: number;
  text: string;
  reward: readonly Cost[];
}

/** One row of the rewards under a tab. */
export interface Invitation {
  /** The tab, from 0. */
  type: number;
  config: InvitationReward;
}

interface InvitationKind {
  /** In the names of its pictures. */
  picture: string;
  describe(): string;
  rows(): readonly InvitationReward[];
  /** What fills the bar; a kind without it has none. */
  count?(): number;
  isTaken(index: number): boolean;
  /** The reward of this row waits; without a number, that of any. */
  isReady(index?: number): boolean;
  /** What the player reads who has not come so far. */
  missing: string;
  take(index: number): void;
}

/** What invitations bring, by tab: those of today, friends who came, and what became of them. */
export const invitationKinds: readonly InvitationKind[] = [
  {
    picture: 'mryq',
    describe: () => '每日邀请即请即可领奖',
    rows: () =>
      rowsOf(GG.Config.InvitationDailyConfig).map(({ dailyreward, ...config }) => ({ ...config, reward: dailyreward })),
    count: () => GG.InviteFriendModel.dailyCnt,
    isTaken: (index) => GG.InviteFriendModel.DailyAwardGain(index),
    isReady: (index) => GG.InviteFriendModel.HasDailyAward(index),
    missing: '邀请次数不足',
    take: (index) => GG.InviteFriendModel.SendGainDailyAward(index),
  },
  {
    picture: 'hyyq',
    describe: () =>
      `邀请未注册过本游戏的好友进入游戏并升级至${GG.Config.InvitationBaseConfig?.PlayerLevel ?? 1}级即可领取`,
    rows: () => rowsOf(GG.Config.InvitationFriendConfig),
    count: () => GG.InviteFriendModel.inviteCnt,
    isTaken: (index) => GG.InviteFriendModel.InviteAwardGain(index),
    isReady: (index) => GG.InviteFriendModel.HasInviteAward(index),
    missing: '邀请好友数量不足',
    take: (index) => GG.InviteFriendModel.SendGainFriendInviteAward(index),
  },
  {
    picture: 'hysj',
    describe: () => '好友达到指定等级即可领取奖励',
    rows: () => rowsOf(GG.Config.InvitationLvupConfig),
    isTaken: () => false,
    isReady: (index) => GG.InviteFriendModel.HasTargetAward(index),
    missing: '条件不满足',
    take: (index) => GG.InviteFriendModel.SendGainTargetAward(index),
  },
];
