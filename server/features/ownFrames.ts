import { slice } from '../game/Player';
import type { Actor } from '../game/World';

/** The frames that a player has for his head, and the one in use. */
export const ownFrames = slice('headFrames', () => ({ worn: 0, owned: [] as number[] }));

export const frameOf = (actor: Actor): number => ownFrames({ actor }).worn;
