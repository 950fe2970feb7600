/*
 * Shows the materials that a piece would turn into and asks for the rebirth once the player agrees
 * to the price. The list and the price are set once at opening from the arguments; only the
 * player's own amount is followed while the popup is open.
 */
import { Checker } from '../../../../core/checks/Checker';
import { MoneyConst } from '../../../../core/money/MoneyConst';
import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import type { ItemData } from '../../../../shared/items/ItemData';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { yesNoButtons } from '../../../../ui/widgets/small/yesNoButtons';
import { rebirthReturns } from '../../rebirth';

const HeroEquipBerebornRewardSkin = popupSkin(
  'HeroEquipBerebornRewardSkin',
  { title: '重生预览' },
  label({ text: '重生后，该装备将化为以下材料', look: 'note' }),
  gridList('list', { itemRenderer: ItemBase, columns: 4, horizontalGap: 14, verticalGap: 14 }),
  priceIcon('price'),
  yesNoButtons,
);

/** What a rebirth returns, before it is paid for. */
export class HeroEquipBerebornReward extends skinned(PopupView, HeroEquipBerebornRewardSkin) {
  override OnOpen(piece?: ItemData, price = 0): void {
    super.OnOpen();
    // Opened without a piece, the popup stays empty and neither button is bound.
    if (!piece) return;
    const { configID: id, attrs: growth = {}, handle } = piece;
    const slot = piece.itemConfig.subType;
    // The returns are worked out here from the config, the slot and the growth of the piece,
    // without asking for them by a request.
    this.list.dataProvider = rebirthReturns(GG.Config, { id, slot, growth });
    this.price.type = MoneyConst.yuanbao;
    this.price.price = price;
    this.follow(() => this.price.setMyCount(GG.actorModel.GetNum(MoneyConst.yuanbao)));
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      // The request goes out only if the check of the money passes. The popup closes either way,
      // so after a failed check the player begins again from the page.
      if (Checker.Money(MoneyConst.yuanbao, price, Checker.YUNBAO_FRAME))
        GG.HeroEquipModel.SendHeroEquipBereborn(handle);
      this.CloseSelf();
    });
  }
}
