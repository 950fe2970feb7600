/*
 * Indexes the recipes for lookup and names a background picture for each quality from 0 to 8.
 */
import { allRecipes } from '../items/recipes';
import type { Sample } from '../types';

/**
 * If two recipes share a type2, the later one replaces the earlier.
 */
export const SynthesisConfig: Sample<'SynthesisConfig'> = Object.fromEntries(
  allRecipes.map((recipe) => [recipe.type2, recipe]),
);

/** There is a picture for each quality. */
export const ItemQualityConf: Sample<'ItemQualityConf'> = Object.fromEntries(
  Array.from({ length: 9 }, (_, quality) => [quality, { QualityBottom: `ui_tips_bg${quality}` }]),
);
