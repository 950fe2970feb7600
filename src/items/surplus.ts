import type { ItemData } from '../shared/items/ItemData';

/**
 * The pieces for one slot that can be melted: all that are no better than the worn one and, of the better ones, all
 * but the best. What the player's level does not allow yet is left alone.
 */
export function surplusOf(pieces: readonly ItemData[], wornScore: number, level: number): ItemData[] {
  const surplus: ItemData[] = [];
  let best: ItemData | undefined;
  for (const piece of pieces.filter(({ itemConfig }) => itemConfig.level <= level)) {
    if (piece.GetScore() <= wornScore) surplus.push(piece);
    else if (!best) best = piece;
    else if (piece.GetScore() <= best.GetScore()) surplus.push(piece);
    else {
      surplus.push(best);
      best = piece;
    }
  }
  return surplus;
}
