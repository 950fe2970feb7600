import type { ItemConfig } from '../../config/records';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { GameServer } from '../../core/time/GameServer';
import { ItemUseType } from '../../items/constants/itemKinds';
import type { Sproto } from '../../net/schema';
import { ItemBaseData } from './ItemBaseData';

/** Items with a `useArg` that are nevertheless not used from the bag. */
const spentElsewhere = [230001, 230002, 230003];

/** Something in the bag. */
export class ItemData extends ItemBaseData {
  /** Server seconds; 0 without an end. */
  invalidtime = 0;
  /** From when a paid gift can be opened, in server seconds. */
  beginusetime = 0;
  private _isForUse = false;

  override parser(record: Sproto['item_data'] | undefined): void {
    super.parser(record);
    this.invalidtime = record?.invalidtime ?? 0;
    this.beginusetime = record?.beginusetime ?? 0;
  }

  override UpdateConfigId(id: number): void {
    super.UpdateConfigId(id);
    this._isForUse = Boolean(id && this.itemConfig?.useArg) && !spentElsewhere.includes(id);
  }

  /** Whether it can be used now, or is a paid gift that nobody has looked at yet. */
  getCanbeUsed(): boolean {
    return this._isForUse ? ItemData.IsNotTimeLimitUse(this.itemConfig) : GG.UserBag.mPayFirstRed.has(this.handle);
  }

  /** Some items need a card or a soul that the player may not have, others can be used up to a certain moment. */
  static IsNotTimeLimitUse({ useArg, useType }: ItemConfig): boolean {
    const { relatetype, relateid, timelimit } = useArg ?? {};
    if (relatetype && relateid) {
      if (relatetype === 'fengwuzhi') return GG.NewHandbookModel.HasCardInfo(relateid);
      return relatetype !== 'jianghun' || GG.GeneralSoulModel.HasGeneralSoulById(relateid);
    }
    if (useType !== ItemUseType.TYPE01 || !timelimit) return true;
    const end = DateUtils.StrToDate(timelimit)?.getTime();
    return !end || end / 1000 < GameServer.serverTime;
  }
}
