import { GG } from '../../../core/registry/GG';
import { RewardData } from '../../../shared/items/RewardData';
import { number, type Read, record, text } from '../../data/readers';
import { ExchangeData, exchangeColumns } from './ExchangeData';

export const coinRow = record({
  ...exchangeColumns,
  /** A picture beside the rewards. */
  lpicture: text,
  /** In the first row: the currency of them all. */
  moneytype: number,
});
export type CoinRow = Read<typeof coinRow>;

/** Trades a currency that is gathered elsewhere. */
export class ActivityType58Data extends ExchangeData<CoinRow> {
  protected override readonly readRow = coinRow;

  private get _coin(): number {
    return this.GetConfig()[0]?.moneytype ?? 0;
  }

  override get count(): number {
    return this._coin ? GG.actorModel.GetNum(this._coin) : 0;
  }

  GetCoinName(): string {
    return this._coin ? RewardData.GetCurrencyName(this._coin) : '未知';
  }
}
