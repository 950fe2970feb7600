import { slice } from '../game/Player';
import type { Actor } from '../game/World';

/** Counts ingots that were spent, which no quest asks for. */
export const ingotsSpent = 0;

/** How often the player did what quests ask for, where nothing else tells it; by goal (`GuideIndexDef`). */
const deeds = slice('deeds', (): Partial<Record<number, number>> => ({}));

export const countDeeds = (player: { readonly actor: Actor }, goal: number): number => deeds(player)[goal] ?? 0;

export function noteDeed(player: { readonly actor: Actor }, goal: number, times = 1): void {
  deeds(player)[goal] = countDeeds(player, goal) + times;
}
