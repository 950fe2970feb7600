import { pieceOf } from '../../sample/equipment';
import { fashions, formations, godWeapons, guards, halos, rides } from '../../sample/looks';

/** The first look of each kind. */
const gifts = [rides, halos, guards, godWeapons, formations, fashions].map(([first]) => first!.item);

/** What a new role finds in its bag: plain clothes, a card for each thing that it may want to change, and gifts. */
export const firstItems = [...Array.from({ length: 10 }, (_, slot) => pieceOf(1, slot)), 8051, 8052, ...gifts];
