/*
 * Runs the war between guilds for the players: it answers their requests, opens battles and pushes
 * what has changed. Requests find the war and the pair of guilds through warOf, and a finished
 * battle is settled on that pair before the watchers hear of it. On each tick the bots strike
 * first, then finished wars pay their ranking, and last every player is told of a new phase. The
 * wars themselves live in ./war; here only the set of watchers and the memory of what was told are
 * kept.
 */
import { guildWar as place } from '../../../sample/dungeons/guildWar';
import { GuildWarfareBaseConfig, GuildWarfareRecordawardConfig } from '../../../sample/tables/guildWar';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { GuildWarState, WarLog } from '../../../src/guild/war/GuildWarModel';
import type { Sproto } from '../../../src/net/schema';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';
import { coins, give, item } from '../../goods/trade';
import { currency } from '../character';
import { refuseLocked } from '../functions';
import { untakenByMember } from '../guild/members';
import { guildOf } from '../guild/own';
import { deliver } from '../mail/deliver';
import { callOnly } from '../schedule';
import { hoursOf, phaseAt } from './hours';
import { awardOf, type Strike, settle, strikeAll } from './strikes';
import * as wars from './war';
import { deedsOf, type Member, mostStrongholds, type Pair, type Side, type War } from './war';

/** Nobody is called any more when only the boxes are left. */
callOnly(
  ActNoticeType.guildWar,
  (player) => guildOf(player).id > 0 && phaseAt(player.server.time, hoursOf(player.server)) <= GuildWarState.Match,
);

/**
 * So many of the ranking go along with the state of the battlefield; the full list has a request
 * of its own.
 */
const leaders = 3;
/**
 * The only difficulty offered at a stronghold that has no stars left.
 */
const takenDifficulty = 2;

/** Whoever has the battlefield open hears of what happens there. */
const watching = new WeakSet<Player>();
/** Remembers what each player was told of the war, its phase and his guild. */
const isNews = newsFilter();

const guildRecord = (side: Side) => ({ guildid: side.id, serverid: side.serverId, name: side.name, rank: side.rank });

/**
 * The side is needed too, because the server is kept with the guild and not with its members.
 */
const memberRecord = (side: Side, { id, name, power, stars, defense }: Member) => ({
  playerid: id,
  serverid: side.serverId,
  name,
  power,
  curstar: stars,
  defense,
});

/** The members of a guild who have won anything, the best first. */
const rankingOf = ({ members }: Side): Required<Sproto['guildbattle_rank']>[] =>
  members
    .filter(({ score }) => score)
    .sort((one, other) => other.score - one.score)
    .map(({ id: playerid, name, sex, level, taken: winstar, score: winscore }) => {
      // The filter above has made a new array, so sorting it leaves the order of the members
      // themselves as it was.
      return { playerid, name, sex, level, winstar, winscore };
    });

/** The war of the player's guild, if it has one. */
function warOf(player: Player): { war: War; pair: Pair } | undefined {
  const { server } = player;
  const war = wars.presentWar(server);
  const pair = war && wars.pairOf(server, war, guildOf(player).id);
  if (!pair) return undefined;
  // Bots strike only when someone looks: this catches up on all their attacks so far.
  if (war.phase >= GuildWarState.Match && !pair.strikes) strikeAll(war, pair, server.time);
  return { war, pair };
}

/**
 * Runs for every player on each tick, so the filter has to stop whatever he has heard already. The
 * beginning is part of the news because a new war may follow in the same phase: from Match to
 * Match only the beginning differs.
 */
function tellStatus(player: Player): void {
  const war = wars.presentWar(player.server);
  const { begin = 0, fightEnd = 0, end = 0 } = war?.hours ?? {};
  const phase = war?.phase ?? GuildWarState.NoStart;
  if (!isNews(player, [begin, phase, guildOf(player).id])) return;
  // The number of the phase picks the entry, so this list must follow the numbers of
  // GuildWarState.
  const endtime = [0, begin, fightEnd, end, 0][phase];
  player.push('sc_guildbattle_status_info', { status: phase, endtime, joinlist: wars.guildsAtWar(player.server) });
  tellOwn(player);
  if (watching.has(player)) tellWar(player);
}

