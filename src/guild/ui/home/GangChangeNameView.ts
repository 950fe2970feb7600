/*
 * Asks for a new guild name, shows what the change costs and sends the request. The popup stays
 * open after sending and closes on the GANG_CHANGE_NAME message or on the refusing button.
 */
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { GuildPopup } from '../GuildPopup';

const GangChangeNameSkin = popupSkin(
  'GangChangeNameSkin',
  { title: '联盟改名', width: 560 },
  textInput('input', { width: 380, maxChars: 6, textAlign: 'center' }),
  priceIcon('price'),
  yesNoButtons,
);

/** Gives the guild another name. */
export class GangChangeNameView extends skinned(GuildPopup, GangChangeNameSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.input.text = GG.GangModel.myGangInfo.mGangName;
    const { renamecost: cost } = GG.Config.GuildConfig;
    // The config may name no cost. The price is then left as the skin made it, and _rename skips
    // the money check as well.
    if (cost) this.price.setCost(cost);
    this.observe(MessageDef.GANG_CHANGE_NAME, this._changed);
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, this._rename);
  }

  private _rename(): void {
    const name = this.input.text;
    const { renamecost: cost } = GG.Config.GuildConfig;
    // The first test that fails ends the attempt, so the money is looked at only for a name that
    // is neither empty nor the present one.
    if (!name) GG.UserTips.showTips('联盟名字不可为空');
    else if (name === GG.GangModel.myGangInfo.mGangName) GG.UserTips.showTips('不能与联盟原名相同');
    else if (!cost || Checker.Money(cost.id, cost.count)) GG.GangModel.sendChangeName(name);
  }

  /**
   * Runs on the message and not on the click, so the typed name stays in view until the change is
   * confirmed.
   */
  private _changed(): void {
    GG.UserTips.showTips('修改联盟名字成功');
    this.CloseSelf();
  }
}
