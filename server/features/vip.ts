/*
 * Keeps a player's VIP level and answers the requests that raise it or draw on it. A level is
 * gained by claiming the targets of the next type one by one and then activating it, or, for the
 * first, by paying. Claimed targets and bought gifts stay in one slice, while the daily reward has
 * a record of its own that is renewed. Handlers push the level themselves; changed targets follow
 * from `tellTargets`, which runs as `answered`.
 */
import { ArtifactTargetConfig, ArtifactTypeConfig, goalOf, VipConfig } from '../../sample/tables/vip';
import { BitUtil } from '../../src/core/helpers/BitUtil';
import { TargetStatus } from '../../src/recharge/vip/TargetStatus';
import type { VipTargetRow } from '../../src/recharge/vip/tables';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { dailySlice } from '../game/terms';
import { exchange, give, pay } from '../goods/trade';
import { character, vipOf } from './character';
import { untaken } from './mail/rest';
import { countOf } from './quests';

/** The targets whose rewards were taken, and the levels whose gifts were bought. */
const own = slice('vip', () => ({ taken: [] as number[], bought: [] as number[] }));
/** The level whose reward was taken today. */
const today = dailySlice('vipReward', () => ({ level: 0 }), untaken('VIP奖励', { cs_vip_get_awards: [{}] }));

/**
 * Keys that are whole numbers come in ascending order. The `vip` command takes their count for the
 * highest level, so types have to be numbered from 1 without gaps.
 */
const types = Object.keys(ArtifactTypeConfig).map(Number);
const targetsOf = (type: number) => Object.values(ArtifactTargetConfig[type] ?? {}) as VipTargetRow[];
/** Levels follow each other, and each has the targets of its type. */
const currentType = (player: Player): number => vipOf(player.actor) + 1;

/**
 * A claimed target stays taken whatever the count says now. Otherwise, with a condition of 6, a
 * count of 4 is open, and 9 is shown as 6 and reached.
 */
function describe(player: Player, { id, condition }: VipTargetRow) {
  const progress = Math.min(condition.value, countOf(player, goalOf(id)!));
  if (own(player).taken.includes(id)) return { id, progress, status: TargetStatus.taken };
  return { id, progress, status: progress < condition.value ? TargetStatus.open : TargetStatus.reached };
}

const describeAll = (player: Player, type: number) => targetsOf(type).map((row) => describe(player, row));

/** Remembers the state of the targets that each player was told. */
const isNews = newsFilter();

function tellTargets(player: Player): void {
  const type = currentType(player);
  const targets = describeAll(player, type);
  if (targets.length && isNews(player, targets)) player.push('sc_artifact_target_update', { type, targets });
}

/** Each day has a reward for the level, and each new level one more. */
const hasReward = (player: Player): boolean => today(player).level !== vipOf(player.actor);

/**
 * `state` is 1 when nothing is left to claim, which includes level 0, as the fresh daily record
 * holds 0 too. Gifts of levels 1 and 2 make the bits 0b110.
 */
function tellLevel(player: Player): void {
  const lv = vipOf(player.actor);
  const { bought, taken } = own(player);
  player.push('sc_vip_update_data', {
    lv,
    exp: taken.length,
    state: Number(!hasReward(player)),
    otherreward: Number(lv > 0),
    vipBuyGiftState: BitUtil.Of(bought),
  });
}

function tellAll(player: Player): void {
  const level = vipOf(player.actor);
  const list = types.map((type) => ({ type, active: type <= level, targets: describeAll(player, type) }));
  // The full list already holds these targets. Passing them to the filter, with its answer
  // dropped, keeps `tellTargets` from sending them again.
  isNews(player, describeAll(player, level + 1));
  player.push('sc_artifact_info', { list });
  tellLevel(player);
}

/**
 * Checks and charges nothing; callers do that first. The level is written before the pushes, which
 * are built from it.
 */
function activate(player: Player, type: number): void {
  character(player).vip = type;
  player.push('sc_artifact_active_update', { type, active: true });
  tellTargets(player);
  tellLevel(player);
}

/** VIP levels: the targets that lead there, the reward of each day and a gift for ingots. */
export const vip: Feature = {
  requests: {
    cs_artifact_got_reward(player, { type = 0, targetid = 0 }) {
      const row = ArtifactTargetConfig[type]?.[targetid];
      if (!row || type !== currentType(player)) return player.refuse('目标未达成');
      const { status } = describe(player, row);
      // Nothing returns here, so `refuse` has to throw, or the reward would be given anyway.
      if (status !== TargetStatus.reached) player.refuse(status === TargetStatus.taken ? '奖励已领取' : '目标未达成');
      give(player, row.showAward);
      own(player).taken.push(targetid);
      tellLevel(player);
    },

    cs_artifact_active(player, { type = 0 }) {
      // An unknown type has no targets, and `every` is true for an empty list, so the row is
      // checked as well.
      const isDone = describeAll(player, type).every(({ status }) => status === TargetStatus.taken);
      const row = ArtifactTypeConfig[type];
      if (!row || type !== currentType(player) || !isDone) return player.refuse('目标未达成');
      give(player, row.finishreward);
      activate(player, type);
    },

    /** The first level can be bought. */
    cs_vip_active_awards(player) {
      if (vipOf(player.actor)) player.refuse('VIP已激活');
      pay(player, [{ type: 0, ...VipConfig[1]!.opencost! }]);
      activate(player, 1);
    },

    cs_vip_get_awards(player) {
      const { rewards } = VipConfig[vipOf(player.actor)] ?? player.refuse('vip等级不足');
      if (!hasReward(player)) player.refuse('奖励已领取');
      give(player, rewards);
      // Storing the level, not a mere flag, lets someone who took the reward at 2 and reaches 3 on
      // the same day claim again.
      today(player).level = vipOf(player.actor);
      tellLevel(player);
    },

    cs_vip_buy_gifts(player, { vipLv = 0 }) {
      const { cost, sellpool } = VipConfig[vipLv] ?? player.refuse('商品不存在');
      const { bought } = own(player);
      if (vipLv > vipOf(player.actor)) player.refuse('vip等级不足');
      if (bought.includes(vipLv)) player.refuse('购买次数已达上限');
      exchange(player, [{ type: 0, ...cost }], sellpool);
      bought.push(vipLv);
      tellLevel(player);
    },
  },

  answered: tellTargets,
  enter: tellAll,
  newDay: tellLevel,

  /** Three levels are reached, and some of the way to the next one. */
  veteran(player) {
    const level = Math.max(3, vipOf(player.actor));
    character(player).vip = level;
    // Levels normally come after their targets were claimed, so those of the levels given here are
    // marked as taken.
    own(player).taken = types.filter((type) => type <= level).flatMap((type) => targetsOf(type).map(({ id }) => id));
    own(player).bought = [1];
    tellAll(player);
  },

  commands: {
    vip(player, level = 0) {
      character(player).vip = Math.min(types.length, Math.max(0, level));
      tellAll(player);
    },
  },
};
