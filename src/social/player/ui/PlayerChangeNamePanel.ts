import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import type { Sproto } from '../../../net/schema';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const PlayerChangeNameSkin = popupSkin(
  'PlayerChangeNameSkin',
  { title: '玩家改名', width: 560, gap: 28 },
  label({ text: '请输入新的名字', look: 'body' }),
  textInput('input', { width: 380, height: 66, textAlign: 'center', maxChars: 12 }),
  priceIcon('price'),
  label('costTxt', { text: '首次改名免费', look: 'note' }),
  row(
    { gap: 40 },
    button('btnCancel', { label: '取消', skinName: 'BlueButtonSkin', width: 180 }),
    button('btnRename', { label: '改名', width: 180 }),
  ),
);

const price = () => ({ type: 0, ...GG.Config.RoleBaseConfig.changenamecost });

/** A new name: the first change is free. */
export class PlayerChangeNamePanel extends skinned(PopupView, PlayerChangeNameSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.price.setCost(price());
    this.follow(this._showPrice);
    this.observe(MessageDef.PLAYER_CHANGE_NAME, this._answered);
    this.AddClick(this.btnRename, this._rename);
    this.AddClick(this.btnCancel, this.CloseSelf);
  }

  private _showPrice(): void {
    UIHelper.SetVisible(this.price, !this._isFree);
    UIHelper.SetVisible(this.costTxt, this._isFree);
  }

  private get _isFree(): boolean {
    return GG.PlayerInfoModel.detailsData.renameCount < 1;
  }

  private _rename(): void {
    const { text } = this.input;
    if (!text) GG.UserTips.InfoTip('玩家名字不可为空');
    else if (text === GG.actorModel.name) GG.UserTips.InfoTip('不能与原名相同');
    else if (this._isFree || Checker.Data(price())) GG.PlayerInfoModel.sendChangeName(text);
  }

  private _answered({ result }: Sproto['sc_rename_result_request']): void {
    if (result) return;
    GG.UserTips.InfoTip('修改名字成功');
    this.CloseSelf();
  }
}
