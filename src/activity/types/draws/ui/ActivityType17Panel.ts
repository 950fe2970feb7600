import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { gridList } from '../../../../engine/ui/List';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { ItemBaseNotName, itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { PriceButton } from '../../../../ui/widgets/small/PriceButton';
import { panel } from '../../../../ui/widgets/small/panel';
import { durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { DrawPage } from '../../../ui/DrawPage';
import type { ActivityType17Data } from '../ActivityType17Data';
import { drawButtons } from './drawParts';

const ActivityType17Skin = activitySkin(
  'ActivityType17Skin',
  panel(
    { x: 24, y: bannerHeight + 16, width: 672, height: 150 },
    label('lbProgress', { look: 'heading', x: 30, y: 30, wordWrap: false }),
    progressBar('bar', { x: 30, y: 84, width: 480 }),
    itemBaseNotName('reward', { right: 30, verticalCenter: 0 }),
  ),
  label({ text: '祈愿奖励', look: 'heading', x: 24, y: bannerHeight + 196 }),
  label('lbChances', { right: 24, y: bannerHeight + 186, height: 44, verticalAlign: 'middle', touchEnabled: true }),
  gridList('list', { x: 36, y: bannerHeight + 250, columns: 6, gap: 20, itemRenderer: ItemBaseNotName }),
  durationLabel('freeTime', { x: 60, y: 934, width: 300 }),
  drawButtons(),
);

const green = 0x54de6a;

/** Prayers, of which one is free from time to time. */
export class ActivityType17Panel extends skinned(DrawPage<ActivityType17Data>, ActivityType17Skin) {
  override OnOpen(): void {
    super.OnOpen();
    UIHelper.SetLinkStyleLabel(this.lbChances, '概率预览');
    this.freeTime.SetTextFormat('免费重置：|C:0x58bc58&T:{0}|');
    this.freeTime.SetCallbackFunc(() => this._showPrices());
    this.AddClick(this.btnOne, () => this._pray(1));
    this.AddClick(this.btnTen, () => this._pray(10));
    this.AddClick(this.lbChances, () => {
      GG.ViewManager.open('NewDunShuDrawRewardPanel', this.activity.rules?.chanceitem);
    });
  }

  override UpdateContent(): void {
    const { activity } = this;
    if (!activity.isOpenActivity()) return;
    const { rewards3: [[needed, reward] = [99999, undefined]] = [], showitem = [] } = activity.rules ?? {};
    const { missing } = activity;
    this.reward.data = reward;
    this.reward.IsShowRedPoint(missing === 0);
    this.reward.setCallBack(this._tapReward, this);
    const text = missing ? `再祈愿${StringUtils.addColor(missing, green)}次可领取` : '可领取';
    this.lbProgress.textFlow = TextFlowMaker.generateTextFlow(text);
    this.bar.maximum = needed;
    this.bar.value = activity.exp;
    this.list.dataProvider = showitem;
    this._showPrices();
  }

  /** Until it can be taken, a tap describes it. */
  private _tapReward(): void {
    const { id, status, missing } = this.activity;
    if (missing) this.reward.showDetail();
    else GG.NewActivityModel.SendComm(id, status + 1);
    this.reward.setCallBack(this._tapReward, this);
  }

  private _showPrices(): void {
    const { isFree, freetime } = this.activity;
    this.freeTime.visible = !isFree;
    if (isFree) this.freeTime.Stop();
    else this.freeTime.SetEndTime(freetime);
    this._showPrice(this.btnOne, 1, isFree ? '免费祈愿' : '祈愿一次', isFree);
    this._showPrice(this.btnTen, 10, '祈愿十次');
  }

  private _showPrice(button: PriceButton, draws: number, name: string, isFree = false): void {
    const { activity } = this;
    button.SetPriceOrName(isFree ? undefined : activity.GetPrice(draws), name);
    const isHeld = activity.hasMaterial(draws);
    if (isHeld !== undefined) UIHelper.ShowRedPoint(button, isHeld);
  }

  private _pray(draws: number): void {
    const { activity } = this;
    const isFree = draws === 1 && activity.isFree;
    if (isFree || Checker.Data(activity.GetPrice(draws))) GG.NewActivityModel.SendBuy(activity.id, draws);
  }
}
