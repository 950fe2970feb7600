import * as tables from '../../sample/tables/souls';
import type { Attribute } from '../../src/core/attr/AttributeData';
import { attributesOfSoul, type SoulGrowth } from '../../src/general_growth/soul/soulRules';
import { slice } from '../game/Player';
import type { Actor } from '../game/World';

/** The growing part of a soul. The levels of its talents and stones can be changed here. */
export interface Soul extends SoulGrowth {
  talents: Record<number, number>;
  stones: Record<number, number>;
}

/** The souls that the player has activated, and the one that goes into battle, 0 for none. */
export const ownSouls = slice('souls', () => ({ battle: 0, owned: {} as Record<number, Soul> }));

/** What the soul in battle can do; 0 without one. */
export function soulSkillOf(actor: Actor): number {
  const { battle, owned } = ownSouls({ actor });
  return tables.jianghunStarConfig[battle]?.[owned[battle]?.starLv ?? 0]?.skill ?? 0;
}

/** Of all souls, with their talents. */
export function attributesOfSouls(actor: Actor): readonly Attribute[] {
  return Object.values(ownSouls({ actor }).owned).flatMap((soul) => [
    ...attributesOfSoul(tables, soul),
    ...Object.entries(soul.talents).flatMap(
      ([talent, level]) => tables.jianghunTalenteffectConfig[talent]?.[level]?.attribute ?? [],
    ),
  ]);
}
