/*
 * Draws one line of the suit bonuses. The list item is merely a number of pieces; `suitOf` turns
 * it into the level, the attributes and whether the bonus is active.
 */
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { Color } from '../../../ui/widgets/Color';
import { suitOf, textOf } from '../growthViews';

const DeitySuitSkin = skin(
  'DeitySuitSkin',
  { height: 38 },
  label('lbSuit', { x: 0, verticalCenter: 0, wordWrap: false }),
  label('lbGain', { x: 320, verticalCenter: 0, wordWrap: false }),
);

/** What a number of pieces of a suit adds. */
export class NewDeityEquipSuitItem extends skinned(ItemRenderer<number>, DeitySuitSkin) {
  protected override dataChanged(): void {
    const { level, property, isActive } = suitOf(this.data);
    this.lbSuit.text = `[${this.data}]件套：${isActive ? '已激活' : '未激活'} ( ${level}阶 )`;
    // Both labels follow the same `isActive`, so an inactive bonus is still readable but grey
    // throughout.
    this.lbSuit.textColor = isActive ? Color.White1Color : Color.Gray;
    this.lbGain.text = property.map(textOf).join('  ');
    this.lbGain.textColor = isActive ? Color.Green : Color.Gray;
  }
}
