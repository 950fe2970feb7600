/*
 * Builds the main window of a task event: time left, progress towards the boxes, the next recharge
 * tier and the tasks of the day. Subclasses supply the event record and the way progress is shown,
 * and set their title and pictures before calling OnOpen here. Each section has its own method,
 * which reads the model afresh and is registered with follow. Claims are not made here but in the
 * task rows and in the reward windows that the buttons open.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list, rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { nextStep, timeLeft, todaysTasks } from '../eventSteps';
import { ADRewardType } from '../rewardKinds';
import type { TaskEvent } from '../taskEvents';
import { EventTaskItem } from './EventTaskItem';

const width = 616;
/**
 * Properties written after the spread win over it: both buttons under the bar are 46 high instead
 * of 52, and the help button is 130 wide instead of 146.
 */
const small = { width: 146, height: 52, minHeight: 0, minWidth: 0 } as const;

const AdventureLogSkin = popupSkin(
  'AdventureLogSkin',
  { width: 680, height: 1020, gap: 10 },
  group(
    { width, height: 150 },
    image('imgBanner', { width, height: 150 }),
    label('lbTime', { look: 'outlined', size: 20, x: 38, bottom: 14, wordWrap: false }),
  ),
  panel(
    { width, height: 156 },
    image('imgCount', { x: 18, y: 14, width: 40, height: 40 }),
    label('lbCount', { look: 'heading', x: 66, y: 20, wordWrap: false }),
    progressBar('bar', { x: 20, y: 66, width: 290, height: 26 }),
    dottedButton('btnBoxes', { label: '查看奖励', x: 18, y: 98, ...small, height: 46 }),
    button('btnHelp', { label: '说明', skinName: 'BlueButtonSkin', x: 180, y: 98, ...small, width: 130, height: 46 }),
    label('lbNext', { text: '下一奖励', look: 'note', x: 346, y: 14, wordWrap: false }),
    rowList('nextRewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 346, y: 46 }),
  ),
  panel(
    { width, height: 156 },
    label('lbPay', { look: 'heading', size: 22, x: 20, y: 16, wordWrap: false }),
    rowList('payRewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 20, y: 50 }),
    button('btnPay', { label: '充 值', right: 18, y: 20, ...small }),
    dottedButton('btnMore', { label: '更多奖励', right: 18, y: 86, ...small }),
  ),
  scroller({ width, height: 414 }, list('tasks', { itemRenderer: EventTaskItem, gap: 6 })),
);

/** An event of tasks: how long it lasts, how far the player is, what recharging brings, and what today asks for. */
export abstract class TaskEventWindow extends skinned(PopupView, AdventureLogSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  /**
   * Subclass fields are set only after the base constructor has run, so this may be read from
   * OnOpen on, not during construction.
   */
  protected abstract readonly event: TaskEvent;

  override OnOpen(): void {
    super.OnOpen();
    const { windows, help } = this.event;
    const { ViewManager } = GG;
    this.AddClick(this.btnBoxes, () => ViewManager.open(windows.boxes));
    this.AddClick(this.btnMore, () => ViewManager.open(windows.payments));
    this.AddClick(this.btnPay, openRecharge);
    // Each step is optional, so a help entry that is absent yields undefined, for which ADTipPanel
    // falls back to an empty text.
    this.AddClick(this.btnHelp, () => ViewManager.open('ADTipPanel', GG.Config.HelpInfoConfig?.[help]?.text));
    // Three separate functions keep time, tasks and payments independent of each other;
    // showProgress runs as part of _show.
    for (const show of [this._showTime, this._show, this._showPay]) this.follow(show);
  }

  /** How far the player is with the rewards for many tasks. */
  protected abstract showProgress(): void;

  /** How long the event lasts. */
  private _showTime(): void {
    this.lbTime.text = `剩余时间：${DateUtils.format_12(timeLeft(this.event.model().m_DayCount), 4)}`;
  }

  /** Fills the bar up to the next box, and answers its place. */
  protected fillBar(): number {
    // Shared by both subclasses. With boxes at 5, 10 and 15 and 5 finished tasks, the place is 1
    // and the bar stands at 5 of 10.
    const { boxes, m_FinishCount } = this.event.model();
    const counts = boxes.map(({ number }) => number);
    const step = nextStep(counts, m_FinishCount);
    // The maximum is set before the value, so the new count is not measured against the previous
    // box.
    this.bar.maximum = boxes[step]?.number ?? 0;
    this.bar.value = m_FinishCount;
    // A negative place means that there is no box to aim for, so the bar is hidden.
    this.bar.visible = step >= 0;
    return step;
  }

  private _show(): void {
    const { event } = this;
    const model = event.model();
    this.showProgress();
    // The event is added to a copy of each entry, because the row gets nothing but its data to
    // work with.
    this.tasks.dataProvider = todaysTasks(model).map((task) => ({ ...task, event }));
    // These points tell of rewards inside the windows behind the buttons; claimable tasks are
    // marked on their own rows.
    UIHelper.ShowRedPoint(this.btnBoxes, model.DoRedPointByType(ADRewardType.LEVEL));
    UIHelper.ShowRedPoint(this.btnMore, model.DoRedPointByType(ADRewardType.Pay));
  }

  /** What was recharged, and what the next amount brings. */
  private _showPay(): void {
    const { payments, m_RecharMoney: paid } = this.event.model();
    const sums = payments.map(({ pay }) => pay);
    // With tiers of 6, 30, 98 and 198 and 98 paid, the place is 3 and the text shows 98/198.
    // Beyond the last tier that one stays, so 250 paid shows 250/198.
    const tier = payments[nextStep(sums, paid)];
    // Without tiers both the text and the rewards are emptied, so nothing remains from an earlier
    // state.
    this.lbPay.text = tier ? `累充${tier.pay}元(${paid}/${tier.pay})` : '';
    this.payRewards.dataProvider = tier?.reward ?? [];
  }
}
