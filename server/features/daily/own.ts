/*
 * Keeps the player's daily record in step with the server's day and shapes it into what the client
 * is told. Readers go through dailyPlay and not the bare slice, so that a record of an older day
 * is renewed before its counts are used. The other functions only read from it, and tellDay joins
 * their results into one full message.
 */
import { DailyActiveConfig, DailyBonusConfig, DailyProgressConfig } from '../../../sample/tables/daily';
import { rowsOf } from '../../../src/config/tables';
import type { Player } from '../../game/Player';
import { renewing } from '../../game/terms';
import { eachOf, untaken } from '../mail/rest';
import { type Counts, newDay, play } from './ownDay';

const rewardsOfTargets = eachOf(DailyBonusConfig, (otherActivity) =>
  rowsOf(DailyBonusConfig[otherActivity]).flatMap((bands) =>
    rowsOf(bands).map(({ reward }) => ({ otherActivity, reward })),
  ),
).flat();

/** The player's state. On a new day, today's counts become yesterday's. */
export const dailyPlay = renewing(play, {
  isOver: ({ day }, { server }) => day !== server.openDay,
  begin(own, { server: { openDay } }) {
    // Somebody new has missed nothing.
    if (own.day) {
      // A record of day 7 opened on day 8 hands its counts on. Opened on day 10 it hands on none,
      // since the player did nothing on day 9, and all of that day's tasks count as missed.
      const yesterday = own.day === openDay - 1 ? own.today.done : {};
      Object.assign(own, { offer: openDay, yesterday, foundExp: {}, foundItems: {} });
    }
    // This must come after the block above, which still reads the old day and the old counts.
    Object.assign(own, { day: openDay, today: newDay() });
  },
  owed: untaken('每日任务奖励', {
    cs_dailyTask_reward_totay_daily: eachOf(DailyProgressConfig, (no) => ({ no })),
    cs_dailyTask_activity_reward: eachOf(DailyActiveConfig, (rewardNo) => ({ rewardNo })),
    cs_dailyTask_otherActivity_reward: rewardsOfTargets,
  }),
});

const records = (counts: Counts) => Object.entries(counts).map(([no, num]) => ({ no: Number(no), num }));

export const todaysTasks = (player: Player) => {
  const { done, taken } = dailyPlay(player).today;
  // Goes by the table and not by what was done, so tasks not yet begun are listed too, with num 0.
  // Here count is 1 once the reward was taken.
  return Object.keys(DailyProgressConfig)
    .map(Number)
    .map((no) => ({ no, num: done[no] ?? 0, count: Number(taken.includes(no)) }));
};

export const bountiesOf = (player: Player) => {
  const { wanted, nextWanted, today } = dailyPlay(player);
  // Spreads the num and reward of today's bounties beside the list.
  return { monsterList: wanted, time: nextWanted, ...today.bounties };
};

export const missedOf = (player: Player) => {
  const { yesterday, foundExp, foundItems } = dailyPlay(player);
  return { yesterday: records(yesterday), findExp: records(foundExp), findItem: records(foundItems) };
};

export function tellDay(player: Player): void {
  const { medal, today, offer } = dailyPlay(player);
  player.push('sc_dailyTask_info', {
    lv: medal.level,
    exp: medal.exp,
    active: today.points,
    activeReward: today.boxes,
    find: offer,
    teamFB: today.team,
    chapterWar: today.peace,
    monster: bountiesOf(player),
    today: todaysTasks(player),
    ...missedOf(player),
  });
}
