/*
 * Turns a target into the look shared by the activity rows, including what its button does. The
 * rows differ only in number format and wording, which they pass in or replace afterwards.
 */
import { GG } from '../../../../core/registry/GG';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import type { ActivityType74Data, TargetRow } from '../ActivityType74Data';

const recharging = 1005;

/**
 * The activity's id travels in the row itself, so a renderer needs no reference to its panel.
 */
export const targetsOf = ({ index }: TargetRow) => GG.NewActivityModel.GetActivityDataById(index) as ActivityType74Data;

/** How a target looks: it is claimed once it is reached, and until then the button leads to where that happens. */
export function targetLook(row: TargetRow, format: (value: number) => string | number, claim = '领取'): RowLook {
  const { id, index, condition, faceid } = row;
  const data = targetsOf(row);
  const isReached = data.GetRecordByIndex(id);
  const reached = isReached ? RowState.Claimable : RowState.Open;
  // With 3 of 5 reached the row is open, reads "3/5" and leads onward; at 5 it is claimable.
  // Claimed outranks both.
  return {
    state: data.isGetReward(id) ? RowState.Claimed : reached,
    text: row.dec,
    rewards: row.reward,
    progress: `${format(data.GetCurValue(id))}/${format(condition?.value ?? 0)}`,
    action: isReached ? claim : condition?.type === recharging ? '前往充值' : '前往',
    // Whether the target is reached is fixed when the look is made, but whether the activity is
    // open is checked on the tap.
    act: () => {
      if (isReached) GG.NewActivityModel.SendReward(index, id);
      else if (data.CheckOpen()) GG.ViewManager.Guide(faceid);
    },
  };
}
