/*
 * Runs a daily round in which members of guilds rob each other's grain. A tick opens the round in
 * its hours, and each robbery passes the same checks before it is booked, whether it is fought out
 * or decided at once. Rankings are worked out anew from the booked state, and the two involved see
 * them immediately, all other members with the next tick. When time is up and the last battle is
 * over, a tick closes the round and sends the rewards. The end time in the shared state is zero
 * while no round is open or waiting to be closed.
 */
import { grainRobbing as place } from '../../../sample/dungeons/guildRobbing';
import { activity, robbingTime } from '../../../sample/guild';
import { TeamRobBaseConfig, TeamRobRewardConfig } from '../../../sample/tables/guildMap';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { enterDungeon } from '../../battle/dungeon';
import { isFought, refuseFighters } from '../../battle/hall';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer, pushToAll } from '../../game/Player';
import { todayAt } from '../../game/times';
import type { Actor } from '../../game/World';
import { coins } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { deliver } from '../mail/deliver';
import { announce, callOnly, eventOf } from '../schedule';
import { powerOf, powerSeen } from '../strength';
import { noteActivity } from './activity';
import { earn } from './funds';
import { granaryOf, isOn, powerOfTeam, type Rankings, rankingsOf, rob, robbing, shownPlaces } from './grain';
import { onGuildChange } from './members';
import { guildOf } from './own';
import { actorsOf, findGuild, guildWith } from './state';

const [ofPlayers, ofTeams] = [1, 2];
const [on, off] = [1, 2];
/** Groups of rewards. */
const [ofAllTeams, ofAllPlayers] = [1, 2];
/** Number of other teams shown at once. */
const batch = 3;
/**
 * Coins for each point of robbed grain: 100 points bring 5000 coins.
 */
const coinsOfGrain = 50;

/** The number of the last batch that each player was shown. */
const batches = perServer(() => new Map<Actor, number>());

/**
 * Less than a whole player, so that actors who are offline can be ranked at the end of a round,
 * too.
 */
type Robber = Pick<Player, 'server' | 'serverId' | 'actor'>;

/** Does something for each of many, with the rankings of his server, which are the same for all. */
function forEachRanked<One extends Robber>(all: readonly One[], act: (one: One, rankings: Rankings) => void): void {
  // One server can hold players with different server ids, so rankings are kept by id and worked
  // out once for each. They are not renewed within the loop, so the action must not count on
  // changes made for somebody before.
  const known = new Map<number, Rankings>();
  for (const one of all) {
    const rankings = known.get(one.serverId) ?? rankingsOf(one);
    known.set(one.serverId, rankings);
    act(one, rankings);
  }
}

/**
 * A place of 0 means none: a search without result gives -1, and 1 is added. Without a guild in
 * the list the team's place is 0 and its details are left out.
 */
function standing({ server, actor }: Robber, { teams, robbers }: Rankings) {
  const own = teams.find(({ teamid }) => teamid === guildOf({ actor }).id);
  return {
    rank: robbers.findIndex((one) => one.actor === actor) + 1,
    score: granaryOf(server, actor).grain,
    teamrank: own ? teams.indexOf(own) + 1 : 0,
    robcnt: granaryOf(server, actor).robs,
    ...(own && { teaminfo: { teamid: own.teamid, name: own.name, score: own.score } }),
  };
}

/** The player's own team, and some of the others, each time the next ones. */
function batchOf(player: Player, { teams }: Rankings) {
  const { server, actor } = player;
  const others = teams.filter(({ teamid }) => teamid !== guildOf(player).id);
  const from = batches(server).get(actor) ?? 0;
  // With five others and an offset of 3, places 3, 4 and 0 are shown. The next offset is 6, which
  // gives 1, 2 and 3. If there are no more than three, all are shown and the offset plays no part.
  const shown = others.length <= batch ? others : others.map((_, at) => others[(from + at) % others.length]!);
  const own = teams.filter(({ teamid }) => teamid === guildOf(player).id);
  return [...own, ...shown.slice(0, batch)].map(({ guild, teamid, name, score }) => ({
    teamid,
    name,
    score,
    power: powerOfTeam(server, guild),
  }));
}

function tellRanked(player: Player, rankings: Rankings): void {
  player.push('sc_teamrob_status_info', { status: isOn(player.server) ? on : off });
  const join = Boolean(guildWith(player));
  // For somebody without a guild this is false, and spreading it adds nothing, so the message says
  // only that he has not joined.
  const own = join && { ...standing(player, rankings), batchlist: batchOf(player, rankings) };
  player.push('sc_teamrob_rob_info', { ...own, join });
}

const tellInfo = (player: Player): void => tellRanked(player, rankingsOf(player));

// This is registered once, when the module is loaded.
onGuildChange(tellInfo);
callOnly(ActNoticeType.guildDL, (player) => guildWith(player) !== undefined);

