import type { Cost } from '../../core/checks/Checker';
import { idOf, type WornPiece } from './placeStrength';
import type { EquipmentTables, ProgressRow } from './tables';

/** What the next step of a piece costs in each of its ways to grow; nothing where there is no further one. */

type Tables = Partial<EquipmentTables>;
type Costs = readonly Cost[];

const payable = (costs: Costs | undefined): Costs | undefined => (costs?.length ? costs : undefined);
const growthOf = ({ item }: WornPiece) => item?.attrs ?? {};

export function strengthenCost(tables: Tables, piece: WornPiece, slot: number): Costs | undefined {
  const levels = tables.herostrengthenConfig?.[slot];
  const { strengthen = 0 } = growthOf(piece);
  return idOf(piece) && levels?.[strengthen + 1] ? payable(levels[strengthen]?.strengthencost) : undefined;
}

export const awakeCost = (tables: Tables, piece: WornPiece): Costs | undefined =>
  payable(tables.herostrengShengjieConfig?.[idOf(piece)]?.[growthOf(piece).shengjie ?? 0]?.strengthencost);

/** A way to grow in which each level takes several steps. */
export interface Track {
  /** Where a piece keeps its level and the progress towards the next one. */
  readonly level: 'refine' | 'star';
  readonly progress: 'refinexp' | 'starexp';
  /** The row of the piece's level, or of one that lies so many ahead. */
  row(tables: Tables, piece: WornPiece, slot: number, ahead?: number): ProgressRow | undefined;
}

export const refining: Track = {
  level: 'refine',
  progress: 'refinexp',
  row: (tables, piece, slot, ahead = 0) =>
    tables.heroequiprefineConfig?.[slot]?.[(growthOf(piece).refine ?? 0) + ahead - 1],
};

export const starring: Track = {
  level: 'star',
  progress: 'starexp',
  row: (tables, piece, _slot, ahead = 0) =>
    tables.heroequipstarConfig?.[idOf(piece)]?.[(growthOf(piece).star ?? 0) + ahead],
};

/** What one step costs. */
export const trackCost = (tables: Tables, track: Track, piece: WornPiece, slot: number): Costs | undefined =>
  idOf(piece) && track.row(tables, piece, slot, 1) ? payable(track.row(tables, piece, slot)?.refinecost) : undefined;

/**
 * The slots whose pieces one tap strengthens by a level: those that lag behind the best, or all when they stand even.
 * Pieces that can rise no more do not count.
 */
export function laggingSlots(tables: Tables, pieces: readonly WornPiece[]): number[] {
  const growing = pieces.flatMap((piece, slot) =>
    strengthenCost(tables, piece, slot) ? { slot, level: growthOf(piece).strengthen ?? 0 } : [],
  );
  const best = Math.max(...growing.map(({ level }) => level));
  const lagging = growing.filter(({ level }) => level < best);
  return (lagging.length ? lagging : growing).map(({ slot }) => slot);
}
