/*
 * Shows the card of another player, with buttons to talk, follow, block, fight, and open the
 * monthly card. `PlayerCard` provides the actions behind the social buttons; this class adds the
 * skin, connects the controls, and fills them in `show` and `showTies`. Copying the name and
 * talking run as plain clicks, while the other actions go through `_actAndClose`, which closes the
 * card after them.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { type Button, button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { FuLiType } from '../../../recharge/constants/FuLiType';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { openWelfare } from '../../../shared/trade/openWelfare';
import { popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { copyName } from '../copyName';
import { PlayerCard, type Profile } from './PlayerCard';

const line = { wordWrap: false } as const;
/**
 * Shared by all five buttons. It is spread before a button's own `skinName`, so that the later
 * value wins; the other order would turn the red and green buttons blue.
 */
const action = { skinName: 'BlueButtonSkin', width: 150 } as const;

const PlayerInfoSkin = popupSkin(
  'PlayerInfoSkin',
  { title: '玩家信息', width: 580 },
  column(
    'gpCard',
    { gap: 24, align: 'center' },
    group(
      { width: 500, height: 180 },
      playerHeadItem('playerHead', { x: 10, y: 10 }),
      label('vipLv', { ...line, look: 'number', x: 30, y: 116 }),
      column(
        { x: 136, gap: 12 },
        row(
          { gap: 20, align: 'center' },
          label('nickName', { ...line, look: 'heading', maxWidth: 250 }),
          label('copyName', { ...line, touchEnabled: true, height: 48, verticalAlign: 'middle' }),
        ),
        label('levelTxt', line),
        label('sexTxt', line),
        label('gangTxt', { ...line, maxWidth: 360 }),
      ),
    ),
    row(
      { gap: 12 },
      button('btnChat', { label: '私聊', ...action }),
      button('btnConcern', { label: '关注', ...action }),
      button('btnBlack', { label: '拉黑', ...action, skinName: 'RedButtonSkin' }),
    ),
    row(
      { gap: 12 },
      button('btnFight', { label: '切磋', ...action }),
      button('monthCard', { label: '月卡', ...action, skinName: 'GreenButtonSkin' }),
    ),
  ),
);

/** Somebody whom the player meets in the city. */
export class CityPlayerDetailsPanel extends skinned(PlayerCard, PlayerInfoSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.copyName.size = 24;
    UIHelper.SetLinkStyleLabel(this.copyName, '复制昵称');
    // Where `UnRecharge` answers true, the button for the monthly card is hidden.
    UIHelper.SetVisible(this.monthCard, !LocationProperty.UnRecharge());
    // The name is read at the click, so it need not be known when the card opens.
    this.AddClick(this.copyName, () => copyName(this.playerName));
    this.AddClick(this.btnChat, this.talk);
    this._actAndClose(this.btnConcern, () => this.changeFollow());
    this._actAndClose(this.btnBlack, () => this.changeBlock());
    this._actAndClose(this.btnFight, () => this.onFightBut());
    this._actAndClose(this.monthCard, () => openWelfare(FuLiType.MonthlyCard));
  }

  /**
   * The defaults cover fields that the profile lacks: without `guildName` the line ends after its
   * caption, and without `vip` it reads VIP0. `avatarid` has no default and is handed on as it
   * came.
   */
  protected show({ sex = 0, avatarid, name, level = 0, guildName = '', vip = 0 }: Profile): void {
    this.playerHead.SetHeadInfo(sex, avatarid);
    this.nickName.text = `昵称: ${name}`;
    this.levelTxt.text = `等级: ${level}`;
    // Just 0 is shown as male; any other number is shown as female.
    this.sexTxt.text = `性别: ${sex === 0 ? '男' : '女'}`;
    this.gangTxt.text = `联盟: ${guildName}`;
    this.vipLv.text = `VIP${vip}`;
    // This number comes from the player's own model, not from the profile: if `getTimes` gives 3,
    // the label ends in (3).
    this.btnFight.label = `切磋(${GG.bwqcModel.getTimes()})`;
    // Grey as long as the player's own `IsMonth` is false, whoever is shown on the card.
    UIHelper.SetGrayFilter(this.monthCard, !GG.FuliModel.FuliData.IsMonth);
  }

  /**
   * Takes finished captions, so the choice between following and no longer following, or blocking
   * and unblocking, is not made here.
   */
  protected showTies(follow: string, block: string): void {
    this.btnConcern.label = follow;
    this.btnBlack.label = block;
  }

  /**
   * The action runs first, while the card is still open, and closing does not depend on its
   * result.
   */
  private _actAndClose(control: Button, act: () => void): void {
    this.AddClick(control, () => {
      act();
      this.CloseSelf();
    });
  }
}
