/*
 * A row for a target whose reward is exchanged rather than simply taken. State, texts and the
 * button's action come from targetLook; this class adds a large picture and narrows the text to
 * make room for it.
 */
import { itemPicture } from '../../../../assets/itemPicture';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { TargetRow } from '../ActivityType74Data';
import { targetLook } from './targetLook';

const FuriousRenderSkin = activityRowSkin(
  'FuriousRenderSkin',
  image('imgShown', { x: 390, y: 22, width: 112, height: 112 }),
);

/** A target that is traded for its reward, the best of which is shown large. */
export class FuriousRender extends skinned(ActivityRow<TargetRow>, FuriousRenderSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // Up to the picture.
    this.lbText.maxWidth = 364;
  }

  /**
   * Numbers are shown in full, and the third argument replaces the usual word on the button once
   * the target is reached.
   */
  protected override describe(row: TargetRow): RowLook {
    return targetLook(row, String, '兑 换');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Only the first item of `showitem` is pictured. Without data or items the source is emptied,
    // so that a reused row doesn't keep the picture of its former target.
    const [shown] = this.data?.showitem ?? [];
    this.imgShown.source = shown ? itemPicture(shown.id) : '';
  }
}
