import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { amountOf } from '../actor';
import { type Claims, untaken } from '../mail/rest';
import { describe, describeMember, describePerson } from './describe';
import { happened, note, tellHistory } from './history';
import { guildOf } from './own';
import {
  allGuilds,
  deputy,
  type Guild,
  guildFor,
  master,
  memberIn,
  mostMembers,
  plain,
  playersOf,
  tellMembers,
} from './state';

/** The player's own place in the guild. */
export function tellPlace(player: Player): void {
  const { office = plain, contribute = 0 } = memberIn(guildFor(player), player.actor.id) ?? {};
  player.push('sc_guild_playerinfo', {
    office,
    curcontribute: amountOf(player, MoneyConst.GuildContrib),
    contribute,
  });
}

export const tellGuild = (player: Player, guild: Guild): void =>
  player.push('sc_guild_info', describe(player.server, guild));

export const membersOf = (server: GameServer, guild: Guild) => ({
  members: guild.members.map((member) => describeMember(server, member)),
});

/** Who waits to be accepted. */
export function tellApplicants(player: Player, guild: Guild): void {
  const { server } = player;
  const applicants = guild.applicants.flatMap((id) => server.world.findActor(id) ?? []);
  player.push('sc_guild_apply', { applyinfo: applicants.map((actor) => describePerson(server, actor)) });
}

/** Officers who may accept applicants, except for the one who has just done so. */
export function tellOfficers(server: GameServer, guild: Guild, but?: Player): void {
  for (const player of playersOf(server, guild)) {
    if (player !== but && memberIn(guild, player.actor.id)!.office !== plain) tellApplicants(player, guild);
  }
}

/** Somebody has applied: those who decide ask for the list. */
export function announceApplicant(server: GameServer, guild: Guild): void {
  for (const player of playersOf(server, guild)) {
    if (memberIn(guild, player.actor.id)!.office !== plain) player.push('sc_guild_join_info');
  }
}

/** Clients must learn of the change before anything else, since it closes all windows of the old guild. */
function change(server: GameServer, actor: Actor, guild?: Guild): void {
  const own = { id: guild?.id ?? 0, name: guild?.name ?? '' };
  Object.assign(guildOf({ actor }), own);
  server.playerOf(actor)?.push('player_guild_change', { guildID: own.id, guildName: own.name });
}

/** A guild without members yet. */
export function addGuild({ server, serverId }: Player, name: string, level: number): Guild {
  const id = server.world.nextId();
  const notice = '欢迎加入联盟，共创大业！';
  const open = { autoJoin: 0, needPower: 0, members: [], applicants: [] };
  const guild: Guild = { id, serverId, name, level, fund: 0, notice, ...open, slices: {} };
  allGuilds(server).push(guild);
  return guild;
}

const partings: ReturnType<typeof untaken>[] = [];

/** Like `untaken`, for what only members can take: whoever leaves the guild gets it at once. */
export function untakenByMember(what: string, claims: Claims): ReturnType<typeof untaken> {
  const send = untaken(what, claims);
  partings.push(send);
  return send;
}

const followers: ((player: Player) => void)[] = [];

/** Registers what else a player must be sent when he has joined a guild or left it. */
export const onGuildChange = (tell: (player: Player) => void): void => void followers.push(tell);

/** Takes somebody in. All his other applications are over. */
export function join(server: GameServer, guild: Guild, actor: Actor, office: number = plain): void {
  for (const other of allGuilds(server)) other.applicants = other.applicants.filter((id) => id !== actor.id);
  // He reads of it himself in the history that he is told below.
  note(server, guild, happened.joined, actor.name);
  guild.members.push({ id: actor.id, office, contribute: 0, today: 0, day: 0 });
  change(server, actor, guild);
  tellMembers(server, guild, 'sc_guild_members', membersOf(server, guild));
  const player = server.playerOf(actor);
  if (!player) return;
  tellPlace(player);
  tellHistory(player, guild);
  for (const tell of followers) tell(player);
}

/** Whoever comes after a leader who goes: deputies first, then those who have done most. */
function succeed(server: GameServer, guild: Guild): void {
  if (!guild.members.length || guild.members.some(({ office }) => office === master)) return;
  const [next] = [...guild.members].sort((a, b) => b.office - a.office || b.contribute - a.contribute);
  setOffice(server, guild, next!.id, master);
  tellMembers(server, guild, 'sc_guild_info', describe(server, guild));
}

/** Somebody leaves, or has to; a guild without members is gone. */
export function leave(server: GameServer, guild: Guild, actor: Actor, isExpelled = false): void {
  for (const send of partings) send({ server, actor });
  guild.members = guild.members.filter(({ id }) => id !== actor.id);
  change(server, actor);
  tellMembers(server, guild, 'sc_guild_kick_ret', { playerid: actor.id });
  note(server, guild, isExpelled ? happened.expelled : happened.left, actor.name);
  succeed(server, guild);
  if (!guild.members.length) allGuilds(server).splice(allGuilds(server).indexOf(guild), 1);
  const player = server.playerOf(actor);
  if (player) for (const tell of followers) tell(player);
}

export function setOffice(server: GameServer, guild: Guild, playerid: number, office: number): void {
  const member = memberIn(guild, playerid);
  if (!member) return;
  member.office = office;
  tellMembers(server, guild, 'sc_guild_change_office_ret', { playerid, office });
  const name = server.world.findActor(playerid)?.name ?? '';
  if (office === plain) return;
  note(server, guild, office === deputy ? happened.promoted : happened.leads, name);
  const officer = server.playing.find(({ actor }) => actor.id === playerid);
  if (officer) tellApplicants(officer, guild);
}

export const isFull = (guild: Guild): boolean => guild.members.length >= mostMembers(guild);

/** Tells an applicant the decision, if he is online. */
export function answer(server: GameServer, guild: Guild, actor: Actor, isAccepted: boolean): void {
  guild.applicants = guild.applicants.filter((id) => id !== actor.id);
  if (isAccepted) join(server, guild, actor);
  const player = server.playerOf(actor);
  if (player) tellApplications(player);
  player?.push('sc_guild_notice_apply', { result: isAccepted ? 1 : 0, id: guild.id });
}

/** Guilds to which the player has applied. */
export function tellApplications(player: Player): void {
  const waiting = allGuilds(player.server).filter(({ applicants }) => applicants.includes(player.actor.id));
  player.push('sc_guild_apply_list', { guilds: waiting.map(({ id }) => ({ id })) });
}

export const guildNamed = (server: GameServer, serverId: number, name: string): Guild | undefined =>
  allGuilds(server).find((guild) => guild.serverId === serverId && guild.name === name);
