import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { textInput } from '../../engine/ui/TextInput';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { yesNoButtons } from '../../ui/widgets/small/yesNoButtons';
import { questionOf, RoleTipView } from './RoleTipView';

const longestName = 6;

const ChangedNameSkin = popupSkin(
  'ChangedNameSkin',
  { title: '改名卡', width: 560, gap: 32 },
  label({ text: '请输入新的名字，不超过6个字', look: 'body' }),
  textInput('input', { width: 380, height: 66, textAlign: 'center' }),
  yesNoButtons,
);

/** Uses up a rename card. */
export class ChangedRoleNamePanel extends skinned(PopupView, ChangedNameSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._ask);
    this.observe(MessageDef.RENAMERESULT, this._answered);
  }

  private _ask(): void {
    const name = this.input.text;
    if (!name) GG.UserTips.showTips('名字不可为空');
    else if (name.length > longestName) GG.UserTips.showTips('名字超过6个字符');
    else RoleTipView.show(questionOf('是否将名字改为：', name), () => GG.ChangeRoleModel.doChangedRoleName(name));
  }

  private _answered({ result }: { result?: number }): void {
    if (result) return;
    GG.UserTips.showTips('改名成功');
    this.CloseSelf();
  }
}
