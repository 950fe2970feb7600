import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { slider } from '../../../../engine/ui/Slider';
import { type SkinNode, skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { DailyConst } from '../../DailyConst';
import { DailyTaskInfo } from '../../dailyRecords';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 64, height: 60, verticalCenter: 0 } as const;

/** Its texts are dark. */
const onPaper = <Text extends SkinNode>(text: Text) =>
  group({ width: 500, height: 52 }, image({ source: 'ui_rc_zhi', ...whole }), text);
const inMiddle = { horizontalCenter: 0, verticalCenter: 0, wordWrap: false } as const;

const DailyRetrieveCountSkin = popupSkin(
  'DailyRetrieveCountSkin',
  { title: '找回历练' },
  onPaper(label('labName', inMiddle)),
  group(
    { width: 500, height: 64 },
    button('btnLess', { label: '-', ...step, left: 0 }),
    slider('slider', { left: 76, right: 76, verticalCenter: 0 }),
    button('btnMore', { label: '+', ...step, right: 0 }),
  ),
  onPaper(label('labCost', inMiddle)),
  button('btnRetrieve', { label: '找回', width: 220 }),
);

const dark = '0x6e330b';
const green = '0x019704';

/** Asks how often a missed task is to be made up for; begins with as many as the player can pay. */
export class DailyRetrievePopWin extends skinned(PopupView, DailyRetrieveCountSkin) {
  private _task = new DailyTaskInfo();
  private _costType = 0;
  private _kind = 0;

  override OnOpen(task = new DailyTaskInfo(), costType: number = 0, kind: number = 0): void {
    super.OnOpen();
    Object.assign(this, { _task: task, _costType: costType, _kind: kind });
    this.commonDialog.showReturnBtn(false);
    this.commonDialog.title = kind === DailyConst.TASK_RETRIEVE_TYPE_RES ? '找回资源' : '找回历练';
    const name = GG.Config.DailyProgressConfig?.[task.mTaskId]?.name ?? '';
    const markup = `|C:${dark}&T:${name} （可找回|C:${green}&T:${task.mCount}|C:${dark}&T:次）|`;
    this.labName.textFlow = TextFlowMaker.generateTextFlow(markup);
    const { id, count } = this._price;
    this.slider.maximum = task.mCount;
    this.slider.value = count ? Math.min(task.mCount, Math.floor(GG.actorModel.GetNum(id) / count)) : task.mCount;
    this.AddChange(this.slider, this._showCost);
    this.AddClick(this.btnLess, () => this._step(-1));
    this.AddClick(this.btnMore, () => this._step(1));
    this.AddClick(this.btnRetrieve, this._retrieve);
    this._showCost();
  }

  private get _price(): { id: number; count: number } {
    const way = DailyConst.GetRetrieveConfig(this._task.mTaskId, this._costType, this._kind);
    return way?.cost[0] ?? { id: this._costType, count: 0 };
  }

  private _step(change: number): void {
    this.slider.value = Math.max(0, Math.min(this._task.mCount, this.slider.value + change));
    this._showCost();
  }

  private _showCost(): void {
    const { value: times } = this.slider;
    const currency = this._costType === DailyConst.TASK_RETRIEVE_COST_BINDGOD ? '绑定元宝' : '元宝';
    const price = `|C:${dark}&T:总价：|C:${green}&T:${times * this._price.count}|C:${dark}&T:${currency}`;
    this.labCost.textFlow = TextFlowMaker.generateTextFlow(`${price}（找回|C:${green}&T:${times}|C:${dark}&T:次）|`);
  }

  private _retrieve(): void {
    const { value: times } = this.slider;
    const { id, count } = this._price;
    if (times > 0 && Checker.Money(id, times * count)) {
      GG.DailyModel.SendRetrieve(this._task.mTaskId, this._costType, this._kind, times);
    }
    this.CloseSelf();
  }
}
