/*
 * Shows the first invited friend or a free place, the reward for him, and buttons to invite, claim
 * or buy. _show derives from the model whether the reward is ready, taken or for sale and arranges
 * the buttons to match. _finish serves two purposes with one button: it claims a ready reward and
 * otherwise starts the purchase. TrackedPopup reports the time the popup was open, and _invite
 * adds the click.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { priceText } from '../../../shared/trade/priceText';
import { popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { showFriend } from './InviteFriendInfoItem';
import { TrackedPopup } from './TrackedPopup';

const width = 556;
const line = { wordWrap: false, maxWidth: 260 } as const;
/** Where the button to finish stands in its place, which begins this much further right: alone, and beside the other. */
const [alone, beside] = [-20, 130];
/**
 * Moves the group around the finish button 20 to the right. Alone, the button then stands at 20 -
 * 20 = 0, the middle; beside the other it stands at 20 + 130 = 150.
 */
const shift = -alone;
/**
 * The tip begins at y 76, below the button of 66, so the actions need the greater height only
 * while the tip is shown.
 */
const [buttonHeight, heightWithTip] = [66, 110];

const InviteFriendFirstSkin = popupSkin(
  'InviteFriendFirstSkin',
  { title: '邀请好友', gap: 18 },
  image({ source: 'ui_hyyq_banner', width, height: 148 }),
  row(
    { gap: 12, align: 'center' },
    label('labTip', { look: 'body', width: 470, lineSpacing: 6 }),
    button('helpBtn', { skinName: 'HelpButtonSkin' }),
  ),
  panel(
    { width, height: 128 },
    playerHeadItem('playerHead', { x: 20, verticalCenter: 0 }),
    column(
      { x: 136, verticalCenter: 0, gap: 10 },
      label('labName', { ...line, look: 'heading' }),
      label('labLevel', line),
    ),
    image('imgInvite', { right: 24, verticalCenter: 0 }),
  ),
  rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 12 }),
  group(
    'actions',
    { width },
    button('btnInvite', { label: '邀请好友', width: 220, height: buttonHeight }),
    group(
      { width, x: shift },
      button('btnFinish', { skinName: 'GreenButtonSkin', width: 220, height: buttonHeight }),
      label('labBuyTip', { look: 'note', horizontalCenter: beside, y: 76, wordWrap: false }),
    ),
  ),
);

/** The first friend who comes and rises earns a reward, which can also be had for money. */
export class InviteFriendFirstWin extends skinned(TrackedPopup, InviteFriendFirstSkin) {
  protected readonly tracked = [10004, 'invite'] as const;

  override OnOpen(): void {
    super.OnOpen();
    const { InvitationBaseConfig: rules } = GG.Config;
    this.itemList.dataProvider = rules?.FirstInvitationReward ?? [];
    this.labTip.text = `邀请未注册过本游戏的好友进入游戏并升级至${rules?.PlayerLevel ?? 1}级即可领取奖励`;
    this.AddClick(this.btnInvite, this._invite);
    this.AddClick(this.imgInvite, this._invite);
    this.AddClick(this.btnFinish, this._finish);
    this.AddClick(this.helpBtn, () => {
      GG.ViewManager.open('TipView', GG.Config.HelpInfoConfig?.[rules?.helpinfo1 ?? 0]?.text);
    });
    this.follow(this._show);
  }

  private _show(): void {
    const { InviteFriendModel: model } = GG;
    const friend = model.GetFirstFriend();
    showFriend(this, friend, '不知名杂草');
    // Only the free place invites on a tap; with a friend shown the picture is mere decoration.
    this.imgInvite.touchEnabled = !friend;
    const { isFirstAwardReady: isReady, isFirstAwardTaken: isTaken } = model;
    // Buying is offered only while the reward is neither waiting nor taken, and not where
    // UnRecharge() holds.
    const isForSale = !isReady && !isTaken && !LocationProperty.UnRecharge();
    UIHelper.SetVisible(this.actions, !isTaken);
    this.actions.height = isForSale ? heightWithTip : buttonHeight;
    this.btnInvite.visible = !isReady && !isTaken;
    // Mirrors the finish button: -130 - 20 = -150 against its 150. With both 220 wide, a gap of 80
    // stays between them. With nothing for sale this button stands alone in the middle.
    this.btnInvite.horizontalCenter = isForSale ? -beside - shift : 0;
    this.btnFinish.visible = isReady || isForSale;
    this.btnFinish.horizontalCenter = isReady ? alone : beside;
    this.btnFinish.label = isReady ? '立即领取' : '立即完成';
    this.labBuyTip.visible = isForSale;
    this.labBuyTip.text = `支付${priceText(this._payId)}，无需邀请`;
  }

  /**
   * The price in the tip and the purchase both use this id, so the player is charged for the entry
   * whose price he saw.
   */
  private get _payId(): number {
    return GG.Config.InvitationBaseConfig?.FirstInvitationRechargeId ?? 0;
  }

  private _invite(): void {
    GG.InviteFriendModel.InviteFriend();
    this.trackClick();
  }

  private _finish(): void {
    // Asks the model again at the tap, so a reward that has become ready in the meantime is
    // claimed and not bought.
    if (GG.InviteFriendModel.isFirstAwardReady) GG.InviteFriendModel.SendGainFirstAward();
    else GG.RechargeModel.sendRecharge(this._payId);
  }
}
