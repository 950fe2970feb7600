/*
 * Filters the gear list down to heroes' equipment and derives two tables from it: a row for each
 * piece, and suit bonuses for two and for four pieces. The suitid of a piece is its quality, which
 * is also the key of the suit, so a quality without a piece in slot 0 would leave its pieces
 * pointing at no suit.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { gear } from '../items/gear';
import type { Sample } from '../types';

const [Life, Attack] = [1, 2];
const pieces = gear.filter(({ kind }) => kind === ItemType.HERO_EQUIP);
const best = Math.max(...pieces.map(({ quality }) => quality));

/** Pieces of one quality make a suit. */
export const heroConfig: Sample<'heroConfig'> = Object.fromEntries(
  pieces.map(({ id, quality, attrs }) => [
    id,
    { heroattrs: attrs, suitid: quality, Qualification: quality, compose: quality < best ? 1 : 0 },
  ]),
);

/**
 * The piece in slot 0 lends its suit the first two characters of its name. For quality 3 and four
 * pieces, attack is 20 * 3 * 4 = 240 and life 150 * 3 * 4 = 1800.
 */
export const heroSuitConfig: Sample<'heroSuitConfig'> = Object.fromEntries(
  pieces
    .filter(({ slot }) => slot === 0)
    .map(({ quality, name }) => [
      quality,
      Object.fromEntries(
        [2, 4].map((activation) => [
          activation,
          {
            name: `${name.slice(0, 2)}套装`,
            activation,
            Attributes: [
              { type: Attack, value: 20 * quality * activation },
              { type: Life, value: 150 * quality * activation },
            ],
          },
        ]),
      ),
    ]),
);

export const workoutBaseConfig: Sample<'workoutBaseConfig'> = {
  zhenyingAtter: 15,
  zhenyingCost: [{ type: 1, id: 1001015, count: 20 }],
};
