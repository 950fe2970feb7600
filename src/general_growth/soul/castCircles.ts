/** Casting goes on in sets of ten levels, each shown by ten circles. */
export const CIRCLES = 10;

export interface CastCircle {
  isLit: boolean;
  /** The level for which it stands. */
  level: number;
  /** The number written on the next circle, or on the last one at the top level. */
  number: number | undefined;
  /** Whether the effect of its level is shown. */
  isTold: boolean;
}

/** The circle that is selected at first: the next one, or the last one at the top level. */
export const nextCircle = (castLv: number, isTop: boolean): number => (isTop ? CIRCLES - 1 : castLv % CIRCLES);

export function castCircles(castLv: number, isTop: boolean, chosen: number): CastCircle[] {
  const next = castLv % CIRCLES;
  const before = castLv - (isTop ? CIRCLES : next);
  return Array.from({ length: CIRCLES }, (_, index) => {
    const isNext = !isTop && index === next;
    const isLast = isTop && index === CIRCLES - 1;
    return {
      isLit: isTop || index < next,
      level: before + index + 1,
      number: isNext ? castLv + 1 : isLast ? castLv : undefined,
      isTold: index === chosen || isNext,
    };
  });
}
