/*
 * Sends the code that the player typed and shows the server's answer as a toast. The tap merely
 * sends; the result comes back later through the `FULI_GET_REDEEMCODE` message, which the panel
 * starts to observe when it opens.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import type { Sproto } from '../../../net/schema';
import { backdrop } from '../../../ui/framework/Backdrop';
import { BaseView } from '../../../ui/framework/BaseView';
import { panel } from '../../../ui/widgets/small/panel';

const FuliActivationCodeSkin = skin(
  'FuliActivationCodeSkin',
  { touchEnabled: false, touchThrough: true },
  backdrop('imgBgChild', { source: 'ui_dhm_bg' }),
  image({ source: 'ui_dhm_lihe', width: 260, height: 260, horizontalCenter: 0, bottom: 770 }),
  image({ source: 'ui_dhm_bt', horizontalCenter: 0, bottom: 590 }),
  panel(
    // Lies where the picture has its ground, whatever the height of the screen.
    { horizontalCenter: 0, bottom: 150, width: 620, height: 400 },
    column(
      { horizontalCenter: 0, verticalCenter: 0, gap: 32, align: 'center' },
      label({ text: '请输入兑换码', look: 'heading' }),
      textInput('inputText', { width: 480, height: 72, textAlign: 'center' }),
      button('receiveBtn', { label: '兑 换', width: 240, height: 70 }),
      label({ text: '礼包将通过邮件发放，请注意查收', look: 'note' }),
    ),
  ),
);

const success = 0;
const unknown = '不存在激活码';
/**
 * Keyed by `ret` of the server's reply; -1 and 1 share one text.
 */
const answers: Readonly<Record<number, string>> = {
  [success]: '激活码礼包兑换成功，请去邮箱查看领取！',
  [-1]: unknown,
  1: unknown,
  2: '不存在的礼包',
  3: '激活码已使用',
  4: '已兑换相同礼包',
  5: '验证失败',
  6: '激活码已过期',
};

/** Gifts for codes that players find outside the game. */
export class FuliActivationCodePanel extends skinned(BaseView, FuliActivationCodeSkin) {
  static override NAME = '兑换码';
  static override TITLE = '福利';
  static override ICON = 'tyzy_dhm';
  static override SCREEN_FULL = true;

  static IsShowTar(): boolean {
    return LocationProperty.IsActivationCode();
  }

  override OnOpen(): void {
    this.AddClick(this.receiveBtn, () => {
      const { text } = this.inputText;
      // A tap on an empty field is ignored, without a toast.
      if (text) GG.FuliModel.SendRedeemCode(text);
    });
    this.observe(MessageDef.FULI_GET_REDEEMCODE, this._answered);
  }

  private _answered({ ret }: Sproto['cs_welfare_redeemcode_response'] = {}): void {
    // Compared with `undefined` because 0 means success and a check for falsy values would drop
    // it. The default parameter covers a message that carries no reply.
    if (ret === undefined) return;
    // A number without an entry is shown as it is, so 9 gives the toast '9'.
    GG.UserTips.showTips(answers[ret] ?? String(ret));
    // A refused code stays in the field, so that a slip can be corrected without typing it all
    // again.
    if (ret === success) this.inputText.text = '';
  }
}
