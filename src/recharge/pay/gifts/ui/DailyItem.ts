import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';

const DailyItemSkin = skin(
  'DailyItemSkin',
  { width: 130, height: 62 },
  image('background', { source: 'ui_tab_normal', ...whole }),
  label('lbAmount', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: 4, top: 0 }),
).withStates({ selected: { background: { source: 'ui_tab_select' } } });

/** Whether the sum of the day has a reward that waits. */
export const hasDailyReward = (key: number): boolean =>
  GG.FuliModel.isCanReward(key) || GG.FuliModel.isCanGetDayReward(key);

/** A sum to recharge today. */
export class DailyItem extends skinned(ItemRenderer<{ key: number; recharge: number }>, DailyItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    this.lbAmount.text = `${this.data.recharge}元`;
    this.redPoint.visible = hasDailyReward(this.data.key);
  }
}
