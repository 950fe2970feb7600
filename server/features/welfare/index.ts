import { welfareCards } from './cards';
import { loginDays } from './loginDays';
import { welfareNews } from './news';
import { signing } from './signing';

/** The player's welfare. The news come last: they tell what the others have to say. */
export const welfare = [signing, welfareCards, loginDays, welfareNews];
