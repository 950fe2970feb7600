import type { Sample } from './types';

/** Skills and the blows that they deal. */

/** A blow: part of the attack in percent, damage on top of it, and the effects that it leaves. */
interface BlowOfSkill {
  share: number;
  plus?: number;
  effects?: readonly number[];
}

/** A skill with its blow. */
export type Move = Omit<Sample<'SkillsConfig'>[string], 'actions'> & { blow: BlowOfSkill };

// Effects. Every blow has the first one

export const [damage, brokenArmor, frozen, struckByThunder, soulShape, burning] = [1, 2, 3, 4, 5, 6];

/** What whoever has such an effect loses of his defence, and by how much more every blow hurts him; in percent. */
export const weaknesses: Readonly<Record<number, { defence?: number; hurt?: number }>> = {
  [brokenArmor]: { defence: 30 },
  [struckByThunder]: { hurt: 15 },
  [burning]: { hurt: 10 },
};

export const describeBlow = (deed: string, share: number): string =>
  `${deed}，每击造成攻击力|C:0xF5D061&T:${share}%|的伤害。`;

/** What an effect of `weaknesses` does to whoever has it. */
export function describeWeakness(effect: number): string {
  const { defence, hurt } = weaknesses[effect] ?? {};
  return defence ? `防御降低${defence}%` : `受到的伤害提高${hurt}%`;
}
