import { slice } from '../game/Player';
import type { Actor } from '../game/World';

/** Counts ingots that were spent, which no quest asks for. */
export const ingotsSpent = 0;

/** Counts by goal (`GuideIndexDef`), for those goals of quests that no other feature counts. */
const deeds = slice('deeds', (): Partial<Record<number, number>> => ({}));

export const countDeeds = (player: { readonly actor: Actor }, goal: number): number => deeds(player)[goal] ?? 0;

export function noteDeed(player: { readonly actor: Actor }, goal: number, times = 1): void {
  deeds(player)[goal] = countDeeds(player, goal) + times;
}
