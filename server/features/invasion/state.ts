import { invasion as place } from '../../../sample/dungeons/invasion';
import { nanmanBaseConfig, nanmanCityConfig, nanmanMonConfig } from '../../../sample/tables/invasion';
import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import { crowdOn } from '../activityMaps';
import { type Contender, rankByDamage } from '../damages';
import { frameOf } from '../ownFrames';

export type Troop = Required<Sproto['nanman_troop']>;

/** A player or bot who defends the city. */
export interface Defender extends Contender {
  name: string;
  sex: number;
  /** The frame of his head. */
  frame: number;
  /** The wave of his present battle. */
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

export const newDefender = (id: number, name: string, sex: number, frame = 0): Defender => {
  return { id, name, sex, frame, damage: 0, round: 0, inspired: 0, props: [0, 0, 0], challengedAt: 0 };
};

export function defenderOf({ actor, server }: Player): Defender {
  const { defenders } = invasionOf(server);
  const { id, name, sex } = actor;
  defenders[id] ??= newDefender(id, name, sex, frameOf(actor));
  return defenders[id]!;
}

/** The hardest first. */
export const byDamage = (server: GameServer): Defender[] => rankByDamage(invasionOf(server).defenders);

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
