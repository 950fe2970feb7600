import { GuildWarfareChallengeawardConfig } from '../../../sample/tables/guildWar';
import type { WarDifficulty } from '../../../src/guild/war/tables';
import { type Member, type Pair, type Side, stars, starsOf, type War } from './war';

const lastRank = 20;
const mostRecords = 60;

/** A member's place among the strongholds, as everybody sees them: by their ids. */
const rankOf = ({ members }: Side, { id }: Member): number => 1 + members.filter((other) => other.id < id).length;

/** What an attack on a stronghold asks for and is worth. */
export const awardOf = (side: Side, member: Member, difficulty: number): WarDifficulty =>
  GuildWarfareChallengeawardConfig[Math.min(lastRank, rankOf(side, member))]![difficulty - 1]!;

export interface Strike {
  attackers: Side;
  attacker: Member;
  defenders: Side;
  defender: Member;
  difficulty: number;
}

/** Counts an attack that is over. Others may have taken stars of the stronghold meanwhile. */
export function settle(pair: Pair, strike: Strike, isWin: boolean, time: number): void {
  const { attackers, attacker, defenders, defender, difficulty } = strike;
  const won = isWin ? Math.min(difficulty, defender.stars) : 0;
  const score = isWin ? awardOf(defenders, defender, difficulty).record : 0;
  attacker.taken += won;
  attacker.score += score;
  defender.stars -= won;
  if (!isWin) defender.defense++;
  // He may have left his guild while he fought.
  if (!attackers.members.includes(attacker)) attackers.members.push(attacker);
  const record = {
    recordtime: time,
    offguildid: attackers.id,
    offserverid: attackers.serverId,
    offname: attacker.name,
    offguildname: attackers.name,
    defserverid: defenders.serverId,
    defname: defender.name,
    iswin: isWin,
    winstar: won,
    offstar: starsOf(attackers),
    winscore: score,
  };
  pair.log.unshift({ ids: [attacker.id, defender.id], record });
  pair.log.splice(mostRecords);
}

/** Lets the bots attack once each, in turn and spread over the war. They leave enough to the players. */
export function strikeAll({ hours }: War, pair: Pair, now: number): Member[] {
  const { begin, fightEnd } = hours;
  const sides = [pair.rivals, pair.home] as const;
  const strikers = sides.map(({ members }) => members.filter(({ isPlayed }) => !isPlayed));
  const total = 2 * Math.min(strikers[0]!.length, Math.max(...strikers.map(({ length }) => length)));
  const due = Math.floor((total * (Math.min(now, fightEnd) - begin)) / (fightEnd - begin));
  const struck: Member[] = [];
  while (pair.strikes < due) {
    const number = pair.strikes++;
    const at = number % 2;
    const [attackers, defenders] = [sides[at]!, sides[1 - at]!];
    const attacker = strikers[at]![Math.floor(number / 2)];
    const targets = defenders.members.filter((member) => member.stars);
    const defender = targets[(5 * number) % targets.length];
    if (!attacker || !defender) continue;
    const difficulty = Math.min(defender.stars, 1 + (number % stars));
    const { power } = awardOf(defenders, defender, difficulty);
    const isWin = attacker.power > (defender.power * power) / 100;
    const time = Math.round(begin + ((number + 1) / total) * (fightEnd - begin));
    settle(pair, { attackers, attacker, defenders, defender, difficulty }, isWin, time);
    struck.push(defender);
  }
  return struck;
}
