import { dailyRecharges } from './daily';
import { firstGifts } from './firstGifts';
import { payGifts } from './payGifts';
import { rechargeTotals } from './totals';

/** What recharging brings beside the ingots. */
export const rechargeRewards = [firstGifts, rechargeTotals, dailyRecharges, payGifts];
