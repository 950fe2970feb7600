import { PayItemType } from '../src/recharge/constants/PayItemType';
import { PlatformType } from '../src/recharge/constants/PlatformType';
import type { PayItemRow } from '../src/recharge/tables';

export const ingotsForYuan = 10;

/** Ingots, and how many more of them the first purchase brings. */
const ingotTier = (id: number, cash: number, bonus: number, more: Partial<PayItemRow>) => ({
  bonus,
  row: {
    id,
    cash,
    itemName: `${cash * ingotsForYuan}元宝`,
    type: PayItemType.Ingots,
    award: `首次多送${bonus}元宝`,
    ...more,
  },
});

const ingotTiers = [
  ...[6, 30, 68, 98, 128, 198, 328, 648].map((cash, at) =>
    ingotTier(at + 1, cash, cash * ingotsForYuan, { icon: `ui_zzdt_yb${at + 1}` }),
  ),
  // Only while the activity of offers runs.
  ingotTier(61, 12, 180, { type: PayItemType.Activity, icon: 'ui_zzdt_yb2', isFanli: 1 }),
];

export const bonusOf = (payId: number): number => ingotTiers.find(({ row }) => row.id === payId)?.bonus ?? 0;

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
export const payTiers: readonly PayItemRow[] = [...ingotTiers.map(({ row }) => row), monthCard].map((row) => ({
  ...row,
  show: 1,
  amount: row.cash,
  exPingTai: PlatformType.BOTH,
}));
