import { MapConfig } from '../../sample/tables/scenes';
import { ActivityMapCode } from '../../src/scene/constants/ActivityMapCode';
import { Crowd, type CrowdWords } from '../game/Crowd';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer } from '../game/Player';
import { birthPlace } from '../game/places';
import { guildOf } from './guild/own';
import { lookOf } from './wardrobe';

/** Everybody on a map is on one side, that of their looks. */
const neutral = 0;
/** Seconds after a broken connection within which the player returns to the map. */
const patience = 120;

const mapsOf = perServer(() => ({
  /** By map and room. */
  crowds: new Map<string, Crowd>(),
  /** Who was cut off, by actor: from which of them, and when. */
  lost: new Map<number, { key: string; at: number }>(),
}));

const wordsOn = (mapid: number): CrowdWords => ({
  here: (player, people) => player.push('sc_map_entitys', { entitydatas: people }),
  gone: (player, playerid) => player.push('sc_map_entity_leave', { mapid, playerid }),
  moved: (player, playerid, step) => player.push('sc_map_entity_move', { mapid, playerid, ...step }),
  dressed: (player, playerid, shows) => player.push('sc_map_entity_updateid', { mapid, playerid, shows }),
});

/** Everybody on a map, or in one of its rooms. */
export function crowdOn(server: GameServer, map: number, key = `${map}`): Crowd {
  const { crowds } = mapsOf(server);
  if (!crowds.has(key)) crowds.set(key, new Crowd(wordsOn(map)));
  return crowds.get(key)!;
}

/** On the map of guilds each has its own room. */
const keyFor = (player: Player, map: number): string =>
  map === ActivityMapCode.Gang ? `${map}.${guildOf(player).id}` : `${map}`;

export function enterActivityMap(player: Player, map: number): void {
  const row = MapConfig[map];
  if (!row) return;
  leave(player);
  player.push('sc_map_enter', { mapid: map, camp: neutral });
  crowdOn(player.server, map, keyFor(player, map)).enter(player, lookOf(player.actor), birthPlace(row.scenes));
}

/** Answers where the player was. */
function leave(player: Player): string | undefined {
  for (const [key, crowd] of mapsOf(player.server).crowds) if (crowd.leave(player)) return key;
  return undefined;
}

/** Whoever is on a map with the player sees what he wears now. */
export function showLookOnMaps(player: Player): void {
  for (const crowd of mapsOf(player.server).crowds.values()) crowd.dress(player, lookOf(player.actor));
}

/** Maps on which the players of an activity meet, such as the one of the guild. */
export const activityMaps: Feature = {
  requests: {
    cs_map_enter(player, { mapid = 0 }) {
      if (!MapConfig[mapid]) return { ret: false };
      if (mapid === ActivityMapCode.Gang && !guildOf(player).id) player.refuse('您还没有加入联盟');
      player.afterReply(() => enterActivityMap(player, mapid));
      return { ret: true };
    },
    cs_map_leave: (player) => ({ ret: leave(player) !== undefined }),
    cs_map_move(player, step) {
      for (const crowd of mapsOf(player.server).crowds.values())
        if (crowd.has(player)) crowd.move(player.actor.id, step);
    },
  },

  enter(player) {
    const { lost } = mapsOf(player.server);
    const place = lost.get(player.actor.id);
    lost.delete(player.actor.id);
    if (!place || player.server.time - place.at >= patience) return;
    const map = Number.parseInt(place.key, 10);
    // The guild may have thrown him out meanwhile.
    if (keyFor(player, map) === place.key) enterActivityMap(player, map);
  },

  leave(player) {
    const key = leave(player);
    if (key) mapsOf(player.server).lost.set(player.actor.id, { key, at: player.server.time });
  },
};
