/*
 * A popup for one card activity, whose id is given on opening. The upper half sells the card and
 * then hands out what buying it brings; the lower half gives the daily rewards. The rules lie in
 * ActivityType9Data, and the window only shows its answers and passes on the taps. It closes
 * itself when the card is no longer on offer and nothing is left to take.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { group } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityType9Data } from '../ActivityType9Data';

const width = 596;
const icons = { itemRenderer: ItemBaseNotName, gap: 10 } as const;
const action = { width: 210 } as const;

const ActivityType9Skin = popupSkin(
  'ActivityType9Skin',
  { title: '招募补给礼包', width: 660, gap: 16 },
  image('imgBuy', { width, height: 150 }),
  rowList('rewards', icons),
  group(
    { width, height: 66 },
    dottedButton('btnBuy', { ...action, horizontalCenter: 0 }),
    image('imgGot', { source: 'tyzy_syicon_ylq', width: 116, height: 60, horizontalCenter: 0 }),
  ),
  image('imgDay', { width, height: 150 }),
  rowList('dayRewards', icons),
  dottedButton('btnDay', action),
  durationLabel('time'),
);

/** A card for some days, offered by itself. */
export class ActivityType9Win extends skinned(PopupView, ActivityType9Skin) {
  private _id = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.time.SetSize(24);
    this.time.SetTextFormat('|C:0x58bc58&T:{0}|后结束');
  }

  override OnOpen(id = 0): void {
    super.OnOpen();
    // Without an id nothing is wired up. Past this point the id is stored first, as all handlers
    // find the card through it.
    if (!id) return;
    this._id = id;
    // The same button buys and claims; the card decides by whether it has been bought.
    this.AddClick(this.btnBuy, () => this._card?.buyOrClaim());
    this.AddClick(this.btnDay, () => this._card?.claimDay('请购买招募补给礼包'));
    for (const event of [MessageDef.ACTIVITY_UPDATE, MessageDef.ACTIVITY_CLOSE])
      this.observe(event, this._closeOnceOver);
    // Also checked at once, since a card may already be over when the window is opened.
    this._closeOnceOver();
    this.follow(this._show);
  }

  private get _card(): ActivityType9Data | undefined {
    const data = GG.NewActivityModel.GetActivityDataById(this._id);
    return data instanceof ActivityType9Data ? data : undefined;
  }

  private _closeOnceOver(): void {
    // A card that can't be found counts as over. A bought one stays open until its last daily
    // reward and the reward for buying are both taken.
    if (!this._card?.isOpenActivity()) this.CloseSelf();
  }

  private _show(): void {
    const card = this._card;
    if (!card) return;
    // `day` is the day whose reward comes next, not always today's: once today's is taken,
    // tomorrow's is shown.
    const [isBought, day] = [card.IsBuy(), card.nextDay];
    this.imgBuy.source = card.GetPic1();
    this.imgDay.source = card.GetPic2();
    this.rewards.dataProvider = card.GetActReward();
    this.dayRewards.dataProvider = card.GetDailyRewardByDay(day);
    // The mark for taken needs both the purchase and its claimed reward. Otherwise the button
    // stands in its place, with the price before the purchase and the word for claiming after it.
    this.imgGot.visible = isBought && !card.isCanGetActReward;
    this.btnBuy.visible = !this.imgGot.visible;
    this.btnBuy.label = isBought ? '领 取' : `${card.GetRechargeNum()}元`;
    this.btnDay.label = `第${StringUtils.numTenToChinese(day)}天奖励`;
    // Hidden after the last reward. With 7 days, bought on day 3, day 9 is the card's 7th: the
    // button shows 7, and once that is claimed the next would be 8, past the end.
    this.btnDay.visible = day <= card.GetMaxDay();
    // The purchase alone is enough for the red point, because the button is hidden once its reward
    // is taken.
    UIHelper.ShowRedPoint(this.btnBuy, isBought);
    UIHelper.ShowRedPoint(this.btnDay, card.CheckIsCanGetToday());
    // The countdown tells how long the card is sold. After the purchase GetCloseTime gives 0, so
    // there is nothing to count.
    UIHelper.SetVisible(this.time, !isBought);
    if (!isBought) this.time.SetEndTime(card.GetCloseTime(), DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
  }
}
