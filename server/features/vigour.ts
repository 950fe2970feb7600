import type { Actor } from '../game/World';

/** Strength in percent of what level, gear and generals give, for bots of an exact power. Players are always at 100. */
export const vigourOf = ({ slices }: Actor): number => (slices['vigour'] as number | undefined) ?? 100;

export function setVigour({ slices }: Actor, percent: number): void {
  slices['vigour'] = percent;
}
