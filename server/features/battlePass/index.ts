/*
 * Connects the season's battle pass with its clients: it answers claims, level purchases and
 * draws, turns payments into bought tiers and sends what has changed. The state lives in ownPass,
 * which is fetched anew by the methods here, so that a day, week or season that has ended is
 * closed first. Answered requests count as deeds for tasks, a claimed task can pay experience
 * through reward, experience raises the level, and the level opens rewards for claimLevels. Checks
 * come before changes, and refuse has to end the request, since the steps after it rely on that.
 */
import { OrderBaseConfig, OrderExtractConfig, OrderLevelConfig } from '../../../sample/tables/battlePass';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { PassTaskStatus, PassTaskType } from '../../../src/events/battle_pass/PassTaskType';
import { levelPurchase } from '../../../src/events/battle_pass/passRules';
import { CommonZhanLingType } from '../../../src/events/constants/CommonZhanLingType';
import { AllPeopleFund } from '../../../src/recharge/constants/AllPeopleFund';
import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';
import { drawFrom } from '../../goods/luck';
import { canPay, exchange, give, ingots, pay } from '../../goods/trade';
import { amountOf, changeMoney } from '../actor';
import { dailyTaskOf } from '../daily/tasks';
import { countPurchase } from '../funds/groupBuys';
import {
  describeTask,
  endOf,
  everything,
  freeOne,
  gainPassExp,
  hasDailyExp,
  isAtTop,
  oneOfBuyers,
  ownPass,
  rewardsOf,
  takeDailyExp,
  taskRows,
  taskTypes,
  waitingRows,
} from './own';
import { buyTowerPass, claimFloors, describeTowerPass, ownTowerPasses, towerPasses } from './tower';

const { GGZJ1, GGZJ2 } = CommonZhanLingType;

// News

/** Remembers the number of coins that each client knows. */
const isNews = newsFilter();
const coinsOf = (player: Player) => amountOf(player, MoneyConst.zlCoin);

function describeBase(player: Player) {
  const { level, exp, tier } = ownPass(player);
  return { level, curexp: exp, rgtype: tier, dailyexp: Number(hasDailyExp(player)) };
}

const tellBase = (player: Player) => player.push('sc_order_update_base_info', describeBase(player));

/**
 * Sends the complete state, on entering and on a new day; later changes go out as smaller
 * messages.
 */
function tell(player: Player): void {
  const { free, ofBuyers } = ownPass(player);
  const tasks = (type: PassTaskType) => taskRows(type).map((row) => describeTask(player, row));
  player.push('sc_order_base_info', {
    ...describeBase(player),
    lvreward: free,
    adreward: ofBuyers,
    ordercoin: coinsOf(player),
    dailytasks: tasks(PassTaskType.Daily),
    weektasks: tasks(PassTaskType.Weekly),
    seasontasks: tasks(PassTaskType.Season),
    weekendtime: endOf(player, PassTaskType.Weekly),
    seasonendtime: endOf(player, PassTaskType.Season),
    ordinary: towerPasses.map((type) => describeTowerPass(player, type)),
  });
  // The full message has just carried the coins, so the filter learns the number here and
  // tellCoins does not send the same one again.
  isNews(player, coinsOf(player));
}

function tellCoins(player: Player): void {
  const ordercoin = coinsOf(player);
  if (isNews(player, ordercoin)) player.push('sc_order_update_order_coin', { ordercoin });
}

// Experience of the pass is not stored as money: it raises the pass at once.

/** Experience of the pass is no money: it raises the pass at once. */
function reward(player: Player, entries: readonly RewardEntry[]): void {
  const isExp = ({ type, id }: RewardEntry) => type === 0 && id === MoneyConst.zlExp;
  const others = entries.filter((entry) => !isExp(entry));
  if (others.length) give(player, others);
  // Several entries are added up first, so 100 and 50 raise the pass once by 150 and the client
  // gets a single update.
  const exp = entries.filter(isExp).reduce((sum, { count }) => sum + count, 0);
  if (!exp) return;
  gainPassExp(player, exp);
  tellBase(player);
}

