/*
 * Runs the sign-in page: a scrolling calendar, four boxes for the number of days signed, and a bar
 * that leads along them. OnOpen gives the boxes their thresholds first, because both _refresh and
 * the taps depend on them, and scrolls to today last, when the calendar has rows to measure. A tap
 * checks FuliModel at that moment and sends a request, asks a question or opens a preview. The
 * page itself stores no signing state; _refresh draws it from the model.
 */
import { rowsOf } from '../../../config/tables';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { Color } from '../../../ui/widgets/Color';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { panel } from '../../../ui/widgets/small/panel';
import { SignKind } from '../../constants/SignKind';
import { signDays, today } from '../signRewards';
import type { SignDayRow } from '../tables';
import { accumlateSignItem, BoxState } from './AccumlateSignItem';
import { leadToRecharge } from './leadToRecharge';
import { MonthSignItem } from './MonthSignItem';
import { signProgress } from './signProgress';

/**
 * The grid and the search for today's row share this number, so the scroll position stays right if
 * it changes.
 */
const daysInRow = 5;
/** Of a row of days, with the gap beneath it. */
const itemHeight = 160;
/**
 * Already contained in itemHeight: 160 less 8 leaves 152, the height of a MonthSignItem.
 */
const verticalGap = 8;
const box = { y: 186 } as const;

const MonthSignSkin = pageSkin(
  'MonthSignSkin',
  image({ source: 'ui_qd_banner', x: 0, y: 0, width: 720, height: 170 }),
  label('monthVal', { look: 'title', size: 64, x: 396, y: 52, width: 80, textAlign: 'right', wordWrap: false }),
  label({ text: '月', look: 'title', x: 482, y: 78 }),
  panel({ x: 12, y: 176, width: 696, height: 172 }),
  progressBar('signBar', { x: 34, y: 308, width: 620, height: 24, maximum: 100 }),
  accumlateSignItem('award0', { x: 134, ...box }),
  accumlateSignItem('award1', { x: 289, ...box }),
  accumlateSignItem('award2', { x: 444, ...box }),
  accumlateSignItem('award3', { x: 594, ...box }),
  label('sumSignDay', { look: 'body', horizontalCenter: 0, y: 356, wordWrap: false }),
  scroller(
    'scroller',
    { x: 18, y: 392, width: 684, height: 4 * itemHeight },
    gridList('list', {
      columns: daysInRow,
      horizontalGap: 6,
      verticalGap,
      itemRenderer: MonthSignItem,
    }),
  ),
  button('btnUp', { skinName: 'UpButtonSkin', x: 640, y: 348 }),
  button('btnDown', { skinName: 'DownButtonSkin', x: 640, y: 1018 }),
);

/** One signature a day, rewards for many of them, and another one on days on which the player recharges. */
export class MonthSignPanel extends skinned(BaseView, MonthSignSkin) {
  static override TITLE = '福利';
  static override NAME = '签到';
  static override ICON = 'tyzy_qd';
  static override TAG = TagType.SignBoard;

  /**
   * This runs while the object is being built, so the skin parts must already exist when the base
   * constructor returns. The step given is the height of a cell without its gap.
   */
  private readonly _arrows = new ListLRBtnCtrl(this.list, this.btnUp, this.btnDown, itemHeight - verticalGap, false);

  /**
   * The order counts: the box at position 0 gets the first row of SignComboConfig, the next one
   * the second, and so on.
   */
  private get awardList() {
    return [this.award0, this.award1, this.award2, this.award3];
  }

