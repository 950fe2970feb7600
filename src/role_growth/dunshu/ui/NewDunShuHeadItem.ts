import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { BookRow } from '../tables';

const BookHeadSkin = skin(
  'BookHeadSkin',
  { width: 100, height: 130, touchChildren: false },
  image('imgSelect', { source: 'ui_tyzy_xuanzhong', width: 98, height: 98, x: 1, y: 0, visible: false }),
  itemIcon('bgIcon', { x: 7, y: 6, width: 86, height: 86 }),
  image('iconImg', { x: 15, y: 14, width: 70, height: 70 }),
  generalStarLevel('stars', { horizontalCenter: 0, y: 94, scaleX: 0.7, scaleY: 0.7 }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { imgSelect: { visible: true } } });

/** Whether the player can do something for a book. */
export function isBookWaiting({ id }: BookRow): boolean {
  const book = GG.NewDunShuModel.GetNewDSInfo(id);
  return book ? book.IsStrength() || book.IsRefine() || book.IsZhuLing() : GG.NewDunShuModel.IsNoAwake(id);
}

/** A book in the strip; grey until the player owns it. */
export class NewDunShuHeadItem extends skinned(ItemRenderer<BookRow>, BookHeadSkin) {
  protected override dataChanged(): void {
    const { id, quality, icon } = this.data;
    const book = GG.NewDunShuModel.GetNewDSInfo(id);
    this.bgIcon.SetQuality(quality);
    this.iconImg.source = ResDataPath.GetItemFullPath(icon);
    UIHelper.SetGrayFilter(this.iconImg, !book);
    this.stars.StarLv = book?.refineLv ?? 0;
    this.redPoint.visible = isBookWaiting(this.data);
  }
}
