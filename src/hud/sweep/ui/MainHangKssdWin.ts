/*
 * Offers a quick sweep, with its rewards, the sweeps left and the price of the next one.
 * sweepOffer and ticketCount supply the numbers, both for _show and again at each tap, so a
 * decision rests on the current state and not on what is displayed. A tap leads to a refusal, a
 * sweep or a question about the price, and a yes there comes back to _sweep or _tapped. Closing
 * with sweeps left may offer the privilege once.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { whenFree } from '../../../core/display/whenFree';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { openPrivileges, privilegeLink, showPrivilegeLink } from '../../../shared/screen/privilegeLink';
import { HelpType } from '../../../ui/framework/HelpType';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sweepOffer, ticketCount } from '../sweepOffer';

const title = '快速扫荡';

const MainHangKssdSkin = popupSkin(
  'MainHangKssdSkin',
  { title, width: 660, gap: 12 },
  group(
    { percentWidth: 100, height: 60 },
    label('lbl1', { size: 26, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
    button('helpBtn', { skinName: 'HelpButtonSkin', right: 0, verticalCenter: 0 }),
  ),
  panel(
    { percentWidth: 100, height: 132 },
    rowList('list', { itemRenderer: ItemBaseNotName, gap: 8, horizontalCenter: 0, verticalCenter: 0, height: 92 }),
  ),
  row({ gap: 16, align: 'center' }, label('lbl2', { wordWrap: false }), privilegeLink('linkGo')),
  label('lbLeft', { wordWrap: false }),
  group('costGroup', { height: 48 }, priceIcon('refresh', { horizontalCenter: 0, verticalCenter: 0 })),
  button('btnPrice', { label: title, minWidth: 220 }),
);

/** Some hours of idle income at once. The first sweeps of a day cost little or nothing. */
export class MainHangKssdWin extends skinned(PopupView, MainHangKssdSkin) {
  static override OPENID = DeblockingType.TYPE_2041;
  /** The privilege was offered to a leaving player. Once is enough. */
  static CLOSE_SHOW_PRIVILEGE_FLAG = false;

  /** Closes since the player goes to buy the privilege. */
  private _isGoing = false;

  override OnOpen(): void {
    super.OnOpen();
    this.lbl1.textFlow = TextFlowMaker.generateTextFlow(GG.Config.ChaptersCommonConfig?.tips01);
    this.AddClick(this.btnPrice, this._tapped);
    this.AddClick(this.helpBtn, this._explain);
    this.AddClick(this.linkGo, this._buyPrivilege);
    // Sent on each opening; until sweepInfo is there, sweepOffer counts none left and none
    // allowed.
    GG.VipModel.sendSweep();
    this.follow(this._show);
  }

  /**
   * Offers the privilege to a player who leaves with sweeps still left, unless he is on his way to
   * buy it, was offered it before or cannot recharge.
   */
  override OnClose(): void {
    const isDone = sweepOffer().left < 1;
    if (!isDone || this._isGoing || MainHangKssdWin.CLOSE_SHOW_PRIVILEGE_FLAG || LocationProperty.UnRecharge()) return;
    // Set before the privilege is checked, so a privileged player's close uses up the offer, too.
    MainHangKssdWin.CLOSE_SHOW_PRIVILEGE_FLAG = true;
    if (sweepOffer().isPrivileged) return;
    const text = '购买特权可增加扫荡次数，是否前往购买特权？';
    whenFree(() => ask({ text, onConfirm: openPrivileges }));
  }

  private _show(): void {
    const { isPrivileged, left, allowed, price } = sweepOffer();
    const { tips02, tips04, sweepcost, rewardshow } = GG.Config.ChaptersCommonConfig;
    // Without a price row the controls stay as they are, since the label, the cost and its
    // visibility depend on it.
    if (!price) return;
    this.btnPrice.label = price.count ? title : '免费扫荡';
    this.lbl2.textFlow = TextFlowMaker.generateTextFlow(isPrivileged ? tips04 : tips02);
    showPrivilegeLink(this.linkGo, isPrivileged);
    const count = StringUtils.addColor(`${left}/${allowed}`, left ? Color.Green : Color.Red);
    this.lbLeft.textFlow = TextFlowMaker.generateTextFlow(`今日剩余次数：${count}`);
    // A ticket goes before ingots, so its cost is shown while one is in the bag. The whole group
    // is hidden when the sweep itself is free.
    this.refresh.setCost(ticketCount() ? sweepcost[0]! : price);
    UIHelper.SetVisible(this.costGroup, price.count > 0);
    this.list.dataProvider = hasIncome() ? rewardshow : [];
  }

  /**
   * A ticket works even with no sweeps left and spares the question. Without one, 2 left at price
   * 0 sweeps at once, 2 left at price 50 asks first, and 0 left is refused.
   */
  private _tapped(): void {
    const { isPrivileged, left, price } = sweepOffer();
    const hasTicket = ticketCount() > 0;
    if (left < 1 && !hasTicket) this._refuse(isPrivileged);
    else if (hasTicket || !price?.count) this._sweep();
    else this._askToPay(price.count);
  }

  /** Without the privilege, which may end meanwhile, it is dearer. */
  private _askToPay(shown: number): void {
    // If 50 was shown and the price is 80 by the time of the yes, _tapped decides anew and can ask
    // again with 80. An equal or lower price goes ahead, and a no does nothing.
    const answer = (isSure: boolean) => {
      const isDearer = (sweepOffer().price?.count ?? 0) > shown;
      if (isSure && isDearer) this._tapped();
      else if (isSure) this._sweep();
    };
    GG.ViewManager.open('MainHangKssdShowPanel', answer, shown);
  }

  private _refuse(isPrivileged: boolean): void {
    if (isPrivileged || LocationProperty.UnRecharge()) GG.UserTips.InfoTip('次数不足!');
    else {
      const text = '次数不足！\n购买特权可增加扫荡次数，是否前往购买特权？';
      // Goes through _buyPrivilege and not straight to openPrivileges, so that closing this window
      // does not repeat the offer.
      ask({ text, onConfirm: () => this._buyPrivilege() });
    }
  }

  /** Intelligence that has no room would be lost; the player is asked first. */
  private _sweep(): void {
    // The sweep is sent from the callback, so it waits until ShowDispatchTips lets it go on.
    GG.DispatchModel.ShowDispatchTips(() => GG.UserFb.SendWipego());
  }

  private _explain(): void {
    const text = GG.Config.HelpInfoConfig?.[HelpType.KSSD]?.text;
    if (text) GG.ViewManager.open('TipView', text, title);
  }

  private _buyPrivilege(): void {
    // Set first, so that OnClose already sees it should opening the privileges close this window.
    this._isGoing = true;
    openPrivileges();
  }
}

/** Whether a level below the player's has idle income. */
function hasIncome(): boolean {
  // Lists the levels from 0 up to one below the player's: level 3 gives 0, 1 and 2. Level 0 or 1
  // still gives 0, so the list is not empty.
  const below = Array.from({ length: Math.max(1, GG.actorModel.level) }, (_, level) => level);
  return below.some((level) => GG.Config.ChapterRewardConfig?.Get(level));
}
