import { ItemType } from './itemKinds';

/** The cells of the smelter, and how many pieces one of its requests may name. */
export const SMELT_COUNT = 20;
export const SMELT_LARGE_COUNT = 50;

interface Piece {
  type?: number;
  star?: number;
  level?: number;
  quality?: number;
}

/** Which pieces melt into the same: a number for the group. */
export const smeltGroupOf = ({ type = 0, star = 0, level = 0, quality = 0 }: Piece): number =>
  type === ItemType.HERO_EQUIP ? 20000 * star + 100 * type : 10000 * level + 100 * type + quality;
