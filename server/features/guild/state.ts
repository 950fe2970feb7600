import { GuildLevelConfig } from '../../../sample/tables/guild';
import type { PushBody, PushName } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld, pushToAll } from '../../game/Player';
import { endTerms } from '../../game/terms';
import type { Actor } from '../../game/World';
import { guildOf } from './own';

/** Offices; the rights of each stand in `GuildConfig`. */
export const [plain, deputy, master] = [0, 1, 2] as const;

export interface Member {
  /** His role. */
  id: number;
  office: number;
  /** What he has done for the guild: altogether, and on a day of the server. */
  contribute: number;
  today: number;
  day: number;
}

/** A guild as it is kept: plain data. What single features keep of it lies in its slices. */
export interface Guild {
  readonly id: number;
  readonly serverId: number;
  name: string;
  level: number;
  fund: number;
  notice: string;
  /** 1 accepts everybody who has the power. */
  autoJoin: number;
  needPower: number;
  members: Member[];
  /** Roles that want to join. */
  applicants: number[];
  slices: Record<string, unknown>;
}

export const allGuilds = perWorld('guilds', (): Guild[] => []);

export const findGuild = (server: GameServer, id: number | undefined): Guild | undefined =>
  allGuilds(server).find((guild) => guild.id === id);

/** The guild of a player; nothing for one who has none. */
export const guildWith = (player: Player): Guild | undefined => findGuild(player.server, guildOf(player).id);

/** The same, for requests that only members may send: refuses others. */
export const guildFor = (player: Player): Guild => guildWith(player) ?? player.refuse('您还没有加入联盟');

export const memberIn = (guild: Guild, id: number | undefined): Member | undefined =>
  guild.members.find((member) => member.id === id);

export const officeOf = (player: Player): number => memberIn(guildFor(player), player.actor.id)?.office ?? plain;

export const mostMembers = ({ level }: Guild): number => GuildLevelConfig[level]?.people ?? 0;

export const actorsOf = (server: GameServer, guild: Guild): Actor[] =>
  guild.members.flatMap(({ id }) => server.world.findActor(id) ?? []);

/** Members who are in the game now. */
export const playersOf = (server: GameServer, guild: Guild): Player[] =>
  server.playing.filter(({ actor }) => memberIn(guild, actor.id));

export function tellMembers<Name extends PushName>(
  server: GameServer,
  guild: Guild,
  name: Name,
  body?: PushBody<Name>,
): void {
  pushToAll(playersOf(server, guild), name, body);
}

/** A feature's own part of a guild's state: plain data, made when it is first needed. */
export function guildSlice<T>(name: string, make: () => T): (guild: Guild) => T {
  return ({ slices }) => {
    slices[name] ??= make();
    return slices[name] as T;
  };
}

/** Like a slice, for what begins anew with each day of the server. */
export function dailyGuildSlice<T>(name: string, make: () => T): (server: GameServer, guild: Guild) => T {
  const kept = guildSlice(name, () => ({ day: 0, own: make() }));
  return (server, guild) => {
    const record = kept(guild);
    const { openDay: day } = server;
    if (record.day === day) return record.own;
    // Before it begins anew, members get what they have reached in it.
    if (!endTerms(server)) return make();
    return Object.assign(record, { day, own: make() }).own;
  };
}
