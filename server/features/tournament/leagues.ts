import { powerOfPlace } from '../../../sample/dungeons/arena';
import { XianDuMatchBaseConfig, XianDuMatchOutConfig } from '../../../sample/tables/tournament';
import { RoleShowType } from '../../../src/battle/constants/things';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Sproto } from '../../../src/net/schema';
import { rivalSeen, rivalWith } from '../../battle/rivals';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { give } from '../../goods/trade';
import { placed } from '../arena/standing';
import { sendMail } from '../mail/box';
import { powerOf } from '../strength';
import { lookOf } from '../wardrobe';
import { type Contender, type Contest, finalRanking } from './contest';

const { playernumber } = XianDuMatchBaseConfig;
/** Ids of guests from other servers, who are bots, begin here. */
const firstGuest = 800_000;
const [ownLeague, allServers] = [1, 2];

/** Each server has a league of its own, and there is one for all. */
const keyOf = (isCross: boolean, serverId: number): string => (isCross ? 'all' : String(serverId));

/** Somebody's server in this world. */
export type Home = Pick<Player, 'server' | 'serverId'>;

/** The tournament of each league that began last. */
const contests = perWorld('tournaments', (): Record<string, Contest> => ({}));
/** The best of the last one that came to its end. */
const peaks = perWorld('tournamentPeaks', (): Record<string, Sproto['warriors_peak'][]> => ({}));

/** Places of a player, in the server's own league and in that of all servers; 0 for none. */
export const standing = slice('tournament', () => ({ last: 0, best: 0, crossLast: 0, crossBest: 0 }));

export const contestIn = ({ server, serverId }: Home, isCross: boolean): Contest | undefined =>
  contests(server)[keyOf(isCross, serverId)];

/** The tournament that goes on for the player, or else the last one. */
export function contestOf(player: Home): Contest | undefined {
  const [own, all] = [contestIn(player, false), contestIn(player, true)];
  if (!own || !all) return own ?? all;
  if (own.isOver !== all.isOver) return own.isOver ? all : own;
  return own.startedAt > all.startedAt ? own : all;
}

export const leaguesOf = (server: GameServer) =>
  Object.entries(contests(server)).map(([key, contest]) => ({ contest, serverId: Number(key) || 0 }));

export function keep(server: GameServer, serverId: number, contest: Contest): void {
  contests(server)[keyOf(contest.isCross, serverId)] = contest;
}

export const audienceOf = (server: GameServer, { isCross }: Contest, serverId: number): Player[] =>
  server.playing.filter((player) => isCross || player.serverId === serverId);

const places = Array.from({ length: playernumber }, (_, at) => at + 1);
const guest = (place: number): Contender => {
  return { actor: 0, person: firstGuest + place, power: powerOfPlace(place), score: 0 };
};

export const serversOf = ({ world }: GameServer): number[] => [
  ...new Set(world.saved.actors.map(({ serverId }) => serverId)),
];

/** Whoever holds one of the first places of the arena. */
function bestOfArena(server: GameServer, serverId: number): Contender[] {
  const players = placed(server, serverId);
  return places.map((place) => {
    const actor = players.get(place);
    return { actor: actor?.id ?? 0, person: place, power: actor ? powerOf(actor) : powerOfPlace(place), score: 0 };
  });
}

/** The league of all servers has guests from those that are not in this world. */
export function invite(server: GameServer, isCross: boolean, serverId: number): Contender[] {
  if (!isCross) return bestOfArena(server, serverId);
  return [...serversOf(server).flatMap((id) => bestOfArena(server, id)), ...places.map(guest)];
}

/** With his generals; `seenOf` is cheaper. */
export const fighterOf = ({ world }: GameServer, { actor, person, power }: Contender): Actor =>
  (actor && world.findActor(actor)) || rivalWith(power, person);

export const seenOf = ({ world }: GameServer, { actor, person, power }: Contender): Actor =>
  (actor && world.findActor(actor)) || rivalSeen(power, person);

function peakOf(server: GameServer, contender: Contender): Sproto['warriors_peak'] {
  const actor = seenOf(server, contender);
  const { shows } = lookOf(actor);
  return {
    name: actor.name,
    power: contender.power,
    sex: actor.sex,
    outride: shows[RoleShowType.Ride],
    outtiannv: shows[RoleShowType.God],
    skin: shows[RoleShowType.Fashion],
  };
}

/** Before the first tournament of all servers, its ranking shows bots. */
export function bestOf({ server, serverId }: Home, isCross: boolean): Sproto['warriors_peak'][] {
  const known = peaks(server)[keyOf(isCross, serverId)];
  if (known || !isCross) return known ?? [];
  return places.slice(0, 32).map((place) => peakOf(server, guest(place)));
}

/** Stores the best players, whom clients can ask for until the next tournament has ended. */
export function remember(server: GameServer, contest: Contest, serverId: number): Contender[] {
  const ranking = finalRanking(contest);
  peaks(server)[keyOf(contest.isCross, serverId)] = ranking.map((contender) => peakOf(server, contender));
  return ranking;
}

/** Gives it at once if the player is online, even in a battle; otherwise by mail. */
export function payBack(server: GameServer, actor: Actor, goods: RewardEntry, text: string): void {
  const player = server.playerOf(actor);
  if (player) give(player, [goods]);
  else sendMail(server, actor, { title: '联赛竞猜', text, rewards: [goods] });
}

/** Players keep their places, and are rewarded for them. */
export function honour(server: GameServer, contest: Contest, serverId: number): void {
  const ranking = remember(server, contest, serverId);
  for (const contender of contest.contenders) {
    const actor = contender.actor ? server.world.findActor(contender.actor) : undefined;
    if (!actor) continue;
    const place = ranking.indexOf(contender) + 1;
    const own = standing({ actor });
    const best = (known: number) => (place && known ? Math.min(place, known) : place || known);
    if (contest.isCross) Object.assign(own, { crossLast: place, crossBest: best(own.crossBest) });
    else Object.assign(own, { last: place, best: best(own.best) });
    const type = contest.isCross ? allServers : ownLeague;
    const rows = Object.values(XianDuMatchOutConfig).filter((row) => row?.type === type);
    const worth = rows.find((row) => row!.rank[0] <= place && place <= row!.rank[1]);
    const text = `联赛已结束，您的最终排名为第${place}名，奖励请查收。`;
    if (worth) sendMail(server, actor, { title: '联赛排名奖励', text, rewards: worth.reward });
  }
}
