/*
 * Asks the player to confirm paying for more damage, and shows what one more purchase adds beside
 * what he already has. Price and step come from the configuration, the number of purchases from
 * the model. The limit on purchases is not checked here but by the map panel before it opens this
 * window.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { RewardData } from '../../../shared/items/RewardData';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { percent } from './NmrqMapPanel';

const NmrqInspirePanelSkin = popupSkin(
  'NmrqInspirePanelSkin',
  { title: '伤害鼓舞' },
  label('lbText', { width: 520, textAlign: 'center', lineSpacing: 14 }),
  row(
    { gap: 36 },
    button('cancelBtn', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('sureBtn', { label: '确定', minWidth: 180 }),
  ),
);

const bright = (text: string | number): string => StringUtils.addColor(text, Color.Yellow);

/** Offers more damage until the end of the event. */
export class NmrqInspirePanel extends skinned(PopupView, NmrqInspirePanelSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.cancelBtn, this.CloseSelf);
    this.AddClick(this.sureBtn, () => {
      // The request goes out only if the check of the whole price passes; the window closes in
      // either case.
      if (Checker.Datas(GG.Config.nanmanBaseConfig.guwuCost)) GG.NmrqModel.SendInspire();
      this.CloseSelf();
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { guwuCost, guwuTime } = GG.Config.nanmanBaseConfig;
    // Only the first entry of the price is shown, although the check on confirming takes the full
    // list. An empty list shows a price of 0.
    const [cost] = guwuCost;
    const price = `${bright(cost?.count ?? 0)}${RewardData.GetCurrencyName(cost?.id ?? 0)}`;
    // Multiplied first and rounded last, so that rounding errors don't add up: two steps of 0.125
    // give 25, whereas two rounded steps would give 26.
    const now = percent(guwuTime * GG.NmrqModel.nInspireTimes);
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(
      `是否花费${price}增加${bright(`${percent(guwuTime)}%`)}伤害\n当前增加${bright(`${now}%`)}伤害`,
    );
  }
}
