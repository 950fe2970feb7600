/*
 * Turns the state of the siege into messages for the client: the map, a single castle and the
 * rankings. It reads the siege and changes nothing in it. Castle news goes to the watchers unless
 * the caller names the players.
 */
import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer } from '../../game/Player';
import { findGuild } from '../guild/state';
import { attackersOf, type Castle, guildsByScore, playersByDamage, siegeOf, wholeLife } from './siege';

const [ofPlayers, ofGuilds] = [1, 2];
const shownPlaces = 50;
const shownGuilds = 4;

/** Players who look at the map. */
export const watchers = perServer(() => new Set<Player>());

/** The guilds that did most, with what they attack. */
function linesOf(server: GameServer): Sproto['guild_castle_attacker'][] {
  const { aims, castles } = siegeOf(server);
  // Aims keep castles that have fallen since, so these are filtered out before the lines are sent.
  const stands = (id: number) => castles.some((castle) => castle.id === id && castle.life > 0);
  const guilds = guildsByScore(server).slice(0, shownGuilds);
  // guildsByScore has already dropped guilds that findGuild does not know, so the name is there.
  return guilds.map(([id]) => ({ guildname: findGuild(server, id)!.name, castleids: (aims[id] ?? []).filter(stands) }));
}

export function tellCastles(server: GameServer, players: Iterable<Player> = watchers(server)): void {
  const castleinfos = siegeOf(server).castles.map(({ id, life, owner }) => {
    // A castle that nobody has taken has owner 0, and its guild name is sent empty, as is that of
    // a guild that is gone.
    return { castleid: id, hpperc: life, guildid: owner, guildname: findGuild(server, owner)?.name ?? '' };
  });
  // Both lists are built once and shared by all receivers.
  const guildinfos = linesOf(server);
  for (const player of players) {
    player.push('sc_guild_castle_infos', { castleinfos });
    player.push('sc_guild_castle_lines', { guildinfos });
  }
}

export const findCastle = (player: Player, id: number | undefined): Castle =>
  siegeOf(player.server).castles.find((castle) => castle.id === id) ?? player.refuse('没有这座城池');

export function tellCastle(player: Player, id: number | undefined): void {
  const castle = findCastle(player, id);
  // All life lost so far, including what guilds took that are gone, so the shares may add up to
  // less than the whole.
  const all = wholeLife - castle.life;
  const ranks = attackersOf(player.server, castle).map(({ guild, damage }) => {
    // A share of the loss in hundredths of a percent: at 6000 life, 4000 are lost, and a guild
    // that took 1000 gets 2500. An untouched castle has no attackers, so nothing is divided by
    // zero.
    return { guildname: guild.name, dpercent: Math.round((wholeLife * damage) / all) };
  });
  player.push('sc_guild_castle_get_info', { castleid: castle.id, hpperc: castle.life, ranks });
}

export function tellRanks(player: Player, ranktype: number | undefined): void {
  const { server } = player;
  const damagerank = playersByDamage(server).map(([id, damage]) => ({
    name: server.world.findActor(id)?.name,
    damage,
  }));
  const scorerank = guildsByScore(server).map(([id, score]) => ({ guildname: findGuild(server, id)!.name, score }));
  // Any type but 1 gives the guild ranking, and the answer names the type really sent. Players are
  // cut at 50, guilds are not.
  const ranking = ranktype === ofPlayers ? { damagerank: damagerank.slice(0, shownPlaces) } : { scorerank };
  player.push('sc_guild_castle_rank_info', { ranktype: ranktype === ofPlayers ? ofPlayers : ofGuilds, ...ranking });
}
