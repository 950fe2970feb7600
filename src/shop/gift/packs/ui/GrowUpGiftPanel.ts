/*
 * Sells growth packs part by part with two rows of tabs: the upper one picks a pack, the lower one
 * a part of it. The choice itself isn't stored; getters derive pack, parts and part from the two
 * selected indexes and the list taken at opening. Choosing a pack resets the lower row and
 * redraws, while a timer renews only the time. A purchase goes to the cashier for money, or
 * through a check of the cost to the model for ingots.
 */
import { Checker, type Cost } from '../../../../core/checks/Checker';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group, row } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { isOver } from '../../../../shared/trade/isOver';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { CommonTabItem, GrowUpGiftTabItem } from '../../../../ui/framework/tabItems';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { CostType, type GrowthPackRow, type GrowthPartRow } from '../tables';

const width = 592;
const bannerHeight = 220;
const middle = { horizontalCenter: 0, verticalCenter: 0 } as const;
const showcase = { width: 150, height: 150, right: 30, top: 22 } as const;

/**
 * priceIconNew lies over btnBuy and takes no touches, so that a click on the price still reaches
 * the button.
 */
const GrowUpGiftSkin = popupSkin(
  'GrowUpGiftSkin',
  { title: '成长礼包', width: width + 64, gap: 14 },
  scroller({ width, height: 120 }, tabBar('giftTabBar', { itemRenderer: GrowUpGiftTabItem, gap: 8 })),
  group(
    { width, height: bannerHeight },
    image('imgBanner', { width, height: bannerHeight }),
    image('imgTitle', { left: 20, top: 20 }),
    image('imgShow', showcase),
    group('gEff', { ...showcase, touchEnabled: false }, loopingEffect('effect', middle)),
    label('lbTime', { look: 'outlined', left: 20, bottom: 14, wordWrap: false }),
  ),
  scroller({ width, height: 62 }, tabBar('tabBar', { itemRenderer: CommonTabItem, gap: 8 })),
  gridList('itemList', { itemRenderer: ItemBaseNotName, columns: 5, gap: 14 }),
  group(
    { width, height: 116 },
    group(
      'gOld',
      { horizontalCenter: 0, top: 0, height: 44 },
      row(
        { gap: 4, align: 'center', height: 44 },
        label('lbOldCost', { look: 'note', wordWrap: false }),
        priceIcon('priceIconOld'),
      ),
      image({ source: 'ui_czlb_huaxian', left: -6, right: -6, height: 3, top: 21 }),
    ),
    dottedButton('btnBuy', { width: 240, height: 66, horizontalCenter: 0, bottom: 0 }),
    priceIcon('priceIconNew', { horizontalCenter: 0, bottom: 11, touchEnabled: false, touchChildren: false }),
    image('imgFlag', { source: 'tyzy_syicon_ygm', width: 116, height: 60, ...middle }),
  ),
);

/**
 * Decides how `gold` must be read: as a plain number of yuan for money, as a Cost with id and
 * count for ingots. Any type other than Ingots counts as money.
 */
const isCash = ({ costtype }: GrowthPartRow): boolean => costtype !== CostType.Ingots;

/** Packs for growing: a tab for each, and one for each of its parts. */
export class GrowUpGiftPanel extends skinned(PopupView, GrowUpGiftSkin) {
  /**
   * Holds for the panel as a whole, so parts sold for ingots are not offered here either where
   * payments are switched off.
   */
  static openCheck = (): boolean => !LocationProperty.UnRecharge();

  /**
   * Set only in OnOpen; the index of the upper tab bar points into this list.
   */
  private _packs: readonly GrowthPackRow[] = [];

  /**
   * The list and the index must be set before _choosePack, since _pack is read from both. That
   * call draws the first pack, as the click handlers run only when the player picks a tab.
   */
  override OnOpen(): void {
    super.OnOpen();
    this._packs = GG.GrowUpGiftModel.getShowGift();
    this.giftTabBar.dataProvider = this._packs;
    this.giftTabBar.selectedIndex = 0;
    this.AddItemClick(this.giftTabBar, this._choosePack);
    this.AddItemClick(this.tabBar, () => this.follow(this.UpdateContent));
    this.AddClick(this.btnBuy, this._buy);
    this._choosePack();
    this.AddLoopTimer(1000, this._showTime);
  }

