/*
 * Lists all rewards of one kind for either event, recharge tiers or task boxes. Subclasses name
 * the event and title pictures, and choose the kind through setTitleImg before calling this
 * OnOpen, because the list is built from that kind. Table rows and model state are combined into
 * self-contained entries, which inOrder arranges and EventRewardItem draws. A claim goes back
 * through the closure in the entry.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { inOrder } from '../eventSteps';
import { ADRewardType, type DTRewardType } from '../rewardKinds';
import type { TaskEvent } from '../taskEvents';
import { EventRewardItem, type ShownReward } from './EventRewardItem';

const DTRewardSkin = popupSkin(
  'DTRewardSkin',
  { title: '奖励', width: 624, gap: 14 },
  image('imgTitle'),
  scroller({ width: 560, height: 640 }, list('list', { itemRenderer: EventRewardItem, gap: 8 })),
);

/** All rewards of one kind that an event has. What can be taken comes first. */
export abstract class TaskEventRewards extends skinned(PopupView, DTRewardSkin) {
  protected abstract readonly event: TaskEvent;
  /** The picture over the list, by kind. */
  protected abstract readonly titles: Readonly<Record<number, string>>;
  /**
   * Both enums use 1 for the task rewards and 2 for recharging, so one field can hold either.
   */
  private _kind: ADRewardType | DTRewardType = ADRewardType.LEVEL;

  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  /** Says which rewards they are. */
  protected setTitleImg(kind: ADRewardType | DTRewardType): void {
    this._kind = kind;
    // A kind without a picture clears the image.
    this.imgTitle.source = this.titles[kind] ?? '';
  }

  private _show(): void {
    // The comparison works for the dragon's treasure too, as Pay is 2 in both enums. Every other
    // kind counts as task boxes.
    const rewards = this._kind === ADRewardType.Pay ? ofPayments(this.event) : ofTasks(this.event);
    this.list.dataProvider = inOrder(rewards, this.event.isSorted);
  }
}

const hintOf = ({ tables }: TaskEvent): string => GG.Config[tables.base]?.tips1 ?? '';

function ofPayments(event: TaskEvent): ShownReward[] {
  const model = event.model();
  // Rows without rewards or description get an empty list and an empty text, so the item can use
  // both unchecked.
  return model.payments.map(({ pay, reward = [], rewarddesc = '' }) => ({
    text: rewarddesc,
    rewards: reward,
    hint: hintOf(event),
    isReached: model.m_RecharMoney >= pay,
    isTaken: model.m_RecharNum.includes(pay),
    // The amount itself names the tier in the claim, just as m_RecharNum lists taken tiers by
    // amount, not by position.
    take: () => model.SendRecharReward(pay),
  }));
}

function ofTasks(event: TaskEvent): ShownReward[] {
  const model = event.model();
  return model.boxes.map(({ number, reward = [], rewarddesc = '' }) => ({
    text: rewarddesc,
    rewards: reward,
    hint: hintOf(event),
    isReached: model.m_FinishCount >= number,
    isTaken: model.m_BoxNum.includes(number),
    // Boxes are likewise claimed and remembered by their number of tasks.
    take: () => model.SendBoxReward(number),
  }));
}
