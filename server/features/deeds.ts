import { type Player, slice } from '../game/Player';

/** How often the player did what quests ask for, where nothing else tells it; by goal (`GuideIndexDef`). */
const deeds = slice('deeds', (): Partial<Record<number, number>> => ({}));

export const countDeeds = (player: Player, goal: number): number => deeds(player)[goal] ?? 0;

export function noteDeed(player: Player, goal: number, times = 1): void {
  deeds(player)[goal] = countDeeds(player, goal) + times;
}
