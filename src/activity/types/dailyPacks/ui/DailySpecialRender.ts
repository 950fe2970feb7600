import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { DailyPack } from '../ActivityType62Data';
import { limitText, PackRow } from './PackRow';

const DailySpecialRenderSkin = activityRowSkin(
  'DailySpecialRenderSkin',
  image('imgBox', { x: 408, y: 30, width: 96, height: 96 }),
);

/** Rewards that fit beside the box; with more of them the box is hidden. */
const mostBesideBox = 4;

/** A pack of the day with its box, or the day's gift. */
export class DailySpecialRender extends skinned(PackRow, DailySpecialRenderSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    const { type = 0, reward = [] } = this.data ?? {};
    this.imgBox.source = type && reward.length <= mostBesideBox ? `ui_hdxq_bx${type}` : '';
  }

  protected override describe(row: DailyPack): RowLook {
    const { activity } = this;
    if (!row.reward2.length) {
      // Rows without a number have no purchase count.
      return { ...super.describe(row), ...(!row.type && { text: `${row.count}/${row.count}` }) };
    }
    const { isReceive } = activity;
    return {
      state: isReceive ? RowState.Claimable : RowState.Claimed,
      text: limitText(isReceive ? row.count : 0, row.count, row.packname),
      rewards: row.reward2,
      action: '领取',
      act: () => activity.takeFree(),
    };
  }
}
