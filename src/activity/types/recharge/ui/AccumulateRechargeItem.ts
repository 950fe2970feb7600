/*
 * Turns one tier of today's recharge into what its row shows. The config row brings the sum and
 * the reward, the activity's data brings what was recharged so far, and `rechargeLook` decides on
 * state and button.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType2Data, RechargeTier } from '../ActivityType2Data';
import { rechargeLook } from './rechargeLook';

const AccumulateRechargeItemSkin = activityRowSkin('AccumulateRechargeItemSkin');

/** A sum to recharge today, and its reward. */
export class AccumulateRechargeItem extends skinned(ActivityRow<RechargeTier>, AccumulateRechargeItemSkin) {
  protected override describe({ id, index, recharge, reward }: RechargeTier): RowLook {
    // The cast checks nothing, so `id` has to be that of an activity with this kind of data.
    const data = GG.NewActivityModel.GetActivityDataById(id) as ActivityType2Data;
    return {
      ...rechargeLook(data, id, index),
      text: `今日累充${recharge}元`,
      rewards: reward,
      progress: `${data.recharge}/${recharge}`,
    };
  }
}
