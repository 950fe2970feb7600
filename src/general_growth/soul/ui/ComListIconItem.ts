/*
 * Draws one soul in the strip of the soul window. The row gives the fixed data, such as quality
 * and name, while the model in GG is asked by id whether the player has the soul, whether it is in
 * battle and whether it needs a red point. Nothing is kept between calls, so a renderer can be
 * handed another row at any time.
 */
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GeneralSoulConst } from '../GeneralSoulConst';
import type { GeneralSoulRow } from '../tables';

/**
 * The choice frame is hidden by default and appears only through the selected state, so
 * dataChanged never has to touch it.
 */
export const ComHeadItemIconSkin = skin(
  'ComHeadItemIconSkin',
  { width: 100, height: 130 },
  image('imgSelect', { source: 'ui_tyzy_xuanzhong', width: 98, height: 98, x: 1, y: 0, visible: false }),
  itemIcon('bgIcon', { x: 7, y: 6, width: 86, height: 86 }),
  image('iconImg', { x: 15, y: 14, width: 70, height: 70 }),
  image('imgOutbound', { source: 'ui_jianghun_chuzhan', x: 4, y: 2, width: 32, height: 32 }),
  label('nameLabel', { look: 'number', horizontalCenter: 0, y: 100, wordWrap: false }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { imgSelect: { visible: true } } });

/** A soul in the strip; grey until it is activated. */
export class ComListIconItem extends skinned(ItemRenderer<GeneralSoulRow>, ComHeadItemIconSkin) {
  protected override dataChanged(): void {
    const { id = 0, quality = 0, name } = this.data;
    const model = GG.GeneralSoulModel;
    this.bgIcon.SetQuality(quality);
    this.iconImg.source = GeneralSoulConst.GetGeneralSoulIcon(id);
    // The filter is set on both outcomes, so a renderer that showed a missing soul before loses
    // its grey with the next row.
    UIHelper.SetGrayFilter(this.iconImg, !model.HasGeneralSoulById(id));
    this.imgOutbound.visible = model.HasBattle(id);
    this.nameLabel.text = name;
    ItemBase.SetColor(this.nameLabel, quality);
    this.redPoint.visible = model.IsShowRpById(id);
  }
}
