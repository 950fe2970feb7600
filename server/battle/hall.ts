import { ThingCamp } from '../../src/battle/constants/things';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { earn } from '../features/guild/funds';
import type { GameServer } from '../game/GameServer';
import { type Player, Refusal, slice } from '../game/Player';
import { places } from '../game/places';
import type { Battle } from './Battle';
import { strengthen, team } from './lineup';

/** The map on which all battles are fought. */
export const battlefield = 2001;

/** The battle of each player who is in one. */
const battles = new WeakMap<Player, Battle>();
/** What a battle gave, until the player takes it. It outlives a broken connection. */
const pending = slice('battleRewards', (): RewardEntry[] => []);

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

/** Also for somebody who is not in the game now. */
export function holdRewards(owner: Pick<Player, 'actor'>, rewards: readonly RewardEntry[]): void {
  pending(owner).push(...rewards);
}

/** Each reward is given once. While the bag is too full for them, they wait. */
export function takeRewards(player: Player): void {
  earn(player, pending(player));
  pending(player).length = 0;
}

/** Gives them if the bag has room; otherwise they wait. */
export function takeIfRoom(player: Player): void {
  try {
    takeRewards(player);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
  }
}
