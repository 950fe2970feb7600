/*
 * Asks how many of one bag item to use, by step buttons or by typing, and sends the request. Each
 * change, from a button, from the text field or from the confirm button, goes through _setCount,
 * which clamps the number, writes it back to the field and refreshes the labels. _count is
 * therefore the number that counts, and the field's text is just input until _setCount has read
 * it.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { UIEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { descriptionOf, itemDescription, namedHead, showLevel, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { showItemName } from '../../../ui/widgets/item/itemColors';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;
const ItemGetWaySkin = popupSkin(
  'ItemGetWay',
  { title: '物品使用', width: tipWidth + 64 },
  namedHead,
  itemDescription,
  row(
    { gap: 8, align: 'center' },
    button('dec10Btn', { label: '-10', ...step }),
    button('decBtn', { label: '-1', ...step }),
    textInput('countTxt', { minWidth: 0, width: 130, restrict: '0-9', maxChars: 6, textAlign: 'center' }),
    button('addBtn', { label: '+1', ...step }),
    button('add10Btn', { label: '+10', ...step }),
  ),
  button('btnSure', { label: '确定', minWidth: 200 }),
);

/** Uses so many of an item. */
export class GetWayDialog extends skinned(PopupView, ItemGetWaySkin) {
  private _itemId = 0;
  private _count = 1;

  override OnOpen(_store?: number, itemId = 0): void {
    super.OnOpen();
    this._itemId = itemId;
    const steps = [
      [this.decBtn, -1],
      [this.addBtn, 1],
      [this.dec10Btn, -10],
      [this.add10Btn, 10],
    ] as const;
    // The handler reads _count at the tap, so steps add up. A step past either end is clamped: -10
    // from 5 gives 1.
    for (const [control, change] of steps) this.AddClick(control, () => this._setCount(this._count + change));
    this.AddEvent(UIEvent.FOCUS_OUT, () => this._setCount(Number(this.countTxt.text)), this, this.countTxt);
    this.AddClick(this.btnSure, this._use);
    const item = GG.GetItem(itemId);
    this.icon.setDataByConfig(item);
    showItemName(this.lbName, item);
    showLevel(this.lbLevel, 0);
    this.lbDesc.textFlow = descriptionOf(item?.desc);
    this._setCount(1);
  }

  private get _owned(): number {
    return GG.UserBag.GetCount(this._itemId);
  }

  /** Whatever was typed becomes a whole number of what the player has. */
  private _setCount(count: number): void {
    // NaN and 0 become 1, then the owned amount caps the number, and 1 is the floor. With 7 owned,
    // 25 becomes 7 and 3.8 becomes 3. With none owned the result is still 1, which is why _use
    // checks the owned amount itself.
    this._count = Math.max(1, Math.min(Math.floor(count) || 1, this._owned));
    this.countTxt.text = this._count;
    this.follow(this._show);
  }

  private _show(): void {
    this.lbCount.text = `数量：${this._owned}`;
    // The steps of ten follow the same limits as the steps of one, since _setCount cuts off
    // whatever goes too far.
    this.decBtn.enabled = this.dec10Btn.enabled = this._count > 1;
    this.addBtn.enabled = this.add10Btn.enabled = this._count < this._owned;
  }

  private _use(): void {
    // Reads the field once more, so that a typed number counts even if the field has not lost
    // focus yet.
    this._setCount(Number(this.countTxt.text));
    if (this._owned && GG.UserBag.sendUseItem(this._itemId, this._count)) this.CloseSelf();
  }
}
