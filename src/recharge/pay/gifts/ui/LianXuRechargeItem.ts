/*
 * Turns a row of the table and the player's count of recharge days into the look and action of an
 * activity row.
 */
import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { classNamed } from '../../../../ui/framework/windowClasses';
import { isDaysRewardTaken } from '../giftRules';
import type { RechargeDaysRow } from '../tables';

const LianXuRechargeRowSkin = activityRowSkin('LianXuRechargeRowSkin');

/** A reward for recharging on so many days. */
export class LianXuRechargeItem extends skinned(ActivityRow<RechargeDaysRow>, LianXuRechargeRowSkin) {
  protected override describe({ id, day, reward }: RechargeDaysRow): RowLook {
    const days = GG.FuliModel.FuliData?.rechargedaycnt ?? 0;
    const isReached = days >= day;
    // Taken is tested first, because a taken row is reached as well. With 5 days, the row for day
    // 3 reads 3/3 and can be claimed until its bit is set.
    const state = isDaysRewardTaken(id) ? RowState.Claimed : isReached ? RowState.Claimable : RowState.Open;
    return {
      state,
      text: `充值${Math.min(days, day)}/${day}天`,
      rewards: reward,
      action: isReached ? '领取' : '前往充值',
      act: () => (state === RowState.Claimable ? GG.FuliModel.getLianXuReward(id) : recharge()),
    };
  }
}

function recharge(): void {
  // The panel imports this row, so it is looked up by name; importing it here would make a cycle.
  // The mark is set before the payment page opens.
  classNamed('LianXuRechargePanel').isFormLianXuRecharge = true;
  openRecharge();
}
