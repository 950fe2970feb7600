/*
 * A popup that offers recharge tiers for as long as their activity runs, with a countdown to its
 * end. The tiers come from `tierOffers`, and `OfferWin` is the window that shows them. The
 * countdown is styled once when the children are created, and gets its end time at each opening.
 */
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { OfferWin, offerAction, offerRewards, offerTabs } from '../../../ui/OfferWin';
import type { ActivityType2Data } from '../ActivityType2Data';
import { findTiers, type TierOffer, tierOffers } from './tierOffers';

const LimitFirstChargeSkin = popupSkin(
  'LimitFirstChargeSkin',
  { title: '限时首充', width: 660, gap: 18 },
  group(
    { width: 596, height: 190 },
    image({ source: 'ui_xssc_bg', ...whole }),
    label('lbRecharge', { look: 'heading', size: 28, x: 28, bottom: 20, wordWrap: false }),
  ),
  offerTabs,
  offerRewards,
  offerAction,
  durationLabel('time'),
);

/** Rewards for the first recharges, for a short time. */
export class LimitFirstChargeWin extends skinned(OfferWin<ActivityType2Data, TierOffer>, LimitFirstChargeSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.time.SetSize(20);
    this.time.SetColor(0xe8dfd5);
    this.time.SetTextFormat('活动倒计时：|C:0x58bc58&T:{0}|');
  }

  override OnOpen(id = 0): void {
    super.OnOpen(id);
    // Without an activity, or without an end time, this is 0: the countdown is then hidden and not
    // started.
    const { endTime = 0 } = this.activity ?? {};
    this.time.visible = endTime > 0;
    if (endTime) this.time.SetEndTime(endTime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
  }

  /** After the end of the activity the window stays empty. */
  protected override find(id: number): ActivityType2Data | undefined {
    // `findTiers` checks the kind of the activity but not whether it is open, so that is asked
    // here.
    const data = findTiers(id);
    return data?.isOpenActivity() ? data : undefined;
  }

  protected override offersOf(activity: ActivityType2Data): TierOffer[] {
    return tierOffers(activity);
  }

  protected override showOffer({ missing }: TierOffer): void {
    // `missing` is in ingots and is 0 once the sum is reached.
    this.lbRecharge.text = `再充值${missing}元宝即可领取`;
  }
}
