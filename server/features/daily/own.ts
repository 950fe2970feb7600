import { DailyAttrsConfig, DailyProgressConfig } from '../../../sample/tables/daily';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** How often, by task. */
export type Counts = Record<number, number>;

/** How far the player is with a target, and what he took for it: a bit for each reward. */
export interface Target {
  num: number;
  reward: number;
}

const newTarget = (): Target => ({ num: 0, reward: 0 });
const newDay = () => ({
  done: {} as Counts,
  taken: [] as number[],
  points: 0,
  /** A bit for each. */
  boxes: 0,
  bounties: newTarget(),
  peace: newTarget(),
  team: newTarget(),
});

const play = slice('dailyPlay', () => ({
  day: 0,
  today: newDay(),
  medal: { level: 0, exp: 0 },
  /**
   * Missed tasks that can be made up for today: the day of the offer, what was done yesterday, and what was made up for
   * since.
   */
  offer: 0,
  yesterday: {} as Counts,
  foundExp: {} as Counts,
  foundItems: {} as Counts,
  /** Bounties, and the server second at which the next one comes. */
  wanted: [] as number[],
  nextWanted: 0,
}));

/** The player's state. On a new day, today's counts become yesterday's. */
export function dailyPlay(player: Pick<Player, 'actor' | 'server'>) {
  const own = play(player);
  const { openDay } = player.server;
  if (own.day === openDay) return own;
  // Somebody new has missed nothing.
  if (own.day) {
    const yesterday = own.day === openDay - 1 ? own.today.done : {};
    Object.assign(own, { offer: openDay, yesterday, foundExp: {}, foundItems: {} });
  }
  return Object.assign(own, { day: openDay, today: newDay() });
}

export const attributesOfMedal = (actor: Actor): readonly Attribute[] =>
  DailyAttrsConfig[play({ actor }).medal.level]?.attrpower ?? [];

const records = (counts: Counts) => Object.entries(counts).map(([no, num]) => ({ no: Number(no), num }));

export const todaysTasks = (player: Player) => {
  const { done, taken } = dailyPlay(player).today;
  return Object.keys(DailyProgressConfig)
    .map(Number)
    .map((no) => ({ no, num: done[no] ?? 0, count: Number(taken.includes(no)) }));
};

export const bountiesOf = (player: Player) => {
  const { wanted, nextWanted, today } = dailyPlay(player);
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
