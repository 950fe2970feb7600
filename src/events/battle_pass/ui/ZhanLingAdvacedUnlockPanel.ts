/*
 * Shows what a pass gives and starts its purchase. The number given on opening selects an offer
 * from the base config, made of a payment id, the highlights and the full list; the window fills
 * its two lists from it and looks up the price by the payment id. The button then sends that same
 * id.
 */
import type { Cost } from '../../../core/checks/Checker';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { gridList, rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { CommonZhanLingType } from '../../constants/CommonZhanLingType';

const item = { itemRenderer: ItemBaseNotName, gap: 12 } as const;

const ZhanLingAdvancedUnlockSkin = popupSkin(
  'ZhanLingAdvancedUnlockSkin',
  { title: '进阶解锁', gap: 18 },
  label({ text: '进阶大奖', look: 'heading' }),
  rowList('highlights', item),
  label({ text: '进阶后可获得全部奖励', look: 'note' }),
  scroller({ width: 500, height: 230 }, gridList('all', { ...item, columns: 5, horizontalCenter: 0 })),
  button('btnBuy', { minWidth: 230 }),
);

interface Offer {
  payId: number;
  highlights: readonly Cost[] | undefined;
  all: readonly Cost[] | undefined;
}

/**
 * Any number other than the two tower passes selects the season's offer. If the config is absent,
 * the payment id is 0 and both lists are undefined, which OnOpen turns into empty lists.
 */
function offerOf(pass: number): Offer {
  const { OrderBaseConfig: base } = GG.Config;
  const { GGZJ1, GGZJ2 } = CommonZhanLingType;
  if (pass === GGZJ1) {
    return { payId: base?.recharge2 ?? 0, highlights: base?.zhanjiangReward1, all: base?.allshow };
  }
  if (pass === GGZJ2) {
    return { payId: base?.recharge3 ?? 0, highlights: base?.zhanjiangReward2, all: base?.allshow2 };
  }
  return { payId: base?.recharge1 ?? 0, highlights: base?.highReward, all: base?.highshow };
}

/** Sells a pass: the season's, or the one of the tower that it is given. */
export class ZhanLingAdvacedUnlockPanel extends skinned(PopupView, ZhanLingAdvancedUnlockSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  override OnOpen(pass = 0): void {
    super.OnOpen();
    const { payId, highlights = [], all = [] } = offerOf(pass);
    this.highlights.dataProvider = highlights;
    this.all.dataProvider = all;
    // The price is only for the label: a cash of 6 reads 6元, and a missing or zero price leaves
    // the plain word for buying.
    const price = GG.Config.PayItemsConfig?.[payId]?.cash;
    this.btnBuy.label = price ? `${price}元` : '购买';
    // The handler keeps the payId of this opening. The window closes as soon as the request is
    // sent, without waiting for the payment.
    this.AddClick(this.btnBuy, () => {
      GG.RechargeModel.sendRecharge(payId);
      this.CloseSelf();
    });
  }
}
