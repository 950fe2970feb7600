/*
 * Draws one row of an attribute list: the attribute's name, its present percentage and, where a
 * further level exists, an arrow and the percentage after it.
 */
import type { AttributeType } from '../../../battle/constants/things';
import { AttributeData } from '../../../core/attr/AttributeData';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { Color } from '../../../ui/widgets/Color';

/** In percent; `next` is 0 after the last level. */
export interface AttributeGain {
  type: AttributeType;
  now: number;
  next: number;
}

const line = { verticalCenter: 0, wordWrap: false } as const;

const BuffAddAttrItemSkin = skin(
  'BuffAddAttrItemSkin',
  { width: 400, height: 36 },
  label('nameLb', { x: 20, ...line }),
  label('curVal', { x: 170, ...line }),
  image('arrow', { source: 'ui_jiantou_you', width: 22, height: 22, x: 250, verticalCenter: 0 }),
  label('nextVal', { x: 300, textColor: Color.Green, ...line }),
);

/** What the guild's buff adds to an attribute, now and after its next level. */
export class BuffAddAttrItem extends skinned(ItemRenderer<AttributeGain>, BuffAddAttrItemSkin) {
  protected override dataChanged(): void {
    const { type, now, next } = this.data;
    this.nameLb.text = `${AttributeData.getAttrStrByType(type)}：`;
    this.curVal.text = `${now}%`;
    // A next of 0 clears both the text and the arrow: now 15 and next 0 shows "15%" alone, while
    // now 10 and next 15 shows "10%", the arrow and "15%".
    this.nextVal.text = next ? `${next}%` : '';
    this.arrow.visible = next > 0;
  }
}
