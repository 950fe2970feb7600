import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { QujingModel } from '../QujingModel';
import type { RecordInfo } from '../RecordInfo';

const QujingRecordItemSkin = skin(
  'QujingRecordItemSkin',
  { width: 616, height: 176 },
  image({ source: pictures.row, ...whole }),
  label('lbText', { left: 20, right: 20, top: 14 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 10, x: 20, bottom: 14, scaleX: 0.84, scaleY: 0.84 }),
  button('btnRevenge', { label: '复仇', skinName: 'RedButtonSkin', right: 20, bottom: 22, width: 150 }),
  image('imgRevenge', { right: 20, bottom: 12, width: 130, height: 84 }),
);

/** Somebody has robbed a convoy of the player, who may take revenge once. */
export class QujingRecordItem extends skinned(ItemRenderer<RecordInfo>, QujingRecordItemSkin) {
  protected override dataChanged(): void {
    const { mPower, mPlayerName, mQuality, mOperFlag, mWinFlag } = this.data;
    const { name = '', revengeaward = [] } = GG.QujingModel.GetConfigByQuality(mQuality) ?? {};
    const yellow = { color: Color.YellowWishColor };
    this.lbText.textFlow = [
      { text: '当前战力为', style: yellow },
      { text: String(mPower), style: { color: Color.GreenColor } },
      { text: '的', style: yellow },
      { text: mPlayerName, style: { color: Color.RBlueColor } },
      { text: '抢夺了我的', style: yellow },
      { text: name, style: { color: ItemBase.GetHSGradeColor(mQuality - 1) } },
    ];
    this.list.dataProvider = revengeaward;
    this.btnRevenge.visible = !mOperFlag;
    this.imgRevenge.visible = mOperFlag;
    this.imgRevenge.source = mWinFlag ? 'hshl_fuhcouchenggong' : 'hshl_fuhcoushibai';
  }

  protected override addEvents(): void {
    this.AddClick(this.btnRevenge, () =>
      GG.ViewManager.open('QujingRevengeWin', this.data, QujingModel.ESCORT_FIGHT_TYPE_REVENGE),
    );
  }
}
