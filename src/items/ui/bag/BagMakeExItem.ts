import { ItemConfig } from '../../../config/ItemConfig';
import { GG } from '../../../core/registry/GG';
import type { GameEvent } from '../../../engine/base/events';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { checkBox } from '../../../engine/ui/CheckBox';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { ItemData } from '../../../shared/items/ItemData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { ItemType } from '../../constants/itemKinds';

/** A piece of the bag, and whether the player has marked it. */
export interface MarkedPiece {
  item: ItemData;
  select: boolean;
}

const BagMakeExItemSkin = skin(
  'BagMakeExItemSkin',
  { height: 110 },
  image({ source: pictures.row, ...whole }),
  row(
    { gap: 18, left: 14, right: 14, verticalCenter: 0, align: 'center' },
    itemBaseNotName('icon'),
    column({ gap: 6, width: 330 }, label('lbName', { width: 330 }), label('lbPower', { look: 'note' })),
    checkBox('box', { touchEnabled: false, touchChildren: false }),
  ),
);

/** One piece to choose. A tap on its icon describes it, any other marks it. */
export class BagMakeExItem extends skinned(ItemRenderer<MarkedPiece>, BagMakeExItemSkin) {
  setCheck(isMarked: boolean): void {
    this.data.select = isMarked;
    this.box.selected = isMarked;
  }

  protected override addEvents(): void {
    this.AddClick(this, ({ target }: GameEvent) => {
      if (!this.icon.contains(target as DisplayObject)) this.setCheck(!this.data.select);
    });
  }

  protected override dataChanged(): void {
    const { item, select } = this.data;
    const { name, quality } = item.itemConfig;
    this.icon.data = item;
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    this.lbPower.text = `战力: ${powerOf(item)}`;
    this.box.selected = select;
  }
}

function powerOf(item: ItemData): number {
  if (item.itemConfig.type === ItemType.SPECIALPARTS) return item.GetSpecialStarScore();
  return ItemConfig.CalcAttrScoreValue(GG.Config.CharacterConfig[item.configID]?.attrs);
}
