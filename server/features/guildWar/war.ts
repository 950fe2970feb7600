import { GuildWarfareBaseConfig } from '../../../sample/tables/guildWar';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { GuildWarState } from '../../../src/guild/war/GuildWarModel';
import type { Sproto } from '../../../src/net/schema';
import { strangerWith } from '../../battle/strangers';
import type { GameServer } from '../../game/GameServer';
import { perServer, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { levelOf } from '../character';
import { guildOf } from '../guild/own';
import { powerOf } from '../strength';
import { hoursOf, phaseAt, type WarHours } from './hours';

export const stars = 3;
const mostStrongholds = 20;
const fewestRivals = 9;

/** What a member has done in a war, which is known by its beginning. */
const deeds = slice('guildWar', () => ({ war: 0, fights: 0, stars: 0, score: 0, box: 0, isRewarded: false }));

export interface Member {
  actor: Actor;
  power: number;
  /** Those that his stronghold still holds. */
  stars: number;
  /** Attacks that he has repelled. */
  defense: number;
}

export interface Side {
  id: number;
  serverId: number;
  name: string;
  rank: number;
  members: Member[];
  /** What was in the opened boxes. */
  boxes: Map<number, RewardEntry>;
}

/** A guild of this server with its opponent, and what has happened between them. */
export interface Pair {
  home: Side;
  rivals: Side;
  /** The last fights first, each with the ids of both. */
  log: { ids: readonly number[]; record: Sproto['guildbattle_record'] }[];
  /** Number of attacks by bots. */
  strikes: number;
  /** Everybody has got what his place in the ranking is worth. */
  isRewarded?: boolean;
}

export interface War {
  hours: WarHours;
  phase: GuildWarState;
  /** By the guild of this server. */
  pairs: Map<number, Pair>;
}

const wars = perServer((): { present?: War } => ({}));

/** What the actor has done in this war. */
export function deedsOf({ hours }: War, actor: Actor) {
  const own = deeds({ actor });
  if (own.war !== hours.begin) {
    Object.assign(own, { war: hours.begin, fights: 0, stars: 0, score: 0, box: 0, isRewarded: false });
  }
  return own;
}

export const fightsLeft = (war: War, actor: Actor): number =>
  GuildWarfareBaseConfig.challengetime - deedsOf(war, actor).fights;

const sum = (numbers: readonly number[]): number => numbers.reduce((total, one) => total + one, 0);

export const starsOf = (war: War, { members }: Side): number =>
  sum(members.map(({ actor }) => deedsOf(war, actor).stars));

/** Each stronghold that the guild has taken makes all of it stronger. */
export const buffOf = (enemy: Side): number =>
  Math.min(GuildWarfareBaseConfig.gainbuff.length, enemy.members.filter((member) => !member.stars).length);

/** More stars win, and where both have as many, more score. */
export function hasWon(war: War, side: Side, other: Side): boolean {
  const worth = (one: Side) => starsOf(war, one) * 1e6 + sum(one.members.map(({ actor }) => deedsOf(war, actor).score));
  return worth(side) > worth(other) || (worth(side) === worth(other) && side.id < other.id);
}

/** Guilds of other servers. */
const rivalGuilds = [
  '青龙会',
  '虎贲营',
  '汉室复兴同盟会',
  '江东',
  '铁骑',
  '龙骧军',
  '白马义从',
  '凤鸣岐山',
  '背水一战',
  '洛阳',
  '破阵子',
];
const rivalNames =
  '燕人张益德 常胜 白衣渡江 老当益壮黄汉升 铁索连环 鲁肃 江东碧眼儿 火烧连营 许仲康 草船借箭诸葛孔明 庞统 单刀赴会 七进七出 阿瞒 舌战群儒 伯符 锦马超 空城抚琴 徐晃 东风'.split(
    ' ',
  );
const [firstRival, firstServer] = [900_001, 2];

const rivalGuild = (number: number): Side => ({
  id: firstRival + number,
  serverId: firstServer + (number % 7),
  name: rivalGuilds[number % rivalGuilds.length]!,
  rank: 1 + ((3 * number) % (2 * rivalGuilds.length)),
  members: [],
  boxes: new Map(),
});

const defend = (actor: Actor): Member => ({ actor, power: powerOf(actor), stars, defense: 0 });

/** As many as the guild has, each about as strong as one of its members; against a small guild some weaker ones too. */
function findRivals(home: Side, number: number): Side {
  const own = [...home.members].sort((one, other) => other.power - one.power);
  const { power: best, actor } = own[0]!;
  const count = Math.max(fewestRivals, own.length);
  const members = Array.from({ length: count }, (_, at) => {
    const power = own[at]?.power ?? best * (1 - (0.6 * at) / count);
    const rival = strangerWith(power * (0.9 + 0.05 * (at % 4)), levelOf(actor), 100 * number + at);
    return defend({ ...rival, name: rivalNames[(at + 7 * number) % rivalNames.length]! });
  });
  return { ...rivalGuild(number), members };
}

const membersOf = ({ world }: GameServer, id: number): Actor[] =>
  world.saved.actors.filter((actor) => guildOf({ actor }).id === id);

/** Guilds with at least one player: those of bots alone do not fight. */
export const guildsAtWar = ({ world }: GameServer): number[] => {
  const ids = world.saved.actors.map((actor) => (actor.account ? guildOf({ actor }).id : 0));
  return [...new Set(ids)].filter(Boolean);
};

/** Updates the defenders: those who joined the guild since are added, those who left are removed. */
function muster(home: Side, actors: readonly Actor[]): void {
  const known = new Map(home.members.map((member) => [member.actor, member]));
  const members = actors.map((actor) => known.get(actor) ?? defend(actor));
  const isPlayed = ({ actor }: Member) => Number(actor.account !== '');
  members.sort((one, other) => isPlayed(other) - isPlayed(one) || other.power - one.power);
  home.members = members.slice(0, mostStrongholds);
}

/** The pair of a guild of this server. Its opponent is chosen when it is first asked for. */
export function pairOf(server: GameServer, war: War, id: number): Pair | undefined {
  const known = war.pairs.get(id);
  if (!id || (known && war.phase > GuildWarState.Match)) return known;
  const actors = membersOf(server, id);
  if (known) muster(known.home, actors);
  if (known || !actors.length) return known;
  const number = war.pairs.size;
  const { serverId } = actors[0]!;
  const home: Side = {
    ...rivalGuild(0),
    id,
    serverId,
    name: guildOf({ actor: actors[0]! }).name,
    rank: 2 + 2 * number,
  };
  muster(home, actors);
  const pair: Pair = { home, rivals: findRivals(home, number), log: [], strikes: 0 };
  war.pairs.set(id, pair);
  return pair;
}

/** Guilds of other servers that fight each other. */
export const otherPairs = ({ pairs }: War): [Side, Side][] =>
  Array.from({ length: 5 }, (_, at) => [rivalGuild(pairs.size + 2 * at), rivalGuild(pairs.size + 2 * at + 1)]);

/** The war that is on or comes next today. */
export function presentWar(server: GameServer): War | undefined {
  const kept = wars(server);
  const hours = hoursOf(server);
  if (!hours) return undefined;
  if (kept.present?.hours.begin !== hours.begin)
    kept.present = { hours, phase: GuildWarState.NoStart, pairs: new Map() };
  return Object.assign(kept.present!, { hours, phase: phaseAt(server.time, hours) });
}
