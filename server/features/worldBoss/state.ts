import { worldBoss } from '../../../sample/dungeons/worldBoss';
import { WorldBossPhase } from '../../../src/boss/world/BoPvPModel';
import type { Battle } from '../../battle/Battle';
import { runningBattles } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import { crowdOn } from '../activityMaps';
import { type Contender, rankByDamage } from '../damages';
import { guildOf } from '../guild/own';

/** A player or bot who fights the boss. */
export interface Fighter extends Contender {
  name: string;
  guildname: string;
  /** Server second until which he is dead. */
  deadUntil: number;
  boxes: number;
  /** When he last lost one. */
  robbedAt: number;
}

interface WorldBoss {
  phase: WorldBossPhase;
  /** When the phase ends, and when all is over. */
  until: number;
  end: number;
  /** The event to which this belongs, by its beginning. */
  startedAt: number;
  life: number;
  fighters: Record<number, Fighter>;
  champion: string;
}

export const worldBossOf = perWorld('worldBoss', (): WorldBoss => {
  const [until, end, startedAt, life] = [0, 0, 0, 0];
  return { phase: WorldBossPhase.Over, until, end, startedAt, life, fighters: {}, champion: '' };
});

export const newFighter = (id: number, name: string, guildname: string): Fighter => {
  return { id, name, guildname, damage: 0, deadUntil: 0, boxes: 0, robbedAt: 0 };
};

export function fighterOf(player: Player): Fighter {
  const { fighters } = worldBossOf(player.server);
  const { id, name } = player.actor;
  fighters[id] ??= newFighter(id, name, guildOf(player).name);
  return fighters[id]!;
}

export function lifeLeft(server: GameServer): number {
  const { life, fighters } = worldBossOf(server);
  return Math.max(0, life - Object.values(fighters).reduce((sum, one) => sum + one.damage, 0));
}

/** Battles against him. */
export const strikesAt = (server: GameServer): Battle[] =>
  [...runningBattles(server)].filter(({ kind }) => kind.instance === worldBoss.instance);

/** Who has struck him, the hardest first. */
export const byDamage = (server: GameServer): Fighter[] => rankByDamage(worldBossOf(server).fighters);

/** Who holds boxes, the most first. */
export const byBoxes = (server: GameServer): Fighter[] =>
  Object.values(worldBossOf(server).fighters)
    .filter(({ boxes }) => boxes > 0)
    .sort((one, other) => other.boxes - one.boxes);

/** Those on the map, also while they fight. */
export const visitors = (server: GameServer): Player[] => crowdOn(server, worldBoss.map).players;
