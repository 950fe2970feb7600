/*
 * Shows the possible contents of a box and uses the box with the one that the player picked.
 * OnOpen stores the choices and selects the first, taps go through _tapped to _choose, and _use
 * sends the choice. _chosen is the index into _choices and into the list alike, so both must keep
 * the same order.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { tipWidth } from '../../../shared/items/itemParts';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { showItemDetails } from '../../../ui/widgets/item/itemDetails';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { packContents } from '../PackContents';

/**
 * The item picture takes no touches itself, so a tap goes to the list entry around it and counts
 * as a choice.
 */
const starItemSkin = skin(
  'starItemSkin',
  { width: 90, height: 90 },
  itemBaseNotName('item', { touchEnabled: false, touchChildren: false }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: -5, right: -5, top: -5, bottom: -5, visible: false }),
).withStates({ selected: { imgChoose: { visible: true } } });

/** One of the things to choose from. */
export class itemChooseSkinClass extends skinned(ItemRenderer<RewardEntry>, starItemSkin) {
  protected override dataChanged(): void {
    this.item.data = this.data;
  }
}

const ItemUseNextTipsSkin = popupSkin(
  'ItemUseNextTipsSkin',
  { title: '任选其一', width: tipWidth + 64 },
  packContents('contents'),
  label('lbName', { look: 'heading', width: tipWidth, textAlign: 'center' }),
  label('lbOwned'),
  yesNoButtons,
);

/** Lets the player choose what comes out of a box. Only its buttons close it. */
export class ItemUseChooseTipsWin extends skinned(PopupView, ItemUseNextTipsSkin) {
  private _itemId = 0;
  private _count = 0;
  private _choices: readonly RewardEntry[] = [];
  private _chosen = 0;

  override OnOpen(itemId = 0, count = 1, choices: readonly RewardEntry[] = []): void {
    super.OnOpen();
    this.commonDialog.notClickMask = true;
    this._itemId = itemId;
    this._count = count;
    // Copies each entry with the amount for all boxes: 3 boxes of 5 pieces show 15. The caller's
    // entries stay as they are.
    this._choices = choices.map((choice) => ({ ...choice, count: choice.count * count }));
    this.contents.show(this._choices, itemChooseSkinClass);
    this.AddItemClick(this.contents.list, this._tapped);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._use);
    // Comes after the list is filled, as it selects an entry in it. Since the first is chosen from
    // the start, a first tap on it already opens its details.
    this._choose(0);
  }

  /** A second tap on the same thing describes it. */
  private _tapped({ item, itemIndex }: ListItemEvent<RewardEntry>): void {
    if (itemIndex === this._chosen) showItemDetails(item.id, item, item.count);
    else this._choose(itemIndex);
  }

  private _choose(index: number): void {
    this._chosen = index;
    // Keeps the list's selection equal to _chosen, which _tapped compares with and _use sends.
    this.contents.list.selectedIndex = index;
    this.follow(this._showChoice);
  }

  private _showChoice(): void {
    const choice = this._choices[this._chosen];
    // With an empty list of choices the name and owned labels are left alone.
    if (!choice) return;
    this.lbName.text = GG.GetItem(choice.id)?.name;
    // Reads what the player has of the chosen thing, by its type and id, not how many boxes there
    // are.
    const owned = String(ownedOf(choice.type, choice.id));
    this.lbOwned.textFlow = [{ text: '拥有：' }, { text: owned, style: { color: Color.l_green_2 } }];
  }

  private _use(): void {
    // The choice is sent counting from 1, so the first entry, index 0, goes out as 1. The count is
    // the number of boxes, not the multiplied amount shown in the list.
    GG.UserBag.sendUseItem(this._itemId, this._count, this._chosen + 1);
    this.CloseSelf();
  }
}
