/*
 * Builds the strip above the season's pages, with the level, its progress, the countdown, a link
 * and two buttons. The page calls openFor once it opens, which hands the listeners, the red point
 * tag and the refresh to that page. RefreshView then copies the model's current values into the
 * parts and keeps none itself. Taking the daily experience is split in two: the tap only sends a
 * request, and the reward is shown when the model's event arrives.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { AllPeopleFund } from '../../../recharge/constants/AllPeopleFund';
import { TagType } from '../../../redpoint/constants/TagType';
import type { BaseView } from '../../../ui/framework/BaseView';
import { Component } from '../../../ui/framework/Component';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * The rows of the track use this width too, and their columns are laid out to fill it.
 */
export const pageWidth = 596;
const line = { wordWrap: false } as const;

/** The level on its shield. */
export const levelParts = (caption: string) =>
  [
    image('imgLevel', { source: 'ui_zl_icon_dj', x: 14, y: 24, width: 100, height: 100 }),
    label({ text: caption, look: 'number', x: 14, y: 38, width: 100, textAlign: 'center', ...line }),
    label('lbLevel', { look: 'title', x: 14, y: 64, width: 100, textAlign: 'center', ...line }),
  ] as const;

/** A text link, high enough to be tapped with a thumb. */
export const link = { height: 44, width: 96, verticalAlign: 'middle', touchEnabled: true, ...line } as const;

/**
 * The bar and lbTop stand at the same place, so RefreshView has to show exactly one of them.
 */
export const PassHeaderSkin = skin(
  'PassHeaderSkin',
  { width: pageWidth, height: 148 },
  image('imgGround', { source: pictures.panel, ...whole }),
  ...levelParts('等级'),
  durationLabel('lbTime', { x: 130, y: 20 }),
  progressBar('bar', { x: 130, y: 58, width: 250, height: 28 }),
  label('lbTop', { text: '战令已达最高等级', look: 'heading', size: 22, x: 130, y: 58, ...line }),
  label('lbLink', { x: 130, y: 94, ...link }),
  redPoint({ x: 222, y: 94 }),
  entryButton('btnExp', { icon: 'ui_zl_icon_jyb', label: '每日经验', x: 396, y: 24 }),
  entryButton('btnFund', { icon: 'ui_zl_icon_flj', label: '全服福利', x: 494, y: 24 }),
);

const toldSeconds = DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS;

/** The level of the season's pass, its days that are left, and what comes with it every day. */
export class PassHeader extends skinned(Component, PassHeaderSkin) {
  /** Adds the controls' listeners through the page, which removes them when it closes. */
  openFor(page: BaseView, target: string, follow: () => void): void {
    UIHelper.SetLinkStyleLabel(this.lbLink, target);
    // The point moves to the end of the link's text, at 22 for each character: four characters put
    // it at 130 + 88 = 218.
    this.redPoint.x = this.lbLink.x + 22 * target.length;
    page.AddClick(this.lbLink, follow);
    page.AddClick(this.btnExp, this._takeExp, this);
    page.AddClick(this.btnFund, () => GG.ViewManager.open('WelfareFundPanel', AllPeopleFund.PUTONGZHANLING));
    // This is the button's own red point, not the one beside the link.
    page.registerTag(TagType.ZLDailyExp, this.btnExp.redPoint);
    page.observe(MessageDef.ZHANLING_EXP_GET, tellDailyExp);
    this.lbTime.SetSize(20);
    this.lbTime.SetTextFormat('活动倒计时：|C:0x62ff51&T:{0}|');
    page.follow(() => this.RefreshView());
  }

  RefreshView(): void {
    const { zhanLingLv, zhanLingExp, seasonEndTime, OrderLevelConfig } = GG.ZhanLingModel;
    const isTop = GG.ZhanLingModel.CheckIsMaxLv();
    this.lbTime.SetEndTime(seasonEndTime, toldSeconds);
    this.lbLevel.text = zhanLingLv;
    this.bar.visible = !isTop;
    this.lbTop.visible = isTop;
    // The maximum is what the current level needs to be filled. It falls back to 0 while the table
    // is not there or has no row for the level.
    this.bar.maximum = OrderLevelConfig?.[zhanLingLv]?.exp ?? 0;
    this.bar.value = zhanLingExp;
  }

  /**
   * A subclass can override this to lead to another window, and _takeExp will follow it.
   */
  protected unlock(): void {
    GG.ViewManager.open('ZhanLingAdvacedUnlockPanel');
  }

  private _takeExp(): void {
    const { unlockType, dailyExpState } = GG.ZhanLingModel;
    // The purchase is tested first, so a player without the pass is led to the unlock window
    // whatever the daily state is. A buyer with state 1 gets a tip, and no request is sent.
    if (!unlockType) this.unlock();
    else if (dailyExpState === 1) GG.UserTips.InfoTip('您已领取今天的每日经验！');
    else GG.ZhanLingModel.SendGetDailyExp();
  }
}

/** The event also comes with a new day, when nothing was gained. */
function tellDailyExp(): void {
  const { dailyExp: count, dailyExpState } = GG.ZhanLingModel;
  // State 1 means that today's experience was taken, so this check keeps the tip away when the
  // event comes for another reason.
  if (dailyExpState === 1) GG.UserTips.showGetRewardTips([{ type: 0, id: MoneyConst.zlExp, count }]);
}

export const passHeader = part(PassHeader);
