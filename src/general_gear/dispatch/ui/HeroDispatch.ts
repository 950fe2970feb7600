import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { HelpType } from '../../../ui/framework/HelpType';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { priceButton } from '../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type DispatchTask, isClaimable, rowOf } from '../DispatchModel';
import { TaskStatus } from '../TaskStatus';
import { DispatchTaskItem } from './DispatchTaskItem';

const width = 628;

const HeroDispatchSkin = popupSkin(
  'HeroDispatchSkin',
  { title: '巡察四方', width: 692, gap: 14 },
  group(
    { width, height: 60 },
    label({ text: '情报', look: 'heading', left: 8, verticalCenter: 0, wordWrap: false }),
    progressBar('infoValBar', { left: 76, width: 300, height: 30, verticalCenter: 0 }),
    button('btnPrivilege', { label: '特权', skinName: 'BlueButtonSkin', right: 72, width: 130, verticalCenter: 0 }),
    button('btnWen', { skinName: 'HelpButtonSkin', right: 0, verticalCenter: 0 }),
  ),
  scroller(
    { width, height: 760 },
    list('taskList', {
      itemRenderer: DispatchTaskItem,
      gap: 8,
      padding: 4,
      whenEmpty: '今日巡察已完成，刷新可获得新任务',
    }),
  ),
  group(
    { width, height: 70 },
    priceIcon('refreshItemNum', { left: 8, verticalCenter: 0 }),
    button('btnRefresh', { label: '免费刷新', horizontalCenter: 0, width: 220, height: 66 }),
    priceButton('refreshGp', { horizontalCenter: 0, width: 220, height: 66 }),
    dottedButton('btnOneKey', { label: '一键领取', right: 8, width: 180, height: 66 }),
  ),
);

/** Errands for the player's generals. */
export class HeroDispatch extends skinned(PopupView, HeroDispatchSkin) {
  static override OPENID = DeblockingType.TYPE_2018;

  disTaskList: DispatchTask[] = [];

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnWen, this._explain);
    this.btnPrivilege.visible = !LocationProperty.UnRecharge();
    this.AddClick(this.btnPrivilege, () =>
      GG.ViewManager.open('DispatchTipsPanel', GG.Config.HelpInfoConfig?.[HelpType.DispatchPrivil]),
    );
    this.AddClick(this.btnRefresh, this._confirmRefresh);
    this.AddClick(this.refreshGp, this._payForRefresh);
    this.AddClick(this.btnOneKey, this._collectAll);
    this.follow(this.UpdateContent);
    this.follow(this._showRefresh);
  }

  get isFree(): boolean {
    return GG.DispatchModel.curRefreshTime < GG.DispatchModel.dailyFreeTime;
  }

  UpdateContent(): void {
    const model = GG.DispatchModel;
    this.infoValBar.maximum = model.dailyIntellVal;
    this.infoValBar.value = model.curIntellVal;
    this.disTaskList = model.GetDispatchTaskList().filter(({ status }) => status !== TaskStatus.Finished);
    this.taskList.dataProvider = this.disTaskList;
    UIHelper.ShowRedPoint(this.btnOneKey, model.CheckIsCanGetReward());
  }

  /** An item pays before money does. */
  private _showRefresh(): void {
    const { refItemConst, refreshCost, refItemBagConst } = GG.DispatchModel;
    UIHelper.SetVisible(this.btnRefresh, this.isFree);
    UIHelper.SetVisible(this.refreshGp, !this.isFree);
    this.refreshGp.SetPriceOrName(Checker.Datas(refItemConst, false) ? refItemConst[0] : refreshCost[0], '刷新');
    if (!refItemBagConst) return;
    this.refreshItemNum.type = refItemBagConst.id;
    this.refreshItemNum.price = refItemBagConst.count;
  }

  private _payForRefresh(): void {
    const { refItemConst, refreshCost } = GG.DispatchModel;
    if (this.isFree || Checker.Datas(refItemConst, false) || Checker.Datas(refreshCost)) this._confirmRefresh();
  }

  /** Asks first if the list has good errands that would be replaced. */
  private _confirmRefresh(): void {
    const refresh = () => GG.DispatchModel.SendRefreshTask();
    const isGood = (task: DispatchTask) => !task.status && (rowOf(task)?.tasktype ?? 0) >= 3;
    if (!this.disTaskList.some(isGood)) refresh();
    else {
      const text = `有${StringUtils.addColor('紫色', Color.PurpleColor)}以上的任务未接取，是否继续？`;
      ask({ text, onConfirm: refresh });
    }
  }

  private _collectAll(): void {
    const claimable = this.disTaskList.filter(isClaimable);
    if (!claimable.length) GG.UserTips.InfoTip('暂无可领取任务');
    for (const { id = 0 } of claimable) GG.DispatchModel.SendFinishTask(id);
  }

  private _explain(): void {
    const text = GG.Config.HelpInfoConfig?.[HelpType.HeroDispatch]?.text;
    if (text) GG.ViewManager.open('TipView', text, '提示');
  }
}
