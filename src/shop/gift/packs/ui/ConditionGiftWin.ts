/*
 * Shows offers sold for money one at a time, each under its own tab, and lets the player pay for
 * the chosen one and then collect it. The base popup builds the tabs from findPacks and calls
 * showPack for the chosen row; the model's entry for that row decides which button or stamp is
 * seen. Both click handlers read the entry again before they send anything, so they don't depend
 * on what was drawn last.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column, group } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { isOver } from '../../../../shared/trade/isOver';
import { popupSkin } from '../../../../ui/framework/PopupView';
import { CommonTabItem } from '../../../../ui/framework/tabItems';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { GiftStatus } from '../GiftStatus';
import type { ConditionGiftRow } from '../tables';
import { PackPopup } from './PackPopup';

const width = 592;
const action = { width: 220, height: 66, horizontalCenter: 0 } as const;

const ConditionGiftSkin = popupSkin(
  'ConditionGiftSkin',
  { title: '特惠助力', width: width + 64, gap: 16 },
  scroller({ width, height: 62 }, tabBar('tabBar', { itemRenderer: CommonTabItem, gap: 8 })),
  label('labNone', { look: 'note', text: '活动已过期' }),
  column(
    'content',
    { width, gap: 18, align: 'center' },
    group(
      { width, height: 220 },
      image('imgBox', { width, height: 220 }),
      image('imgDiscount', { width: 110, height: 110, right: 10, top: 10 }),
    ),
    label('labDesc', { width: width - 40, textAlign: 'center' }),
    gridList('itemList', { itemRenderer: ItemBaseNotName, columns: 5, gap: 14 }),
    durationLabel('durationLab', { height: 26 }),
    group(
      { width, height: 68 },
      dottedButton('btnRecharge', action),
      dottedButton('btnReward', { label: '领取', ...action }),
      image('imgGain', { source: 'tyzy_syicon_ylq', horizontalCenter: 0, width: 116, height: 60 }),
    ),
  ),
);

/**
 * Stands on the button when a row has no price or a price of 0. It is text only, as the payment
 * goes by rechargeid.
 */
const unknownPrice = 998;

/** Offers for money that came with what the player has reached. */
export class ConditionGiftWin extends skinned(PackPopup<ConditionGiftRow>, ConditionGiftSkin) {
  protected findPacks(): readonly ConditionGiftRow[] {
    return GG.ConditionGiftModel.getShownGifts();
  }

  /**
   * A group can have several offers listed, and the last one wins: for groups 3, 5, 5 and group 5
   * the result is 2. A group that isn't listed gives -1, which the base turns into the first tab.
   */
  protected placeOf(offers: readonly ConditionGiftRow[], group: number): number {
    return offers.findLastIndex(({ index }) => index === group);
  }

  /**
   * The base hands this method to map without its object, so it must not use `this`.
   */
  protected override tabOf({ tab }: ConditionGiftRow): object {
    return { name: tab };
  }

  /**
   * The empty state and the time format are set before super.OnOpen, through which showPack may
   * already reveal the content. Without offers showPack doesn't run, and the note stays.
   */
  override OnOpen(group?: number): void {
    this._showWhether(false);
    this.durationLab.SetSize(20);
    this.durationLab.SetColor(0xfff9e8);
    this.durationLab.SetTextFormat('|C:0xfff9e8&T:{0}|后礼包消失');
    super.OnOpen(group);
    this.AddClick(this.btnRecharge, this._buy);
    this.AddClick(this.btnReward, this._take);
  }

  /**
   * Without an entry in the model the status is undefined, so both buttons and the stamp are
   * hidden, and the countdown gets 0 as its end.
   */
  protected showPack(offer: ConditionGiftRow): void {
    const { status, endtime = 0 } = GG.ConditionGiftModel.giftOf(offer) ?? {};
    this._showWhether(true);
    this.imgBox.source = offer.lable;
    this.imgDiscount.source = offer.discount;
    this.labDesc.textFlow = TextFlowMaker.generateTextFlow(offer.slogan);
    this.itemList.dataProvider = offer.reward;
    this.durationLab.SetEndTime(endtime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
    this.btnRecharge.label = `${offer.recharge || unknownPrice}元`;
    this.btnRecharge.visible = status === GiftStatus.Offered;
    this.btnReward.visible = this.btnReward.redPoint.visible = status === GiftStatus.Bought;
    this.imgGain.visible = status === GiftStatus.Taken;
  }

  /** All offers may have ended before the window opens. */
  private _showWhether(hasOffer: boolean): void {
    UIHelper.SetVisible(this.content, hasOffer);
    UIHelper.SetVisible(this.labNone, !hasOffer);
  }

  /**
   * The base keeps ended offers listed, so status and time are checked again at the click. A found
   * gift implies a pack, which is why `pack!` holds.
   */
  private _buy(): void {
    const gift = this.pack && GG.ConditionGiftModel.giftOf(this.pack);
    if (gift?.status === GiftStatus.Offered && !isOver(gift)) GG.RechargeModel.sendRecharge(this.pack!.rechargeid);
  }

  /**
   * Unlike buying, this asks only for the status and not for the time. The request names the offer
   * by its group and its place in the group.
   */
  private _take(): void {
    const gift = this.pack && GG.ConditionGiftModel.giftOf(this.pack);
    if (gift?.status === GiftStatus.Bought) GG.ConditionGiftModel.SendGetReward(gift.index, gift.type);
  }
}
