/** The share of its life that a side has. Whoever still stands has at least one percent. */
export function lifeText(value: number, maximum: number): string {
  const percent = maximum > 0 ? (100 * value) / maximum : 0;
  return `${percent > 0 && percent < 1 ? 1 : Math.floor(percent)}%`;
}
