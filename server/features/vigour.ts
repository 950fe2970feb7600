import type { Actor } from '../game/World';

/** How strong somebody is, in percent of what his level, gear and generals make him. Players are always at 100. */
export const vigourOf = ({ slices }: Actor): number => (slices['vigour'] as number | undefined) ?? 100;

export function setVigour({ slices }: Actor, percent: number): void {
  slices['vigour'] = percent;
}
