import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { UIEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../GuildPopup';

const GangTipSkin = popupSkin(
  'GangTipSkin',
  { title: '设置', width: 560 },
  checkBox('checkBox', { label: '自动接受入盟申请' }),
  row(
    { gap: 12, align: 'center' },
    label({ text: '最低战力', wordWrap: false }),
    textInput('input', { width: 280, restrict: '0-9', maxChars: 11, textAlign: 'center' }),
  ),
  button('Sure', { label: '确定', minWidth: 180 }),
);

/** Whether the guild accepts every applicant who is strong enough, without an officer's decision. */
export class GangTipView extends skinned(GuildPopup, GangTipSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Tips;

  override OnOpen(): void {
    super.OnOpen();
    const { mAutoJoin, mNeedPower } = GG.GangModel.myGangInfo;
    this.checkBox.selected = mAutoJoin === 1;
    this.input.text = mNeedPower;
    this._openInput();
    this.AddEvent(UIEvent.CHANGE, this._switched, this, this.checkBox);
    this.AddClick(this.Sure, this._confirm);
  }

  private _switched(): void {
    if (!this.checkBox.selected) this.input.text = '0';
    this._openInput();
  }

  /** The required power can be set only if applicants are accepted automatically. */
  private _openInput(): void {
    this.input.enabled = this.checkBox.selected === true;
    this.input.alpha = this.input.enabled ? 1 : 0.5;
  }

  private _confirm(): void {
    const power = Number.parseInt(this.input.text, 10);
    if (Number.isNaN(power)) {
      GG.UserTips.showTips('请输入正确的战斗力');
      return;
    }
    GG.GangModel.SendAutoJoin(this.checkBox.selected ? 1 : 0, power);
    this.CloseSelf();
  }
}
