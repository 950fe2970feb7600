import type { RewardEntry } from '../../core/helpers/Util';
import { button } from '../../engine/ui/Button';
import { gridList } from '../../engine/ui/List';
import { image } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../framework/PopupView';
import { away } from '../framework/skinParts';
import { ItemBase } from '../widgets/item/ItemBase';
import { UIHelper } from '../widgets/UIHelper';

const RewardBoxTipSkin = popupSkin(
  'RewardBoxTipSkin',
  { title: '奖励预览' },
  scroller({ maxHeight: 560 }, gridList('itemList', { itemRenderer: ItemBase, columns: 4, gap: 14, padding: 8 })),
  image('getImg', { source: 'ui_tyzy_ylq', ...away }),
  button('btnSure', { label: '领取', ...away }),
);

/** What a box holds, and perhaps the button that opens it. */
export class RewardBoxTippanel extends skinned(PopupView, RewardBoxTipSkin) {
  private _callback: ((answer: 'true') => void) | undefined;

  override OnOpen(
    rewards: readonly RewardEntry[] = [],
    hasButton = false,
    callback?: (answer: 'true') => void,
    isEnabled?: boolean,
    isClaimed?: boolean,
  ): void {
    super.OnOpen();
    this.AddClick(this.btnSure, this._confirm);
    this.itemList.dataProvider = rewards;
    this._callback = callback;
    if (isEnabled !== undefined) UIHelper.setGray(this.btnSure, isEnabled);
    UIHelper.SetVisible(this.btnSure, isClaimed === undefined ? hasButton : !isClaimed);
    UIHelper.SetVisible(this.getImg, isClaimed === true);
  }

  override OnClose(): void {
    this._callback = undefined;
  }

  private _confirm(): void {
    this._callback?.('true');
    this.CloseSelf();
  }
}
