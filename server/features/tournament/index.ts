/*
 * Runs the tournaments of a server and answers what players ask about them. A contest is plain
 * data that `start` stores under its league; each tick may begin one by the calendar and then
 * moves the stored ones on, through `settle` when the fights end and `nextRound` or `finish` after
 * the pause. Requests for bets and battles look up the same contest and compare its times with the
 * clock, so phases need no timers. A winner is drawn when a match is made, and neither bets nor a
 * watched battle change it.
 */
import { tournament as place } from '../../../sample/dungeons/tournament';
import { XianDuMatchBaseConfig as calendar } from '../../../sample/tables/tournament';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { FightType } from '../../../src/battle/constants/FightType';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { gainOf, isBettingTime } from '../../../src/pvp/tournament/betting';
import { leagueStart } from '../../../src/pvp/tournament/calendar';
import { enterDungeon } from '../../battle/dungeon';
import type { Feature, RequestBody } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { pay } from '../../goods/trade';
import { setMoney } from '../actor';
import { standing as arenaStanding } from '../arena/standing';
import { isOpen, refuseLocked } from '../functions';
import { announce, eventOf } from '../schedule';
import {
  type Contest,
  decide,
  isDecided,
  isLastRound,
  knockout,
  lengthOf,
  newContest,
  nextRound,
  ownerWins,
  qualifier,
} from './contest';
import {
  audienceOf,
  bestOf,
  contestIn,
  contestOf,
  fighterOf,
  honour,
  invite,
  keep,
  leaguesOf,
  payBack,
  remember,
  serversOf,
  standing,
} from './leagues';
import {
  betNews,
  matchNews,
  offerNews,
  rankNews,
  seatNews,
  tellInfo,
  tellMoney,
  tellOwnMatches,
  tellPlaces,
  tellRound,
} from './news';

/** Seconds of the shortest phase of a round, and how long before a tournament everybody is told. */
const usualPace = 40;
const notice = 1800;
/** Seconds after which a missed tournament is not made up for. */
const patience = 3600;
const battleTime = 60;
/** Seconds by which a request for the battle may come early: clients ask only once, by their own clocks. */
const ahead = 3;
const [idle, running] = [0, 1];
const merit = (count: number) => ({ type: 0, id: MoneyConst.ArenaKing, count });

// The course of a tournament

function tellState(players: readonly Player[], server: GameServer, contest: Contest): void {
  const [offer, list] = [offerNews(server, contest), seatNews(server, contest)];
  for (const player of players) {
    if (!contest.isOver) tellRound(player, contest);
    tellInfo(player);
    tellOwnMatches(player, contest);
    player.push('sc_warriors_guess_update', offer);
    player.push('sc_warriors_knockout_list', { list });
  }
}

function start(server: GameServer, isCross: boolean, serverId: number, pace: number): Contest {
  const contest = newContest(isCross, invite(server, isCross, serverId), pace, server.time);
  // Must come before `tellState`: `tellInfo` looks the contest up by league and would otherwise
  // report the previous one, or none.
  keep(server, serverId, contest);
  // The end is an estimate: 8 rounds of 5 * 40 + 4 seconds make 1632 at the usual pace, and late
  // ticks add to it.
  announce(server, ActNoticeType.vlws, server.time, server.time + lengthOf(pace));
  const players = audienceOf(server, contest, serverId);
  for (const player of players) player.push('sc_warriors_status', { status: running });
  tellState(players, server, contest);
  return contest;
}

/** Bets on the winner are paid, also to whoever is away. */
function payBets(server: GameServer, contest: Contest, players: readonly Player[]): void {
  const { winner } = contest.matches.find(({ id }) => id === contest.offered)!;
  for (const { actor, match, side, gain } of contest.bets) {
    // Bets of earlier rounds stay in the list and were settled in their own round. Match ids run
    // on through the whole contest, so the rounds do not mix.
    if (match !== contest.offered) continue;
    const owner = server.world.findActor(actor);
    // The gain was fixed when the bet was placed and includes the stake, which `bet` had taken
    // away.
    if (owner && side === winner) payBack(server, owner, merit(gain), '恭喜您猜中了胜者，奖励请查收。');
    players.find((player) => player.actor === owner)?.push('sc_warriors_pk_result', { result: winner });
  }
}

function settle(server: GameServer, contest: Contest, serverId: number): void {
  const players = audienceOf(server, contest, serverId);
  // Comes first: until the matches are over, `matchNews` hides the winner, and the points sent by
  // `tellInfo` would lack this round.
  decide(contest);
  payBets(server, contest, players);
  const [offer, list] = [offerNews(server, contest), seatNews(server, contest)];
  for (const player of players) {
    player.push('sc_warriors_guess_update', offer);
    player.push('sc_warriors_knockout_list', { list });
    tellOwnMatches(player, contest);
    tellInfo(player);
  }
}

