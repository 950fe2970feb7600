import type { PlayerDetails } from '../../../battle/records/records';
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';

const TheFirstPlayerTipSkin = popupSkin(
  'TheFirstPlayerTipSkin',
  { title: '战力第一' },
  label('labName', { look: 'heading' }),
  label('powerLabel', { look: 'outlined' }),
  priceIcon('price'),
  row({ gap: 24 }, button('btnNormal', { label: '普通膜拜', enabled: false }), button('btnCost')),
  button('btnHelp', { label: '规则说明', skinName: 'BlueButtonSkin' }),
);

/** Row of the help texts. */
const rules = 26;

/** The strongest player of the server, who can be honoured. */
export class TheFirstPlayerTipWin extends skinned(PopupView, TheFirstPlayerTipSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    const price = GG.Config.CityBaseConfig.goldworship ?? { id: 0, count: 0 };
    const money = GG.GetItem(price.id)?.name ?? '';
    this.price.setCost({ type: 0, ...price });
    this.btnCost.label = `${money}膜拜`;
    this.AddClick(this.btnCost, () => {
      const pay = () => Checker.Money(price.id, price.count);
      ask({ text: `是否花费${price.count}${money}膜拜？`, onConfirm: pay, canRefuse: true });
    });
    this.AddClick(this.btnHelp, () => GG.ViewManager.open('ActivityDescPanel', rules, '规则说明'));
    this.observe(MessageDef.PALYER_INFO, this._show);
    const strongest = GG.RankingModel.getMaxPower();
    if (strongest) GG.PlayerInfoModel.sendOtherId(strongest.id);
  }

  private _show({ dbid, name = '', power = 0 }: PlayerDetails): void {
    if (dbid !== GG.RankingModel.getMaxPower()?.id) return;
    this.labName.text = name;
    this.powerLabel.text = `战力 ${power}`;
  }
}