  override OnOpen(): void {
    this.signBar.labelDisplay!.visible = false;
    this.AddItemClick(this.list, this._tapDay);
    // Rows of the config beyond the last box are passed over.
    for (const [at, { times }] of rowsOf(GG.Config.SignComboConfig).entries()) this.awardList[at]?.SetSignData(times);
    for (const award of this.awardList) this.AddClick(award, () => this._tapBox(award.signTimes));
    this.follow(this._refresh);
    this._showToday();
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: this.list.getChildAt(0) };
  }

  private _refresh(): void {
    // The cells read their state from FuliModel, so the rows are handed over on every refresh and
    // not just on opening.
    this.list.dataProvider = signDays();
    // Months count from 0 in a Date, so January needs the 1 added.
    this.monthVal.text = String(today().getMonth() + 1);
    const { signDay, signGetReward } = GG.FuliModel.FuliData;
    for (const award of this.awardList) {
      const isReached = signDay >= award.signTimes;
      // signGetReward is compared as a threshold, so one number marks all boxes up to it as taken.
      // With boxes at 5, 10 and 20, 12 days signed and a value of 5, they are taken, claimable and
      // locked. Taken is tested first because a taken box has been reached as well.
      const isTaken = signGetReward >= award.signTimes;
      award.SetIsGet(isTaken ? BoxState.Taken : isReached ? BoxState.Claimable : BoxState.Locked);
    }
    this.signBar.value = signProgress(signDay, this.signBar.maximum, this.awardList.length);
    const days = StringUtils.addColor(`${GG.FuliModel.GetMonthSignTimes()}天`, Color.GodColor);
    this.sumSignDay.textFlow = TextFlowMaker.generateTextFlow(`本月签到：${days}`);
  }

  /** The row of today comes to the top. */
  private _showToday(): void {
    // The layout must be brought up to date first, or the content height read below could still be
    // that of an unfilled list.
    this.scroller.validateNow();
    // Day 12 gives 3 - 1 = 2, the third row, and day 10 gives row 1. A day of 0 would give -1 and
    // is raised to 0.
    const row = Math.max(0, Math.ceil(GG.FuliModel.FuliData.canSignDay / daysInRow) - 1);
    // The furthest the list may scroll. The scroller is 640 high, so content of 1112 ends at 472,
    // and day 31, whose row begins at 960, stops there. Content that fits gives 0.
    const end = Math.max(0, this.list.contentHeight - this.scroller.height);
    this.list.scrollV = Math.min(row * itemHeight, end);
    // The position was set in code here, so the arrows are told to adapt to it.
    this._arrows.OnRefresh();
  }

  private _tapDay({ item }: ListItemEvent<SignDayRow>): void {
    const { FuliModel } = GG;
    const { day } = item;
    // Only the current day reacts to a tap in this method; earlier and later days leave it at
    // once.
    if (day !== FuliModel.FuliData.canSignDay) return;
    // The order matters: the first signature comes before the additional reward, and only when
    // that cannot be taken yet is a recharge suggested.
    if (!FuliModel.CheckIsSign(day)) this._sign(item);
    else if (FuliModel.CheckIsCanGetAgainSignAward(day)) FuliModel.sendSignIn(SignKind.Day, day);
    else if (FuliModel.CheckIsCanAgainSign(day)) {
      ask({ text: '当天充值任意金额可额外获得一次奖励', onConfirm: leadToRecharge, canRefuse: true });
    }
  }

  /** Some days are worth twice as much for nobles; others are asked whether they want to become such. */
  private _sign({ day, guizu }: SignDayRow): void {
    const sign = (isDouble: boolean) => GG.FuliModel.sendSignIn(SignKind.Day, day, isDouble);
    // A day without a grade is signed singly. With a grade of 3, a player of noble level 4 signs
    // for double, while one of level 2 gets the question below.
    if (!guizu || GG.actorModel.mNobilityLv >= Number(guizu)) {
      sign(Boolean(guizu));
      return;
    }
    ask({
      text: `贵族${guizu}以上尊享用户在指定日期首次签到可享双倍奖励特权，是否前去提升贵族等级`,
      confirmLabel: '前往提升',
      cancelLabel: '残忍拒绝',
      onConfirm: leadToRecharge,
      // Refusing still signs the day, for the single reward. Confirming sends no signature and
      // leads to recharging instead, so the day remains open.
      onCancel: () => sign(false),
    });
  }

  /** Boxes are taken in order: the server counts a later one for all before it. */
  private _tapBox(times: number): void {
    const { FuliModel } = GG;
    // The tapped box only decides between claiming and looking: the id that is sent comes from the
    // model and not from the tap. If nothing can be claimed for this threshold, its reward is
    // shown as a preview.
    if (FuliModel.CheckIsCanGetSignReward(times)) FuliModel.sendSignIn(SignKind.Box, FuliModel.GetAccumSignId());
    else GG.ViewManager.open('RewardBoxTippanel', GG.Config.SignComboConfig?.[times]?.reward, false);
  }
}
