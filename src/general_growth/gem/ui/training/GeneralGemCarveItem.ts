import { AttributeData } from '../../../../core/attr/AttributeData';
import { row } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { multiProgressBar } from '../../../../ui/widgets/bars/MultiProgressBar';
import { Color } from '../../../../ui/widgets/Color';

/** An attribute that is carved: how far, how far it can be, and what the last carving would add. */
export interface GeneralGemCarveItemData {
  curType: number;
  curValue: number;
  maxValue: number;
  newValue: number;
}

const GeneralGemCarveItemSkin = skin(
  'GeneralGemCarveItemSkin',
  { width: 640, height: 48 },
  label('lbName', { left: 10, verticalCenter: 0, wordWrap: false }),
  multiProgressBar('bar', { x: 110, width: 400, verticalCenter: 0 }),
  label('lbValue', { look: 'number', horizontalCenter: -10, verticalCenter: 0 }),
  row(
    'gpNew',
    { x: 524, gap: 6, align: 'center', verticalCenter: 0 },
    image({ source: 'tyzy_jiantoulv', width: 24, height: 24 }),
    label('lbNew', { textColor: Color.Green, wordWrap: false }),
  ),
);

export class GeneralGemCarveItem extends skinned(ItemRenderer<GeneralGemCarveItemData>, GeneralGemCarveItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.bar.SetProgSource('tyzy_jindutiao', 'tyzy_jindutiao3', 'tyzy_jdtiao');
  }

  protected override dataChanged(): void {
    const { curType, curValue, maxValue, newValue } = this.data;
    this.lbName.text = AttributeData.getAttrStrByType(curType);
    this.bar.SetValue(maxValue, curValue + newValue, curValue);
    this.lbValue.text = `${curValue}/${maxValue}`;
    this.gpNew.visible = newValue > 0;
    this.lbNew.text = newValue;
  }
}
