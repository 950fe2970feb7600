/*
 * Shows one task of the guild's map: its kind, progress, rewards and a single button. Each call of
 * SetTaskInfo works out the next step from GangMapModel and keeps it, and a click runs the step
 * kept last. Label and price come from that same step, so they stay as they are until SetTaskInfo
 * runs again, even if the model changes meanwhile.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { Checker, type Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { stageListening } from '../../../ui/framework/listening';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MapTask } from '../../mapTables';
import { taskKind } from './taskKind';

const GangMapTaskItemSkin = skin(
  'GangMapTaskItemSkin',
  { width: 630, height: 124 },
  panel(
    { left: 0, right: 0, top: 0, bottom: 0 },
    label('labName', { look: 'heading', size: 22, x: 14, y: 46, wordWrap: false }),
    rowList('list', { itemRenderer: ItemBaseNotName, gap: 2, x: 180, verticalCenter: 0 }),
    priceIcon('priceicon', { right: 40, y: 8 }),
    dottedButton('btnGain', { right: 12, bottom: 10, width: 146, height: 58 }),
  ),
);

/** Whatever the button does next. */
interface NextStep {
  text: string;
  price?: Cost;
  act(): void;
}

/** A task of the guild's map. */
export class GangMapTaskItem extends skinned(stageListening(Component), GangMapTaskItemSkin) {
  /**
   * Undefined until the first SetTaskInfo, so an earlier click does nothing.
   */
  private _next: NextStep | undefined;

  /**
   * The handler reads _next at the click, so one registration serves whichever task the item was
   * given last.
   */
  protected override addEvents(): void {
    this.AddClick(this.btnGain, () => this._next?.act());
  }

  SetTaskInfo(_index: number, task: MapTask): void {
    const { id, number, reward } = task;
    // A task without info counts as 0, and progress beyond the goal is cut: 7 of 5 shows as 5/5.
    const count = Math.min(GG.GangMapModel.GetTaskInfo(id)?.mCount ?? 0, number);
    this.labName.text = `${taskKind(task)}(${count}/${number})`;
    this.list.dataProvider = reward;
    this._next = nextStep(task);
    const { text, price } = this._next;
    this.btnGain.label = text;
    // Taking a reward has no price, so the icon must be hidden again or it would keep showing the
    // cost of an earlier step.
    UIHelper.SetVisible(this.priceicon, price !== undefined);
    if (price) this.priceicon.setCost(price);
  }
}

/** A task is done by hand or for money, its reward is taken, and then it can begin anew. */
function nextStep(task: MapTask): NextStep {
  const { id, onekeycost, resetcost } = task;
  const model = GG.GangMapModel;
  // The order decides the step: the reward is considered only for a done task, and a reset only
  // once the reward was taken.
  if (!model.IsTaskDone(id)) return { text: '一键完成', price: onekeycost, act: () => finishForMoney(task) };
  if (!model.HasGainTaskReward(id)) return { text: '领取', act: () => model.SendGainReward(id) };
  const reset = () => {
    // Checked at the click, so the button offers a reset even when none is left, and then only a
    // tip appears.
    if (model.CanResetTask(id)) GG.ViewManager.open('GangMapResetTipWin', task);
    else GG.UserTips.InfoTip('重置次数不足');
  };
  return { text: '重置', price: resetcost, act: reset };
}

function finishForMoney({ id, onekeycost }: MapTask): void {
  const { id: currency, count } = onekeycost;
  askToPay({
    text: `是否花费${count}${GG.GetItem(currency)?.name ?? ''}直接完成任务？`,
    // The balance is checked only after the player agrees, and the request goes out only if that
    // check passes.
    onConfirm: () => {
      if (Checker.Money(currency, count, Checker.YUNBAO_FRAME)) GG.GangMapModel.SendOneKeyFinish(id);
    },
    canRefuse: true,
  });
}

export const gangMapTaskItem = part(GangMapTaskItem);
