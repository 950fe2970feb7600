/*
 * Fills the shared offer window with recharge targets, one offer for each. The configuration rows
 * are first turned into offers that carry all the window needs, including pictures and the item to
 * show large. Showing an offer then only needs the amount recharged so far from the activity.
 */
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBase } from '../../../../ui/widgets/item/ItemBase';
import { type Offer, OfferWin, offerAction, offerRewards, offerTabs } from '../../../ui/OfferWin';
import { ActivityType74Data, type TargetRow } from '../ActivityType74Data';

/**
 * `best` may be undefined, because a target's reward list can be empty.
 */
type RechargeTarget = Offer &
  Pick<TargetRow, 'slogan' | 'picture' | 'condition'> & { best: TargetRow['reward'][number] | undefined };

const KingRechargeGiftSkin = popupSkin(
  'KingRechargeGiftSkin',
  { title: '至尊豪礼', width: 680, gap: 16 },
  offerTabs,
  group(
    { width: 616, height: 380 },
    image('imgPicture', whole),
    image('imgSlogan', { horizontalCenter: 0, y: 20, height: 64 }),
    itemBase('best', { scaleX: 1.8, scaleY: 1.8, horizontalCenter: 0, y: 112 }),
  ),
  offerRewards,
  label('lbProgress', { look: 'note', size: 22, wordWrap: false }),
  offerAction,
);

/** Rewards for all that was recharged, the best of each shown large. */
export class KingRechargeGiftWin extends skinned(OfferWin<ActivityType74Data, RechargeTarget>, KingRechargeGiftSkin) {
  /**
   * The check by class means that an id belonging to another kind of activity counts as not found.
   */
  protected override find(id: number): ActivityType74Data | undefined {
    const data = GG.NewActivityModel.GetActivityDataById(id);
    return data instanceof ActivityType74Data ? data : undefined;
  }

  protected override offersOf(activity: ActivityType74Data): RechargeTarget[] {
    // The reward is split: its first item becomes `best` and the remainder the list below. Three
    // items give one large and two small, so none is shown twice; a single item leaves that list
    // empty.
    return activity.GetConfig().map(({ id, condition, slogan, picture, reward: [best, ...reward] }) => ({
      index: id,
      name: `${condition?.value ?? 0}元赠礼`,
      condition,
      slogan,
      picture,
      best,
      reward,
      canGet: activity.GetRecordByIndex(id),
      hasGet: activity.isGetReward(id),
    }));
  }

  protected override showOffer(offer: RechargeTarget, activity: ActivityType74Data): void {
    const { index, condition, slogan, picture, best } = offer;
    this.imgSlogan.source = slogan;
    this.imgPicture.source = picture;
    // The item is hidden rather than given undefined as data.
    this.best.visible = best !== undefined;
    if (best) this.best.data = best;
    this.lbProgress.text = `已累充：${activity.GetCurValue(index)}/${condition?.value ?? 0}`;
  }
}
