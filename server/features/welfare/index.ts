import { welfareNews } from './news';

/** The player's welfare. */
export const welfare = [welfareNews];
