import { askToPay } from '../../../core/checks/askToPay';
import type { Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const offerSkin = (name: string, text: string) =>
  skin(
    name,
    { width: 596, height: 452, touchEnabled: false, touchThrough: true },
    label({ text, look: 'heading', horizontalCenter: 0, y: 18, wordWrap: false }),
    scroller(
      { horizontalCenter: 0, y: 74, width: 500, height: 270 },
      gridList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, columns: 5 }),
    ),
    group(
      'gpBuy',
      { horizontalCenter: 0, bottom: 10, width: 240, height: 66 },
      button('btnBuy', { left: 0, right: 0 }),
    ),
  );

/** An offer of the season's pass. It closes as soon as one of them was bought. */
abstract class OfferPage extends BaseView {
  protected showOffer(page: OfferControls, rewards: readonly Cost[] = [], payId: number, isOpen: boolean): void {
    const price = GG.Config.PayItemsConfig?.[payId]?.cash;
    page.rewards.dataProvider = rewards;
    page.gpBuy.visible = isOpen;
    page.btnBuy.label = price ? `${price}元` : '购买';
    this.observe(MessageDef.ZHANLING_UNLOCK_UPDATE, this.closeParentView);
  }
}

interface OfferControls {
  rewards: { dataProvider: unknown };
  gpBuy: { visible: boolean };
  btnBuy: { label: string };
}

export class ZhanLingHighUnlock extends skinned(OfferPage, offerSkin('ZLHighUpSkin', '圣令与斩将战令一并进阶')) {
  static override ICON = 'ui_zl_tc_zi_hhjj1';

  override OnOpen(): void {
    const { highUnlockId, OrderBaseConfig, unlockType } = GG.ZhanLingModel;
    this.showOffer(this, OrderBaseConfig?.highshow, highUnlockId, unlockType < 2);
    this.AddClick(this.btnBuy, () => GG.RechargeModel.sendRecharge(highUnlockId));
  }
}

export class ZhanLingBaseUnlock extends skinned(OfferPage, offerSkin('ZLBaseUpSkin', '领取本赛季全部进阶奖励')) {
  static override ICON = 'ui_zl_tc_zi_jj1';

  override OnOpen(): void {
    const { baseUnlockId, OrderBaseConfig, unlockType } = GG.ZhanLingModel;
    this.showOffer(this, OrderBaseConfig?.show, baseUnlockId, unlockType === 0);
    this.AddClick(this.btnBuy, () =>
      askToPay({
        text: OrderBaseConfig?.servertips ?? '',
        onConfirm: () => GG.RechargeModel.sendRecharge(baseUnlockId),
      }),
    );
  }
}
