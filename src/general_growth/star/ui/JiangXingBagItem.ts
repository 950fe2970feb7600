import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { chosenPieces } from '../../../shared/items/decomposing';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { JxVO } from '../JxVO';
import { jiangXingIcon } from './JiangXingIcon';

const JiangXingBagItemSkin = skin(
  'JiangXingBagItemSkin',
  { width: 110, height: 164, touchChildren: false },
  jiangXingIcon('star'),
  label('labLv', { look: 'number', horizontalCenter: 0, y: 138, wordWrap: false }),
  image('imgChoose', { source: 'ui_check_gou', width: 52, height: 52, right: -4, y: -4, visible: false }),
);

/** A star of the bag. A tap is up to the list. */
export class JiangXingBagItem extends skinned(ItemRenderer<ItemBaseData>, JiangXingBagItemSkin) {
  _onShowTips(): void {
    const { configID, otherdatas, level } = this.data;
    GG.ViewManager.open('JXTipsPanel', configID, otherdatas?.starlv, level);
  }

  showSelect(isOn: boolean): void {
    this.imgChoose.visible = isOn;
  }

  protected override dataChanged(): void {
    const star = JxVO.parseBagItemData(this.data);
    this.star.data = star;
    this.labLv.text = `${star.lv}级`;
    ItemBase.SetColor(this.labLv, star.quality);
    this.showSelect(this.isChosen());
  }

  /** Hook: the player has chosen this one. */
  protected isChosen(): boolean {
    return this.data.handle > 0 && this.data.handle === GG.JiangXingDropModel.selectHandle;
  }
}

/** One that a tap describes. */
export class JiangXingBagTipItem extends JiangXingBagItem {
  protected override addEvents(): void {
    this.AddClick(this, this._onShowTips);
  }
}

/** One that is marked to be decomposed. */
export class JxSelectRender extends JiangXingBagItem {
  protected override isChosen(): boolean {
    return chosenPieces.has(this.data.handle);
  }
}

export const jiangXingBagItem = part(JiangXingBagItem);
