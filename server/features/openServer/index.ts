import { levelGifts } from './levelGifts';
import { openingRace } from './race';

/** What there is at a server's opening. */
export const openServer = [openingRace, levelGifts];
