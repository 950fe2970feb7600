import { itemPicture } from '../../../assets/itemPicture';
import { GeneralAttribute } from '../../../ui/widgets/attr/GeneralAttribute';

/** What a gem gives, with the gem's picture. */
export class GeneralGemAttribute extends GeneralAttribute {
  override setValue(type: number, value = 0, itemId = 0): void {
    this.setValueAll(type, value);
    this.icon.source = itemId > 0 ? itemPicture(itemId) : '';
  }
}
