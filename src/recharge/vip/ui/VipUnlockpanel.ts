import { Checker } from '../../../core/checks/Checker';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { group, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const VipUnlockSkin = popupSkin(
  'VipUnlockSkin',
  { title: '激活VIP' },
  label({ text: '消费元宝，立即成为VIP1', look: 'body' }),
  priceIcon('price'),
  row(
    { gap: 24 },
    group('payGroup', {}, dottedButton('btnPay', { minWidth: 200 })),
    dottedButton('btnRecharge', { label: '前往充值', skinName: 'BlueButtonSkin', minWidth: 200 }),
  ),
);

/** The first VIP level, at once and for ingots. */
export class VipUnlockpanel extends skinned(PopupView, VipUnlockSkin) {
  override OnOpen(): void {
    super.OnOpen();
    const { opencost } = GG.Config.VipConfig?.[1] ?? {};
    if (opencost) this.price.setCost(opencost);
    this.btnPay.label = `消费     ${opencost?.count ?? 0}`;
    UIHelper.SetVisible(this.btnRecharge, !LocationProperty.UnRecharge());
    this.AddClick(this.btnPay, this._pay);
    this.AddClick(this.btnRecharge, () => {
      this.CloseSelf();
      openRecharge();
    });
  }

  private _pay(): void {
    const { opencost } = GG.Config.VipConfig?.[1] ?? {};
    if (opencost && Checker.Money(opencost.id, opencost.count)) GG.VipModel.sendActiveVipReward();
    this.CloseSelf();
  }
}
