import { rowsOf } from '../../../../config/tables';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import type { ListItemEvent } from '../../../../engine/ui/events';
import { group, row } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName, itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { daysBar, hasDailyReward } from '../giftRules';
import type { DailyTierRow } from '../tables';
import { DailyItem } from './DailyItem';
import { DayItem, dayWidth } from './DayItem';
import { buyPulse } from './pulse';

const [width, gap] = [556, 20];

const NewRechargeDailySkin = popupSkin(
  'NewRechargeDailySkin',
  { title: '天天充值', width: 620, gap: 12 },
  row(
    { width, height: 66, gap: 10, align: 'center', justify: 'center' },
    rowList('tiers', { itemRenderer: DailyItem, gap: 8 }),
    button('btnNext', { skinName: 'RightButtonSkin', width: 40, height: 60 }),
  ),
  group(
    { width, height: 210 },
    image({ source: 'ui_ttcz_bg', width, height: 210 }),
    itemBaseNotName('best', { scaleX: 1.7, scaleY: 1.7, horizontalCenter: 0, y: 28 }),
    label({ text: '今日充值', look: 'outlined', size: 22, x: 22, y: 20 }),
    label('lbAmount', { look: 'number', size: 40, x: 24, y: 50, wordWrap: false }),
    image('imgState', { width: 116, height: 60, right: 20, y: 20 }),
  ),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 14 }),
  group(
    { width, height: 190 },
    image('imgTrack', { source: pictures.barTrack, x: 0, y: 114, height: 26 }),
    image('imgBar', { source: pictures.barYellow, x: 2, y: 116, height: 22 }),
    rowList('days', { itemRenderer: DayItem, gap, x: 0, y: 0 }),
  ),
  group(
    { width: 240, height: 70 },
    dottedButton('btnBuy', {
      label: '立即充值',
      width: 220,
      height: 66,
      anchorOffsetX: 110,
      anchorOffsetY: 33,
      x: 120,
      y: 33,
    }),
    dottedButton('btnTake', { label: '领 取', width: 220, height: 66, horizontalCenter: 0 }),
  ),
  buyPulse,
);

/** `dayreward` of a sum whose reward was taken today. */
const isTaken = 2;

/** Rewards for a sum that is recharged today, and for recharging it on many days. */
export class NewRechargeDailyPanel extends skinned(PopupView, NewRechargeDailySkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  /** The selected sum, counted from 1. */
  private _key = 1;

  private get _tiers(): { key: number; row: DailyTierRow }[] {
    return rowsOf(GG.Config.DayRechargeConfig).map((row, at) => ({ key: at + 1, row }));
  }

  private get _tier(): DailyTierRow | undefined {
    return GG.Config.DayRechargeConfig?.[this._key];
  }

  override OnOpen(): void {
    super.OnOpen();
    const tiers = this._tiers;
    const isOpen = ({ key, row }: (typeof tiers)[number]) =>
      hasDailyReward(key) || row.recharge > GG.FuliModel.dailyrecharge;
    this._key = tiers.find(isOpen)?.key ?? 1;
    this.tiers.dataProvider = tiers.map(({ key, row }) => ({ key, recharge: row.recharge }));
    this.AddItemClick(this.tiers, ({ itemIndex }: ListItemEvent) => this._choose(tiers[itemIndex]?.key));
    this.AddClick(this.btnNext, () => this._choose(this._key + 1));
    this.AddClick(this.btnBuy, () => GG.RechargeModel.sendRecharge(this._tier?.rechargeid ?? 0));
    this.AddClick(this.btnTake, () => GG.RechargeModel.sendRechargeDailyReward(this._key, 1));
    this.pulse.play();
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    this.pulse.stop();
    this.btnBuy.scaleX = this.btnBuy.scaleY = 1;
  }

  UpdateContent(): void {
    const { _key: key, _tier: tier, _tiers: all } = this;
    if (!tier) return;
    const canTake = GG.FuliModel.isCanReward(key);
    const hasTaken = GG.FuliModel.dailyrginfos[key - 1]?.dayreward === isTaken;
    const [, , , best = tier.reward[0]] = tier.reward;
    this.tiers.selectedIndex = all.findIndex((one) => one.key === key);
    this.btnNext.visible = key !== all.at(-1)?.key;
    if (best) this.best.data = best;
    this.rewards.dataProvider = tier.reward;
    this.lbAmount.text = `${canTake ? 0 : tier.recharge}元`;
    this.btnTake.visible = canTake;
    UIHelper.ShowRedPoint(this.btnTake, canTake);
    this.btnBuy.visible = !canTake && !hasTaken;
    this.imgState.source = canTake ? 'ui_ttcz_jlklq' : hasTaken ? 'ui_ttcz_jlylq' : '';
    this._showDays(tier);
  }

  private _showDays({ rewardcombo }: DailyTierRow): void {
    const { _key: tier } = this;
    this.days.dataProvider = rewardcombo.map(([days, reward]) => ({ tier, days, reward }));
    const marks = rewardcombo.map(([days], at) => ({ days, x: at * (dayWidth + gap) + dayWidth / 2 }));
    this.imgTrack.width = (marks.at(-1)?.x ?? 0) + 4;
    this.imgBar.width = daysBar(GG.FuliModel.dailyrginfos[tier - 1]?.daycnt ?? 0, marks);
  }

  private _choose(key: number | undefined): void {
    if (!key) return;
    this._key = key;
    this.follow(this.UpdateContent);
  }
}
