import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { BagType } from '../../constants/BagType';

const UseUpLevelDanSkin = popupSkin(
  'UseUpLevelDanSkin',
  { title: '提示' },
  itemBaseNotName('icon'),
  label('lbText', { width: 480, textAlign: 'center' }),
  button('btnUse', { label: '使用', minWidth: 200 }),
);

/** Asks before a pill raises something by a level. */
export class UseUpOnejiPanle extends skinned(PopupView, UseUpLevelDanSkin) {
  private _itemId = 0;
  private _callback: ((answer: 'true') => void) | undefined;

  override OnOpen(_unused?: undefined, itemId = 0, callback?: (answer: 'true') => void): void {
    super.OnOpen();
    this._itemId = itemId;
    this._callback = callback;
    this.AddClick(this.btnUse, this._use);
    const item = GG.GetItem(itemId);
    this.icon.setDataByConfig(item);
    this.lbText.text = `确定要使用${item?.name ?? ''}直升1级吗`;
  }

  override OnClose(): void {
    this._callback = undefined;
  }

  private _use(): void {
    if (GG.UserBag.getItemNumByType(BagType.OTHTER, this._itemId)) this._callback?.('true');
    else GG.UserTips.InfoTip(`${GG.GetItem(this._itemId)?.name ?? ''}不足`);
    this.CloseSelf();
  }
}
