import { Checker } from '../../../../core/checks/Checker';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { ask } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column, row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { RewardData } from '../../../../shared/items/RewardData';
import { ItemBaseNotName, itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { DrawPage } from '../../../ui/DrawPage';
import { ACT_7_TYPE, type ActivityType7Data } from '../ActivityType7Data';
import { drawButtons, prizeSlot } from './drawParts';

const { EXTRA_REWARD, BIG_AWARD } = ACT_7_TYPE;

const prize = (id: 'slotExtra' | 'slotBig', caption: string, x: number) =>
  panel(
    { x, y: bannerHeight + 190, width: 330, height: 190 },
    column(
      { gap: 16, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
      label({ text: caption, look: 'heading' }),
      prizeSlot(id),
    ),
  );

const ActivityType7Skin = activitySkin(
  'ActivityType7Skin',
  row({ x: 24, y: 200, gap: 12 }, itemBaseNotName('hero1'), itemBaseNotName('hero2')),
  label({ text: '珍稀奖励', look: 'heading', x: 24, y: bannerHeight + 18 }),
  label('lbPreview', { right: 24, y: bannerHeight + 8, height: 44, verticalAlign: 'middle', touchEnabled: true }),
  rowList('list', { x: 24, y: bannerHeight + 66, gap: 26, itemRenderer: ItemBaseNotName }),
  prize('slotExtra', '惊喜大奖', 24),
  prize('slotBig', '心愿无双', 366),
  label('lbProgress', { x: 24, width: 672, y: bannerHeight + 412, textAlign: 'center', lineSpacing: 10, size: 24 }),
  row(
    { horizontalCenter: 0, y: 900, gap: 14, align: 'center' },
    priceIcon('material'),
    image('btnAdd', { source: 'ui_tyzy_jiahao', width: 44, height: 44, touchEnabled: true }),
  ),
  drawButtons(),
);

const green = 0x58bc58;

/** Recruits with two prizes that the player chooses beforehand. */
export class ActivityType7Panel extends skinned(DrawPage<ActivityType7Data>, ActivityType7Skin) {
  override OnOpen(): void {
    super.OnOpen();
    if (!this.activity.isOpenActivity()) return;
    UIHelper.SetLinkStyleLabel(this.lbPreview, '概率预览');
    this.AddClick(this.btnOne, () => this._draw(1));
    this.AddClick(this.btnTen, () => this._draw(10));
    this.AddClick(this.slotExtra, this._takeExtra);
    this.AddClick(this.slotBig, () => this._choose(BIG_AWARD));
    this.AddClick(this.lbPreview, () => GG.ViewManager.open('ActivityType7RewardPreview', this.activity));
    this.AddClick(this.btnAdd, () => GG.ViewManager.Guide(this.activity.rules?.jumpId ?? 0));
    this.list.dataProvider = this.activity.rules?.rewardshow ?? [];
  }

  override UpdateContent(): void {
    const { activity } = this;
    const { heroshow1, heroshow2, drawcost } = activity.rules ?? {};
    for (const [slot, hero] of [[this.hero1, heroshow1] as const, [this.hero2, heroshow2] as const]) {
      slot.data = hero;
      UIHelper.SetVisible(slot, hero !== undefined);
    }
    if (drawcost) {
      this.material.type = drawcost.id;
      this.material.price = CommonUtils.overLength(RewardData.GetCount(drawcost.type ? 1 : 0, drawcost.id));
    }
    const isFree = activity.GetSurplusFreeCount() > 0;
    this.btnOne.SetPriceOrName(isFree ? undefined : activity.GetShowPrice(1), isFree ? '免费招募' : '招募一次');
    this.btnTen.SetPriceOrName(activity.GetShowPrice(10), '招募十次');
    UIHelper.ShowRedPoint(this.btnOne, isFree);
    this.slotExtra.show(activity.curExtraRewardId);
    this.slotBig.show(activity.curBigAwardId);
    this.lbProgress.textFlow = TextFlowMaker.generateTextFlow(this._progress);
  }

  private get _progress(): string {
    const { drawcount = 0, text = '' } = this.activity.rules ?? {};
    if (!drawcount) return '';
    if (this.activity.IsCanGetExtraReward()) return '请领取惊喜大奖';
    return `剩余${StringUtils.addColor(drawcount - this.activity.curCount, green)}招募可领\n${text}`;
  }

  private _choose(kind: ACT_7_TYPE): void {
    GG.ViewManager.open('ActivityType7ChooseBigAwardPanel', this.activity, kind);
  }

  private _takeExtra(): void {
    if (this.activity.IsCanGetExtraReward()) GG.NewActivityModel.SendReward(this.activity.id, 1);
    else this._choose(EXTRA_REWARD);
  }

  private _draw(draws: number): void {
    const { id, curExtraRewardId, curBigAwardId } = this.activity;
    if (!curExtraRewardId || !curBigAwardId) {
      const onConfirm = () => this._choose(curExtraRewardId ? BIG_AWARD : EXTRA_REWARD);
      ask({ text: '请先选择心愿大奖', onConfirm, canRefuse: true });
    } else if (this.CheckIsCanClick(draws)) GG.NewActivityModel.SendPay(id, draws);
  }

  CheckIsCanClick(draws: number): boolean {
    const isFree = draws === 1 && this.activity.GetSurplusFreeCount() > 0;
    return isFree || Checker.Data(this.activity.GetShowPrice(draws), true, true);
  }
}