/**
 * Fights and box hang on the player and the war, not on his guild, so this also reaches someone
 * whose guild is in no pair.
 */
function tellOwn(player: Player): void {
  const war = wars.presentWar(player.server);
  if (!war) return;
  player.push('sc_guildbattle_player_info', {
    fightcnt: wars.fightsLeft(war, player.actor),
    boxindex: deedsOf(war, player.actor).box,
  });
}

function tellWar(player: Player): void {
  const own = warOf(player);
  if (!own) return;
  const { war, pair } = own;
  const { home, rivals } = pair;
  const isOver = war.phase >= GuildWarState.GetBox;
  // The buff of a side is read from its opponent, just as fight() takes it from the defenders.
  // Nobody counts as the winner until the battles are over.
  const summary = (side: Side, other: Side) => ({
    ...guildRecord(side),
    winstar: wars.starsOf(side),
    buffcnt: wars.buffOf(other),
    iswin: isOver && wars.hasWon(side, other),
  });
  // The attackers are the player's own guild here and the defenders its rivals, whoever strikes
  // whom.
  player.push('sc_guildbattle_base_info', {
    offguild: summary(home, rivals),
    defguild: summary(rivals, home),
    offlist: home.members.map((member) => memberRecord(home, member)),
    deflist: rivals.members.map((member) => memberRecord(rivals, member)),
    toplist: rankingOf(home).slice(0, leaders),
  });
}

/**
 * The guild is compared anew each time, so somebody who left it hears nothing more even with the
 * battlefield still open.
 */
const watchersOf = (server: GameServer, { home }: Pair): Player[] =>
  server.playing.filter((player) => watching.has(player) && guildOf(player).id === home.id);

/** Tells of strongholds that were attacked, and then how the guilds stand. */
function tellStrikes(server: GameServer, pair: Pair, defenders: readonly Member[]): void {
  // On most ticks nobody may have been struck, and then no pushes go out.
  if (!defenders.length) return;
  const { home, rivals } = pair;
  // Defenders can stand on either side: bots strike at home, players at the rivals. The lookup
  // compares the objects themselves, so the callers must pass members of this pair and not copies.
  const playerlist = defenders.map((member) => memberRecord(home.members.includes(member) ? home : rivals, member));
  for (const player of watchersOf(server, pair)) {
    player.push('sc_guildbattle_update_player', { playerlist });
    tellWar(player);
  }
}

/** The player in the war of his guild; whoever is not among its defenders takes no part. */
function refuseOutsiders(player: Player): { war: War; pair: Pair; own: Member } {
  refuseLocked(player, place.function);
  const found = warOf(player) ?? player.refuse('没有参赛资格');
  // Belonging to the guild is not enough: somebody who joined it too late is missing from the
  // members of this war.
  const own = found.pair.home.members.find(({ id }) => id === player.actor.id);
  return { ...found, own: own ?? player.refuse('没有参赛资格') };
}

