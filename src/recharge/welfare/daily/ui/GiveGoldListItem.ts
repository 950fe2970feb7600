import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import type { PresentGoldRow } from '../../tables';

export const goldRow = { width: 580, height: 156 } as const;

const GiveGoldListItemSkin = skin(
  'GiveGoldListItemSkin',
  goldRow,
  image({ source: pictures.row, ...whole }),
  label('addDayLaberl', { look: 'heading', size: 22, x: 18, y: 12, wordWrap: false }),
  rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 10, x: 16, y: 48 }),
  label('dayLabel', { right: 40, y: 80, wordWrap: false }),
  dottedButton('receiveBtn', { label: '领取', right: 18, y: 62, width: 140 }),
  image('itemGetImg', { source: 'tyzy_syicon_ylq', right: 30, y: 64, width: 116, height: 60 }),
);

const few = 0xfe0203;

/** What so many days bring. */
export class GiveGoldListItem extends skinned(ItemRenderer<PresentGoldRow>, GiveGoldListItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.receiveBtn, () => GG.FuliModel.GiveGold(this.data.id));
  }

  protected override dataChanged(): void {
    const { id, days, item } = this.data;
    const { addDayCount } = GG.FuliModel.FuliData;
    const isReached = addDayCount >= days;
    const isTaken = GG.FuliModel.isReceiveGold(id);
    this.addDayLaberl.text = `累计登陆${days}天`;
    this.itemList.dataProvider = item;
    this.dayLabel.textFlow = [{ text: `${addDayCount}天/`, style: { color: few } }, { text: `${days}天` }];
    this.dayLabel.visible = !isReached;
    this.receiveBtn.visible = this.receiveBtn.redPoint.visible = isReached && !isTaken;
    this.itemGetImg.visible = isReached && isTaken;
  }
}
