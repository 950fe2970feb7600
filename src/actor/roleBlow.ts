import type { PlayerBiographyRow } from './tables';

/** The numbers of a skill's blow: a part of the attack, and damage on top. */
interface Numbers {
  a: number;
  b: number;
}

/** What a blow of the role's own skills does, for client and server alike. `growth` is the damage that its level adds. */
export function roleBlow({ a, b }: Numbers, { segment }: PlayerBiographyRow, index: number, growth: number): Numbers {
  const factor = segment?.[index - 1] || 1;
  return { a: a * factor, b: (b + growth) * factor };
}