function tellPlayers(player: Player, teamid: number): void {
  const { server } = player;
  const team = rankingsOf(player).teams.find((one) => one.teamid === teamid);
  // An unknown team gets no answer at all.
  if (!team) return;
  const { guild, name, score } = team;
  const roblist = actorsOf(server, guild).map((actor) => {
    const { grain, safeUntil } = granaryOf(server, actor);
    // Seconds until he can be robbed again, and 0 once his protection has passed.
    const robtime = Math.max(0, safeUntil - server.time);
    return { playerid: actor.id, name: actor.name, score: grain, power: powerSeen(actor, server), robtime };
  });
  player.push('sc_teamrob_rob_player_list', { roblist, teaminfo: { teamid, name, score } });
}

/** Refuses whoever may not rob now. Answers who is robbed. */
function begin(player: Player, targetid: number): Actor {
  // A refusal ends the request, so the order of the checks decides which message the player sees.
  // Nothing is changed here, and a refused attempt costs nothing.
  const { server, actor } = player;
  refuseLocked(player, place.function);
  if (!isOn(server)) player.refuse('活动未开启');
  const own = guildWith(player) ?? player.refuse('您还没有加入联盟');
  refuseFighters(player);
  const victim = server.world.findActor(targetid);
  const guild = victim && findGuild(server, guildOf({ actor: victim }).id);
  // One message covers a victim who is gone, has no guild, is of the robber's own guild or belongs
  // to another server id.
  if (!victim || !guild || guild === own || guild.serverId !== own.serverId) return player.refuse('对手已变更');
  if (granaryOf(server, actor).robs >= TeamRobBaseConfig.robcnt) player.refuse('抢夺次数不足');
  if (granaryOf(server, victim).safeUntil > server.time) player.refuse('还没有准备好');
  return victim;
}

/** Whether somebody has robbed since the last tick, after which all guilds see how they stand. */
const news = perServer(() => ({ isDue: false }));

function tellStanding(player: Player, rankings: Rankings): void {
  player.push('sc_teamrob_update_rob_info', standing(player, rankings));
  player.push('sc_teamrob_update_batch_list', { batchlist: batchOf(player, rankings) });
}

/** Both see the outcome at once. */
function settle(player: Player, victim: Actor, isWin: boolean): RewardEntry[] {
  const { server, actor } = player;
  // The robbery is booked first, since the rankings told below are worked out from the new state.
  const score = rob(server, actor, victim, isWin);
  noteActivity(player, activity.robbing);
  // A victim who is offline has no player and is skipped.
  const both = [player, server.playerOf(victim)].filter((one) => one !== undefined);
  forEachRanked(both, tellStanding);
  news(server).isDue = true;
  // The rewards are only answered, not paid. Each caller hands them over in its own way, so paying
  // here would give them twice.
  return score ? [coins(coinsOfGrain * score)] : [];
}

/** Without a battle the stronger one mostly wins. */
function robQuickly(player: Player, targetid: number): void {
  const victim = begin(player, targetid);
  const [own, theirs] = [powerOf(player.actor), powerOf(victim)];
  // Chance moves the own power between 0.8 and 1.2 times. Against 100, a power of 90 wins from a
  // random number of about 0.78, so in some 22 of 100 attempts. Below about 83 it cannot win, and
  // from 125 it cannot lose.
  const isWin = own * (0.8 + 0.4 * Math.random()) >= theirs;
  const rewards = settle(player, victim, isWin);
  if (rewards.length) earn(player, rewards);
  player.push('sc_teamrob_quick_rob_result', { result: isWin ? 1 : 0, rewards });
}

function robInBattle(player: Player, targetid: number): void {
  // The checks come before the battle, but the robbery is booked only when it ends, which may be
  // after the hours of the round.
  const victim = begin(player, targetid);
  enterDungeon(player, {
    type: FightType.JunTuan,
    instance: place.instance,
    scene: place.ground,
    foes: [victim],
    end(_, isWin) {
      const rewards = settle(player, victim, isWin);
      const result = isWin ? 1 : 0;
      // The message is handed back as a function, so that the dungeon decides when it is sent.
      return { rewards, tell: () => player.push('sc_teamrob_quick_rob_result', { result, rewards }) };
    },
  });
}

function tellRanking(player: Player, ranktype: number): void {
  const { teams, robbers } = rankingsOf(player);
  // The own place comes from the whole list, so a player beyond the shown places still learns
  // where he stands.
  const { rank, score, teamrank, teaminfo } = standing(player, { teams, robbers });
  if (ranktype === ofPlayers) {
    const list = robbers.map((one) => ({ name: one.actor.name, score: one.score }));
    player.push('sc_teamrob_player_rank_list', { list: list.slice(0, shownPlaces), rank, score });
  } else if (ranktype === ofTeams) {
    const list = teams.map((one) => ({ name: one.name, score: one.score }));
    player.push('sc_teamrob_team_rank_list', {
      list: list.slice(0, shownPlaces),
      rank: teamrank,
      score: teaminfo?.score,
    });
  }
}

