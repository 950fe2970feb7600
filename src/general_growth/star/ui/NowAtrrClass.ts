import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { GeneralAttributeSkin } from '../../../ui/widgets/attr/GeneralAttribute';
import { Color } from '../../../ui/widgets/Color';

/** Up to this type attributes are amounts; stars give all others as shares. */
const lastAmount = 3;

/** An attribute that a star gives. */
export class NowAtrrClass extends skinned(ItemRenderer<Attribute & { textColor?: number }>, GeneralAttributeSkin) {
  protected override dataChanged(): void {
    const { type, value, textColor = Color.White1Color } = this.data;
    this.icon.source = AttributeData.getAttImg(type);
    const amount = type > lastAmount ? `${value / 100}%` : value;
    this.nameLb.text = `${AttributeData.getAttrStrByType(type)}：${amount}`;
    this.nameLb.textColor = textColor;
  }
}
