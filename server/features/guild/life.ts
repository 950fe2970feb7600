import { GuildChiefChapterConfig } from '../../../sample/tables/guildBosses';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { perServer } from '../../game/Player';
import type { Actor } from '../../game/World';
import { chiefsOf, lifeOf, strike } from './chiefState';
import { offerDaily } from './feast';
import { addFunds, credit } from './funds';
import { settle } from './locals';
import { announceApplicant, answer, isFull } from './members';
import { guildOf } from './own';
import { allGuilds, type Guild, master, playersOf } from './state';

/** Seconds between two deeds of a bot in each guild, and between two applications of bots. */
const [busy, wandering] = [90, 150];
/** Bots apply to a player's guild until it has so many members. */
const companions = 5;
const donation = 20;
const smallest = 1;
/** What a bot's blow takes, as a part of the boss's life. */
const blow = 0.005;

const lately = perServer(() => ({ busy: 0, wandering: 0, turns: 0 }));

const isLocal = (actor: Actor | undefined): actor is Actor => actor !== undefined && !actor.account;

/** Guilds that are led by a bot accept everybody. */
function acceptAll(server: GameServer, guild: Guild): void {
  const leader = guild.members.find(({ office }) => office === master);
  if (!isLocal(server.world.findActor(leader?.id))) return;
  for (const id of [...guild.applicants]) {
    const actor = server.world.findActor(id);
    if (actor) answer(server, guild, actor, !isFull(guild));
  }
}

/** Lets a bot donate, make an offering to the feast, or strike the boss of the chapter. */
function work(server: GameServer, guild: Guild, turn: number): void {
  const members = guild.members.filter(({ id }) => isLocal(server.world.findActor(id)));
  const member = members[turn % members.length];
  if (!member) return;
  const actor = server.world.findActor(member.id)!;
  const { chapter } = chiefsOf(guild);
  const deeds = [
    () => addFunds(server, guild, donation),
    () => offerDaily(server, guild, actor.name, smallest),
    () => GuildChiefChapterConfig[chapter] && strike(server, guild, actor, chapter, Math.round(blow * lifeOf(chapter))),
  ];
  credit(server, member, donation);
  deeds[turn % deeds.length]!();
}

/** Lets bots without a guild apply where a player leads and has few members. */
function wander(server: GameServer, turn: number): void {
  for (const guild of allGuilds(server)) {
    const [player] = playersOf(server, guild);
    const leader = guild.members.find(({ office }) => office === master);
    const isAlone = guild.members.length + guild.applicants.length <= companions;
    if (!player || !isAlone || isLocal(server.world.findActor(leader?.id))) continue;
    const free = server.world.saved.actors.find((actor) => isWanderer(server, actor, guild));
    const actor = free ?? settle(player, turn, wanderers[turn % wanderers.length]!, 12 + (turn % 20));
    if (guild.autoJoin) answer(server, guild, actor, true);
    else {
      guild.applicants.push(actor.id);
      announceApplicant(server, guild);
    }
  }
}

const wanderers = ['陈到', '云游四海的剑客', '柳如烟', '小霸王', '孤舟蓑笠翁', '赵统', '沙摩柯之子', '无名'];

/** A bot that is free to apply. */
const isWanderer = (server: GameServer, actor: Actor, guild: Guild): boolean =>
  isLocal(actor) &&
  wanderers.includes(actor.name) &&
  actor.serverId === guild.serverId &&
  !guildOf({ actor }).id &&
  !allGuilds(server).some(({ applicants }) => applicants.includes(actor.id));

/** What bots do in guilds, so that a player who is alone on the server finds them alive. */
export const guildLife: Feature = {
  tick(server) {
    const last = lately(server);
    for (const guild of allGuilds(server)) acceptAll(server, guild);
    if (!server.playing.length) return;
    last.busy ||= server.time;
    last.wandering ||= server.time;
    if (server.time - last.busy >= busy) {
      last.busy = server.time;
      last.turns++;
      for (const guild of allGuilds(server)) work(server, guild, last.turns);
    }
    if (server.time - last.wandering >= wandering) {
      last.wandering = server.time;
      wander(server, last.turns);
    }
  },
};
