import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

/** What a VIP level brings. */
export class OnlineRewardItem extends ItemBaseNotName {}
