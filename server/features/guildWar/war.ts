import { GuildWarfareBaseConfig } from '../../../sample/tables/guildWar';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { GuildWarState } from '../../../src/guild/war/GuildWarModel';
import type { Sproto } from '../../../src/net/schema';
import { isFought } from '../../battle/hall';
import { firstId, strangerWith } from '../../battle/strangers';
import type { GameServer } from '../../game/GameServer';
import { perWorld, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { levelOf } from '../character';
import { guildOf } from '../guild/own';
import { powerOf } from '../strength';
import { hoursOf, phaseAt, type WarHours } from './hours';

export const stars = 3;
export const mostStrongholds = 20;
const fewestRivals = 9;

const noDeeds = { fights: 0, box: 0, isRewarded: false };
/** What a player has used of a war, which is known by its beginning. */
const deeds = slice('guildWar', () => ({ war: 0, ...noDeeds }));

/** Somebody with his stronghold. */
export interface Member {
  id: number;
  name: string;
  sex: number;
  level: number;
  isPlayed: boolean;
  power: number;
  /** Those that his stronghold still holds. */
  stars: number;
  /** Attacks that he has repelled. */
  defense: number;
  /** Stars that he has taken, and his score for that. */
  taken: number;
  score: number;
}

export interface Side {
  id: number;
  serverId: number;
  name: string;
  rank: number;
  members: Member[];
  /** What was in the opened boxes. */
  boxes: Record<number, RewardEntry>;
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
  pairs: Record<number, Pair>;
}

const wars = perWorld('guildWar', (): { present?: War } => ({}));

export function deedsOf({ hours }: War, actor: Actor) {
  const own = deeds({ actor });
  if (own.war !== hours.begin) Object.assign(own, { war: hours.begin, ...noDeeds });
  return own;
}

export const fightsLeft = (war: War, actor: Actor): number =>
  GuildWarfareBaseConfig.challengetime - deedsOf(war, actor).fights;

const sum = (numbers: readonly number[]): number => numbers.reduce((total, one) => total + one, 0);

export const starsOf = ({ members }: Side): number => sum(members.map(({ taken }) => taken));

/** Each stronghold that the guild has taken makes all of it stronger. */
export const buffOf = (enemy: Side): number =>
  Math.min(GuildWarfareBaseConfig.gainbuff.length, enemy.members.filter((member) => !member.stars).length);

/** More stars win, and where both have as many, more score. */
export function hasWon(side: Side, other: Side): boolean {
  const worth = (one: Side) => starsOf(one) * 1e6 + sum(one.members.map(({ score }) => score));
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
  boxes: {},
});

const nameOf = (actor: Actor) => ({ name: actor.name, sex: actor.sex, level: levelOf(actor) });

function defend(actor: Actor): Member {
  const { id, account } = actor;
  const begun = { stars, defense: 0, taken: 0, score: 0 };
  return { id, ...nameOf(actor), isPlayed: account !== '', power: powerOf(actor), ...begun };
}

/** The generals of a member: those of other servers are always the same. */
export const actorOf = ({ world }: GameServer, { id, name, power, level }: Member): Actor =>
  world.findActor(id) ?? { ...strangerWith(power, level, id - firstId), name };

/** As many as the guild has, each about as strong as one of its members; against a small guild some weaker ones too. */
function findRivals(home: Side, number: number): Side {
  const own = [...home.members].sort((one, other) => other.power - one.power);
  const { power: best, level } = own[0]!;
  const count = Math.max(fewestRivals, own.length);
  const members = Array.from({ length: count }, (_, at) => {
    const power = own[at]?.power ?? best * (1 - (0.6 * at) / count);
    const rival = strangerWith(power * (0.9 + 0.05 * (at % 4)), level, 100 * number + at);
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

/** Updates the defenders: who has joined since is added, and who has left is removed unless he has won something. */
function muster(home: Side, actors: readonly Actor[]): void {
  const known = new Map(home.members.map((member) => [member.id, member]));
  const members = actors.map((actor) => Object.assign(known.get(actor.id) ?? defend(actor), nameOf(actor)));
  members.sort((one, other) => Number(other.isPlayed) - Number(one.isPlayed) || other.power - one.power);
  const present = members.slice(0, mostStrongholds);
  home.members = [...present, ...home.members.filter((member) => member.score && !present.includes(member))];
}

/** The pair of a guild of this server. Its opponent is chosen when it is first asked for. */
export function pairOf(server: GameServer, war: War, id: number): Pair | undefined {
  const known = war.pairs[id];
  if (!id || (known && war.phase > GuildWarState.Match)) return known;
  const actors = membersOf(server, id);
  if (known) muster(known.home, actors);
  if (known || !actors.length) return known;
  const number = Object.keys(war.pairs).length;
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
  war.pairs[id] = pair;
  return pair;
}

/** Guilds of other servers that fight each other. */
export function otherPairs({ pairs }: War): [Side, Side][] {
  const first = Object.keys(pairs).length;
  return Array.from({ length: 5 }, (_, at) => [rivalGuild(first + 2 * at), rivalGuild(first + 2 * at + 1)]);
}

/** The war that is on or comes next today, also for whoever still has the day before. */
export function presentWar({ present: server }: GameServer): War | undefined {
  const kept = wars(server);
  const hours = hoursOf(server);
  if (!hours) return undefined;
  if (kept.present?.hours.begin !== hours.begin) kept.present = { hours, phase: GuildWarState.NoStart, pairs: {} };
  const present = kept.present!;
  const phase = phaseAt(server.time, hours);
  // The last fights are counted before the boxes come.
  const goesOn =
    phase === GuildWarState.GetBox && present.phase === GuildWarState.Match && isFought(server, FightType.GuildWar);
  return Object.assign(present, { hours, phase: goesOn ? GuildWarState.Match : phase });
}