const rewardOf = (group: number, place: number): RewardEntry[] => {
  // Both ends of a band belong to it: with 2 to 3, places 2 and 3 get the same. A missing group or
  // band gives an empty list, and the copy keeps callers from changing the table.
  const bands = Object.values(TeamRobRewardConfig[group] ?? {});
  return [...(bands.find((band) => band!.interval[0] <= place && place <= band!.interval[1])?.reward ?? [])];
};

/** Whoever has robbed gets what his place and that of his team are worth. */
function finish(server: GameServer): void {
  pushToAll(server.playing, 'sc_teamrob_status_info', { status: off });
  // Granaries are keyed by the actor's id, which is text here. Those who never robbed, actors
  // without an account and actors no longer in the world get nothing.
  const active = Object.entries(robbing(server).granaries).flatMap(([id, { robs }]) => {
    const actor = server.world.findActor(Number(id));
    return robs && actor?.account ? { server, serverId: actor.serverId, actor } : [];
  });
  forEachRanked(active, (owner, rankings) => {
    const { actor } = owner;
    // For someone in no list, a score of 300 against 500, 400 and 200 gives place 3, as two are
    // ahead of him.
    const { rank, score, teamrank } = standing(owner, rankings);
    // Whoever has left his guild is in no list, but what he has robbed counts.
    const place = rank || 1 + rankings.robbers.filter((one) => one.score > score).length;
    const [teamrewards, playerrewards] = [rewardOf(ofAllTeams, teamrank), rewardOf(ofAllPlayers, place)];
    // The mail carries the rewards to those who are offline as well. The message below only shows
    // them to whoever is playing.
    deliver(server, actor, {
      title: '抢粮奖励',
      text: `抢粮已结束，您排名第${place}，${teamrank ? `队伍排名第${teamrank}，` : ''}奖励请查收。`,
      rewards: [...teamrewards, ...playerrewards],
    });
    const player = server.playerOf(actor);
    player?.push('sc_teamrob_finish_result', { teamrewards, playerrewards });
  });
}

function start(server: GameServer, from: number, until: number): void {
  // This must come before the messages, which read the state. Empty granaries also reset the tries
  // and the protection of everybody, even if a round is still open.
  Object.assign(robbing(server), { until, granaries: {} });
  announce(server, ActNoticeType.guildDL, from, until);
  forEachRanked(server.playing, tellRanked);
}

/** Members of guilds rob each other's grain, once a day. */
export const grainRobbing: Feature = {
  requests: {
    cs_teamrob_get_rob_info: tellInfo,
    cs_teamrob_change_batch(player) {
      const { server, actor } = player;
      // The offset only grows, and it is brought back into the range of the list when the batch is
      // chosen.
      batches(server).set(actor, (batches(server).get(actor) ?? 0) + batch);
      player.push('sc_teamrob_update_batch_list', { batchlist: batchOf(player, rankingsOf(player)) });
    },
    cs_teamrob_get_rob_list: (player, { teamid = 0 }) => tellPlayers(player, teamid),
    cs_teamrob_get_rob_record(player) {
      player.push('sc_teamrob_rob_record_list', { recordlist: granaryOf(player.server, player.actor).records });
    },
    cs_teamrob_get_rank: (player, { ranktype = 0 }) => tellRanking(player, ranktype),
    cs_teamrob_rob: (player, { targetid = 0 }) => robInBattle(player, targetid),
    cs_teamrob_quick_rob: (player, { targetid = 0 }) => robQuickly(player, targetid),
  },

  enter: tellInfo,

  tick(server) {
    const [from, until] = robbingTime.map((time) => todayAt(server, time)) as [number, number];
    const state = robbing(server);
    // A server that comes up in the middle of the hours still opens the round, for the time that
    // is left. After the end time it waits as long as any battle of this kind goes on.
    if (!state.until && server.time >= from && server.time < until) start(server, from, until);
    else if (state.until && server.time >= state.until && !isFought(server, FightType.JunTuan)) {
      // Cleared before the rewards go out, so that the next tick does not give them again.
      state.until = 0;
      finish(server);
    }
    // After a restart of the server.
    if (isOn(server) && !eventOf(server, ActNoticeType.guildDL)) {
      // The round is known from the state, but its event is not there, so it is announced again
      // from now to the same end.
      announce(server, ActNoticeType.guildDL, server.time, state.until);
    }
    // However many robberies there were since the last tick, each member is told once.
    if (news(server).isDue) forEachRanked(server.playing.filter(guildWith), tellStanding);
    news(server).isDue = false;
  },

  commands: {
    /** Lets guilds rob each other for some minutes. */
    robbing: ({ server }, minutes = 30) => start(server, server.time, server.time + 60 * minutes),
  },
};
