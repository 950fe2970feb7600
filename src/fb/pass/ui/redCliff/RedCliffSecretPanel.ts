/*
 * Shows the chest of the present floor with its contents and lets the player claim or buy it.
 * UpdateContent reads the model and moves between closed, free, for sale and sold out; _take reads
 * the model again at the click, so it decides by the state of that moment and not by what is on
 * display.
 */
import { Checker } from '../../../../core/checks/Checker';
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { redCliffPriceIconBtn } from './RedCliffPriceIconBtn';

const RedCliffSecretSkin = popupSkin(
  'RedCliffSecretSkin',
  { title: '军库秘密', width: 580 },
  label('lbFloor', { look: 'heading' }),
  image('imgChest', { source: 'ui_bzsc_baoxiang01', width: 200, height: 170 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 16 }),
  group(
    { width: 500, height: 76 },
    label('lbClosed', { text: '攻下任意一路的全部据点后开启', look: 'note', horizontalCenter: 0, verticalCenter: 0 }),
    redCliffPriceIconBtn('btnTake', { horizontalCenter: 0, verticalCenter: 0 }),
  ),
);

/** The chest behind the strongholds of a floor. The first one is free, others can be bought. */
export class RedCliffSecretPanel extends skinned(PopupView, RedCliffSecretSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // The currency stays the same, so UpdateContent changes only the amount or the word in its
    // place.
    this.btnTake.setType(MoneyConst.yuanbao);
    this.AddClick(this.btnTake, this._take);
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { floor, chestPrice, isChestWaiting } = GG.RedCliffModel;
    const isOpen = GG.RedCliffModel.IsOpen();
    this.lbFloor.text = `第${floor}关宝藏`;
    this.list.dataProvider = GG.Config.HundredChestConfig[floor]?.show ?? [];
    this.btnTake.visible = isOpen;
    this.lbClosed.visible = !isOpen;
    // A closed chest hides the button, so its price and label need no update.
    if (!isOpen) return;
    this.imgChest.source = isChestWaiting || chestPrice !== undefined ? 'ui_bzsc_baoxiang01' : 'ui_bzsc_baoxiang02';
    // Price and label share one spot, so one gives way: a waiting chest hides the price and shows
    // 领 取, and otherwise the label is emptied. The price part is also where 已领完 appears.
    this.btnTake.item.visible = !isChestWaiting;
    this.btnTake.label = isChestWaiting ? '领 取' : '';
    this.btnTake.setPrice(chestPrice ?? '已领完');
  }

  private _take(): void {
    const { chestPrice, isChestWaiting } = GG.RedCliffModel;
    // Compared with undefined and not by truth, since a price of 0 would still be a chest to take.
    // A waiting chest skips the money check.
    if (chestPrice === undefined) GG.UserTips.showTips('已领完!');
    else if (isChestWaiting || Checker.Money(MoneyConst.yuanbao, chestPrice)) GG.RedCliffModel.SendGetReward();
  }
}
