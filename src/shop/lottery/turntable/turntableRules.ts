/** Prizes on a wheel; the first lies at the top, the others follow clockwise. */
export const slots = 8;
const [turns, slotAngle] = [6, 360 / slots];

/** Degrees to which the pointer turns: six times round, and on to the slot. */
export const angleOf = (slot: number): number => 360 * turns + slotAngle * (slot % slots);

/** What a reward for luck fills of the bar, whatever luck it takes. */
export const stepLength = 10;

/** How far the bar of luck is, where rewards lie at these values. */
export function luckOnBar(luck: number, values: readonly number[]): number {
  const reached = values.filter((value) => value < luck).length;
  const [from, to] = [values[reached - 1] ?? 0, values[reached]];
  return stepLength * (reached + (to === undefined ? 0 : (luck - from) / (to - from)));
}
