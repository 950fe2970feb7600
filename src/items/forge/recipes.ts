import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import type { RecipeCategoryRow, RecipeRow } from './tables';

/** How often a recipe can be carried out with what the bag holds. */
export function timesOf({ consumption: { id, count } }: RecipeRow): number {
  return count > 0 ? Math.floor(GG.UserBag.GetCount(id) / count) : 0;
}

/** Each recipe that can be carried out, as often as it can. */
export const everythingOf = (recipes: readonly RecipeRow[]): { recipe: RecipeRow; times: number }[] =>
  recipes.map((recipe) => ({ recipe, times: timesOf(recipe) })).filter(({ times }) => times > 0);

/** The first recipes of the table are those of gems. */
export function gemRecipes(): RecipeRow[] {
  const recipes = rowsOf(GG.Config.SynthesisConfig);
  const end = recipes.findIndex(({ kind }) => kind !== 1);
  return end < 0 ? recipes : recipes.slice(0, end);
}

/** The categories of one group of a kind of composing. */
export const categoriesOf = (kind: number, group: number): RecipeCategoryRow[] =>
  rowsOf(GG.Config.SynthesisListConfig?.[kind]?.[group - 1]);

export const recipesOf = ({ list }: RecipeCategoryRow): RecipeRow[] =>
  list.flatMap((key) => GG.Config.SynthesisConfig?.[key] ?? []);
