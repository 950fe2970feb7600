import { type Player, slice } from '../game/Player';
import type { Actor } from '../game/World';

/** Ids of those of whom a player wants to hear nothing. */
export const blocked = slice('blocked', () => ({ ids: [] as number[] }));

export const hasBlocked = (owner: { readonly actor: Actor }, id: number): boolean => blocked(owner).ids.includes(id);

/** What he has said vanishes from the player's chat, too. */
export function block(player: Player, id: number): void {
  const { ids } = blocked(player);
  if (!ids.includes(id)) ids.push(id);
  player.push('sc_chat_filte_list', { filter: id });
}

export function unblock(player: Player, id: number): void {
  const own = blocked(player);
  own.ids = own.ids.filter((one) => one !== id);
}
