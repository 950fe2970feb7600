/** What a number of generals of one camp weighs. */
const weights = [0, 0.01, 0.2, 3, 4, 5];
const GODS = 5;
const NONE = -1;
const EACH_CAMP = 8;

/** The bonus of a line-up by the camps of its generals: -1 for none, up to 8. With three gods the first four rise. */
export function lineupBonus(camps: readonly number[]): number {
  const counts = new Map<number, number>();
  for (const camp of camps) counts.set(camp, (counts.get(camp) ?? 0) + 1);
  const sizes = [...counts.values()].sort((a, b) => b - a);
  if (sizes.length === GODS && sizes[0] === 1) return EACH_CAMP;
  const weight = sizes.reduce((sum, size) => sum + (weights[size] ?? 0), 0);
  if (weight < 3) return NONE;
  const level = weight >= 5 ? 3 : weight >= 4 ? 2 : weight >= 3.2 ? 1 : 0;
  return level + ((counts.get(GODS) ?? 0) >= 3 ? 4 : 0);
}
