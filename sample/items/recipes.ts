import { ItemType } from '../../src/items/constants/itemKinds';
import { gear } from './gear';
import { gemRecipes } from './gems';

/** So many of one thing make the next. */
const [pills, materials] = [
  [
    [200_051, 3, 200_052],
    [200_052, 3, 200_053],
    [200_053, 3, 200_054],
  ],
  [
    [2108, 5, 2109],
    [173_001, 3, 173_002],
    [173_002, 3, 173_003],
  ],
] as const;

/** Recipes of this kind merge equipment of generals, which takes copper too. */
export const mergingKind = 3;
/** Each piece has the next better one a hundred ids further. */
const mergings = gear
  .filter(({ kind, id }) => kind === ItemType.HERO_EQUIP && gear.some((better) => better.id === id + 100))
  .map(({ id }) => [id, 5, id + 100] as const);

const recipes = [...pills, ...materials, ...mergings].map(([id, count, made], index) => ({
  type2: gemRecipes.length + index + 1,
  kind: index < pills.length + materials.length ? 2 : mergingKind,
  consumption: { id, count },
  synthesis: { type: 1, id: made, count: 1 },
}));

/** Those of gems come first. */
export const allRecipes = [...gemRecipes, ...recipes];

const keysOf = (ids: readonly number[]) =>
  allRecipes.filter(({ consumption }) => ids.includes(consumption.id)).map(({ type2 }) => type2);
const gemsFrom = (first: number) => keysOf(Array.from({ length: 100 }, (_, index) => first + index));

export const recipeCategories = [
  { name: '红玉', list: gemsFrom(4101) },
  { name: '碧玺', list: gemsFrom(4201) },
  { name: '月石', list: gemsFrom(4301) },
  { name: '丹药', list: keysOf(pills.map(([id]) => id)) },
  { name: '材料', list: keysOf(materials.map(([id]) => id)) },
].map((category, index) => ({ ...category, type2: 1, type3: index + 1 }));

/** What the bag offers to make into something else. */
export const isIngredient = (id: number): boolean => allRecipes.some(({ consumption }) => consumption.id === id);
