/*
 * A popup that offers today's recharge tiers. `find` looks up the activity, `offersOf` turns its
 * tiers into offers, `placeOf` says which of them comes up, and `showOffer` writes the line about
 * it; the window they plug into is `OfferWin`. Whether the player can switch between tiers depends
 * on the style configured for the activity.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { NewActivityShowConfig } from '../../../../shared/activities/NewActivityShowConfig';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { OfferWin, offerAction, offerRewards, offerTabs } from '../../../ui/OfferWin';
import type { ActivityType2Data } from '../ActivityType2Data';
import { findTiers, type TierOffer, tierOffers } from './tierOffers';

const amountColor = 0xbc2525;
/**
 * The style in `NewActivityShowConfig` with which the tabs are shown; with another one they are
 * hidden.
 */
const withTabs = 2;

const DailyTotalRechargeSkin = popupSkin(
  'DailyTotalRechargeSkin',
  { title: '每日累充', width: 660, gap: 18 },
  image({ source: 'ui_mrsc_bg', width: 596, height: 190 }),
  offerTabs,
  group(
    { width: 596, height: 56 },
    image({ source: 'ui_mrsc_wz', ...whole }),
    label('lbText', { size: 22, textColor: 0x4a2c17, horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  offerRewards,
  offerAction,
);

/** Rewards for what is recharged today: all of them, or the one that comes next. */
export class DailyTotalRechargeWin extends skinned(OfferWin<ActivityType2Data, TierOffer>, DailyTotalRechargeSkin) {
  override OnOpen(id = 0): void {
    // The base opens first, because `_hasTabs` reads `this.activity` to find the style.
    super.OnOpen(id);
    UIHelper.SetVisible(this.tabs, this._hasTabs);
  }

  private get _hasTabs(): boolean {
    return NewActivityShowConfig.GetStyle(this.activity?.id ?? 0) === withTabs;
  }

  protected override find(id: number): ActivityType2Data | undefined {
    return findTiers(id);
  }

  protected override offersOf(activity: ActivityType2Data): TierOffer[] {
    return tierOffers(activity);
  }

  protected override placeOf(activity: ActivityType2Data): number {
    // `nextTier` counts from 1 and places from 0, so tier 3 is found at place 2. Without tabs the
    // player cannot switch, so the window itself has to go to the tier that comes next.
    return this._hasTabs ? super.placeOf(activity) : activity.nextTier - 1;
  }

  protected override showOffer({ missing, recharge }: TierOffer): void {
    // The two amounts differ in unit: with 40 of 100 yuan recharged, the text names 600 ingots
    // still to go and a reward worth 100 yuan.
    const [rest, sum] = [missing, recharge].map((amount) => StringUtils.addColor(amount, amountColor));
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(`今日再充值${rest}元宝立即领取${sum}元豪礼`);
  }
}
