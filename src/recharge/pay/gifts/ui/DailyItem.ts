/*
 * Draws a tab for one sum of the day, with a dot while a reward waits for it.
 */
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import { hasDailyReward } from '../giftRules';

const DailyItemSkin = skin(
  'DailyItemSkin',
  { width: 130, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('lbAmount', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** A sum to recharge today. */
export class DailyItem extends skinned(ItemRenderer<{ key: number; recharge: number }>, DailyItemSkin) {
  protected override dataChanged(): void {
    // Without a row there is neither an amount nor a key to look up.
    if (!this.data) return;
    this.lbAmount.text = `${this.data.recharge}元`;
    // `key` is used as the tier, counted from 1. The dot is worked out here alone, so it changes
    // when the row is given its data again.
    this.redPoint.visible = hasDailyReward(this.data.key);
  }
}
