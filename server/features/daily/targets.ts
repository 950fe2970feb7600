/*
 * Runs the three daily targets, which differ in how they advance but share one table of goals for
 * their limit, price, counter and message. Bounties are posted by post at entry and on ticks, and
 * are fought in hunt, whose win advances the count. Waves advance when their request was answered,
 * and team dungeons through countTeamWin. Rewards and the paid shortcut look up the same goals, so
 * a change to an entry there reaches all of these paths.
 */
import { soldiersOf } from '../../../sample/campaign';
import { bounties, instance, mostStars, withAllStars } from '../../../sample/dungeons/bounties';
import { DailyBaseConfig, DailyBonusConfig, DailyExpDungeonStar } from '../../../sample/tables/daily';
import { FightType } from '../../../src/battle/constants/FightType';
import { bandOf } from '../../../src/boss/daily/bands';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { enterDungeon } from '../../battle/dungeon';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { anyOf } from '../../goods/luck';
import { give, pay } from '../../goods/trade';
import { currency, levelOf } from '../character';
import { hasRecharged } from '../recharges';
import { powerOf } from '../strength';
import { bountiesOf, dailyPlay } from './own';
import type { Target } from './ownDay';

/**
 * These numbers are also the ids that requests send as otherActivity and the keys of
 * DailyBonusConfig, so they must agree with both.
 */
const [bounty, peace, team] = [1, 2, 3];
/** Seconds after which another one is wanted. */
const pause = 1800;

const costOf = (price: { type: number; id: number; count: number }, times = 1) => [
  { ...price, count: price.count * times },
];

/** Targets of a day: how much they ask for, and the price for skipping the rest. */
const goals = {
  [bounty]: {
    most: DailyBaseConfig.monster,
    // The price grows with what is missing: at 3 of 10 the cost is taken seven times.
    price: (missing: number) => costOf(DailyBaseConfig.monstercost[0]!, missing),
    // The counter is looked up at each call, because a new day replaces the whole today object and
    // a kept reference would point to the old one.
    of: (player: Player) => dailyPlay(player).today.bounties,
    tell: (player: Player) => player.push('sc_dailyTask_update', { monster: bountiesOf(player) }),
  },
  [peace]: {
    most: DailyBaseConfig.chapterWar,
    price: (missing: number) => costOf(DailyBaseConfig.chapterWarcost[0]!, missing),
    of: (player: Player) => dailyPlay(player).today.peace,
    tell: (player: Player) => player.push('sc_dailyTask_update', { chapterWar: dailyPlay(player).today.peace }),
  },
  [team]: {
    most: DailyBaseConfig.teamFB,
    // One price, however many are missing.
    price: () => costOf(DailyBaseConfig.teamFBcost[0]!),
    of: (player: Player) => dailyPlay(player).today.team,
    tell: (player: Player) => player.push('sc_dailyTask_update', { teamFB: dailyPlay(player).today.team }),
  },
};

/**
 * The id comes from the client, and the cast checks nothing: an unknown one is caught by the
 * missing entry.
 */
const goalOf = (player: Player, id: number) => goals[id as keyof typeof goals] ?? player.refuse('没有这个目标');

function count(player: Player, id: keyof typeof goals): void {
  const { most, of, tell } = goals[id];
  const target: Target = of(player);
  // Further wins are passed over in silence, without an error, since the player's deed itself was
  // valid.
  if (target.num >= most) return;
  target.num++;
  tell(player);
}

/** The player has passed a dungeon together with others. */
export const countTeamWin = (player: Player): void => count(player, team);

function claim(player: Player, id: number, reward: number): void {
  const { of, tell } = goalOf(player, id);
  const target = of(player);
  // Takes from each group of bands the one row that fits the player's level now, so a reward
  // number is looked up only among rows meant for him.
  const own = Object.values(DailyBonusConfig[id] ?? {}).flatMap((bands) => bandOf(bands, levelOf(player.actor)) ?? []);
  const row = own.find((one) => one.reward === reward);
  if (!row || target.num < row.target) player.refuse('目标未达成，不可领取！');
  // The bit's position is the reward's number: reward 1 is marked by 0b10, and reward 3 by 0b1000.
  // Numbers therefore have to stay within the 32 bits of a shift.
  if (target.reward & (1 << reward)) player.refuse('奖励已领取');
  give(player, row.itemid);
  target.reward |= 1 << reward;
  tell(player);
}

