import type { FightType } from '../../src/battle/constants/FightType';
import { ThingCamp } from '../../src/battle/constants/things';
import type { GameServer } from '../game/GameServer';
import type { Player } from '../game/Player';
import { places } from '../game/places';
import type { Battle } from './Battle';
import { strengthen, team } from './lineup';

/** The map on which all battles are fought. */
export const battlefield = 2001;

/** The battle of each player who is in one. */
const battles = new WeakMap<Player, Battle>();

export const battleOf = (player: Player): Battle | undefined => battles.get(player);

export function refuseFighters(player: Player): void {
  if (battleOf(player)) player.refuse('副本战斗中...');
}

/**
 * The player and his generals take their places at a site of the map. `leader` is he with other generals than usual,
 * `strength` how strong they are, in percent.
 */
export function enterBattle(player: Player, battle: Battle, site = 0, leader = player.actor, strength = 100): void {
  leaveBattle(player);
  battles.set(player, battle);
  const at = places(battle.kind.scene, site);
  const fighters = team(leader, ThingCamp.Blue, at, player.server.milliseconds);
  for (const fighter of fighters) strengthen(fighter, strength);
  battle.join(player, fighters);
}

export function leaveBattle(player: Player): void {
  battles.get(player)?.leave(player);
  battles.delete(player);
}

export function runningBattles({ players }: GameServer): Set<Battle> {
  return new Set([...players].flatMap((player) => battles.get(player) ?? []));
}

/** Whether somebody still fights in a dungeon of this type: an event is settled only once all its fights are over. */
export const isFought = (server: GameServer, type: FightType): boolean =>
  [...runningBattles(server)].some(({ kind, isOver }) => kind.type === type && !isOver);
