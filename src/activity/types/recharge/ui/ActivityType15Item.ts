import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../ui/ActivityRow';
import { activityRowSkin } from '../../../ui/activitySkins';
import type { ActivityType15Data, RechargeDays } from '../ActivityType15Data';

const LianXuRechargeItemSkin = activityRowSkin('LianXuRechargeItemSkin');

/** A number of days with recharges, and its reward. */
export class ActivityType15Item extends skinned(ActivityRow<RechargeDays>, LianXuRechargeItemSkin) {
  protected override describe({ Id, index, dese, reward }: RechargeDays): RowLook {
    const data = GG.NewActivityModel.GetActivityDataById(Id) as ActivityType15Data;
    const canGet = data.canGet(index);
    const reached = canGet ? RowState.Claimable : RowState.Open;
    return {
      state: data.hasGet(index) ? RowState.Claimed : reached,
      text: dese,
      rewards: reward,
      action: canGet ? '领取' : '前往充值',
      act: () => (canGet ? GG.NewActivityModel.SendReward(Id, index) : openRecharge()),
    };
  }
}
