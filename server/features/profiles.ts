/*
 * Builds two replies about an actor, a full profile and a close look at one general, from state
 * that other features keep. Both find generals through generalsInPlaces, whose index also selects
 * the gear and stars of a place. Inside, places count from 0; in replies and requests they count
 * from 1.
 */
import type { Sproto } from '../../src/net/schema';
import type { Actor } from '../game/World';
import { placeInArena } from './arena/standing';
import { levelOf, nobilityOf, vipOf } from './character';
import { army, type General } from './generals/army';
import { slotsOf } from './generals/ownPairs';
import { ownBooks } from './growths/ownBooks';
import { guildOf } from './guild/own';
import { frameOf } from './ownFrames';
import { pieceRecord, placeGear, treasureRecord } from './placeGear/own';
import { seasonStageOf } from './seasonLadder';
import { growthOf, ownStars } from './stars/own';
import { powerOf, strengthInPlace } from './strength';
import { lookOf } from './wardrobe';

/**
 * The line comes first, then the assistants. An id that matches no owned general yields undefined
 * instead of vanishing, so the index stays the place.
 */
function generalsInPlaces(actor: Actor): (General | undefined)[] {
  const { owned, line, assistants } = army({ actor });
  return [...line, ...assistants].map((id) => owned.find(({ dbid }) => dbid === id));
}

/**
 * The slot is the index in worn, from 0. Ids that are not owned drop out without shifting the
 * others.
 */
function booksOf(actor: Actor): Sproto['dunshu_equip_data'][] {
  const { owned, worn } = ownBooks({ actor });
  return worn.flatMap((id, slot) => (owned[id] ? { id, slot, refine: owned[id].refineLv } : []));
}

/** What anybody may know of somebody. */
export function profileOf(actor: Actor): Sproto['sc_show_other_player_request'] {
  const { id: dbid, name, job, sex } = actor;
  const formation = generalsInPlaces(actor).flatMap((general, place) => {
    // Empty places go only after pos is fixed: generals at indexes 0 and 2 get pos 1 and 3.
    if (!general) return [];
    const { dbid, petid: cfgid, star, level } = general;
    return { pos: place + 1, dbid, cfgid, star, level };
  });
  return {
    dbid,
    name,
    job,
    sex,
    avatarid: frameOf(actor),
    level: levelOf(actor),
    vip: vipOf(actor),
    nobility: nobilityOf(actor),
    power: powerOf(actor),
    guildName: guildOf({ actor }).name,
    shows: lookOf(actor).shows,
    arenaKingStage: seasonStageOf(actor),
    arenaRank: placeInArena(actor),
    hejiSkill: slotsOf({ actor }),
    dunshuList: booksOf(actor),
    outpetList: formation,
  };
}

/** The general on a place of somebody's formation, from 1 to 10. */
export function generalSeen(actor: Actor, pos: number): Sproto['sc_show_other_hero_request'] | undefined {
  const place = pos - 1;
  // A pos outside the formation, such as 0 with its index of -1, ends in undefined.
  const general = generalsInPlaces(actor)[place];
  if (!general) return undefined;
  const { dbid, petid: cfgid, star, level, steps } = general;
  const { basics, power } = strengthInPlace(actor, general, place);
  const [life, attack, defence] = basics;
  const { equipment = [], treasures = [] } = placeGear({ actor })[place] ?? {};
  const stars = ownStars({ actor }).places[place]?.stars ?? [];
  return {
    dbid,
    cfgid,
    star,
    level,
    steps,
    power,
    baseattr: [attack, defence, life],
    equip: equipment.map(pieceRecord),
    treasure: treasures.map(treasureRecord),
    chiefstarData: stars.flatMap((held, index) => {
      // index counts star slots from 0 and keeps its gaps, while pos counts from 1.
      if (!held) return [];
      const { id: chiefstar, lv, starLv: starlv } = growthOf(held);
      return { chiefstar, level: lv, starlv, index, pos };
    }),
  };
}
