const wan = 10_000;
const yi = 100_000_000;

/** Combat power stays a plain number longer than money does. */
export function powerText(power: number): string {
  if (power < 100 * wan) return String(power);
  return power < yi ? `${Math.floor(power / wan)}万` : `${Math.floor(power / (yi / 100)) / 100}亿`;
}
