import { ItemType } from '../constants/itemKinds';
import { SMELT_COUNT, SMELT_LARGE_COUNT } from '../constants/smelting';

/** What a smelter is for: a kind of item, and where it says so only pieces of some qualities. */
export interface SmelterKind {
  nowItemType: ItemType;
  /** 2 means from orange on. */
  nowQualityType?: 1 | 2;
}

/** Equipment that grows with the player, and his own. */
const ofGrowth: ReadonlySet<ItemType> = new Set([
  ItemType.RIDE,
  ItemType.ROLEGS,
  ItemType.ZHENFA_EQUIP,
  ItemType.EQUIP,
  ItemType.GH_EQUIP,
  ItemType.GUARD_EQUIP,
]);

/** Whether the player may add pieces of a kind by hand. */
export function isOffered(kind: ItemType, { nowItemType, nowQualityType }: SmelterKind): boolean {
  if (nowQualityType && nowItemType === ItemType.EQUIP && kind === ItemType.EQUIP) return true;
  if (kind === ItemType.RIDE) return true;
  return nowItemType === ItemType.RIDE ? ofGrowth.has(kind) : kind === nowItemType;
}

type Cells<Piece> = readonly (Piece | undefined)[];

/** Fills up a list to the number of cells. */
export const toCells = <Piece>(pieces: Cells<Piece>, count = SMELT_COUNT): (Piece | undefined)[] =>
  Array.from({ length: count }, (_, index) => pieces[index]);

/** Each piece goes into the first empty cell; what finds none is left out. */
export function addToCells<Piece>(cells: Cells<Piece>, pieces: readonly Piece[]): (Piece | undefined)[] {
  const waiting = [...pieces];
  return toCells(cells).map((piece) => piece ?? waiting.shift());
}

/**
 * What one press melts: the pieces in the cells or, if there are more useless ones than cells, as many as one request
 * allows. Pieces that have left the bag meanwhile are left out.
 */
export function chooseToMelt<Piece>(
  cells: Cells<Piece>,
  surplus: readonly Piece[],
  isHeld: (piece: Piece) => boolean,
): Piece[] {
  if (surplus.length >= SMELT_COUNT) return surplus.slice(0, SMELT_LARGE_COUNT);
  return cells.filter((piece) => piece !== undefined).filter(isHeld);
}
