import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../ui/ActivityRow';
import { activityRowSkin } from '../../../ui/activitySkins';
import type { ActivityType2Data, RechargeTier } from '../ActivityType2Data';

const AccumulateRechargeItemSkin = activityRowSkin('AccumulateRechargeItemSkin');

/** A sum to recharge today, and its reward. */
export class AccumulateRechargeItem extends skinned(ActivityRow<RechargeTier>, AccumulateRechargeItemSkin) {
  protected override describe({ id, index, recharge, reward }: RechargeTier): RowLook {
    const data = GG.NewActivityModel.GetActivityDataById(id) as ActivityType2Data;
    const canGet = data.canGet(index);
    const reached = canGet ? RowState.Claimable : RowState.Open;
    return {
      state: data.hasGet(index) ? RowState.Claimed : reached,
      text: `今日累充${recharge}元`,
      rewards: reward,
      progress: `${data.recharge}/${recharge}`,
      action: canGet ? '领取' : '前往充值',
      act: () => (canGet ? GG.NewActivityModel.SendReward(id, index) : openRecharge()),
    };
  }
}
