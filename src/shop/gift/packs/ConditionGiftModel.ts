import { whenFree } from '../../../core/display/whenFree';
import { MessageDef } from '../../../core/events/MessageDef';
import { Claims } from '../../../core/helpers/Claims';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { BaseSystem } from '../../../core/registry/BaseSystem';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { GiftStatus } from './GiftStatus';
import type { ConditionGiftRow } from './tables';
import './schema';

export interface ConditionGift {
  index: number;
  type: number;
  status: GiftStatus;
  /** Server seconds. */
  endtime: number;
}

const keyOf = (index: number, type: number): string => `${index}_${type}`;

const rowOf = ({ index, type }: Pick<ConditionGift, 'index' | 'type'>): ConditionGiftRow | undefined =>
  GG.Config.NewLimitedPackConfig?.[index]?.[type - 1];

/** Gifts for money that are offered for a while to whoever has reached something. */
export class ConditionGiftModel extends BaseSystem {
  /** By index and type, joined by "_", in the order in which they first came. */
  readonly mGiftMap = this.perSignIn(new Map<string, ConditionGift>());
  private readonly _claims = new Claims();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_condition_update, ({ datas = [] }) => {
      for (const { index = 0, type = 0, status = GiftStatus.Offered, endtime = 0 } of datas) {
        this.mGiftMap.set(keyOf(index, type), { index, type, status, endtime });
      }
      // All must be stored before the window lists them.
      const news = datas.find(({ newgift }) => newgift);
      if (news && !LocationProperty.UnRecharge()) {
        whenFree(() => {
          if (this.getShownGifts().length) GG.ViewManager.open('ConditionGiftWin', news.index);
        });
      }
      console.log('sc_condition_update', datas);
      this._claims.check();
      GG.MessageCenter.dispatch(MessageDef.CONDITION_GIFT_UPDATE);
    });
  }

  SendGetReward(index: number, type: number): void {
    const key = keyOf(index, type);
    const reward = rowOf({ index, type })?.reward ?? [];
    this._claims.send(
      key,
      () => this.Rpc(C2sProtocol.cs_condition_getreward, { index, type }),
      () => (this.GetGiftData(key)?.status === GiftStatus.Taken ? reward : []),
    );
  }

  GetGiftData(key: string): ConditionGift | undefined {
    return this.mGiftMap.get(key);
  }

  /** Whether the gift can still be bought or taken. */
  IsShowIndex(key: string): boolean {
    const gift = this.mGiftMap.get(key);
    return gift !== undefined && gift.endtime >= GameServer.serverTime && gift.status !== GiftStatus.Taken;
  }

  /** Those of which that is true. */
  getShownGifts(): ConditionGiftRow[] {
    const shown = [...this.mGiftMap].filter(([key]) => this.IsShowIndex(key));
    return shown.flatMap(([, gift]) => rowOf(gift) ?? []);
  }

  giftOf({ index, type }: ConditionGiftRow): ConditionGift | undefined {
    return this.GetGiftData(keyOf(index, type));
  }

  /** Whether one that was bought waits to be taken. */
  IsRed(): boolean {
    return [...this.mGiftMap.values()].some(
      ({ status, endtime }) => status === GiftStatus.Bought && endtime >= GameServer.serverTime,
    );
  }
}