/** Of reached levels, each once; what buyers get is for those who have bought the pass. */
function claimLevels(player: Player, type: number, only: number): void {
  const own = ownPass(player);
  // Taken before any reward is given: experience among the rewards may raise the level, and the
  // levels reached that way wait for the next claim.
  const waiting = waitingRows(own);
  // With the type for everything the level is ignored; otherwise a single level is asked for, and
  // the type leaves out one of the two lists.
  const isAsked = ({ level }: { level: number }) => type === everything || level === only;
  const free = type === oneOfBuyers ? [] : waiting.free.filter(isAsked);
  const ofBuyers = type === freeOne ? [] : waiting.ofBuyers.filter(isAsked);
  if (!free.length && !ofBuyers.length) player.refuse('没有可领取奖励');
  reward(player, rewardsOf({ free, ofBuyers }));
  // Noting the levels is what keeps waitingRows from offering them a second time.
  own.free.push(...free.map(({ level }) => level));
  own.ofBuyers.push(...ofBuyers.map(({ level }) => level));
}

function claimTask(player: Player, type: PassTaskType, id: number): void {
  const own = ownPass(player);
  // A type without tasks gives no rows and ends here, so the lookup in own.tasks further down
  // finds an entry.
  const row = taskRows(type).find((one) => one.id === id) ?? player.refuse('没有这个任务');
  const { status } = describeTask(player, row);
  if (status === PassTaskStatus.Taken) player.refuse('奖励已领取');
  if (status !== PassTaskStatus.Finished) player.refuse('任务未完成');
  // Season tasks can be finished without having bought the pass, but their reward needs a tier of
  // at least 1.
  if (type === PassTaskType.Season && !own.tier) player.refuse('请先进阶解锁');
  reward(player, [row.reward]);
  // Has to precede the message, as describeTask reads this list to report the task as taken.
  own.tasks[type].claimed.push(id);
  player.push('sc_order_update_tasks', { tasktype: type, tasklist: [describeTask(player, row)] });
}

/** Counts a deed for all tasks that ask for it. */
function countDeed(player: Player, deed: number): void {
  for (const type of taskTypes) {
    const rows = taskRows(type).filter(({ condition }) => condition.type === deed);
    // A snapshot of what clients see, compared after counting. Progress is capped at the goal:
    // with a goal of 3, going from 3 to 4 deeds still shows 3, so nothing is sent.
    const before = JSON.stringify(rows.map((row) => describeTask(player, row)));
    const { done } = ownPass(player).tasks[type];
    // Counted even if no row of this type asks for the deed; the counts start again with the next
    // term.
    done[deed] = (done[deed] ?? 0) + 1;
    const tasklist = rows.map((row) => describeTask(player, row));
    if (JSON.stringify(tasklist) !== before) player.push('sc_order_update_tasks', { tasktype: type, tasklist });
  }
}

// Purchases

function buyLevels(player: Player, target: number): void {
  const own = ownPass(player);
  // The target must have a row and lie above the present level, which also refuses the default 0.
  // Rewards of skipped levels are not lost, because waitingRows looks at everything up to the new
  // level.
  if (!OrderLevelConfig[target] || target <= own.level) player.refuse('战令等级已满');
  pay(player, [ingots(levelPurchase(OrderLevelConfig, own.level, target).price)]);
  own.level = target;
  // Experience gathered so far is kept below the last level; on the last one there is nothing left
  // to raise.
  if (isAtTop(player)) own.exp = 0;
  tellBase(player);
}

function buyFirstTowerPass(player: Player): boolean {
  const isNew = buyTowerPass(player, GGZJ1);
  if (isNew) countPurchase(player, AllPeopleFund.ZHANJIANGZHANLING);
  return isNew;
}

/** Buying the greater offer includes the smaller one. */
function buyTier(player: Player, tier: number): boolean {
  const own = ownPass(player);
  // Answers false when this tier or a greater one is already owned, so a purchase of 1 after 2
  // changes nothing.
  if (own.tier >= tier) return false;
  // Going from 1 to 2 does not count again: a player adds one purchase to the fund in a season,
  // with his first tier.
  if (!own.tier) countPurchase(player, AllPeopleFund.PUTONGZHANLING);
  own.tier = tier;
  tellBase(player);
  return true;
}

const drawPrize = (): number =>
  drawFrom(Object.entries(OrderExtractConfig).map(([id, row]) => [Number(id), Number.parseFloat(row!.show!)]));

