import { PayItemType } from '../src/recharge/constants/PayItemType';
import { PlatformType } from '../src/recharge/constants/PlatformType';
import type { PayItemRow } from '../src/recharge/tables';

const ingotsForYuan = 10;
const tiers = [6, 30, 68, 98, 128, 198, 328, 648];

/** Ingots for money. The first purchase of each brings twice as many. */
const ingotTiers = tiers.map(
  (cash, at): PayItemRow => ({
    id: at + 1,
    cash,
    itemName: `${cash * ingotsForYuan}元宝`,
    type: PayItemType.Ingots,
    icon: `ui_zzdt_yb${at + 1}`,
    award: `首次多送${cash * ingotsForYuan}元宝`,
  }),
);

/** With as many ingots as its price is worth. */
const monthCard: PayItemRow = {
  id: 22,
  cash: 30,
  itemName: '月卡',
  type: PayItemType.MonthCard,
  icon: 'ui_zzdt_yk',
  award: `另得${30 * ingotsForYuan}元宝`,
};
export const monthCardId = monthCard.id;

/** What the list of recharges shows. */
export const payTiers: readonly PayItemRow[] = [...ingotTiers, monthCard].map((row) => ({
  ...row,
  show: 1,
  amount: row.cash,
  exPingTai: PlatformType.BOTH,
}));
