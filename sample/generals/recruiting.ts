import { cardOf, fragmentOf } from '../items/cardIds';
import { firstStar, type Kind, kinds } from './list';

/** What can be drawn, and how likely it is: the tables show it, and the stand-in server draws from it. */

const [Gods] = [5];
const percent = (value: number): number => Math.round(value * 1000) / 1000;

interface Chance {
  /** The item. */
  id: number;
  star: number;
  rate: number;
}

/** Kinds of recruiting that bring anybody but gods, with the percent that each quality gets, from 1 to 6. */
const common: readonly (readonly [type: number, name: string, ...byQuality: number[]])[] = [
  [1, '寻访贤才', 50, 30, 17, 2.4, 0.5, 0.1],
  [9, '群英荟萃', 30, 25, 35, 7.5, 2, 0.5],
  [2, '天命名将', 12, 18, 48, 14, 6, 2],
];

function chancesOf(byQuality: readonly number[]): Chance[] {
  return kinds.flatMap(({ id, camp, quality }) => {
    const sameQuality = kinds.filter((kind) => kind.quality === quality && kind.camp !== Gods).length;
    const rate = percent((byQuality[quality - 1] ?? 0) / sameQuality);
    return camp === Gods ? [] : [{ id: cardOf(id), star: firstStar(quality), rate }];
  });
}

export const anybody = common.map(([type, name, ...byQuality]) => {
  const byStar = byQuality.reduce<Record<number, number>>((sums, share, at) => {
    const star = firstStar(at + 1);
    return Object.assign(sums, { [star]: percent((sums[star] ?? 0) + share) });
  }, {});
  return { type, name, byStar, chances: chancesOf(byQuality) };
});

/** The best of a camp come piece by piece, all pieces at once if the player is lucky. */
const completeFrom = 6;
const pieces = 10;
const fragments = 2;

/** What recruiting for a camp brings: fragments, and generals who come as cards. */
export const ofCamp = (camp: number): { item: number; count?: number; type2?: number }[] => {
  const own = kinds.filter((kind) => kind.camp === camp && kind.quality > 2);
  const whole = ({ id, quality }: Kind) =>
    quality < completeFrom ? { item: cardOf(id) } : { item: fragmentOf(id), count: 10 * quality };
  const parts = own.filter(({ quality }) => quality > 3);
  return [...own.map(whole), ...parts.map(({ id }) => ({ item: fragmentOf(id), count: pieces, type2: fragments }))];
};

/** Percent by star, 100 standing for fragments. */
export const campChances = (camp: number): Record<number, number> =>
  camp === Gods ? { 5: 6, 100: 94 } : { 4: 20, 5: 10, 100: 70 };