function fight(player: Player, targetid: number, difficulty: number): void {
  refuseFighters(player);
  const { war, pair, own: attacker } = refuseOutsiders(player);
  const { home: attackers, rivals: defenders } = pair;
  // The phase can stay at Match for a while after fightEnd, so the clock is asked as well.
  // Otherwise new fights could begin after time is over.
  const isOn = war.phase === GuildWarState.Match && player.server.time < war.hours.fightEnd;
  if (!isOn) player.refuse('比赛已结束');
  if (wars.fightsLeft(war, player.actor) < 1) player.refuse('挑战次数不足');
  const defender = defenders.members.find(({ id }) => id === targetid) ?? player.refuse('对手已变更');
  // With one star left, 1 is offered and 2 is not; with none left, only takenDifficulty is. A
  // request without an index arrives as 0 and is never offered.
  const isOffered = defender.stars ? difficulty > 0 && difficulty <= defender.stars : difficulty === takenDifficulty;
  if (!isOffered) player.refuse('据点星数已变更');
  // Foes and reward are fixed before the battle, by the stars that the defender has now.
  const { power, reward } = awardOf(defenders, defender, difficulty);
  const strike: Strike = { attackers, attacker, defenders, defender, difficulty };
  // The beginning tells one war from another when the battle ends.
  const { begin } = war.hours;
  // The table starts with the first buff at 0. Without a buff the index is -1, which finds nothing
  // and gives a gain of 0.
  const gain = GuildWarfareBaseConfig.gainbuff[wars.buffOf(defenders) - 1] ?? 0;
  const finish = (isWin: boolean) => {
    const { server } = player;
    const present = wars.presentWar(server);
    // It may be another war by now.
    if (present?.hours.begin !== begin) return;
    // A fight is used up at its end, whether won or lost.
    deedsOf(present, player.actor).fights++;
    tellOwn(player);
    // Pair and strike are those from the start of the battle, so a victory still counts for the
    // guild that the player has left meanwhile. It must be settled before the watchers are told,
    // or they would see the old stars.
    settle(pair, strike, isWin, server.time);
    tellStrikes(server, pair, [defender]);
  };
  enterDungeon(player, {
    type: FightType.GuildWar,
    instance: place.instance,
    scene: place.ground,
    foes: [wars.actorOf(player.server, defender)],
    strength: { own: 100 + gain, foes: power },
    end(_, isWin) {
      finish(isWin);
      return { rewards: isWin ? [...reward] : [] };
    },
  });
}

/**
 * The number alone decides, without chance: 5 % 4 is 1 and gives coins, 100,000 for the winners
 * and 50,000 for the others.
 */
const contents = (number: number, isWinner: boolean): RewardEntry => {
  const share = isWinner ? 2 : 1;
  const ingots = { type: 0, id: currency.yuanbao, count: 60 * share };
  const all = [ingots, coins(50_000 * share), item(200_018, 2 * share), item(1_001_001, 3 * share)];
  return all[number % all.length]!;
};

/**
 * There is one box for each member of the war. The keys of the opened ones come back as text,
 * hence the conversion.
 */
function tellBoxes(player: Player, { home }: Pair): void {
  const reclist = Object.entries(home.boxes).map(([index, reward]) => ({ index: Number(index), reward }));
  player.push('sc_guildbattle_box_list', { boxcnt: home.members.length, reclist });
}

function openBox(player: Player, index: number): void {
  const { war, pair } = refuseOutsiders(player);
  const { home, rivals } = pair;
  const own = deedsOf(war, player.actor);
  if (war.phase !== GuildWarState.GetBox) player.refuse('现在不能开启宝箱');
  // Boxes count from 1, so a 0 here can mean that he has opened none.
  if (own.box) player.refuse('你已开启过宝箱');
  if (index < 1 || index > home.members.length || home.boxes[index]) {
    // The client has turned the box over already, so it must be set right.
    tellBoxes(player, pair);
    player.refuse('宝箱已被开启');
  }
  // Adding the beginning of the war shifts the contents from box to box: four boxes in a row hold
  // four different things, and box 5 the same as box 1.
  const reward = contents(index + war.hours.begin, wars.hasWon(home, rivals));
  give(player, [reward]);
  // Both marks are needed: the first keeps the player from a second box, the next keeps others
  // from this one.
  own.box = index;
  home.boxes[index] = reward;
  tellOwn(player);
  // The player may not be watching, yet he needs the list; the set keeps him from getting it twice
  // if he is.
  for (const other of new Set([player, ...watchersOf(player.server, pair)])) tellBoxes(other, pair);
}

untakenByMember('联盟战宝箱', {
  cs_guildbattle_rec_box_reward: Array.from({ length: mostStrongholds }, (_, at) => ({ index: at + 1 })),
});