function finish(server: GameServer, contest: Contest, serverId: number): void {
  // Set before the news is built, as `offerNews` derives from it that betting is closed.
  contest.isOver = true;
  // Fills the ranking that `bestOf` reads and the places that `tellPlaces` sends, so both have to
  // follow.
  honour(server, contest, serverId);
  const top = bestOf({ server, serverId }, contest.isCross).slice(0, 3);
  const offer = offerNews(server, contest);
  for (const player of audienceOf(server, contest, serverId)) {
    player.push('sc_warriors_status', { status: idle });
    // There is no round any more.
    player.push('sc_warriors_round', { cross: contest.isCross, type: knockout });
    player.push('sc_warriors_guess_update', offer);
    tellPlaces(player);
    const list = top.map(({ name, sex }) => ({ name, sex }));
    if (isOpen(player, place.function)) player.push('sc_warriors_final_top', { list });
  }
}

/**
 * Up to the end of the fights a tick has nothing to do here. With a pace of 10, a round is settled
 * after 50 seconds and left after 54.
 */
function advance(server: GameServer, contest: Contest, serverId: number): void {
  if (contest.isOver || server.time < contest.fightTime) return;
  // Once settled, the round counts as decided, which keeps points and gains from being given again
  // at each tick of the pause.
  if (!isDecided(contest)) settle(server, contest, serverId);
  if (server.time < contest.overTime) return;
  if (isLastRound(contest)) finish(server, contest, serverId);
  else {
    // Counted from now, not from `overTime`: after a standstill of the server the next round still
    // has its full phases.
    nextRound(contest, server.time);
    tellState(audienceOf(server, contest, serverId), server, contest);
  }
}

/** Stakes that nobody has won or lost yet go back. */
function abandon(server: GameServer, contest: Contest | undefined): void {
  if (!contest || contest.isOver) return;
  contest.isOver = true;
  if (isDecided(contest)) return;
  for (const { actor, match, money } of contest.bets) {
    // Bets on earlier matches are settled; only those on the offered one are still open.
    const owner = match === contest.offered ? server.world.findActor(actor) : undefined;
    if (owner) payBack(server, owner, merit(money), '比赛已取消，竞猜的王者积分如数奉还。');
  }
}

/** The leagues play on their days. */
function keepCalendar(server: GameServer): void {
  for (const serverId of serversOf(server)) {
    for (const isCross of [false, true]) {
      const begin = leagueStart(isCross, server.milliseconds, server.openDay, calendar) / 1000;
      const wait = begin - server.time;
      const home = { server, serverId };
      // Where both play on one evening, one waits for the other.
      const isFree = contestOf(home)?.isOver !== false;
      // An event that already starts at `begin` or later holds back a second announcement on the
      // next tick.
      if (wait > 0 && wait <= notice && (eventOf(server, ActNoticeType.vlws)?.starttime ?? 0) < begin) {
        announce(server, ActNoticeType.vlws, begin, begin + lengthOf(usualPace));
      } else if (isFree && wait <= 0 && wait > -patience && (contestIn(home, isCross)?.startedAt ?? 0) < begin) {
        // Its `startedAt` is now at least `begin`, so the same evening is not played twice. The
        // league of all servers has one entry, so the other servers in the loop find it begun,
        // too. A league that waits about 1632 seconds for the other is still within `patience`.
        start(server, isCross, serverId, usualPace);
      }
    }
  }
}

// What players do

/** The running tournament. Refuses a client that still shows the other league. */
function runningContest(player: Player, isCross = false): Contest {
  refuseLocked(player, place.function);
  const contest = contestOf(player);
  if (!contest || contest.isOver || contest.isCross !== isCross) return player.refuse('赛事未开启');
  return contest;
}

function bet(player: Player, { matchid, target = 0, money = 0, cross }: RequestBody<'cs_warriors_guess'> & object) {
  const contest = runningContest(player, cross);
  const { offered, odds, bets, readyTime, guessTime } = contest;
  const { id } = player.actor;
  if (!isBettingTime(player.server.time, readyTime, guessTime)) player.refuse('不在竞猜阶段');
  if (matchid !== offered) player.refuse('竞猜场次已变更');
  // `target` counts from 0, so 2 finds no odds and is refused.
  const rate = odds[target] ?? player.refuse('请选择押注的一方');
  if (bets.some(({ actor, match }) => actor === id && match === offered)) player.refuse('本轮已押注');
  if (money <= 0) player.refuse('押注数量需大于0');
  // Refuses if he has too little. It follows the other checks, so that a bet they refuse costs
  // nothing, and precedes the record, so that no unpaid bet is kept.
  pay(player, [merit(money)]);
  // Sides count from 1 like `winner`. At even chances the odds are 95 / 0.5 = 190, so a stake of
  // 300 gains 570.
  bets.push({ actor: id, match: offered, side: target + 1, money, gain: gainOf(money, rate) });
  tellInfo(player);
  player.push('sc_warriors_guess_list', { list: betNews(player, contest) });
  return { accepted: true };
}

