/*
 * The plain row for a target: everything comes from targetLook, with the standard word for
 * claiming.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { TargetRow } from '../ActivityType74Data';
import { targetLook } from './targetLook';

const TaskRwardItemSkin = activityRowSkin('TaskRwardItemSkin');

/** A target and its reward. */
export class TaskRwardItem extends skinned(ActivityRow<TargetRow>, TaskRwardItemSkin) {
  protected override describe(row: TargetRow): RowLook {
    // overLength formats both the current and the required number, so the two sides of the
    // progress match.
    return targetLook(row, CommonUtils.overLength);
  }
}
