/*
 * Draws one privilege gift as a row that is for sale, running with a countdown, or bought for
 * good. dataChanged fills the parts that come from the config and then calls showState, which
 * works out the state from the server's data and the clock and can be called alone to bring the
 * countdown up to date. A tap on btnBuy starts a payment or a purchase, depending on payid.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import type { PrivilegeGiftRow } from '../tables';
import { VipModel } from '../VipModel';

/**
 * Without vipData none of the three states applies, so showState hides both the button group and
 * the bought mark.
 */
export interface PrivilegeGift {
  config: PrivilegeGiftRow;
  /** The server's data about it. */
  vipData?: { time: number } | undefined;
}

const VipSpecGiftItemSkin = skin(
  'VipSpecGiftItemSkin',
  { width: 696, height: 164 },
  image('imgBg', whole),
  image('icon', { x: 24, y: 24, width: 116, height: 116, touchEnabled: true }),
  label('lbName', { look: 'heading', x: 164, y: 14, wordWrap: false }),
  label('lbCount', { look: 'number', right: 24, y: 18, wordWrap: false }),
  rowList('itemList', { x: 164, y: 56, itemRenderer: ItemBaseNotName, gap: 8 }),
  group(
    'btnGroup',
    { right: 18, y: 46, width: 180, height: 112 },
    dottedButton('btnBuy', { horizontalCenter: 0, y: 40, width: 164 }),
    priceIcon('price', { horizontalCenter: 0, y: 46, touchEnabled: false, touchChildren: false }),
    label('lbCaption', { look: 'number', horizontalCenter: 0, y: 20, wordWrap: false }),
    label('lbTime', { look: 'number', textColor: Color.Green, horizontalCenter: 0, y: 54, wordWrap: false }),
  ),
  image('imgBought', { source: 'ui_tq_yjh', right: 46, y: 72 }),
);

const withDays = 4;

/** A gift that brings privileges, or only rewards. */
export class VipSpecGiftItem extends skinned(ItemRenderer<PrivilegeGift>, VipSpecGiftItemSkin) {
  /** Gifts whose payment has begun: it may be confirmed late. */
  static readonly curbuyCfg = new Set<PrivilegeGiftRow>();

  protected override addEvents(): void {
    this.AddClick(this.btnBuy, this._buy);
    this.AddClick(this.icon, this._explain);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, reward, decone, special } = this.data.config;
    // Only a gift with special lets its icon be tapped, which is the way to _explain.
    this.icon.touchEnabled = special !== undefined;
    this.itemList.dataProvider = reward;
    this.lbName.textFlow = TextFlowMaker.generateTextFlow(decone);
    this.icon.source = `ui_tq_icon${type}`;
    this.imgBg.source = `ui_tq_di${type}`;
    this.showState();
  }

  /** Whether it runs, and for how long. */
  showState(): void {
    // Unlike dataChanged this does not check the data, so it may be called only on a row that has
    // some.
    const { config, vipData } = this.data;
    const isForever = vipData?.time === VipModel.forever;
    // VipModel.forever is a mark and not a moment in time, so it is ruled out before the remaining
    // time counts.
    const isRunning = !isForever && this._left > 0;
    // A gift whose time has run out is for sale again, since its data is still there but nothing
    // is left.
    const isForSale = vipData !== undefined && !isForever && !isRunning;
    this.imgBought.visible = isForever;
    this.btnGroup.visible = isForSale || isRunning;
    this.btnBuy.visible = isForSale;
    // A gift with a payid shows its cash price as the button's label instead, so the price icon
    // would cover it.
    this.price.visible = isForSale && !config.payid;
    this.lbCaption.text = isRunning ? '到期倒计时' : '';
    // The time left is in seconds and the formatter gets milliseconds: 600 is passed as 600000. An
    // empty result falls back to the text for less than a minute.
    this.lbTime.text = isRunning ? DateUtils.format_12(this._left * 1000, withDays) || '不足1分' : '';
    // Fills the first % in the text with 0 while the gift runs and with 1 otherwise, also when it
    // was bought for good.
    this.lbCount.text = vipData ? config.dectwo.replace('%', isRunning ? '0' : '1') : '';
    const { cash } = GG.Config.PayItemsConfig?.[config.payid ?? 0] ?? {};
    this.btnBuy.label = cash ? `${cash}元` : '';
    if (config.cost) this.price.setCost(config.cost);
  }

  /** Seconds. */
  private get _left(): number {
    // Zero without data and after the end, never negative: an end at 1600 leaves 600 at server
    // time 1000, and 0 at 2000.
    return Math.max(0, (this.data.vipData?.time ?? 0) - GameServer.serverTime);
  }

  private _buy(): void {
    const { type, payid, cost } = this.data.config;
    // Money is checked only for gifts without a payid. A missing cost is checked as id 0 and
    // amount 0.
    const isMissing = !payid && !Checker.Money(cost?.id ?? 0, cost?.count ?? 0, Checker.YUNBAO_FRAME);
    if (this._left || isMissing) return;
    // Noted before the request goes out, so an answer finds it already there. The set compares by
    // identity, so a lookup needs this same row object and not an equal copy.
    VipSpecGiftItem.curbuyCfg.add(this.data.config);
    if (payid) GG.RechargeModel.sendRecharge(payid);
    else GG.VipModel.sendBuySpec(type);
  }

  private _explain(): void {
    GG.ViewManager.open('VipSpecTipPanel', this.data.config.dec);
  }
}
