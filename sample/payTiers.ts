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

/** What they bring comes with the recharge: the month's card can be taken for it, the one for life too. */
const cards: PayItemRow[] = [
  {
    id: 21,
    cash: 98,
    itemName: '终身卡',
    type: PayItemType.LifelongCard,
    icon: 'ui_zzdt_zsk',
    award: '终身每日好礼',
  },
  { id: 22, cash: 30, itemName: '月卡', type: PayItemType.MonthCard, icon: 'ui_zzdt_yk', award: '三十天每日好礼' },
];

/** What the list of recharges shows. */
export const payTiers: readonly PayItemRow[] = [...ingotTiers, ...cards].map((row) => ({
  ...row,
  show: 1,
  amount: row.cash,
  exPingTai: PlatformType.BOTH,
}));
