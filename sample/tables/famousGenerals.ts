/*
 * Computes four tables from formulas when the module loads. Three have the qualities 3 to 7 as
 * outer keys, two of them with levels or stars below; the fame table goes by level alone, from 1
 * to 12. Levels of a quality start at 0, stars at 1.
 */
import { lastStar } from '../generals/list';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const gives = (life: number, attack: number, defence: number) => [
  { type: Life, value: life },
  { type: Attack, value: attack },
  { type: Defence, value: defence },
];

const qualities = [3, 4, 5, 6, 7];
const byQuality = <T>(make: (quality: number) => T): Record<string, T> =>
  Object.fromEntries(qualities.map((quality) => [quality, make(quality)]));
const lastLevel = 10;

/** Each card is worth 10. The first one activates the record. */
export const PetMjConfig: Sample<'PetMjConfig'> = byQuality(() => ({ cost: 10 }));

export const PetMjLvproConfig: Sample<'PetMjLvproConfig'> = byQuality((quality) =>
  Object.fromEntries(
    Array.from({ length: lastLevel + 1 }, (_, level) => {
      // Size scales the whole gain: quality 5 at level 4 has size 15, thus 1800 life, 90 attack,
      // 60 defence and 150 fame.
      const size = (quality - 2) * (level + 1);
      // The price rises by 10 after three levels: 10 for levels 0 to 2, 40 for level 9. The last
      // level has no next one and costs 0.
      const cost = level < lastLevel ? 10 * (1 + Math.floor(level / 3)) : 0;
      return [level, { cost, lvproatter: gives(120 * size, 6 * size, 4 * size), fame: 10 * size }];
    }),
  ),
);

export const PetMjFameproConfig: Sample<'PetMjFameproConfig'> = Object.fromEntries(
  Array.from({ length: 12 }, (_, at) => at + 1).map((level) => [
    level,
    { totalfame: 50 * level * (level + 1), fameatter: gives(400 * level, 20 * level, 12 * level) },
  ]),
);

/** Famous generals grow stronger with each star. */
export const PetGetMjvalueConfig: Sample<'PetGetMjvalueConfig'> = byQuality((quality) =>
  Object.fromEntries(Array.from({ length: lastStar(quality) }, (_, at) => [at + 1, { staratter: at + 1 }])),
);
