/*
 * Draws one aptitude as a bar with its value, its limit and the change on offer. The panel
 * supplies the three parts as an AptitudeChange, and dataChanged derives the numbers, the arrow
 * and the colour from them.
 */
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { multiProgressBar } from '../../../ui/widgets/bars/MultiProgressBar';

/** An aptitude, what it would change by, and the most that practice allows. */
export interface AptitudeChange {
  now: Attribute | undefined;
  /**
   * A difference and not the new value; it may be negative or 0.
   */
  change: Attribute | undefined;
  most: number;
}

const MagicWeaponZZItemSkin = skin(
  'MagicWeaponZZItemSkin',
  { width: 548, height: 64 },
  label('labName', { x: 0, width: 96, textAlign: 'right', verticalCenter: 0, wordWrap: false }),
  multiProgressBar('bar', { x: 104, width: 310, height: 30, verticalCenter: 0 }),
  label('labValue', { look: 'number', x: 104, width: 310, textAlign: 'center', verticalCenter: 0, wordWrap: false }),
  image('imgArrow', { x: 432, width: 26, height: 30, verticalCenter: 0, visible: false }),
  label('labChange', { look: 'outlined', x: 468, verticalCenter: 0, wordWrap: false }),
);

const [gain, loss] = [0x66d266, 0xff6a5a];

export class MagicWeaponZZItem extends skinned(ItemRenderer<AptitudeChange>, MagicWeaponZZItemSkin) {
  protected override dataChanged(): void {
    const { now, change, most } = this.data;
    // Without a limit there is no scale for the bar, so a most of 0 ends here like a missing
    // attribute, and the row stays as it is.
    if (!now || !change || !most) return;
    const by = change.value;
    this.labName.text = `${AttributeData.getAttrStrByType(now.type)}：`;
    this.labValue.text = `${now.value}/${most}`;
    // With now 120, change -15 and most 300 the bar gets 300, 120 and 105, the value reads
    // 120/300, and the red arrow stands beside -15.
    this.bar.SetProgData(most, now.value, now.value + by);
    this.imgArrow.visible = by !== 0;
    this.imgArrow.source = by > 0 ? 'tyzy_jiantoulv' : 'tyzy_jiantouhong';
    // The sign is written separately from the amount, so that a gain gets its plus. A change of 0
    // leaves the text empty and the arrow hidden.
    this.labChange.text = by ? `${by > 0 ? '+' : '-'}${Math.abs(by)}` : '';
    this.labChange.textColor = by < 0 ? loss : gain;
  }
}
