import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { classNamed } from '../../../../ui/framework/windowClasses';
import type { TotalRechargeRow } from '../tables';

const TotalRechargeItemSkin = activityRowSkin('TotalRechargeItemSkin');

/** A reward for a sum of all that was recharged. */
export class TotalRechargeItem extends skinned(ActivityRow<TotalRechargeRow>, TotalRechargeItemSkin) {
  protected override describe({ id, recharge: needed, slogan = '', item }: TotalRechargeRow): RowLook {
    const { hlczRecharge: recharged, rewardState } = GG.RechargeModel;
    const isReached = recharged >= needed;
    const state = rewardState.has(id) ? RowState.Claimed : isReached ? RowState.Claimable : RowState.Open;
    return {
      state,
      text: slogan,
      rewards: item,
      progress: `${recharged}/${needed}元`,
      action: isReached ? '领取' : '前往充值',
      act: () => (state === RowState.Claimable ? GG.RechargeModel.sendRechargeFirstReward(id) : recharge()),
    };
  }
}

function recharge(): void {
  classNamed('TotalRechargePanel').isFormTotalRecharge = true;
  GG.ViewManager.close('KFCCMainPanel');
  openRecharge();
}
