import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { DailyPack } from '../ActivityType62Data';
import { luckPage } from './luckPage';
import { limitText, PackRow } from './PackRow';

const LuckRechargeItemSkin = activityRowSkin('LuckRechargeItemSkin');

/** A pack of the day, or a gift of the lucky turntable. */
export class LuckRechargeItem extends skinned(PackRow, LuckRechargeItemSkin) {
  protected override get page(): number {
    return luckPage.index;
  }

  protected override describe(row: DailyPack): RowLook {
    return row.type ? super.describe(row) : this._describeGift(row);
  }

  private _describeGift(row: DailyPack): RowLook {
    const { id, count, recharge, rechargeid, reward, packname } = row;
    const { LuckturntableModel: turntable } = GG;
    const canGet = turntable.isCanGetReward(id);
    const left = Math.max(0, count - turntable.buyTimes(id));
    const open = left ? RowState.Open : RowState.SoldOut;
    return {
      state: canGet ? RowState.Claimable : open,
      text: limitText(left, count, packname),
      rewards: reward,
      action: canGet ? '领取' : `${recharge}元`,
      act: () => (canGet ? turntable.sendDailyReward(id, reward) : GG.RechargeModel.sendRecharge(rechargeid)),
    };
  }
}
