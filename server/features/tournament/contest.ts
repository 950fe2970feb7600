import { XianDuMatchBaseConfig } from '../../../sample/tables/tournament';
import { groups, wonFinal } from '../../../src/pvp/tournament/bracket';

/** A player or bot who takes part. */
export interface Contender {
  /** The role's id, 0 for bots, which are known by their number. */
  actor: number;
  person: number;
  power: number;
  score: number;
}

export const [qualifier, knockout] = [0, 1];
export const [ownerWins, enemyWins] = [1, 2];

export interface Match {
  id: number;
  type: number;
  round: number;
  /** Its number within the round. */
  place: number;
  /** Owner and enemy, by their places in the list of contenders. */
  sides: readonly [owner: number, enemy: number];
  /** Decided at the beginning, but sent only when the round is over. */
  winner: number;
  isOver: boolean;
}

export interface Bet {
  actor: number;
  match: number;
  side: number;
  money: number;
  gain: number;
}

/** Plain data: a tournament goes on after a restart of the server. */
export interface Contest {
  isCross: boolean;
  /** Server seconds. */
  startedAt: number;
  /** Seconds of its shortest phase. */
  pace: number;
  isOver: boolean;
  contenders: Contender[];
  /** Who has which seat of the knockout, and how many rounds he has won there. */
  seats: number[];
  won: number[];
  matches: Match[];
  bets: Bet[];
  type: number;
  round: number;
  readyTime: number;
  guessTime: number;
  fightTime: number;
  overTime: number;
  /** The match to bet on, with the odds in hundredths. */
  offered: number;
  odds: readonly [owner: number, enemy: number];
}

const qualifiers = 3;
const seatCount = groups.flat().length;
/** The part of the stakes that is paid out, in percent. */
const payout = 95;
const leastOdds = 105;

/** Lengths of the phases of a round, in units of `pace`. */
const [readyPhase, guessPhase, fightPhase] = [1, 2, 2];
const pause = 4;
export const lengthOf = (pace: number): number =>
  (qualifiers + wonFinal) * ((readyPhase + guessPhase + fightPhase) * pace + pause);

const chanceOf = (own: number, enemy: number): number => own ** 3 / (own ** 3 + enemy ** 3);

export function newContest(isCross: boolean, contenders: Contender[], pace: number, now: number): Contest {
  const contest: Contest = {
    isCross,
    startedAt: now,
    pace,
    isOver: false,
    contenders,
    seats: [],
    won: [],
    matches: [],
    bets: [],
    type: qualifier,
    round: 0,
    readyTime: 0,
    guessTime: 0,
    fightTime: 0,
    overTime: 0,
    offered: 0,
    odds: [0, 0],
  };
  nextRound(contest, now);
  return contest;
}

/** Contenders by points, as their places in the list. */
export function ranked({ contenders }: Contest): number[] {
  const order = contenders.map((_, at) => at);
  return order.sort((one, other) => {
    const [first, second] = [contenders[one]!, contenders[other]!];
    return second.score - first.score || second.power - first.power;
  });
}

/** The seats of a knockout round, in the order in which they meet. */
const seatsOf = ({ seats, won }: Contest, round: number): number[] =>
  groups
    .flat()
    .filter((seat) => won[seat - 1] === round - 1)
    .map((seat) => seats[seat - 1]!);

function meet(contest: Contest, order: readonly number[]): void {
  const { contenders, matches, type, round } = contest;
  for (let at = 0; at + 1 < order.length; at += 2) {
    const sides = [order[at]!, order[at + 1]!] as const;
    const [own, enemy] = sides.map((side) => contenders[side]!.power);
    const winner = Math.random() < chanceOf(own!, enemy!) ? ownerWins : enemyWins;
    matches.push({ id: matches.length + 1, type, round, place: at / 2 + 1, sides, winner, isOver: false });
  }
}

const matchesOfRound = ({ matches, type, round }: Contest): Match[] =>
  matches.filter((match) => match.type === type && match.round === round);

/** Bets go on the match whose end is the least certain. */
function offer(contest: Contest): void {
  const chances = matchesOfRound(contest).map(({ id, sides }) => {
    const [own, enemy] = sides.map((side) => contest.contenders[side]!.power);
    return { id, chance: chanceOf(own!, enemy!) };
  });
  const [{ id, chance }] = chances.sort((one, other) => Math.abs(one.chance - 0.5) - Math.abs(other.chance - 0.5)) as [
    (typeof chances)[number],
  ];
  const oddsFor = (share: number) => Math.max(leastOdds, Math.round(payout / share));
  contest.offered = id;
  contest.odds = [oddsFor(chance), oddsFor(1 - chance)];
}

/** Players of about the same score meet first; the best of them take the seats of the knockout. */
export function nextRound(contest: Contest, now: number): void {
  const { pace } = contest;
  contest.round++;
  if (contest.type === qualifier && contest.round > qualifiers) {
    contest.seats = ranked(contest).slice(0, seatCount);
    contest.won = contest.seats.map(() => 0);
    contest.type = knockout;
    contest.round = 1;
  }
  meet(contest, contest.type === knockout ? seatsOf(contest, contest.round) : ranked(contest));
  offer(contest);
  contest.readyTime = now + readyPhase * pace;
  contest.guessTime = contest.readyTime + guessPhase * pace;
  contest.fightTime = contest.guessTime + fightPhase * pace;
  contest.overTime = contest.fightTime + pause;
}

export const isDecided = (contest: Contest): boolean => matchesOfRound(contest).every(({ isOver }) => isOver);
export const isLastRound = ({ type, round }: Contest): boolean => type === knockout && round === wonFinal;

/** Ends the fights of the round. */
export function decide(contest: Contest): void {
  for (const match of matchesOfRound(contest)) {
    const winner = match.sides[match.winner - 1]!;
    match.isOver = true;
    if (contest.type === knockout) contest.won[contest.seats.indexOf(winner)]!++;
    else contest.contenders[winner]!.score += XianDuMatchBaseConfig.winpoints;
  }
}

/** Those who had a seat in the knockout, the champion first. */
export function finalRanking({ seats, won, contenders }: Contest): Contender[] {
  const order = seats.map((side, seat) => ({ contender: contenders[side]!, rounds: won[seat]! }));
  order.sort((one, other) => other.rounds - one.rounds || other.contender.power - one.contender.power);
  return order.map(({ contender }) => contender);
}