  /**
   * Undefined when the list is empty or the index lies outside it.
   */
  private get _pack(): GrowthPackRow | undefined {
    return this._packs[this.giftTabBar.selectedIndex];
  }

  /**
   * Gives an empty list if the table or the row is absent, so callers need no check of their own.
   */
  private get _parts(): readonly GrowthPartRow[] {
    return GG.Config.growgiftConfig?.[this._pack?.Id ?? 0] ?? [];
  }

  private get _part(): GrowthPartRow | undefined {
    return this._parts[this.tabBar.selectedIndex];
  }

  /**
   * The index goes back to 0 because it belongs to the former pack: after part 3 of one pack, the
   * next pack opens at its first part.
   */
  private _choosePack(): void {
    this.tabBar.dataProvider = this._parts;
    this.tabBar.selectedIndex = 0;
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { _pack: pack, _part: part } = this;
    if (!pack || !part) return;
    this.imgBanner.source = pack.banner;
    this.imgTitle.source = pack.bt;
    this.itemList.dataProvider = part.reward;
    this._showTime();
    this._showPrice(part);
    // Parts count from 1 but buyData from 0, so part 3 reads buyData[2]; 1 there means bought. A
    // pack without an entry in the model counts as not bought.
    const isBought = GG.GrowUpGiftModel.m_GiftList.get(pack.Id)?.buyData[part.index - 1] === 1;
    this.btnBuy.visible = this.gOld.visible = !isBought;
    // For ingots the button has no text and this icon carries the price, so it must vanish
    // together with the button.
    this.priceIconNew.visible = !isBought && !isCash(part);
    this.imgFlag.visible = isBought;
    // The picture and the effect share one place: one gets `show`, and the other is emptied so
    // that nothing of the former part remains.
    const hasEffect = part.showtype === 1;
    this.imgShow.visible = !hasEffect;
    this.imgShow.source = hasEffect ? '' : part.show;
    this.effect.show(hasEffect ? part.show : '');
  }

  /**
   * For money both prices are text: gold 30 and showgold 60 give 原价60元 and 30元购买. For ingots the
   * icons carry the amounts, and the former price borrows the id of the new one, as showgold is a
   * bare number.
   */
  private _showPrice(part: GrowthPartRow): void {
    const isMoney = isCash(part);
    this.lbOldCost.text = isMoney ? `原价${part.showgold}元` : '原价';
    this.btnBuy.label = isMoney ? `${part.gold}元购买` : '';
    UIHelper.SetVisible(this.priceIconOld, !isMoney);
    // The cast below holds only for ingots, so money must leave here.
    if (isMoney) return;
    const { id, count } = part.gold as Cost;
    for (const icon of [this.priceIconOld, this.priceIconNew]) icon.type = id;
    this.priceIconOld.price = part.showgold;
    this.priceIconNew.price = count;
  }

  /**
   * Also runs each second from the timer, hence its own check for a pack and a part.
   */
  private _showTime(): void {
    if (!this._pack || !this._part) return;
    this.lbTime.textFlow = TextFlowMaker.generateTextFlow(GG.GrowUpGiftModel.getTimeString(this._pack.Id));
  }

  /**
   * Goes on only while hasBuy answers true and the time isn't over. hasBuy takes the part counted
   * from 0 and SendBuy from 1: part 2 is asked for as 1 and sent as 2.
   */
  private _buy(): void {
    const { _pack: pack, _part: part } = this;
    const { GrowUpGiftModel: model } = GG;
    const gift = model.m_GiftList.get(pack?.Id ?? 0);
    if (!gift || !part || !model.hasBuy(gift.id, part.index - 1) || isOver(gift)) return;
    if (isCash(part)) GG.RechargeModel.sendRecharge(part.rechargeid ?? 0);
    else if (Checker.Data(part.gold as Cost)) model.SendBuy(gift.id, part.index);
  }
}
