/*
 * Runs the daily bonfire, at which guild members pick rewards and pay to raise their guild's fire.
 * `watch` lights and ends the fires on the tick, and the requests are refused outside that time.
 * The burning time is shared by all guilds of a server, the level belongs to a guild and a day,
 * and the picks to a player and a day.
 */
import { activity } from '../../../sample/guild';
import { GuildAutoExpConfig, GuildConfig } from '../../../sample/tables/guild';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { todayAt } from '../../game/times';
import { pay } from '../../goods/trade';
import { currency } from '../character';
import { announce, callOnly } from '../schedule';
import { noteActivity } from './activity';
import { earn } from './funds';
import { onGuildChange } from './members';
import { dailyGuildSlice, guildFor, guildWith, playersOf } from './state';

const mostPicks = 5;

const fireOf = dailyGuildSlice('bonfire', () => ({ level: 0 }));
const picks = dailySlice('guildBonfire', () => ({ count: 0 }), nothingOwed);
/** Until when the fires burn, in server seconds. */
const burning = perServer(() => ({ until: 0 }));

const isBurning = (server: GameServer): boolean => server.time < burning(server).until;

/**
 * Without a guild the fire counts as closed and has no level, which is also what a player is told
 * on leaving one.
 */
function tell(player: Player): void {
  const { server } = player;
  const guild = guildWith(player);
  player.push('sc_guild_bonfire', {
    open: guild !== undefined && isBurning(server),
    level: guild && fireOf(server, guild).level,
    rewardcnt: picks(player).count,
  });
}

onGuildChange(tell);
callOnly(ActNoticeType.lmgh, (player) => guildWith(player) !== undefined && picks(player).count < mostPicks);

function checkBurning(player: Player): void {
  if (!isBurning(player.server)) player.refuse('活动未开启');
}

function raise(player: Player): void {
  const { server } = player;
  const guild = guildFor(player);
  checkBurning(player);
  const fire = fireOf(server, guild);
  // A row without a price is the last level, so the fire can't be raised further.
  const price = GuildAutoExpConfig[fire.level]?.update ?? player.refuse('已满级');
  pay(player, price);
  // The level rises after the payment, so a refused payment leaves the fire as it was. All members
  // are told, since it raises everyone's gain.
  fire.level++;
  for (const member of playersOf(server, guild)) tell(member);
}

/** The higher the fire, the more is learnt at it. */
const warmed = ({ addition, show }: { addition: number; show: readonly RewardEntry[] }): RewardEntry[] =>
  show.map((one) => {
    const isExperience = one.type === 0 && one.id === currency.exp;
    // `addition` is a fraction: with 0.5, 301 experience becomes 451, rounded down. Other rewards
    // keep their count, and the copy leaves the table's row untouched.
    return isExperience ? { ...one, count: Math.floor(one.count * (1 + addition)) } : one;
  });

function pick(player: Player): void {
  const guild = guildFor(player);
  checkBurning(player);
  const own = picks(player);
  if (own.count >= mostPicks) player.refuse('次数不足');
  // The level at this moment decides; raising the fire later adds nothing to picks already made.
  earn(player, warmed(GuildAutoExpConfig[fireOf(player.server, guild).level]!));
  own.count++;
  tell(player);
  noteActivity(player, activity.bonfire);
}

function light(server: GameServer, from: number, until: number): void {
  // Set before the players are told, because `tell` reads it to say whether the fire is open.
  burning(server).until = until;
  announce(server, ActNoticeType.lmgh, from, until);
  for (const player of server.playing) tell(player);
}

/** The fires of all guilds burn at the same time of the day. */
function watch(server: GameServer): void {
  const [from, until] = GuildConfig.autoexpopen.map((time) => todayAt(server, time)) as [number, number];
  const { until: last } = burning(server);
  // An end of 0 means that no fire burns, so the window lights it once and not at each tick. Fires
  // lit by command also hold this back until they are over.
  if (server.time >= from && server.time < until && !last) light(server, from, until);
  else if (last && server.time >= last) {
    // Back to 0, or the next day's window would find an old end and light nothing, and this branch
    // would run at each tick.
    burning(server).until = 0;
    for (const player of server.playing) tell(player);
  }
}

/** The bonfire on the guild's map. */
export const bonfire: Feature = {
  requests: { cs_guild_bonfire_level: raise, cs_guild_bonfire_reward: pick },
  enter: tell,
  newDay: tell,
  tick: watch,
  commands: {
    /** Lights all fires for some minutes. */
    bonfire: ({ server }, minutes = 30) => light(server, server.time, server.time + 60 * minutes),
  },
};