function draw(player: Player, count: number) {
  if (count !== 1 && count !== 10) player.refuse('数量不足');
  const { drawcost, drawcost2 } = OrderBaseConfig;
  const [first, second] = [[drawcost!], [drawcost2!]];
  // Holds the ids of the drawn rows, which the client gets as its answer; the items behind them
  // are collected separately.
  const list = Array.from({ length: count }, drawPrize);
  const prizes = list.flatMap((id) => OrderExtractConfig[id]!.item);
  // The second price is taken when the first cannot be paid and the second can. If neither can,
  // the first is handed to exchange.
  const cost = canPay(player, first, count) || !canPay(player, second, count) ? first : second;
  // Prices are for one draw, so a count of 2 becomes 20 for ten draws. Cost and prizes go through
  // one call.
  exchange(
    player,
    cost.map((one) => ({ ...one, count: one.count * count })),
    prizes,
  );
  return { list };
}

/** The season's battle pass, and those of the tower. */
export const battlePass: Feature = {
  requests: {
    cs_order_got_lv_reward(player, { type = 0, level = 0 }) {
      claimLevels(player, type, level);
      const { free, ofBuyers } = ownPass(player);
      return { ret: true, lvreward: free, adreward: ofBuyers };
    },

    cs_order_got_daily_exp(player) {
      if (!ownPass(player).tier) player.refuse('请先进阶解锁');
      if (hasDailyExp(player)) player.refuse('您已领取今天的每日经验！');
      // On the last level gainPassExp would set the experience back to 0, and the day's gift would
      // be used up for nothing.
      if (isAtTop(player)) player.refuse('战令等级已满');
      takeDailyExp(player);
      tellBase(player);
    },

    cs_order_one_key_levelup: (player, { level = 0 }) => buyLevels(player, level),
    cs_order_got_task_reward: (player, { type = 0, taskid = 0 }) => claimTask(player, type, taskid),
    cs_order_draw_item: (player, { count = 0 }) => draw(player, count),
    cs_order_got_ordinary_reward: (player, { type = 0, id = 0 }) => claimFloors(player, type, id),
  },

  // Any request may have changed the coins, so they are compared after each answer, whether or not
  // it was a deed.
  answered(player, request) {
    const deed = request && dailyTaskOf(request);
    if (deed) countDeed(player, deed);
    tellCoins(player);
  },

  /** The greater offer of the season and the tower's first pass are sold as one. */
  paid(player, payId) {
    const { recharge1, recharge2, recharge3 } = OrderBaseConfig;
    if (payId === recharge1) return buyTier(player, 1);
    // Both calls stand in an array so that both run; with || a new tier would skip the tower pass.
    // One new purchase of the two is enough for true.
    if (payId === recharge2) return [buyTier(player, 2), buyFirstTowerPass(player)].includes(true);
    return payId === recharge3 && buyTowerPass(player, GGZJ2);
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    const own = ownPass(player);
    // Leaves something to claim: levels 9 to 12 for free and 7 to 12 for buyers, where the rows
    // have rewards.
    Object.assign(own, { level: 12, exp: 260, tier: 1, free: [1, 2, 3, 4, 5, 6, 7, 8], ofBuyers: [1, 2, 3, 4, 5, 6] });
    const done = { 1: 8, 2: 20, 3: 1, 5: 2, 6: 3 };
    // Each type gets its own copy of the counts, or the 60 set below for the season would show up
    // in the other two as well. The term stays untouched, so the tasks do not pass for ended.
    for (const type of taskTypes) Object.assign(own.tasks[type], { done: { ...done }, claimed: [] });
    own.tasks[PassTaskType.Season].done[1] = 60;
    ownTowerPasses(player)[GGZJ1].taken = { 1: 1, 2: 1 };
    // Fills up to 35 coins: 20 become 35, while 50 stay as they are.
    changeMoney(player, MoneyConst.zlCoin, Math.max(0, 35 - coinsOf(player)));
  },

  commands: {
    /** Raises the pass: `pass 5` to a level. */
    pass(player, level = 1) {
      // Kept between 1 and the number of rows, so 0 gives level 1.
      ownPass(player).level = Math.max(1, Math.min(level, Object.keys(OrderLevelConfig).length));
      tellBase(player);
    },
  },
};
