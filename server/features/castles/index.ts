/*
 * Runs the castle siege for players: requests, attacks, bought challenges and raids by bot guilds.
 * An attack opens a dungeon battle, and when it ends its damage goes through settle to strike,
 * which lowers the castle's life and may bring prizes to its attackers. The tick settles a missed
 * evening first, then raids during the hours, closes the day after them, and tells players when
 * the siege opens or shuts. Players who have the map open are kept in watchers and get the castles
 * after a change.
 */
import { castleBattle as place } from '../../../sample/dungeons/castles';
import { GuildCastleBaseConfig, GuildCastleInfoConfig } from '../../../sample/tables/castles';
import { FightType } from '../../../src/battle/constants/FightType';
import type { Battle } from '../../battle/Battle';
import { enterDungeon } from '../../battle/dungeon';
import { isFought, refuseFighters } from '../../battle/hall';
import { lifeLeft } from '../../battle/lineup';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer } from '../../game/Player';
import { dailySlice, keepBought } from '../../game/terms';
import { daySeconds } from '../../game/times';
import { pay } from '../../goods/trade';
import { currency } from '../character';
import { refuseLocked } from '../functions';
import { allGuilds, type Guild, guildFor, guildWith } from '../guild/state';
import { finish, honour, tellHonours } from './honours';
import { findCastle, tellCastle, tellCastles, tellRanks, watchers } from './news';
import { award, takePrizes } from './prizes';
import { hoursOf, isRunning, isUnsettled, siegeOf, strike, wholeLife } from './siege';

const { challengecnt, buycnt, buycost } = GuildCastleBaseConfig;
const opened = 1;
const fields = [1, 2, 3, 4, 5];
/** By the size of the castle: for whom its guard is an equal, and how often he must be beaten until it falls. */
const powers = [0, 9000, 40_000, 160_000];
const victories = [0, 4, 8, 12];
/** Seconds between two attacks by guilds of bots, and the life of a castle that they leave to the players. */
const pause = 45;
/**
 * Raids pick castles above this life, but one strike may still take a castle below it: 3001 less
 * 160 leaves 2841.
 */
const spared = 3000;

const challengesOf = dailySlice('castleChallenges', () => ({ used: 0, bought: 0 }), keepBought(challengecnt));
const raids = perServer(() => ({ next: 0, done: 0 }));

/** The battle that is on, or else the next one. */
function tellStatus(player: Player): void {
  const { used, bought } = challengesOf(player);
  const today = hoursOf(player.server);
  // Until 22:00 today's hours are sent; from then on both ends move by a day, so the client counts
  // towards tomorrow.
  const [starttime, endtime] = player.server.time < today[1] ? today : today.map((time) => time + daySeconds);
  const status = isRunning(player.server) ? 1 : 0;
  player.push('sc_guild_castle_status_info', {
    mask: fields,
    status,
    starttime,
    endtime,
    hastimes: used,
    buytimes: bought,
  });
}

/** Answers for which guild he fights. */
function check(player: Player): Guild {
  refuseLocked(player, place.function);
  const guild = guildFor(player);
  if (!isRunning(player.server)) player.refuse('活动还未开始');
  return guild;
}

function attack(player: Player, id: number | undefined): void {
  const guild = check(player);
  refuseFighters(player);
  const { server, actor } = player;
  const castle = findCastle(player, id);
  if (!castle.life) player.refuse('城池已经攻破');
  const own = challengesOf(player);
  // The challenge is not counted here but when the battle ends.
  if (own.used >= challengecnt + own.bought) player.refuse('挑战次数不足');
  const { bossid, reward1, reward3 } = GuildCastleInfoConfig[castle.id]!;
  const settle = (battle: Battle, damage: number): void => {
    // Read again at the end of the battle, because a new day replaces the castles array. The
    // castle found at the start is then no longer in it, and the damage is dropped.
    const { castles, players } = siegeOf(server);
    // The castles may belong to another day.
    if (!damage || !castles.includes(castle)) return;
    // Counts for the player ranking even if the castle has fallen in the meantime.
    players[actor.id] = (players[actor.id] ?? 0) + damage;
    const isNew = !castle.attackers.includes(actor.id);
    // A player is listed once per castle, so he gets reward3 once. He must be listed before the
    // strike, or he would miss the prize when his own blow fells it.
    if (isNew) castle.attackers.push(actor.id);
    if (!castle.life) {
      // It fell while he fought for it: he has helped all the same.
      if (isNew) award(server, actor.id, reward3);
      return;
    }
    // The part of the life taken from lineup 0, in percent, spread over the victories needed. At
    // size 2 a full win gives 100 / 8 = 12.5, which strike gets as 1250 of 10,000; with half the
    // life left it is 625.
    const share = (100 - lifeLeft(battle.lineupOf(0))) / victories[castle.size]!;
    const hasFallen = strike(server, castle, guild.id, 100 * share);
    if (hasFallen) for (const attacker of castle.attackers) award(server, attacker, reward3);
    tellCastles(server);
  };
  enterDungeon(player, {
    type: FightType.King,
    instance: place.instance,
    foes: [{ monsters: [bossid], power: powers[castle.size]! }],
    // Whatever came of it: the result shows this reward.
    end(_, isWin, battle) {
      const damage = battle.damageOf(actor.id);
      own.used++;
      tellStatus(player);
      // Must come before the result is built, which shows the castle's life after this attack.
      settle(battle, damage);
      const result = { result: isWin ? 1 : 0, damage, hpperc: castle.life, castleid: castle.id };
      // The reward is copied so that the table's own row is not handed out.
      return { rewards: [...reward1], tell: () => player.push('sc_guild_castle_result', result) };
    },
  });
}

