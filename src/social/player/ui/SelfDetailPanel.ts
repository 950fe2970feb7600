import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { FuLiType } from '../../../recharge/constants/FuLiType';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { showPlayer } from '../../../shared/player/showPlayer';
import { openWelfare } from '../../../shared/trade/openWelfare';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { copyName } from '../copyName';

const line = { wordWrap: false } as const;
const action = { skinName: 'BlueButtonSkin', width: 176 } as const;
const linkColor = 0x66d266;

const SelfDetailSkin = popupSkin(
  'SelfDetailSkin',
  { title: '玩家信息', width: 640 },
  group(
    { width: 576, height: 400 },
    image({ source: 'ui_js_zhandi', x: -12, width: 330, height: 400 }),
    generalShowPanel('generalShow', { x: 150, y: 340, scaleX: 0.8, scaleY: 0.8 }),
    column(
      { x: 324, gap: 12 },
      row(
        { gap: 16, align: 'center' },
        playerHeadItem('playerHead'),
        column(
          { gap: 8 },
          label('vipLv', { ...line, look: 'number' }),
          label('copyName', { ...line, size: 24, touchEnabled: true, height: 44, verticalAlign: 'middle' }),
        ),
      ),
      label('nickName', { ...line, look: 'heading', maxWidth: 250 }),
      label('levelTxt', line),
      label('gangTxt', { ...line, maxWidth: 250 }),
    ),
    powerLabel('powerLabel', { x: 318, y: 340 }),
  ),
  row(
    { gap: 14 },
    button('infoBtn1', { label: '头像框', ...action }),
    button('infoBtn2', { label: '系统设置', ...action }),
    button('monthCard', { label: '月卡', ...action, skinName: 'GreenButtonSkin' }),
  ),
);

/** The player's own card, and the ways to what he can set up. */
export class SelfDetailPanel extends skinned(PopupView, SelfDetailSkin) {
  override OnOpen(id = GG.actorModel.actorID): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    UIHelper.SetLinkStyleLabel(this.copyName, '复制昵称', linkColor);
    this.AddClick(this.copyName, () => copyName(GG.actorModel.name));
    this._leadTo(this.infoBtn1, () => GG.ViewManager.open('ChangeHeadBg'));
    this._leadTo(this.infoBtn2, () => GG.ViewManager.open('SystemSettingPanel'));
    this._leadTo(this.monthCard, () => openWelfare(FuLiType.MonthlyCard));
    if (id) this.follow(this._show);
  }

  override OnClose(): void {
    this.generalShow.CleanAvatar();
  }

  private _show(): void {
    const { name, level, power, vipLv, guildName } = GG.actorModel;
    showPlayer(this.generalShow);
    this.playerHead.SetMyHeadInfo();
    this.powerLabel.text = power;
    this.nickName.text = `昵称: ${name}`;
    this.levelTxt.text = `等级: ${level}`;
    this.gangTxt.text = `联盟: ${guildName}`;
    this.vipLv.text = `VIP${vipLv}`;
    UIHelper.SetVisible(this.monthCard, !LocationProperty.UnRecharge());
    UIHelper.SetGrayFilter(this.monthCard, !GG.FuliModel.FuliData.IsMonth);
  }

  /** Opens another window, and closes the card and the chat. */
  private _leadTo(control: Button, open: () => void): void {
    this.AddClick(control, () => {
      open();
      this.CloseSelf();
      if (GG.ViewManager.isShow('ChatPanel')) GG.ViewManager.close('ChatPanel');
    });
  }
}
