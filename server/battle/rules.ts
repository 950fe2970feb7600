import { weaknesses } from '../../sample/moves';
import { EffectsConfig, SkillsConfig, SkillsExeConfig } from '../../sample/tables/skills';
import { FightHurtType } from '../../src/battle/constants/battle';
import { AttributeType } from '../../src/battle/constants/things';
import type { Sproto } from '../../src/net/schema';

/** Somebody who fights. His skills deal the blows of their rows, unless his own say more: those grow with him. */
export type Entity = Sproto['scene_entity_data'] & { strokes?: Readonly<Record<number, Stroke>> };

/** What a skill does with a hit: part of the attack, damage on top, and the buffs that it leaves. */
export interface Stroke {
  factor: number;
  plus: number;
  buffs: readonly number[];
}

/** The effect of one trigger of a skill on one fighter. */
export interface Blow {
  type: FightHurtType;
  /** Below 0 for lost life. */
  value: number;
  buffs: readonly number[];
}

const missChance = 0.04;
const criticalChance = 0.18;
const mostMisses = 0.4;
const criticalFactor = 1.6;
/** The defence that halves the damage of a hit. */
const halving = 200;
/**
 * In a duel the halving defence is at least this part of the attack: players grow in defence as they do in attack, and
 * the strong could hardly hurt each other otherwise.
 */
const halvingOfDuel = 0.4;
/** Attributes in ten-thousandths: the chance of critical hits, of not taking them, of hitting, and of dodging. */
export const [fury, composure, aim, agility] = [6, 7, 21, 22];
/** In ten-thousandths, too: more damage with every hit, less from every hit taken, and more with critical hits. */
export const [zeal, cover, ferocity] = [12, 13, 23];
/** Attributes that add to the damage of every hit, and that take from it. */
export const [sharpness, toughness] = [14, 15];
const leastDamage = 0.2;

export const attribute = ({ attrs }: Entity, type: number): number => attrs?.[type] ?? 0;

/** What one step of a skill does by the tables. Triggers beyond the last step repeat it. */
export function strokeOf(skillId: number, trigger = 1): Stroke {
  const steps = SkillsConfig[skillId]?.actions ?? [];
  const parts = (steps[Math.min(trigger, steps.length) - 1] ?? []).flatMap((id) => SkillsExeConfig[id]?.args ?? []);
  return {
    factor: parts.reduce((sum, { a }) => sum + a, 0) || 1,
    plus: parts.reduce((sum, { b }) => sum + b, 0),
    buffs: parts.flatMap(({ id }) => id).filter((id) => EffectsConfig[id]?.isBuff),
  };
}

interface Circumstances {
  /** The attacker's, 0.2 for a fifth more. */
  bonus?: number;
  isDuel?: boolean;
  /** The target's buffs. */
  buffs?: Iterable<number>;
}

/** What buffs take from their bearer's defence, and by how much more every blow hurts him. */
function weaknessOf(buffs: Iterable<number>) {
  const sum = { defence: 0, hurt: 0 };
  for (const buff of buffs) {
    sum.defence += (weaknesses[buff]?.defence ?? 0) / 100;
    sum.hurt += (weaknesses[buff]?.hurt ?? 0) / 100;
  }
  return sum;
}

export function hit(
  attacker: Entity,
  target: Entity,
  skillId: number,
  trigger: number,
  { bonus = 0, isDuel = false, buffs: worn = [] }: Circumstances = {},
): Blow {
  const { factor, plus, buffs } = attacker.strokes?.[skillId] ?? strokeOf(skillId, trigger);
  const weakness = weaknessOf(worn);
  /** The attacker's value of one attribute, less the defender's value of another. */
  const ahead = (own: number, other: number) => attribute(attacker, own) - attribute(target, other);
  if (Math.random() < Math.min(mostMisses, missChance - ahead(aim, agility) / 10_000))
    return { type: FightHurtType.Miss, value: 0, buffs: [] };
  const isCritical = Math.random() < criticalChance + ahead(fury, composure) / 10_000;
  const strength = attribute(attacker, AttributeType.atAttack) * factor + plus;
  const resisted = isDuel ? Math.max(halving, halvingOfDuel * strength) : halving;
  const weakened = (strength * resisted) / (resisted + attribute(target, AttributeType.atDef) * (1 - weakness.defence));
  const share = Math.max(leastDamage, 1 + ahead(zeal, cover) / 10_000) * (1 + weakness.hurt);
  const critical = isCritical ? criticalFactor + attribute(attacker, ferocity) / 10_000 : 1;
  const swing = (0.9 + 0.2 * Math.random()) * (1 + bonus) * critical;
  const value = -Math.max(1, Math.round((weakened + ahead(sharpness, toughness)) * share * swing));
  return { type: isCritical ? FightHurtType.Cri : FightHurtType.Normal, value, buffs };
}
