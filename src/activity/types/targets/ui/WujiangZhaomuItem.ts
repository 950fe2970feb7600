/*
 * A target row for recruiting, built on targetLook but with its own wording. The row shows just
 * the number required, as the panel gives the player's count once for all rows.
 */
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { TargetRow } from '../ActivityType74Data';
import { targetLook } from './targetLook';

const WujiangZhaomuItemSkin = activityRowSkin(
  'WujiangZhaomuItemSkin',
  image({ source: 'ui_kfhd_zi_gjzm', x: 16, y: 6 }),
);

/** A number of generals to recruit, and its reward. */
export class WujiangZhaomuItem extends skinned(ActivityRow<TargetRow>, WujiangZhaomuItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // Beside the picture.
    this.lbText.x = 170;
  }

  protected override describe(row: TargetRow): RowLook {
    // The spread comes first, so that text, progress and action replace those of targetLook, while
    // state, rewards and what a tap does are kept.
    const look = targetLook(row, String);
    // An open row always reads the same here, whatever the type of its condition; claimable and
    // claimed rows keep their word.
    const action = look.state === RowState.Open ? '前往' : look.action;
    return { ...look, text: `${row.condition?.value ?? 0}次`, progress: '', action };
  }
}