function buy(player: Player): void {
  check(player);
  const own = challengesOf(player);
  if (own.bought >= buycnt) player.refuse('已到达购买上限');
  // Refuses while as many challenges are left as a day gives for free. With two bought, he must
  // have used at least three to buy another.
  if (own.used <= own.bought) player.refuse('已到上限,不能购买');
  // The price goes by how many he has bought so far; past the end of the list the last price
  // stays.
  pay(player, [{ type: 0, id: currency.yuanbao, count: buycost[own.bought] ?? buycost.at(-1)! }]);
  own.bought++;
  tellStatus(player);
}

/** Attacks by guilds of bots. */
function raid(server: GameServer): void {
  const own = raids(server);
  const guilds = allGuilds(server).filter(({ slices }) => slices['isLocal']);
  if (!guilds.length || server.time < own.next) return;
  // Set before a castle is chosen, so the pause also holds when no castle is left to raid.
  own.next = server.time + pause;
  // The counter takes the guilds in turn.
  const guild = guilds[own.done++ % guilds.length]!;
  const standing = siegeOf(server).castles.filter(({ life }) => life > spared);
  // Guilds with different ids spread over the castles, and the targets shift by one after six
  // raids. With none standing the index is NaN, castle is undefined and the raid ends.
  const castle = standing[(guild.id + Math.floor(own.done / 6)) % standing.length];
  if (!castle) return;
  // In hundredths of a percent: a guild of level 5 takes 60 + 100 = 160, or 1.6 percent.
  strike(server, castle, guild.id, 60 + 20 * guild.level);
  tellCastles(server);
}

/** The state at the last tick. */
const wasRunning = perServer(() => ({ is: false }));

/** Ten castles, for which the guilds fight each day. */
export const castleBattle: Feature = {
  requests: {
    cs_guild_castle_main_info: (player) => tellCastles(player.server, [player]),
    cs_guild_castle_get_info: (player, { castleid }) => tellCastle(player, castleid),
    cs_guild_castle_rank_info: (player, { ranktype }) => tellRanks(player, ranktype),
    cs_guild_castle_challenge: (player, { castleid }) => attack(player, castleid),
    cs_guild_castle_buy_challenge: buy,
    cs_guild_castle_open_ui(player, { optype }) {
      // Any other value counts as closing the map and ends the updates.
      if (optype !== opened) {
        watchers(player.server).delete(player);
        return;
      }
      refuseLocked(player, place.function);
      // From here on he gets the castles with each change; the two calls below give him the state
      // he starts from.
      watchers(player.server).add(player);
      tellStatus(player);
      tellCastles(player.server, [player]);
    },
    cs_guild_castle_worship: (player, { optype }) => honour(player, optype),
  },

  enter(player) {
    // Prizes won while he was away are delivered now.
    takePrizes(player);
    tellHonours(player);
    tellStatus(player);
  },

  newDay(player) {
    tellHonours(player);
    tellStatus(player);
  },

  // Otherwise castle news would still be pushed to a player who has left.
  leave: (player) => watchers(player.server).delete(player),

  tick(server) {
    // The server may have missed an evening.
    if (isUnsettled(server)) finish(server);
    // Read after the late settlement, so that this is already the siege of today.
    const siege = siegeOf(server);
    const [, end] = hoursOf(server);
    // After the hours the siege stays open while a battle of this type is still fought, so that
    // its damage counts. finish sets isOver, which keeps it from running again that day.
    if (isRunning(server)) raid(server);
    else if (server.time >= end && !siege.isOver && !isFought(server, FightType.King)) finish(server);
    const seen = wasRunning(server);
    // Goes on only when the state has changed. It begins as false, so a server started during the
    // hours tells everybody at its first tick.
    if (seen.is === isRunning(server)) return;
    seen.is = isRunning(server);
    tellCastles(server);
    for (const player of server.playing) tellStatus(player);
  },

  /** His guild has won before, and today there was much to do already. */
  veteran(player) {
    const { server, actor } = player;
    const guild = guildWith(player);
    if (!guild) return;
    const siege = siegeOf(server);
    const locals = allGuilds(server).filter(({ slices }) => slices['isLocal']);
    for (const [at, castle] of siege.castles.slice(0, 8).entries()) {
      for (const [place, one] of [guild, ...locals].entries()) {
        // Skips a third of the pairs, so the castles have different attackers. The fifth castle
        // falls to the player's guild, which strikes it first for its whole life; later strikes
        // there take 0. Elsewhere, at 2 and place 2 give 500 + 300 * 4 = 1700.
        if ((at + place) % 3) strike(server, castle, one.id, at === 4 ? wholeLife : 500 + 300 * ((at * place) % 5));
      }
    }
    for (const [place, { id }] of [...guild.members, ...(locals[0]?.members ?? [])].entries()) {
      // Falls by 98,000 per place and stays at 900 from the fourteenth on, where the difference
      // would be below zero.
      siege.players[id] = Math.max(900, 1_234_567 - 98_000 * place);
    }
    // Yesterday's victory, so its reward can still be claimed today.
    siege.winner = {
      guildid: guild.id,
      guildname: guild.name,
      sex: actor.sex,
      playername: actor.name,
      day: siege.day - 1,
    };
    challengesOf(player).used = 2;
  },
};
