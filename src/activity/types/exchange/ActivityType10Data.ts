import type { Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { RewardData } from '../../../shared/items/RewardData';
import type { ShopNormalData } from '../../../shared/trade/ShopNormalData';
import { number, type Read, record, text } from '../../data/readers';
import { soldOutLast } from '../shops/goods';
import { ExchangeData, exchangeColumns } from './ExchangeData';

export const tradeRow = record({
  ...exchangeColumns,
  /** 1 for limits that never begin anew; all others do so each day. */
  type: number,
  text,
  /** Where the rows are goods of a shop: what they cost elsewhere, and the picture in their corner. */
  price: number,
  tag: text,
});
export type TradeRow = Read<typeof tradeRow>;

const forever = 1;
/** The `type` of these limits in the purchase dialog. */
const limits = { daily: 3, never: 6 } as const;

/** Trades things for others, as an exchange or as a shop. */
export class ActivityType10Data extends ExchangeData<TradeRow> {
  protected override readonly readRow = tradeRow;

  override get count(): number {
    const cost = this.GetEWMaterial();
    return cost ? RewardData.GetCount(cost.type, cost.id) : 0;
  }

  /** The currency: all rows cost the same as the first. */
  GetEWMaterial(): Cost | undefined {
    const cost = this.GetConfig()[0]?.cost;
    return cost?.id ? cost : undefined;
  }

  GetMaterialName(): string {
    return GG.GetItem(this.GetEWMaterial()?.id ?? 0)?.name ?? '';
  }

  getShopPanelShowList(): ShopNormalData[] {
    return soldOutLast(
      this.GetConfig().map((row) => ({
        actId: this.id,
        index: row.index,
        id: row.reward[0]?.id ?? 0,
        count: row.reward[0]?.count,
        currency: row.cost,
        showgold: row.price,
        tag: row.tag,
        daycount: row.count,
        buyTime: this.GetTaken(row),
        type: row.type === forever ? limits.never : limits.daily,
      })),
    );
  }
}
