/**
 * For each socket the best gem of the bag, or 0 where what is worn is at least as good. Of two gems the one with the
 * higher id is better. `held` lists the gems that fit a socket, the first socket first.
 */
export const betterGems = (worn: readonly (number | undefined)[], held: readonly (readonly number[])[]): number[] =>
  held.map((gems, socket) => {
    const best = Math.max(0, ...gems);
    return best > (worn[socket] ?? 0) ? best : 0;
  });
