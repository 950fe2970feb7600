import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import type { ActivityBaseData } from '../../../data/ActivityBaseData';

interface Claims extends Pick<ActivityBaseData, 'CheckOpen'> {
  canGet(index: number): boolean;
  hasGet(index: number): boolean;
}

/** The state and button of a row whose reward takes recharges: claimed, claimable, or the way to the cashier. */
export function rechargeLook(data: Claims, id: number, index: number): Pick<RowLook, 'state' | 'action' | 'act'> {
  if (data.canGet(index)) {
    return { state: RowState.Claimable, action: '领取', act: () => GG.NewActivityModel.SendReward(id, index) };
  }
  const act = () => {
    if (data.CheckOpen()) openRecharge();
  };
  return { state: data.hasGet(index) ? RowState.Claimed : RowState.Open, action: '前往充值', act };
}
