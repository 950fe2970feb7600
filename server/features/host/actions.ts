/*
 * Gives players rewards for sharing the game and for a handful of deeds that count once. One slice
 * per player holds the names of the rewards taken, the number of shares and the time of the last.
 * Requests pick the reward by a type number, and a refusal ends them before anything is given or
 * marked. The client learns the state on entering, after the extra rewards and through the welfare
 * data.
 */
import { WelfareBaseConfig } from '../../../sample/tables/welfare';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { refuseLocked } from '../functions';

/**
 * Each name is both the key of the reward in WelfareBaseConfig and the mark kept in `taken`, so
 * after renaming one the marks already kept would no longer match.
 */
type Once = 'rewardqqun' | 'storereward' | 'followreward' | 'bindingphone' | 'verified';

const { sharecnt: mostShares = 0, sharereward = [] } = WelfareBaseConfig;
/** Seconds from one reward for sharing the game to the next. */
const sharePause = 3600;

const rewards = slice('hostRewards', () => ({ taken: [] as Once[], shares: 0, sharedAt: 0 }));

const has = (player: Player, reward: Once): boolean => rewards(player).taken.includes(reward);

function takeOnce(player: Player, reward: Once): void {
  if (has(player, reward)) player.refuse('奖励已领取');
  give(player, (WelfareBaseConfig[reward] ?? []) as readonly RewardEntry[]);
  rewards(player).taken.push(reward);
}

/** Whoever has had them all was told by his client, and may go on sharing. */
function rewardShare(player: Player): void {
  const own = rewards(player);
  const { time } = player.server;
  if (own.shares >= mostShares) return;
  // A `sharedAt` of 0 means that he has not shared yet, so there is no pause. After a share at
  // 1000 the next counts from 4600 on.
  if (own.sharedAt && time < own.sharedAt + sharePause) player.refuse('分享奖励冷却中');
  give(player, sharereward);
  own.shares++;
  own.sharedAt = time;
}

function tell(player: Player): void {
  const { shares, sharedAt } = rewards(player);
  // The client gets the shares that are left, not those used, and the time when the pause ends, or
  // 0 before the first share.
  player.push('sc_welfare_extra_info', {
    followwx: Number(has(player, 'followreward')),
    storeyx: Number(has(player, 'storereward')),
    sharecnt: mostShares - shares,
    sharetime: sharedAt && sharedAt + sharePause,
  });
}

/** Rewards for what players do outside the game; only the page around it knows whether they did. */
export const hostActions: Feature = {
  requests: {
    cs_welfare_rec_extra_reward(player, { rectype }) {
      if (rectype === 1) rewardShare(player);
      else if (rectype === 2) takeOnce(player, 'followreward');
      else if (rectype === 3) takeOnce(player, 'storereward');
      // Also reached when the shares are used up or the type is unknown, but not after a refusal.
      tell(player);
    },

    cs_welfare_realname_reward(player, { type }) {
      refuseLocked(player, type === 1 ? DeblockingType.TYPE_1101 : DeblockingType.TYPE_1102);
      if (type === 1) takeOnce(player, 'verified');
      else if (type === 2) takeOnce(player, 'bindingphone');
    },

    cs_welfare_got_join_qq_reward(player) {
      refuseLocked(player, DeblockingType.TYPE_1104);
      takeOnce(player, 'rewardqqun');
      return { ret: true };
    },
  },

  enter: tell,

  welfare: (player) => ({
    realNameAuth: Number(has(player, 'verified')),
    bindPhone: Number(has(player, 'bindingphone')),
    joinQQGroup: has(player, 'rewardqqun'),
  }),
};
