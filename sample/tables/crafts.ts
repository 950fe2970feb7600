import { gemRecipes } from '../items/gems';
import type { Sample } from '../types';

export const SynthesisConfig: Sample<'SynthesisConfig'> = Object.fromEntries(
  gemRecipes.map((recipe) => [recipe.type2, recipe]),
);

/** There is a picture for each quality. */
export const ItemQualityConf: Sample<'ItemQualityConf'> = Object.fromEntries(
  Array.from({ length: 9 }, (_, quality) => [quality, { QualityBottom: `ui_tips_bg${quality}` }]),
);
