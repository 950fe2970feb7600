export enum NightEnum {
  Boss = 0,
  Rob = 1,
  Wait = 2,
}

/** Two ends of a phase, in server seconds. */
export type Span = readonly [start: number, end: number];

/**
 * Seconds after which the phases of the next day are looked for: a little less than a day, after which the time is
 * checked again.
 */
const nextDay = 86_164;

const isIn = (now: number, [start, end]: Span): boolean => start <= now && now < end;

/** Which phase it is, and when which one follows, by the two phases of that day. */
export function phaseAt(now: number, boss: Span, rob: Span): { type: NightEnum; next: NightEnum; at: number } {
  if (now < boss[0]) return { type: NightEnum.Wait, next: NightEnum.Boss, at: boss[0] };
  if (isIn(now, boss)) return { type: NightEnum.Boss, next: NightEnum.Rob, at: rob[0] };
  if (isIn(now, rob)) return { type: NightEnum.Rob, next: NightEnum.Boss, at: rob[1] };
  return { type: NightEnum.Wait, next: NightEnum.Boss, at: boss[0] + nextDay };
}
