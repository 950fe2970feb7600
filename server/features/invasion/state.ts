import { invasion as place } from '../../../sample/dungeons/invasion';
import { nanmanBaseConfig, nanmanCityConfig, nanmanMonConfig } from '../../../sample/tables/invasion';
import type { Sproto } from '../../../src/net/schema';
import type { Battle } from '../../battle/Battle';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import { crowdOn } from '../activityMaps';
import { frameOf } from '../ownFrames';

export type Troop = Required<Sproto['nanman_troop']>;

/** A player or bot who defends the city. */
export interface Defender {
  id: number;
  name: string;
  sex: number;
  /** The frame of his head. */
  frame: number;
  /** Of the battles that are over. */
  damage: number;
  /** The wave of the present one. */
  round: number;
  inspired: number;
  /** By kind, from 1. */
  props: number[];
  challengedAt: number;
}

interface Invasion {
  isOn: boolean;
  start: number;
  end: number;
  wave: number;
  /** Whether the next wave was announced. It comes with the next tick. */
  isBreaking: boolean;
  nextWaveAt: number;
  /** By building; the first one is the city's own. */
  life: number[];
  /** Server second until which each building is protected. */
  shielded: number[];
  troops: Troop[];
  lastTroop: number;
  defenders: Record<number, Defender>;
}

export const cities = Object.values(nanmanCityConfig).map((row) => row!);
export const fullLife = cities.map(({ hp }) => hp);
export const home = 1;

export const invasionOf = perWorld(
  'invasion',
  (): Invasion => ({
    isOn: false,
    start: 0,
    end: 0,
    wave: 0,
    isBreaking: false,
    nextWaveAt: 0,
    life: [...fullLife],
    shielded: cities.map(() => 0),
    troops: [],
    lastTroop: 0,
    defenders: {},
  }),
);

/** The battle that each is in. */
export const fights = new WeakMap<Defender, Battle>();

export const newDefender = (id: number, name: string, sex: number, frame = 0): Defender => {
  return { id, name, sex, frame, damage: 0, round: 0, inspired: 0, props: [0, 0, 0], challengedAt: 0 };
};

export function defenderOf({ actor, server }: Player): Defender {
  const { defenders } = invasionOf(server);
  const { id, name, sex } = actor;
  defenders[id] ??= newDefender(id, name, sex, frameOf(actor));
  return defenders[id]!;
}

export const damageOf = (one: Defender): number => one.damage + (fights.get(one)?.damageOf(one.id) ?? 0);

/** The hardest first. */
export const byDamage = (server: GameServer): Defender[] =>
  Object.values(invasionOf(server).defenders)
    .filter((one) => damageOf(one) > 0)
    .sort((one, other) => damageOf(other) - damageOf(one));

/** Those on the map, also while they fight. */
export const visitors = (server: GameServer): Player[] => crowdOn(server, place.map).players;

export const isFighting = (server: GameServer): boolean => {
  const { isOn, start } = invasionOf(server);
  return isOn && server.time >= start + nanmanBaseConfig.pretime;
};

/** It loses a part of its men. */
export function weaken(server: GameServer, troop: Troop, part: number): void {
  const event = invasionOf(server);
  troop.hp = Math.max(0, Math.floor(troop.hp - part * nanmanMonConfig[troop.wave]!.hp));
  if (!troop.hp) event.troops = event.troops.filter((one) => one !== troop);
}
