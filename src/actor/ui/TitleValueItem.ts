import { GeneralAttribute } from '../../ui/widgets/attr/GeneralAttribute';

/** An attribute in a list: its icon, its name and its value. */
export class TitleValueItem extends GeneralAttribute {
  protected override dataChanged(): void {
    this.setValueAll(this.data.type, this.data.value);
  }
}
