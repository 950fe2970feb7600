/*
 * Derives the costs and bonuses of forging from the level by formula. Costs have a row for each
 * level; masters builds the bonuses for the whole body at wider steps. The number of stages times
 * the step should not pass the highest level of the matching cost table, or the last stages could
 * not be reached by it.
 */
import { coins } from '../entries';
import { recipeCategories } from '../items/recipes';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const count = (highest: number) => Array.from({ length: highest }, (_, index) => index + 1);

/** Strengthening takes copper, refining the stones for it. */
export const EnhanceCostConfig: Sample<'EnhanceCostConfig'> = Object.fromEntries(
  count(100).map((level) => [level, { level, cost: coins(Math.round(100 * level ** 1.3)) }]),
);
/**
 * Two levels share a price: levels 1 and 2 take one stone, levels 29 and 30 take 15.
 */
export const RefineCostConfig: Sample<'RefineCostConfig'> = Object.fromEntries(
  count(30).map((level) => [level, { level, cost: { type: 1, id: 200_002, count: Math.ceil(level / 2) } }]),
);

/** The stages of the whole body, each after so many levels. */
const masters = (stages: number, step: number, strength: number) =>
  Object.fromEntries(
    count(stages).map((stage) => [
      stage,
      {
        level: step * stage,
        attrs: [
          { type: Life, value: 20 * strength * stage ** 2 },
          { type: Attack, value: 2 * strength * stage ** 2 },
          { type: Defence, value: strength * stage ** 2 },
        ],
      },
    ]),
  );

/**
 * Stages fall on levels 10 to 100, the end of EnhanceCostConfig. The first gives 400 life, 40
 * attack and 20 defence, the tenth a hundred times that, since the stage is squared.
 */
export const EnhanceSuitConfig: Sample<'EnhanceSuitConfig'> = masters(10, 10, 20);
/**
 * Stages fall on levels 3 to 30, the last row of RefineCostConfig.
 */
export const RefineSuitConfig: Sample<'RefineSuitConfig'> = masters(10, 3, 30);
export const GemSuitConfig: Sample<'GemSuitConfig'> = masters(8, 1, 40);

export const SynthesisListConfig: Sample<'SynthesisListConfig'> = {
  1: { 0: Object.fromEntries(recipeCategories.map((category, index) => [index, category])) },
};

/**
 * Keys are text made from the quality: Deplete1 has a count of 5000, Deplete4 one of 80000.
 */
export const SpecialConfig: Sample<'SpecialConfig'> = Object.fromEntries(
  count(4).map((quality) => [`Deplete${quality}`, { count: 5000 * quality ** 2 }]),
);
