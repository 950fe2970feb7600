/*
 * Shows one reward for repeated recharging and lets the player claim it by a tap. The server's
 * record for the sum gives the count of days and whether a reward was taken; `_canTake` turns this
 * into the one condition that both the look and the tap obey.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

/** Width of a day, and from its left edge to its star. */
export const dayWidth = 150;

/**
 * The star is centred, so it stands 75 from the left edge of the 150 wide day.
 */
const NewRechargeDayItemSkin = skin(
  'NewRechargeDayItemSkin',
  { width: dayWidth, height: 188 },
  itemBaseNotName('reward', { horizontalCenter: 0, y: 4, touchEnabled: false, touchChildren: false }),
  image('imgShade', { source: 'ui_tyzy_hd', horizontalCenter: 0, y: 4, width: 90, height: 90, alpha: 0.6 }),
  image('imgState', { width: 100, height: 50, horizontalCenter: 0, y: 24 }),
  image({ source: 'ui_ttcz_xing', width: 40, height: 40, horizontalCenter: 0, y: 106 }),
  label('lbDays', { look: 'number', size: 20, horizontalCenter: 0, y: 154, wordWrap: false }),
);

interface DayReward {
  /** The sum, counted from 1. */
  tier: number;
  days: number;
  reward: Cost;
}

/** The reward for recharging a sum on so many days. */
export class DayItem extends skinned(ItemRenderer<DayReward>, NewRechargeDayItemSkin) {
  protected override addEvents(): void {
    // The whole day is the button. The reward icon has its touches switched off, so it does not
    // catch the tap itself.
    this.AddClick(this, this._take);
  }

  private get _record() {
    // Tiers count from 1 and the array from 0. Where no record exists, the empty one reads as 0
    // days and nothing taken.
    return GG.FuliModel.dailyrginfos[this.data.tier - 1] ?? {};
  }

  /** It can be taken only on the day that completes the count. */
  private get _canTake(): boolean {
    const { daycnt = 0, reward } = this._record;
    return daycnt === this.data.days && !reward;
  }

  protected override dataChanged(): void {
    // Has to come before `_record` and `_canTake`, which read `data` unchecked.
    if (!this.data) return;
    const { days, reward } = this.data;
    const { daycnt = 0 } = this._record;
    // For 3 days: a count of 2 is not over, 3 is over once the reward is taken, and 4 is over in
    // either case.
    const isOver = daycnt >= days && !this._canTake;
    this.reward.data = reward;
    this.imgShade.visible = isOver;
    this.imgState.source = this._canTake ? 'ui_qd_kelingqu' : isOver ? 'ui_qd_yilingqu' : '';
    this.lbDays.text = `${daycnt}/${days}天`;
  }

  private _take(): void {
    if (this._canTake) GG.RechargeModel.sendRechargeDailyReward(this.data.tier, 0);
    else GG.UserTips.InfoTip('没有可领取奖励');
  }
}
