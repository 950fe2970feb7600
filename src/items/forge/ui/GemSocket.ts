import { itemPicture } from '../../../assets/itemPicture';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { redPoint } from '../../../ui/framework/skinParts';
import { generalAttribute } from '../../../ui/widgets/attr/GeneralAttribute';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';

const GemSocketSkin = skin(
  'GemSocketSkin',
  { width: 210, height: 178, touchEnabled: true, touchChildren: false },
  itemIcon('gem', { horizontalCenter: 0, y: 0 }),
  image('imgAdd', { source: 'ui_tyzy_jiahao', width: 44, height: 44, horizontalCenter: 0, y: 23 }),
  redPoint({ horizontalCenter: 44, y: -6 }),
  label('lbName', { look: 'note', width: 210, y: 98, textAlign: 'center' }),
  generalAttribute('attribute', { horizontalCenter: 0, y: 130 }),
);

/** A gem in its socket, with what it gives. */
export class GemSocket extends skinned(Component, GemSocketSkin) {
  /** An id of 0 is an empty socket. */
  show(gemId: number, hasBetter: boolean): void {
    const gem = gemId ? GG.GetItem(gemId) : undefined;
    this.gem.setData(gem);
    if (!gem) this.gem.SetQuality(0);
    this.imgAdd.visible = !gem;
    this.redPoint.visible = hasBetter;
    this.lbName.text = gem?.name ?? '未镶嵌';
    if (gem) ItemBase.SetColor(this.lbName, gem.quality);
    else this.lbName.textColor = Color.RedColor;
    this.attribute.visible = gem !== undefined;
    const [first] = GG.Config.GemConfig[gemId]?.attrs ?? [];
    if (first) this.attribute.setValueExtIcon(first.type, first.value, itemPicture(gemId));
  }
}

export const gemSocket = part(GemSocket);
