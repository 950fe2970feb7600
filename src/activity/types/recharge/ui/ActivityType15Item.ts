/*
 * Turns one config row about days with recharges into what its list row shows. The text comes
 * ready from the config, and `rechargeLook` takes state and button from the activity's data.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType15Data, RechargeDays } from '../ActivityType15Data';
import { rechargeLook } from './rechargeLook';

const LianXuRechargeItemSkin = activityRowSkin('LianXuRechargeItemSkin');

/** A number of days with recharges, and its reward. */
export class ActivityType15Item extends skinned(ActivityRow<RechargeDays>, LianXuRechargeItemSkin) {
  protected override describe({ Id, index, dese, reward }: RechargeDays): RowLook {
    // The row carries its activity's id as `Id`, and the cast relies on that activity being of
    // this type.
    const data = GG.NewActivityModel.GetActivityDataById(Id) as ActivityType15Data;
    return {
      ...rechargeLook(data, Id, index),
      text: dese,
      rewards: reward,
    };
  }
}
