/*
 * Decides whether a function is open to a player by comparing what he has reached with the number
 * in the function's table row. The kind of condition picks the measure, and refuseLocked turns a
 * failed comparison into a refusal.
 */
import { FuncOpenConfig } from '../../sample/tables/functions';
import { DeblockType } from '../../src/core/deblocking/DeblockType';
import type { Player } from '../game/Player';
import { levelOf } from './character';
import { ownProfessions } from './classChange/own';
import { guildOf } from './guild/own';
import { campaign } from './stage';

/** What the conditions of functions go by. */
const reached: Readonly<Partial<Record<number, (player: Player) => number>>> = {
  [DeblockType.Point]: (player) => campaign(player).stage,
  [DeblockType.Level]: ({ actor }) => levelOf(actor),
  [DeblockType.OpenDay]: ({ server }) => server.openDay,
  [DeblockType.OpenJob]: (player) => Object.keys(ownProfessions(player).taken).length,
  // Not a number to compare: membership meets any condition, and without a guild even a required 0
  // is not met.
  [DeblockType.Union]: (player) => (guildOf(player).id ? Infinity : -1),
};

/** Whether the player has come far enough for a function (`DeblockingType`). */
export function isOpen(player: Player, id: number): boolean {
  const { conditionkind = 0, conditionnum = 0 } = FuncOpenConfig[id] ?? {};
  // Reaching the number exactly is enough, so level 30 opens what asks for 30. A kind without a
  // measure counts as met.
  return (reached[conditionkind]?.(player) ?? Infinity) >= Number(conditionnum);
}

export function refuseLocked(player: Player, id: number): void {
  if (!isOpen(player, id)) player.refuse(FuncOpenConfig[id]?.opencondition ?? '未开启');
}