/** What the places of the ranking are worth comes by itself, at once or when the player is back. */
function reward(server: GameServer, war: War, pair: Pair): void {
  // Set first, so that the next tick does not pay this pair again.
  pair.isRewarded = true;
  const isWin = wars.hasWon(pair.home, pair.rivals);
  const bands = Object.values(GuildWarfareRecordawardConfig);
  for (const [at, { playerid }] of rankingOf(pair.home).entries()) {
    // Both ends of a band belong to it, and places count from 1.
    const band = bands.find((row) => row!.rewardwin[0] <= at + 1 && at + 1 <= row!.rewardwin[1]);
    // The actor is found by his id and not through his guild, so somebody who has left it is still
    // paid.
    const actor = server.world.findActor(playerid);
    // Bots have no account and get nothing, but they keep their place in the ranking. The mark on
    // the player holds for the whole war, even if he stands in the ranking of two guilds.
    if (!band || !actor?.account || deedsOf(war, actor).isRewarded) continue;
    deedsOf(war, actor).isRewarded = true;
    const text = `联盟战已结束，我盟${isWin ? '获胜' : '惜败'}，您的战绩排名为第${at + 1}名，奖励请查收。`;
    deliver(server, actor, { title: '联盟战奖励', text, rewards: isWin ? band.reward1 : band.reward2 });
  }
}

/** The war between guilds. Those of this server fight against guilds of bots. */
export const guildWar: Feature = {
  requests: {
    cs_guildbattle_open_ui(player) {
      watching.add(player);
      tellOwn(player);
      tellWar(player);
    },
    cs_guildbattle_close_ui(player) {
      watching.delete(player);
    },
    // The index of this request is the difficulty, that is, the number of stars to be taken.
    cs_guildbattle_fight: (player, { targetid = 0, index = 0 }) => fight(player, targetid, index),
    cs_guildbattle_get_player_detail(player, { targetid }) {
      const { pair } = warOf(player) ?? player.refuse('没有参赛资格');
      // The id may belong to either guild; one that is in neither gets no answer.
      for (const side of [pair.home, pair.rivals]) {
        const member = side.members.find(({ id }) => id === targetid);
        if (member) player.push('sc_guildbattle_player_detail', { defplayer: memberRecord(side, member) });
      }
    },
    cs_guildbattle_get_battle_list(player) {
      const { war, pair } = warOf(player) ?? {};
      const pairs = war ? wars.otherPairs(war) : [];
      // The player's own pair comes second in the list, or first when there are no others.
      if (pair) pairs.splice(1, 0, [pair.home, pair.rivals]);
      const battlelist = pairs.map(([one, other]) => ({ offguild: guildRecord(one), defguild: guildRecord(other) }));
      player.push('sc_guildbattle_battle_list', { battlelist });
    },
    cs_guildbattle_get_records(player, { rtype }) {
      const log = warOf(player)?.pair.log ?? [];
      // Any other type gets the whole log of the pair.
      const own = rtype === WarLog.own ? log.filter(({ ids }) => ids.includes(player.actor.id)) : log;
      player.push('sc_guildbattle_record_list', { recordlist: own.map(({ record }) => record) });
    },
    cs_guildbattle_get_rank_list(player) {
      const { pair } = warOf(player) ?? {};
      player.push('sc_guildbattle_rank_list', { ranklist: pair ? rankingOf(pair.home) : [] });
    },
    cs_guildbattle_get_box_list(player) {
      const { pair } = warOf(player) ?? {};
      if (pair) tellBoxes(player, pair);
    },
    cs_guildbattle_rec_box_reward: (player, { index = 0 }) => openBox(player, index),
  },

  enter: tellStatus,

  tick(server) {
    const war = wars.presentWar(server);
    for (const pair of Object.values(war?.pairs ?? {})) {
      // This goes on after Match too, so the last attacks of the bots are in before the ranking
      // below is paid.
      if (war!.phase >= GuildWarState.Match) tellStrikes(server, pair, strikeAll(war!, pair, server.time));
      if (war!.phase >= GuildWarState.GetBox && !pair.isRewarded) reward(server, war!, pair);
    }
    // Comes last, so that whoever hears of a new phase also gets the stars as they stand after
    // this tick's attacks.
    for (const player of server.playing) tellStatus(player);
  },
};
