/*
 * Works out, for a role or a general, what skills do at their present level, keyed by skill id.
 * `hit` takes such an entry instead of the plain table row that `strokeOf` reads. The role's
 * strokes join those of its own skills and of its pairs, while a general's come from its growth
 * table, multiplied by what `breachOf` finds.
 */
import { effectsOfPairs } from '../../sample/generals/bonds';
import { breaches, canBreach } from '../../sample/generals/growth';
import { kinds } from '../../sample/generals/list';
import { playerBiographyConfig } from '../../sample/tables/fighters';
import {
  PetCombinationUpgradeConfig,
  petBiographyConfig,
  skillHurtEvolutionConfig,
} from '../../sample/tables/generals';
import { playerSkillsupdate } from '../../sample/tables/levels';
import { SkillsExeConfig } from '../../sample/tables/skills';
import { roleBlow } from '../../src/actor/roleBlow';
import { army, type General } from '../features/generals/army';
import { slotsOf } from '../features/generals/ownPairs';
import { skillLevelsOf } from '../features/generals/strength';
import { treasureQualityOn } from '../features/placeGear/own';
import { gear } from '../features/strength';
import type { Actor } from '../game/World';
import { type Stroke, strokeOf } from './rules';

/** What skills do that grow with their fighter: just what their texts promise at their level. */
export type Strokes = Record<number, Stroke>;

/** Of the role's own skills, the steps of the normal attack first. */
function strokesOfSkills(actor: Actor): Strokes {
  const row = playerBiographyConfig[actor.sex]!;
  const levels = playerSkillsupdate[row.quality] ?? [];
  const strokes: Strokes = {};
  // Place 0 is the normal attack, whose steps share one level and growth. Place 1 is therefore
  // `row.skill[0]`, and so on.
  for (const [index, level] of gear({ actor }).skills.entries()) {
    // Levels count from 1. One without a row in the table gives a growth of 0.
    const growth = row.growhurt[index]! * (levels[level - 1]?.damage ?? 0);
    for (const id of index ? [row.skill[index - 1]!] : row.attack) {
      const { a: factor, b: plus } = roleBlow(SkillsExeConfig[id]!.args!, row, index, growth);
      strokes[id] = { ...strokeOf(id), factor, plus };
    }
  }
  return strokes;
}

/** Of skills that two generals use together. What they leave behind depends on the stars of both. */
function strokesOfPairs(actor: Actor): Strokes {
  const strokes: Strokes = {};
  for (const { id, star: level } of slotsOf({ actor })) {
    // A pair without a row for its level gets no stroke, so `hit` falls back to the tables.
    const { parameter, star = 0, segment = 1 } = PetCombinationUpgradeConfig[id]?.[level - 1] ?? {};
    const buffs = effectsOfPairs.filter((one) => one.star <= star).map(({ effect }) => effect);
    // Both parts grow with the segments: 3 segments with `a` of 1.5 make a factor of 4.5.
    if (parameter) strokes[id] = { factor: segment * parameter.a, plus: segment * parameter.b, buffs };
  }
  return strokes;
}

export const strokesOfRole = (actor: Actor): Strokes => ({ ...strokesOfSkills(actor), ...strokesOfPairs(actor) });

/** The skills, from 0, that break their limit by stars and by treasures. */
const breaking = [[3], [2, 4]];

/**
 * The factor by which a skill exceeds its limit, 1 if it does not. Thresholds that are reached add
 * up: two of them at 20 percent give 1.4. Group 0 compares them with the general's stars, group 1
 * with the quality of the treasure at his place in the line.
 */
function breachOf(actor: Actor, { petid, dbid, star }: General, skill: number): number {
  const group = breaking.findIndex((skills) => skills.includes(skill));
  if (group < 0 || !kinds.some((kind) => kind.id === petid && canBreach(kind))) return 1;
  const { from, percent } = breaches[group]!;
  const reached = group ? treasureQualityOn(actor, army({ actor }).line.indexOf(dbid)) : star;
  return 1 + (percent * from.filter((one) => one <= reached).length) / 100;
}

export function strokesOfGeneral(actor: Actor, general: General): Strokes {
  const levels = skillLevelsOf(general);
  const rows = skillHurtEvolutionConfig[general.petid] ?? [];
  const strokes: Strokes = {};
  for (const [skill, id] of (petBiographyConfig[general.petid]?.skill ?? []).entries()) {
    // Without a row the skill keeps 100 percent and adds nothing.
    const [percent = 100, plus = 0] = rows[(levels[skill] ?? 1) - 1]?.growhurt?.[skill] ?? [];
    const breach = breachOf(actor, general, skill);
    // The breach multiplies the added damage as well: 150 percent with a breach of 1.2 make a
    // factor of 1.8.
    strokes[id] = { ...strokeOf(id), factor: (breach * percent) / 100, plus: breach * plus };
  }
  return strokes;
}
