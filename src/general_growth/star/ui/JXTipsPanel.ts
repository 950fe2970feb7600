import { column, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { showQuality, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { JxVO } from '../JxVO';
import { jiangXingIcon } from './JiangXingIcon';
import { NowAtrrClass } from './NowAtrrClass';

const JiangXingTipsSkin = popupSkin(
  'JiangXingTipsSkin',
  { width: tipWidth + 64, gap: 18 },
  row(
    { gap: 28, width: tipWidth, align: 'center' },
    jiangXingIcon('star'),
    column({ gap: 8 }, label('labPower', { look: 'heading' }), label('labLv'), label('labStar')),
  ),
  label({ text: '基础属性', look: 'heading', width: tipWidth }),
  list('attrList', { itemRenderer: NowAtrrClass, width: tipWidth }),
);

/** All about a star. */
export class JXTipsPanel extends skinned(PopupView, JiangXingTipsSkin) {
  override OnOpen(itemid = 0, starLv = 0, lv = 0): void {
    super.OnOpen();
    const star = Object.assign(new JxVO(), { itemid, starLv, lv });
    const quality = star.itemConfig?.quality ?? 0;
    showQuality(this.commonDialog, quality);
    this.commonDialog.title = star.itemConfig?.name ?? '';
    ItemBase.SetColor(this.commonDialog.titleLabel, quality);
    this.labLv.text = `等级：${lv}`;
    this.labStar.text = `星级：${starLv}`;
    this.follow(() => {
      this.star.data = star;
      this.star.labName.text = '';
      this.labPower.text = `战力：${star.power}`;
      this.attrList.dataProvider = star.getLvAttrs();
    });
    this.AddClick(this, this.CloseSelf);
  }
}
