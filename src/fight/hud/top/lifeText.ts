/** The life of a side in percent: at least one percent as long as anyone stands. */
export function lifeText(value: number, maximum: number): string {
  const percent = maximum > 0 ? (100 * value) / maximum : 0;
  return `${percent > 0 && percent < 1 ? 1 : Math.floor(percent)}%`;
}
