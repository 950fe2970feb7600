import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MapTask } from '../../mapTables';
import { GuildPopup } from '../../ui/GuildPopup';
import { taskKind } from './taskKind';

const word = { wordWrap: false } as const;

const GangMapTaskResetTipSkin = popupSkin(
  'GangMapTaskResetTipSkin',
  { title: '任务重置' },
  row({ gap: 10, align: 'center' }, priceIcon('priceicon'), label('labTip', word)),
  row(
    { gap: 4 },
    label({ text: '剩余重置：', look: 'note', ...word }),
    label('labCount', { look: 'heading', ...word }),
  ),
  column(
    'groupVip',
    { gap: 8, align: 'center' },
    label('labVipTip', word),
    label('labToVIp', { ...word, touchEnabled: true, height: 48, verticalAlign: 'middle' }),
  ),
  row(
    { gap: 36 },
    button('btnCancel', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('btnConfirm', { label: '确定', minWidth: 180 }),
  ),
);

const resetsAt = (vip: number): number => GG.Config.VipPrivilegeConfig?.[vip]?.buyreset ?? 0;

/** Asks before a task of the guild's map begins anew. */
export class GangMapResetTipWin extends skinned(GuildPopup, GangMapTaskResetTipSkin) {
  static openCheck = (task?: unknown): boolean => task !== undefined;

  override OnOpen(task?: MapTask): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.AddClick(this.btnCancel, this.CloseSelf);
    if (!task) return;
    const { id, resetcost } = task;
    this.priceicon.setCost(resetcost);
    this.labTip.text = `重置${taskKind(task)}任务？`;
    this.follow(() => this._showResets(id));
    UIHelper.SetLinkStyleLabel(this.labToVIp, '查看VIP特权');
    this.AddClick(this.labToVIp, () => this._leave(() => GG.ViewManager.open('VipMainPanel')));
    this.AddClick(this.btnConfirm, () =>
      this._leave(() => Checker.Money(resetcost.id, resetcost.count) && GG.GangMapModel.SendResetTask(id)),
    );
  }

  private _showResets(task: number): void {
    const { vipLv } = GG.actorModel;
    const allowed = resetsAt(vipLv);
    const more = resetsAt(vipLv + 1) - allowed;
    this.labCount.text = `${allowed - (GG.GangMapModel.GetTaskInfo(task)?.mResetCount ?? 0)}次`;
    UIHelper.SetVisible(this.groupVip, more > 0);
    this.labVipTip.textFlow = TextFlowMaker.generateTextFlow(
      `|C:0x58bc58&T:VIP${vipLv + 1}|可再购买|C:0x58bc58&T:${more}|次`,
    );
  }

  private _leave(action: () => void): void {
    action();
    this.CloseSelf();
  }
}
