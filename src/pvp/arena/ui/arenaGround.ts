import { pageGround } from '../../../fb/ladder/ui/pageGround';

/** Behind the pages of the arena. */
export const arenaGround = pageGround('ui_jjc_bg');
