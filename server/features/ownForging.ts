import { GemConfig } from '../../sample/tables/equipment';
import { EnhanceSuitConfig, GemSuitConfig, RefineSuitConfig } from '../../sample/tables/forging';
import { EnhanceAttrConfig, RefineAttrConfig } from '../../sample/tables/levels';
import type { Attribute } from '../../src/core/attr/AttributeData';
import { slice } from '../game/Player';
import type { Actor } from '../game/World';

const slots = Array.from({ length: 10 });

/** How far the role's equipment slots are forged. */
export const forging = slice('forging', () => ({
  /** Levels by slot. */
  strengthen: slots.map(() => 0),
  refine: slots.map(() => 0),
  /** Item ids by slot and socket, 0 for an empty one. */
  gems: slots.map(() => [0, 0, 0]),
  /** What the whole body has reached, by kind of forging. */
  stages: [0, 0, 0],
}));

export const masters = [EnhanceSuitConfig, RefineSuitConfig, GemSuitConfig] as const;

type LevelRow = NonNullable<(typeof EnhanceAttrConfig)[string]>;
const index = (rows: Record<string, LevelRow>) =>
  new Map(Object.values(rows).map(({ posId, level, attr = [] }) => [`${posId}.${level}`, attr]));
const ofStrengthening = index(EnhanceAttrConfig);
const ofRefining = index(RefineAttrConfig);

export function attributesOfForging(actor: Actor): readonly Attribute[] {
  const { strengthen, refine, gems, stages } = forging({ actor });
  return [
    ...strengthen.flatMap((level, slot) => ofStrengthening.get(`${slot}.${level}`) ?? []),
    ...refine.flatMap((level, slot) => ofRefining.get(`${slot}.${level}`) ?? []),
    ...gems.flat().flatMap((gem) => GemConfig[gem]?.attrs ?? []),
    ...stages.flatMap((stage, type) => masters[type]?.[stage]?.attrs ?? []),
  ];
}
