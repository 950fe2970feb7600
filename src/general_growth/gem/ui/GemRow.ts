import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import type { GeneralGemItemData } from '../GeneralGemItemData';
import { generalGemShowItem } from './GeneralGemShowItem';

/** Popups in which one gem of the bag is chosen. */

const GemRowSkin = skin(
  'GemRowSkin',
  { width: 540, height: 146 },
  image({ source: pictures.row, ...whole }),
  generalGemShowItem('showItem', { x: 12, y: 12 }),
  column(
    { x: 148, verticalCenter: 0, gap: 10 },
    label('nameLabel', { width: 210 }),
    label('powerLabel', { look: 'note' }),
  ),
  button('btnTake', { right: 16, verticalCenter: 0, width: 150, height: 66 }),
);

/** A gem with its name, its power and a button to take it. A tap on the gem describes it. */
export class GemRow extends skinned(ItemRenderer<GeneralGemItemData>, GemRowSkin) {
  protected override addEvents(): void {
    this.AddClick(this.showItem, () => GG.ViewManager.open('GeneralGemTips', this.data));
    this.AddClick(this.btnTake, () => this.take(this.data));
  }

  protected override dataChanged(): void {
    const { gemId } = this.data.gemData;
    const { name, quality = 0 } = GG.GetItem(gemId) ?? {};
    this.showItem.data = this.data;
    this.nameLabel.text = name;
    ItemBase.SetColor(this.nameLabel, quality);
    this.powerLabel.text = `战力：${this.data.gemPower}`;
  }

  /** Hook: the player wants this one. */
  protected take(_gem: GeneralGemItemData): void {}
}
