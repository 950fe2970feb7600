import { Deblocking } from '../../../core/deblocking/Deblocking';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { TargetStatus } from '../TargetStatus';
import { isTargetOpen, type VipTargetEntry } from '../targetRows';

const gsRewardItem = skin(
  'gsRewardItem',
  { width: 696, height: 142 },
  image({ source: pictures.row, ...whole }),
  label('lbTitle', { look: 'heading', size: 22, x: 18, y: 12, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 44 }),
  dottedButton('btnGo', { right: 18, y: 50, width: 148 }),
  image('imgTaken', { source: 'tyzy_syicon_ylq', right: 34, y: 50 }),
);

const { addColor } = StringUtils;
const missing = 0xff632d;

/** Something to do for the next VIP level. */
export class goldSystemMainPanelItem extends skinned(ItemRenderer<VipTargetEntry>, gsRewardItem) {
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._act);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { row, length, progress, status } = this.data;
    const isOpen = isTargetOpen(row);
    this.btnGo.visible = status !== TargetStatus.taken;
    this.imgTaken.visible = !this.btnGo.visible;
    this.btnGo.label = this._isClaimable ? '领取' : '前往';
    UIHelper.ShowRedPoint(this.btnGo, this._isClaimable);
    UIHelper.SetGrayFilter(this.btnGo, !isOpen);
    this.rewards.dataProvider = row.showAward;
    const shown = isOpen ? Math.min(progress, length) : 0;
    const counts = `（${CommonUtils.overLengthTwo(shown)}/${CommonUtils.overLengthTwo(length)}）`;
    const text = row.desc + addColor(counts, shown >= length ? Color.Green : missing);
    this.lbTitle.textFlow = TextFlowMaker.generateTextFlow(text);
  }

  private get _isClaimable(): boolean {
    return this.data.status === TargetStatus.reached && isTargetOpen(this.data.row);
  }

  private _act(): void {
    const { row } = this.data;
    if (this._isClaimable) GG.goldSystemModel.getReward(row.type, row.id);
    else if (typeof row.Interfaceid !== 'number' && row.Interfaceid.length > 1) {
      GG.ViewManager.open('VIPTaskTapPanel', row);
    } else leadTo([row.Interfaceid].flat()[0]!, [row.Unlockid ?? 0].flat()[0]);
  }
}

/** Out of the window, unless the function is locked. */
export function leadTo(place: number, openId = 0): void {
  if (!Deblocking.Check(openId)) return;
  GG.ViewManager.close('VIPTaskTapPanel');
  GG.ViewManager.close('ZhuzaiMainWin');
  GG.ViewManager.Guide(place);
}
