import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type DispatchTask, isClaimable, rowOf } from '../DispatchModel';
import { TaskStatus } from '../TaskStatus';
import type { ErrandRow } from '../tables';
import { heroDispatchListStarItem } from './HeroDispatchListStarItem';

/** By the grade of an errand. */
const grounds: Readonly<Record<number, string>> = {
  2: 'ui_wjpq_putong',
  3: 'ui_wjpq_xiyou',
  4: 'ui_wjpq_zhengui',
  5: 'ui_wjpq_shishi',
};

const side = { right: 14, width: 176 } as const;

const DispatchTaskItemSkin = skin(
  'DispatchTaskItemSkin',
  { width: 620, height: 164 },
  image('taskBg', whole),
  label('taskTitle', { look: 'heading', x: 18, y: 14, wordWrap: false }),
  heroDispatchListStarItem('quaImg', { x: 210, y: 14 }),
  rowList('itemList', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 56 }),
  group('costGp', { ...side, y: 22, height: 40 }, label('costVal', { horizontalCenter: 0, verticalCenter: 0 })),
  group(
    'timeGp',
    { ...side, y: 12, height: 58 },
    label('timeText', { look: 'outlined', horizontalCenter: 0, y: 0, wordWrap: false }),
    progressBar('timeBar', { left: 0, right: 0, bottom: 0, height: 22 }),
  ),
  button('btnReceive', { ...side, y: 80, height: 66, label: '派遣' }),
  priceButton('addSpeedGp', { ...side, y: 80, height: 66 }),
  dottedButton('btnGet', { ...side, y: 80, height: 66, label: '领取' }),
);

/** An errand: to be begun, on its way, or done. */
export class DispatchTaskItem extends skinned(ItemRenderer<DispatchTask>, DispatchTaskItemSkin) {
  taskConfig: ErrandRow | undefined;

  get id(): number {
    return this.data.id ?? 0;
  }
  get taskId(): number {
    return this.data.taskId ?? 0;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.timeBar.labelDisplay!.visible = false;
  }

  protected override addEvents(): void {
    TimerManager.ins().doTimer(1000, 0, this._showTime, this);
    this.AddClick(this.btnReceive, this._accept);
    this.AddClick(this.addSpeedGp, this._hurry);
    this.AddClick(this.btnGet, () => GG.DispatchModel.SendFinishTask(this.id));
  }

  protected override delEvents(): void {
    TimerManager.ins().remove(this._showTime, this);
  }

  protected override dataChanged(): void {
    this.taskConfig = rowOf(this.data);
    const { name = '', tasktype = 0, cost = 0, reward = [] } = this.taskConfig ?? {};
    this.taskBg.source = grounds[tasktype] ?? '';
    this.quaImg.StarNum = tasktype;
    this.taskTitle.text = name;
    this.itemList.dataProvider = reward;
    this.costVal.text = `情报：${cost}`;
    const { status = TaskStatus.Open } = this.data;
    const isKnown = this.taskConfig !== undefined;
    const isRunning = status === TaskStatus.Running && !isClaimable(this.data);
    const isOpen = status === TaskStatus.Open;
    for (const part of [this.costGp, this.btnReceive]) UIHelper.SetVisible(part, isKnown && isOpen);
    for (const part of [this.timeGp, this.addSpeedGp]) UIHelper.SetVisible(part, isKnown && isRunning);
    UIHelper.SetVisible(this.btnGet, isKnown && !isOpen && !isRunning);
    UIHelper.ShowRedPoint(this.btnGet, true);
    this.addSpeedGp.SetPriceOrName(GG.DispatchModel.addSpeedCost[0], '加速');
    this.timeBar.maximum = GG.DispatchModel.taskCoolTime;
    this._showTime();
  }

  private _showTime(): void {
    const left = Math.max(0, (this.data.finishTime ?? 0) - GameServer.serverTime);
    this.timeBar.value = left;
    this.timeText.text = DateUtils.GetFormatSecond(left);
  }

  private _accept(): void {
    const isPayable = (this.taskConfig?.cost ?? 0) <= GG.DispatchModel.curIntellVal;
    if (isPayable) GG.ViewManager.open('DispatchDetail', this.id, this.taskId);
    else UserWarn.handleItemGetWay(MoneyConst.qingbao);
  }

  private _hurry(): void {
    if (Checker.Datas(GG.DispatchModel.addSpeedCost)) GG.DispatchModel.SendQuickTask(this.id);
  }
}
