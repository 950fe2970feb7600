/*
 * Builds the messages about tournaments and sends those that concern a single player. The
 * functions ending in `News` return data for the caller to send, while the `tell` ones pick out
 * one player's own part and push it themselves. They read the contest without changing it; the
 * only state kept here is the balance last told to each player, by which `tellMoney` notices what
 * he earned or spent elsewhere.
 */
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { amountOf } from '../actor';
import { levelOf } from '../character';
import { lineOf } from '../generals/army';
import { type Contender, type Contest, isDecided, type Match, ranked } from './contest';
import { contestOf, fighterOf, seenOf, standing } from './leagues';

/** What clients are told of a tournament. */

const rankedPlaces = 50;

function describe(server: GameServer, contender: Contender): Sproto['warriors_player'] {
  // A player's name, level and generals are those of the moment; the power below is the one noted
  // in the contest, by which winners are drawn.
  const actor = fighterOf(server, contender);
  const list = lineOf(actor).map(({ petid: id, star, level }) => ({ id, star, level }));
  return { name: actor.name, level: levelOf(actor), power: contender.power, sex: actor.sex, list };
}

export function matchNews(server: GameServer, { contenders }: Contest, match: Match): Sproto['warriors_match'] {
  const { id: matchid, type, round, sides, winner, isOver } = match;
  const [owner, enemy] = sides.map((side) => describe(server, contenders[side]!));
  // The winner is drawn when the match is made, so 0 has to hide it until the fight is over.
  return { matchid, type, round, result: isOver ? winner : 0, owner, enemy };
}

const amounts = new WeakMap<Player, number>();

/** The player's standing, and what he can bet. */
export function tellInfo(player: Player): void {
  const contest = contestOf(player);
  // -1 for whoever does not take part; his rank and score are then sent as 0.
  const own = contest?.contenders.findIndex(({ actor }) => actor === player.actor.id) ?? -1;
  const isIn = contest && own >= 0;
  const money = amountOf(player, MoneyConst.ArenaKing);
  amounts.set(player, money);
  player.push('sc_warriors_info', {
    rank: isIn ? ranked(contest).indexOf(own) + 1 : 0,
    score: isIn ? contest.contenders[own]!.score : 0,
    money,
  });
}

/** He may earn and spend elsewhere what he bets here. */
export function tellMoney(player: Player): void {
  // Whoever has not been told a balance yet is left alone.
  if (amounts.has(player) && amounts.get(player) !== amountOf(player, MoneyConst.ArenaKing)) tellInfo(player);
}

/**
 * Sends his matches of all rounds so far, and an empty list if he has none.
 */
export function tellOwnMatches(player: Player, contest: Contest): void {
  const { server, actor } = player;
  const isOwn = ({ sides }: Match) => sides.some((side) => contest.contenders[side]!.actor === actor.id);
  const list = contest.matches.filter(isOwn).map((match) => matchNews(server, contest, match));
  player.push('sc_warriors_match_update', { list });
}

export function tellRound(player: Player, contest: Contest): void {
  const { isCross, type, round, readyTime, guessTime, fightTime, overTime, bets, offered } = contest;
  const own = bets.find(({ actor, match }) => actor === player.actor.id && match === offered);
  // In the pause after the fights the bet is still shown, but its gain is paid or lost by then,
  // hence 0.
  const bet = { bet: own?.side, gain: isDecided(contest) ? 0 : own?.gain };
  player.push('sc_warriors_round', { cross: isCross, type, round, readyTime, guessTime, fightTime, overTime, ...bet });
}

/** The match to bet on, or that there is none any more. */
export function offerNews(server: GameServer, contest: Contest): Sproto['sc_warriors_guess_update_request'] {
  // `newContest` draws and offers its first round before it returns, so there is a match to find.
  const match = contest.matches.find(({ id }) => id === contest.offered)!;
  return { ...matchNews(server, contest, match), odds: [...contest.odds], guess: !contest.isOver };
}

export function seatNews(server: GameServer, { seats, won, contenders }: Contest): Sproto['warriors_seat'][] {
  // The position in the list stands for the seat. During the qualifying rounds the list is empty.
  return seats.map((side, seat) => {
    const { name, sex } = seenOf(server, contenders[side]!);
    return { name, sex, round: won[seat] };
  });
}

export function rankNews(server: GameServer, contest: Contest | undefined): Sproto['warriors_rank'][] {
  if (!contest) return [];
  // Knockout fights add no points, so the scores stay as they were after the qualifying rounds.
  const best = ranked(contest).slice(0, rankedPlaces);
  return best.map((at) => {
    const { power, score } = contest.contenders[at]!;
    return { name: seenOf(server, contest.contenders[at]!).name, power, score };
  });
}

export function betNews(player: Player, contest: Contest | undefined): Sproto['warriors_match'][] {
  const own = contest?.bets.filter(({ actor }) => actor === player.actor.id) ?? [];
  return own.map(({ match, money }) => {
    const found = contest!.matches.find(({ id }) => id === match)!;
    return { ...matchNews(player.server, contest!, found), money };
  });
}

export function tellPlaces(player: Player): void {
  const { last: lastRank, best: maxRank, crossLast: crossLastRank, crossBest: crossMaxRank } = standing(player);
  player.push('sc_warriors_history_info', { lastRank, maxRank, crossLastRank, crossMaxRank });
}
