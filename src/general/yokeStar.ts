/** The star that so many generals have reached, by the best stars of their group. A cap of 0 is none. */
export function yokeStar(stars: readonly number[], count: number, cap: number): number {
  const reached = [...stars].sort((one, other) => other - one)[count - 1] ?? 0;
  return cap ? Math.min(reached, cap) : reached;
}
