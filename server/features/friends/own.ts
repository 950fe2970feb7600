import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** Ids of those whom a player follows. */
export const followed = slice('followed', () => ({ ids: [] as number[] }));

/** Who follows a player, by their ids: when each sent his last coin, 0 for never, and whether it was taken. */
export const fans = slice('fans', (): Record<number, { gifttime: number; receive: boolean }> => ({}));

export const fansOf = (actor: Actor): number[] => Object.keys(fans({ actor })).map(Number);

export function follow(one: Actor, other: Actor): void {
  const { ids } = followed({ actor: one });
  if (!ids.includes(other.id)) ids.push(other.id);
  fans({ actor: other })[one.id] ??= { gifttime: 0, receive: false };
}

export function unfollow(one: Actor, other: Actor): void {
  const own = followed({ actor: one });
  own.ids = own.ids.filter((id) => id !== other.id);
  delete fans({ actor: other })[one.id];
}