/** Somebody else is wanted, as soon as his time has come and there is a place. */
function post(player: Player): void {
  const own = dailyPlay(player);
  const { time } = player.server;
  // When the list is full nothing is posted and nextWanted stays as it is, so once that time has
  // passed a freed place can be filled without a whole new pause.
  if (own.wanted.length >= DailyBaseConfig.monlimit || time < own.nextWanted) return;
  const known = new Set(own.wanted.map(withAllStars));
  // Both sides are compared in their form with all stars, so a target already on the list is not
  // posted again with another number of stars. Those with the most stars are left to the paid
  // upgrade.
  const free = bounties.filter(({ id, star }) => star < mostStars && !known.has(withAllStars(id)));
  own.wanted.push(anyOf(free).id);
  own.nextWanted = time + pause;
  goals[bounty].tell(player);
}

/** After the first recharge bounties bring twice the experience. */
const spoilsOf = (player: Player, id: number): RewardEntry[] =>
  DailyExpDungeonStar[id]!.reward.map((one) => {
    const isDoubled = one.type === 0 && one.id === currency.exp && hasRecharged(player);
    return isDoubled ? { ...one, count: 2 * one.count } : one;
  });

/** Bounties grow with the player, but more slowly than he does: otherwise they would outgrow him. */
const demandOf = (power: number, star: number): number => 7000 * (power / 5500) ** 0.6 * (0.5 + 0.05 * star);

function hunt(player: Player, place: number): void {
  // Places are counted from 1. Place 0, the default of a request without one, finds no bounty and
  // is refused.
  const id = dailyPlay(player).wanted[place - 1];
  const wanted = bounties.find((one) => one.id === id) ?? player.refuse('悬赏目标已离开');
  const { boss, stage, star, ground } = wanted;
  // The demand at power 5500 and star 2 is 7000 * 1 * 0.6 = 4200. Twice the power raises it only
  // by about half, because of the exponent 0.6.
  enterDungeon(player, {
    type: FightType.XuanShang,
    instance,
    scene: ground,
    foes: [{ monsters: [boss, ...soldiersOf(stage).slice(0, 2)], power: demandOf(powerOf(player.actor), star) }],
    end(_, isWin) {
      // A lost battle changes nothing: the bounty stays on the list and can be tried again.
      if (!isWin) return {};
      // Fetched again at the end, so that a win after the change of day counts for the new day.
      const own = dailyPlay(player);
      // Compared without stars, since he may have been given some during the battle.
      own.wanted = own.wanted.filter((one) => withAllStars(one) !== withAllStars(wanted.id));
      // Keeps a pause that is still running, and otherwise waits at least a second, so that post
      // does not fill the place at the very moment of the win.
      own.nextWanted = Math.max(own.nextWanted, player.server.time + 1);
      own.today.bounties.num++;
      goals[bounty].tell(player);
      return { rewards: spoilsOf(player, wanted.id) };
    },
  });
}

/** What a day asks for beside its tasks: bounties, waves on the field, and dungeons of teams. */
export const dailyTargets: Feature = {
  requests: {
    cs_dailyTask_otherActivity_complete(player, { otherActivity = 0 }) {
      const { most, price, of, tell } = goalOf(player, otherActivity);
      const target = of(player);
      if (target.num >= most) player.refuse('目标已达成');
      pay(player, price(most - target.num));
      // Set only after the payment, which may be refused.
      target.num = most;
      tell(player);
    },

    cs_dailyTask_otherActivity_reward: (player, { otherActivity = 0, reward = 0 }) =>
      claim(player, otherActivity, reward),

    cs_dailyTask_otherActivity_monster: (player, { no = 0 }) => hunt(player, no),

    cs_dailyTask_up_monster(player, { no = 0 }) {
      const { wanted } = dailyPlay(player);
      // An empty place falls back to 0 and is refused through the missing row.
      const row = DailyExpDungeonStar[wanted[no - 1] ?? 0];
      if (!row) return player.refuse('悬赏目标已离开');
      if (row.star >= mostStars) player.refuse('无法继续升星');
      pay(player, row.refreshcost);
      // Goes straight to all stars in one step. The place stays the same, so the number that the
      // client holds for it remains valid.
      wanted[no - 1] = withAllStars(wanted[no - 1]!);
      goals[bounty].tell(player);
    },
  },

  answered(player, request) {
    if (request === 'cs_raid_wave_complete') count(player, peace);
  },

  enter: post,
  // Run for everyone playing on each tick, so post has to leave early in the usual case where
  // nobody new is due.
  tick: ({ playing }) => playing.forEach(post),

  veteran(player) {
    const own = dailyPlay(player);
    own.wanted = [3, 12];
    // The next bounty is 900 seconds away, half of the usual pause.
    own.nextWanted = player.server.time + pause / 2;
    own.today.bounties = { num: 2, reward: 0 };
  },
};
