/*
 * Shows a card whose purchase brings a reward at once and then one for each day. The upper box
 * holds the purchase, the lower one the next day to be claimed, and a note closes the page. Taps
 * go to the activity's data, which decides between paying, claiming and refusing. `UpdateContent`
 * reads everything from that data again, so the page keeps no state of its own.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin } from '../../../../shared/activities/activitySkins';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType9Data } from '../ActivityType9Data';

/**
 * Both boxes share this height: the upper one ends at 316 + 214 = 530, 14 above the lower one,
 * which ends at 758, above the note at 780.
 */
const box = { x: 12, width: 696, height: 214 } as const;
const heading = { look: 'heading', x: 24, y: 20, wordWrap: false } as const;
const icons = { itemRenderer: ItemBaseNotName, gap: 10, x: 24, y: 74 } as const;
const action = { right: 24, y: 92, width: 176 } as const;

const SuperWeekcardSkin = activitySkin(
  'SuperWeekcardSkin',
  panel(
    { ...box, y: 316 },
    label({ text: '购买立得', ...heading }),
    rowList('rewards', icons),
    dottedButton('btnBuy', action),
    image('imgGot', { source: 'tyzy_syicon_ylq', right: 50, y: 92, width: 116, height: 60 }),
  ),
  panel(
    { ...box, y: 544 },
    label({ text: '每日领取', ...heading }),
    rowList('dayRewards', icons),
    dottedButton('btnDay', action),
  ),
  label('lbDesc', { look: 'note', x: 24, width: 672, y: 780, textAlign: 'center' }),
);

/** A card for some days among the activities of a group. */
export class SuperWeekcardPanel extends skinned(ActivityPanel<ActivityType9Data>, SuperWeekcardSkin) {
  static override ICON = 'ui_A_kfhd';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnBuy, () => this.activity.buyOrClaim());
    this.AddClick(this.btnDay, () => this.activity.claimDay('请先购买超值周卡'));
  }

  protected override get remainingTime(): string {
    const { activity } = this;
    // The close time is 0 once the card is bought, so `||` moves on to the end of the continued
    // days.
    return activity.getRemindTimeString(activity.GetCloseTime() || activity.GetActContinuedEndTime());
  }

  override UpdateContent(): void {
    const card = this.activity;
    const [isBought, day, days] = [card.IsBuy(), card.nextDay, card.GetContinuedDay()];
    this.rewards.dataProvider = card.GetActReward();
    this.dayRewards.dataProvider = card.GetDailyRewardByDay(day);
    this.lbDesc.text = `活动结束后，仍可继续领取周卡奖励，直到${days}天奖励全部领完`;
    // Button and stamp share a place, so exactly one of them shows. A bought card whose reward
    // still waits keeps the button, now for claiming.
    this.imgGot.visible = isBought && !card.isCanGetActReward;
    this.btnBuy.visible = !this.imgGot.visible;
    this.btnBuy.label = isBought ? '领取奖励' : `${card.GetRechargeNum()}元`;
    // `day` passes the last one when all is taken: with 7 days it becomes 8, and the button goes.
    this.btnDay.visible = day <= days;
    this.btnDay.label = `第${StringUtils.numTenToChinese(day)}天`;
    // `isBought` is enough here, because the button is hidden once the purchase reward is taken.
    UIHelper.ShowRedPoint(this.btnBuy, isBought);
    UIHelper.ShowRedPoint(this.btnDay, card.CheckIsCanGetToday());
  }
}
