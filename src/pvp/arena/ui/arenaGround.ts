import { pageGround } from '../../../shared/dungeons/pageGround';

/** Behind the pages of the arena. */
export const arenaGround = pageGround('ui_jjc_bg');
