/*
 * Draws one tab in a row of training days: its number, a lock and a red point. The owner of the
 * list works out both flags and hands them over as TrainingDay, so the renderer makes no decision
 * of its own, and the look of the chosen tab comes from the skin's selected state.
 */
import { StringUtils } from '../../../core/text/StringUtils';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';

const ZhuanZhiTaskButtonSkin = skin(
  'ZhuanZhiTaskButtonSkin',
  { width: 126, height: 60 },
  image('background', { source: pictures.tab, ...whole }),
  label('lbDay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  image('imgLock', { source: 'ui_tyzy_suo', width: 26, height: 26, right: 4, bottom: 4 }),
  redPoint({ right: -4, top: -4 }),
).withStates({ selected: { background: { source: pictures.tabChosen } } });

export interface TrainingDay {
  isLocked: boolean;
  isRed: boolean;
}

/** A day of a training. */
export class ZhuanZhiTaskButtonItem extends skinned(ItemRenderer<TrainingDay>, ZhuanZhiTaskButtonSkin) {
  protected override dataChanged(): void {
    const { isLocked, isRed } = this.data;
    // itemIndex counts from 0, so the first tab passes 1 to the numeral.
    this.lbDay.text = `第${StringUtils.numTenToChinese(this.itemIndex + 1)}天`;
    this.imgLock.visible = isLocked;
    this.redPoint.visible = isRed;
  }
}
