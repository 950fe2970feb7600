import type { TagRules } from '../tagRules';
import { battleTags } from './battle';
import { eventsTags } from './events';
import { generalTags } from './general';
import { growthTags } from './growth';
import { lotteryTags } from './lottery';
import { menuTags } from './menu';
import { offersTags } from './offers';
import { roleTags } from './role';
import { shopTags } from './shop';
import { socialTags } from './social';

/** Every red dot of the game. */
export const rules: TagRules = {
  ...menuTags,
  ...battleTags,
  ...socialTags,
  ...shopTags,
  ...generalTags,
  ...eventsTags,
  ...lotteryTags,
  ...offersTags,
  ...roleTags,
  ...growthTags,
};
