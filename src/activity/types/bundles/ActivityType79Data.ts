import type { ActivityInfo } from '../../data/ActivityBaseData';
import { activityId, list, maybe, number, type Read, record, rewards, text } from '../../data/readers';
import { CountedData } from './CountedData';

/** A pack that is paid with money. `Id` is the activity's, `type` the pack's number. */
export const giftRow = record({
  Id: activityId,
  type: number,
  /** How often it can be bought; there is no limit if nothing is said. */
  count: maybe(number),
  /** In yuan. */
  recharge: number,
  rechargeid: number,
  reward: rewards,
  /** A free gift. */
  reward2: maybe(rewards),
  sort: number,
  /** The pack is offered once one of these was bought. */
  buycondition: maybe(list(number)),
  /** A text or a picture, as the page wants it. */
  bagtitle: text,
  discount: text,
  /** The level that it needs. */
  condition: number,
});
export type GiftRow = Read<typeof giftRow>;

/** An entry of a page that also lists the free gift: that one, or a pack. */
export interface GiftEntry {
  row: GiftRow;
  isFree: boolean;
}

const endless = 99999;
const waits = 0;
const [freeFirst, late] = [-1_000_000, 1000];

/** Packs for money, some of which are offered only after others. */
export class ActivityType79Data extends CountedData<GiftRow> {
  protected override readonly readRow = giftRow;
  /** Whether the free gift can be taken. */
  isReceive = false;

  override keyOf({ type }: GiftRow): number {
    return type;
  }

  override update(info: ActivityInfo): void {
    super.update(info);
    this.isReceive = info.status === waits;
  }

  /** Packs that are offered now. */
  override GetConfig(): readonly GiftRow[] {
    return super
      .GetConfig()
      .filter(({ buycondition }) => !buycondition || buycondition.some((type) => this.GetCount(type) > 0));
  }

  canGet(type: number): boolean {
    return this.IsCan(type);
  }

  /** Whether it is sold out, and nothing of it waits. */
  override IsGet(type: number): boolean {
    const row = super.GetConfig().find((one) => one.type === type);
    return row !== undefined && super.IsGet(type) && this.GetTaken(type) === (row.count ?? endless);
  }

  /** How often a pack can still be bought. */
  GetRemaining({ type, count = endless }: GiftRow): number {
    return Math.max(0, count - this.GetTaken(type));
  }

  GetFreeRewards(): GiftRow['reward'] {
    return this.GetConfig()[0]?.reward2 ?? [];
  }

  SortConfig(): GiftEntry[] {
    const rows = this.GetConfig();
    const free = rows.filter(({ reward2 }) => reward2).map((row) => ({ row, isFree: true }));
    const entries = [...free, ...rows.map((row) => ({ row, isFree: false }))];
    return entries.sort((one, other) => this._placeOf(one) - this._placeOf(other));
  }

  private _placeOf({ row, isFree }: GiftEntry): number {
    if (isFree) return this.isReceive ? freeFirst : late;
    if (this.canGet(row.type)) return row.sort - late;
    return this.GetRemaining(row) ? row.sort : row.sort + late;
  }

  override hasReward(): boolean {
    return this.isReceive || super.hasReward();
  }
}
