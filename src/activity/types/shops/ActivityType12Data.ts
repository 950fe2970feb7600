import type { Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { noteChange } from '../../../core/events/reads';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import type { ShopNormalData } from '../../../shared/trade/ShopNormalData';
import { ActivityBaseData, type ActivityInfo } from '../../data/ActivityBaseData';
import { maybe, number, type Read, record, reward, text } from '../../data/readers';
import { soldOutLast } from './goods';

export const randomGoods = record({
  index: number,
  id: reward,
  count: number,
  gold: reward,
  /** The picture of its discount. */
  zhekou: text,
  /** In the first row: what another offer costs. */
  refreshCost: maybe(reward),
});
export type RandomGoods = Read<typeof randomGoods>;

const never = 6;

/** A shop that offers some of its goods, each once, and others when the player asks for them. */
export class ActivityType12Data extends ActivityBaseData<RandomGoods> {
  protected override readonly readRow = randomGoods;
  /** New offers that cost nothing. */
  freeNums = 0;
  /** When the next one comes, in server seconds; 0 for none. */
  refreTime = 0;
  readonly buyCounts = new Map<number, number>();
  /** What is on offer. */
  itemIndexs: readonly number[] = [];

  override update({ count = 0, time = 0, countlist = [] }: ActivityInfo): void {
    this.freeNums = count;
    this.refreTime = time;
    this.itemIndexs = countlist.map(({ index = 0 }) => index);
    for (const { index = 0, count: bought = 0 } of countlist) this.buyCounts.set(index, bought);
  }

  GetCount(index: number): number {
    return this.buyCounts.get(index) ?? 0;
  }

  IsFree(): boolean {
    return this.freeNums > 0;
  }

  /** The time of the next free offer is known, so this does not wait for a message. */
  CheckFree(): void {
    if (this.IsFree() || this.refreTime > GameServer.serverTime) return;
    this.freeNums = 1;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_UPDATE);
  }

  GetRefreshCost(): Cost | undefined {
    return this.GetConfig()[0]?.refreshCost;
  }

  override hasReward(): boolean {
    return this.IsFree();
  }

  getShopPanelShowList(): ShopNormalData[] {
    const offered = this.itemIndexs.flatMap((index) => this.GetConfig()[index - 1] ?? []);
    return soldOutLast(
      offered.map(({ index, id, count, gold, zhekou }) => ({
        actId: this.id,
        index,
        id: id.id,
        count,
        currency: gold,
        tag: zhekou,
        daycount: 1,
        buyTime: this.GetCount(index),
        type: never,
      })),
    );
  }
}
