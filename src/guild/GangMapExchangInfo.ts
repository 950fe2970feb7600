import type { Sproto } from '../net/schema';

/** What the exchange of the guild's map offers, and the materials that the player has for it. */
export class GangMapExchangInfo {
  /** When there are other offers, in server seconds. */
  mRefreshTime = 0;
  /** How often the player has paid for other offers. */
  mRefreshCount = 0;
  /** Rows of `GuildMapBuyConfig`. */
  mExchangeList: number[] = [];
  /** Bits of the offers that can still be taken (`isMarked`). */
  mExchangedMark = 0;
  /** How many he has of each material. */
  readonly mGMItemMap = new Map<number, number>();

  /** Materials that a message leaves out keep their count. */
  UpdateInfo(told: Sproto['exchange_info']): void {
    this.mRefreshTime = told.refreshTime ?? 0;
    this.mRefreshCount = told.refreshCount ?? 0;
    this.mExchangeList = told.exchangeList ?? [];
    this.mExchangedMark = told.exchangeMark ?? 0;
    for (const { id = 0, count = 0 } of told.guildBag ?? []) this.mGMItemMap.set(id, count);
  }
}
