import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { serverClock } from '../../core/time/serverClock';
import { TimeStrUtil } from '../../core/time/TimeStrUtil';
import { button } from '../../engine/ui/Button';
import { gridList } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../../ui/framework/PopupView';
import { ItemBase } from '../../ui/widgets/item/ItemBase';

const plain = 0xe8dfd5;
const bright = 0x66d266;

const BossShellRewardsSkin = popupSkin(
  'BossShellRewardsWin',
  { title: '首领护盾' },
  label('Des', { look: 'body' }),
  gridList('rewardList', { itemRenderer: ItemBase, columns: 4, gap: 14 }),
  label('times', { look: 'body' }),
  button('lqBtn', { label: '领取' }),
);

const write = (text: string) => TextFlowMaker.generateTextFlow(text);

/** Pieces of a boss's shield that broke. They vanish if nobody takes them. */
export class BossShellRewardsPanel extends skinned(PopupView, BossShellRewardsSkin) {
  private _gift = 0;
  private _end = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.lqBtn, this._take);
    const { ShellGift, ShellCnt } = GG.RechargeModel;
    const { dropid = 0, expiretime = 0 } = ShellGift[0] ?? {};
    const most = GG.Config.ShieldConfig?.frequency ?? 0;
    this.times.textFlow = write(`${StringUtils.addColor(ShellCnt, bright)}/${most}`);
    if (!dropid) return;
    this._gift = dropid;
    this._end = expiretime;
    this.rewardList.dataProvider = GG.Config.PreviewConfig?.[dropid]?.view ?? [];
    this.AddLoopTimer(1000, this._countDown);
  }

  private _countDown(): void {
    const now = serverClock.seconds;
    if (this._end <= now) this.CloseSelf();
    const left = StringUtils.addColor(TimeStrUtil.countDown(this._end, now), bright);
    this.Des.textFlow = write(
      `${StringUtils.addColor('护盾碎片将于', plain)}${left}${StringUtils.addColor('后消散', plain)}`,
    );
  }

  private _take(): void {
    const gift = this._gift;
    this.CloseSelf();
    if (gift) GG.RechargeModel.GetShellGift(1, gift);
  }
}
