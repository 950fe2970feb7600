import type { OfficialRow } from '../../../../actor/tables';
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { list, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { DailyOfficialRewardItem, notYet, taken } from './DailyOfficialRewardItem';

const DailyOfficialRewardSkin = popupSkin(
  'DailyOfficialRewardSkin',
  { title: '官职奖励', width: 680, gap: 12 },
  label({ text: '每日俸禄', look: 'heading' }),
  panel(
    { width: 616, height: 124 },
    rowList('salaryList', { itemRenderer: ItemBaseNotName, gap: 12, x: 20, verticalCenter: 0 }),
    dottedButton('btnSalary', { label: '领 取', right: 16, verticalCenter: 0 }),
    image('imgSalary', { right: 32, verticalCenter: 0 }),
  ),
  label({ text: '晋升奖励', look: 'heading' }),
  scroller({ width: 616, height: 560 }, list('rewardList', { itemRenderer: DailyOfficialRewardItem, gap: 8 })),
);

/** Sorts taken rewards after all others. */
const last = 1_000_000;

/** The salary of the day, and what each rank gives once. */
export class DailyOfficialRewardWin extends skinned(PopupView, DailyOfficialRewardSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnSalary, () => GG.UserPosition.SendDailyReward());
    this.follow(this._show);
  }

  private _show(): void {
    const { lv, isSalary, rewardNum } = GG.UserPosition;
    // Who has no rank yet sees what the first one pays.
    const salary = GG.Config.officialProConfig?.[lv || 1]?.reward ?? [];
    this.salaryList.dataProvider = salary;
    const canTake = lv > 0 && !isSalary;
    this.btnSalary.visible = this.btnSalary.redPoint.visible = canTake;
    this.imgSalary.visible = !canTake;
    this.imgSalary.source = lv > 0 ? taken : notYet;
    const place = ({ id }: OfficialRow) => (id <= rewardNum ? id + last : id);
    const rewarded = rowsOf(GG.Config.officialProConfig).filter(({ firstreward }) => firstreward);
    this.rewardList.dataProvider = rewarded.sort((a, b) => place(a) - place(b));
  }
}
