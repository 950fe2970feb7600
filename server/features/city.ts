import { CityBaseConfig } from '../../sample/tables/scenes';
import { Crowd, type CrowdWords } from '../game/Crowd';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer } from '../game/Player';
import { birthPlace } from '../game/places';
import { type Stroller, settle, stroll } from '../game/strollers';
import type { Actor } from '../game/World';
import { fallBoxes, loseBoxes, takeBoxes, tellBoxes, tellBoxState } from './boxes';
import { settle as settleActor } from './guild/locals';
import { lookOf } from './wardrobe';

const words: CrowdWords = {
  here: (player, people) => player.push('sc_maincity_entitys', { entitydatas: people }),
  gone: (player, playerid) => player.push('sc_maincity_entity_leave', { playerid }),
  moved: (player, playerid, step) => player.push('sc_maincity_entity_move', { playerid, ...step }),
  dressed: (player, playerid, shows) => player.push('sc_maincity_entity_updateid', { playerid, shows }),
};

interface Line {
  crowd: Crowd;
  strollers: Stroller[];
}

/** Rows of the city's map that can be walked from end to end, with their first and last column. */
const streets = [
  { row: 18, from: 3, to: 39 },
  { row: 23, from: 13, to: 41 },
  { row: 11, from: 7, to: 34 },
];
/** Men and women by turns. */
const names = ['刘备', '孙尚香', '马超', '小乔', '吕布', '貂蝉', '周瑜', '大乔', '甘宁', '甄姬', '陆逊', '黄月英'];
const crowds = [5, 24, 2];
const firstStroller = 1000;

function createLine(count: number, line: number): Line {
  const crowd = new Crowd(words);
  const residents = Array.from({ length: count }, (_, index) => names[index % names.length]!);
  return { crowd, strollers: settle(crowd, firstStroller + 100 * line, residents, streets) };
}

const linesOf = perServer(() => crowds.map(createLine));
const infosOf = (server: GameServer) => linesOf(server).map(({ crowd }) => ({ playercount: crowd.size }));

/** Without a line, the one with the most room. */
function enter(player: Player, number?: number): void {
  const lines = linesOf(player.server);
  const emptiest = lines.reduce((best, line) => (line.crowd.size < best.crowd.size ? line : best));
  const line = number === undefined ? emptiest : lines[number - 1];
  if (!line) player.refuse('线路不存在');
  leave(player);
  player.push('sc_enter_maincity', { line: lines.indexOf(line) + 1, infos: infosOf(player.server) });
  line.crowd.enter(player, lookOf(player.actor), birthPlace(CityBaseConfig.maincityid));
  tellBoxes(player);
}

function leave(player: Player): void {
  for (const { crowd } of linesOf(player.server)) crowd.leave(player);
  loseBoxes(player);
}

/** Somebody who walks in the city becomes one of this world's people when a player wants to know him. */
export function meetCitizen(player: Player, id: number): Actor | undefined {
  const shows = linesOf(player.server)
    .map(({ crowd }) => crowd.find(id)?.shows)
    .find(Boolean);
  if (!shows) return undefined;
  const { name = '', sex = 0 } = shows;
  return Object.assign(settleActor(player, id, name, 15 + ((7 * id) % 40), id), { sex });
}

/** Whoever is in the city with the player sees what he wears now. */
export function showLookInCity(player: Player): void {
  for (const { crowd } of linesOf(player.server)) crowd.dress(player, lookOf(player.actor));
}

/** The main city: its lines and who walks there. */
export const city: Feature = {
  requests: {
    cs_maincity_enter: (player) => enter(player),
    cs_maincity_leave: leave,
    cs_maincity_entity_changeline: (player, { line = 0 }) => enter(player, line),
    cs_maincity_get_lineinfo: ({ server }) => ({ info: infosOf(server) }),
    cs_maincity_entity_move(player, step) {
      for (const { crowd } of linesOf(player.server)) if (crowd.has(player)) crowd.move(player.actor.id, step);
    },
    ...takeBoxes((player) => linesOf(player.server).flatMap(({ crowd }) => crowd.players)),
  },

  enter: tellBoxState,
  leave,

  tick(server) {
    const haveFallen = fallBoxes(server);
    for (const line of linesOf(server)) {
      if (line.crowd.players.length) stroll(line.crowd, line.strollers, server.milliseconds);
      if (haveFallen) for (const player of line.crowd.players) tellBoxes(player);
    }
  },
};
