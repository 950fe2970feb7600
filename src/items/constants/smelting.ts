import { ItemType } from './itemKinds';

interface Piece {
  type?: number;
  star?: number;
  level?: number;
  quality?: number;
}

/** Which pieces melt into the same: a number for the group. */
export const smeltGroupOf = ({ type = 0, star = 0, level = 0, quality = 0 }: Piece): number =>
  type === ItemType.HERO_EQUIP ? 20000 * star + 100 * type : 10000 * level + 100 * type + quality;