/**
 * The player leads the owner's generals in a match that is decided already: the winner is so strong that he most likely
 * wins here, too.
 */
function watch(player: Player, { matchid, cross }: RequestBody<'cs_warriors_fight'> & object): void {
  const { server } = player;
  const contest = runningContest(player, cross);
  const { guessTime, fightTime, offered, contenders } = contest;
  const match = contest.matches.find(({ id }) => id === matchid && id === offered);
  if (!match || server.time < guessTime - ahead || server.time > fightTime) player.refuse('不在战斗阶段');
  const [owner, enemy] = match.sides.map((side) => fighterOf(server, contenders[side]!));
  const [strong, weak] = [160, 60];
  const ownerIsBetter = match.winner === ownerWins;
  enterDungeon(player, {
    type: FightType.Qualifying,
    instance: place.instance,
    seconds: battleTime,
    foes: [enemy!],
    // A copy, so that the id of the watching player does not get into the owner's own data.
    leader: () => ({ ...owner!, id: player.actor.id }),
    strength: ownerIsBetter ? { own: strong, foes: weak } : { own: weak, foes: strong },
    // Nothing is reported back: bets and points go by `match.winner`, however this battle ends.
    end: () => ({}),
  });
}

/** A knockout tournament among the best players of the arena, with bets on one match of each round. */
export const tournament: Feature = {
  requests: {
    cs_warriors_fight: watch,
    // `id` is the place within the round here, not the id of the match, and goes back to the
    // client unchanged. Finished contests can be asked for, too, until the next one of their
    // league replaces them.
    cs_warriors_query(player, { cross = false, id, round }) {
      const contest = contestIn(player, cross);
      const match = contest?.matches.find((one) => one.type === knockout && one.round === round && one.place === id);
      if (!contest || !match) return player.refuse('暂无对阵信息');
      player.push('sc_warriors_knockout_detail', { ...matchNews(player.server, contest, match), id });
    },
    cs_warriors_rank(player, { cross = false }) {
      player.push('sc_warriors_rank', { list: rankNews(player.server, contestIn(player, cross)) });
    },
    cs_warriors_guess: bet,
    cs_warriors_get_guess(player, { cross = false }) {
      player.push('sc_warriors_guess_list', { list: betNews(player, contestIn(player, cross)) });
    },
    cs_warriors_last_rank(player, { cross = false }) {
      player.push('sc_warriors_last_rank', { cross, list: bestOf(player, cross) });
    },
  },

  enter(player) {
    const contest = contestOf(player);
    tellPlaces(player);
    player.push('sc_warriors_status', { status: contest && !contest.isOver ? running : idle });
    if (contest) tellState([player], player.server, contest);
    else tellInfo(player);
  },

  answered: tellMoney,

  tick(server) {
    // Contests begun by command go on without the timetable.
    if (server.options.timetable) keepCalendar(server);
    for (const { contest, serverId } of leaguesOf(server)) advance(server, contest, serverId);
  },

  /** After an earlier tournament, the present one has reached the last sixteen and waits there for bets. */
  veteran(player) {
    const { server, serverId } = player;
    setMoney(player, MoneyConst.ArenaKing, 3420);
    arenaStanding(player).place = 14;
    Object.assign(standing(player), { last: 9, best: 3, crossLast: 0, crossBest: 27 });
    const earlier = newContest(false, invite(server, false, serverId), usualPace, server.time);
    // The loop stops in front of the final, which is therefore decided after it.
    for (; !isLastRound(earlier); nextRound(earlier, server.time)) decide(earlier);
    decide(earlier);
    remember(server, earlier, serverId);

    const hours = 3600;
    const contest = start(server, false, serverId, hours);
    // Plays three qualifying rounds and the first of the knockout, which leaves 16 of 32 seats.
    while (contest.type === qualifier || contest.round < 2) {
      const money = 100 * (contest.bets.length + 1);
      // Entered without `pay`, so the balance set above stays; the stakes are 100, 200, 300 and
      // 400.
      contest.bets.push({ actor: player.actor.id, match: contest.offered, side: 1, money, gain: 2 * money });
      decide(contest);
      // Dated back by the ready phase and one second, so that bets are open for nearly two hours.
      nextRound(contest, server.time - hours - 1);
    }
    tellState([player], server, contest);
  },

  commands: {
    /** Begins one now instead of any other, 1 for that of all servers, with so many seconds for its shortest phase: `tournament 0 10`. */
    tournament(player, isCross = 0, pace = 10) {
      // Otherwise a running contest of the other league would go on beside the new one.
      abandon(player.server, contestOf(player));
      start(player.server, isCross > 0, player.serverId, Math.max(1, pace));
    },
  },
};
