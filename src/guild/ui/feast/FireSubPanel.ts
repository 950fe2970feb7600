/*
 * Asks the player to confirm paying to raise the guild's bonfire, and can turn the question off
 * for later. The price is looked up from the fire's current level, both for the text and again for
 * the check of money. Both buttons end in _answer, which stores the choice, sends the request if
 * it may, and closes.
 */
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../GuildPopup';

/** The price if the table has none. */
const usualPrice = 100;

const FireSubSkin = popupSkin(
  'FireSubSkin',
  { title: '提示' },
  label('Desc', { width: 540, textAlign: 'center', lineSpacing: 8 }),
  checkBox('cbAuto', { label: '不再提示' }),
  row(
    { gap: 36 },
    button('Cancel', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('Submit', { label: '确定', minWidth: 180 }),
  ),
);

/** Asks before the guild's bonfire is raised. */
export class FireSubPanel extends skinned(GuildPopup, FireSubSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.Submit, () => this._answer(true));
    this.AddClick(this.Cancel, () => this._answer(false));
    this.follow(this._show);
  }

  private get _price(): number {
    // Each step may be absent, be it the table, the row of this level or its first cost; then the
    // price is 100.
    return GG.Config.GuildAutoExpConfig?.[GG.GangModel.FireLevel]?.update?.[0]?.count ?? usualPrice;
  }

  private _show(): void {
    this.Desc.textFlow = TextFlowMaker.generateTextFlow(
      `升级篝火宴会等级需消耗|C:0xebc892&T:${this._price}元宝|,确定吗？`,
    );
  }

  /** The check box is stored with either answer. */
  private _answer(isSure: boolean): void {
    // A tick only switches the question off. Without one the flag is left as it is, not set back
    // to true.
    if (this.cbAuto.selected) GG.GangModel.FireTip = false;
    // Money is checked only after a yes. If it falls short nothing is sent, but the popup still
    // closes.
    if (isSure && Checker.Money(MoneyConst.yuanbao, this._price)) GG.GangModel.SendUpFire();
    this.CloseSelf();
  }
}
