/*
 * Draws one lot of the auction list and lets the player bid for it or buy it at the fixed price.
 * New data goes through dataChanged, which fills the row and finishes with the countdown; tick
 * then renews the countdown and, once the phase is over, asks the server for the lot's new state.
 * Both the countdown and that question rest on _end, which adds the phase's end from the base
 * config to the time of creation. The bid and buyOut objects give the prices on the buttons and
 * are also what a click hands to offer, so the two stay in step.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { serverClock } from '../../../core/time/serverClock';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type AuctionInfo, AuctionStatus } from '../AuctionInfo';
import { bid, buyOut, offer } from '../buying';
import { endOfPhase } from '../phases';

/**
 * The skin takes its size from here, so other code that needs the size of a row can read it
 * without a copy.
 */
export const auctionRow = { width: 696, height: 216 } as const;

const line = { wordWrap: false } as const;
const buttonSize = { minWidth: 0, width: 180, height: 60 } as const;

const AuctionItemSkin = skin(
  'AuctionItemSkin',
  auctionRow,
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('itemIcon', { x: 20, y: 20 }),
  image('selfImg', { source: 'ui_pmh_wode', width: 62, height: 36, x: 0, y: 0, touchEnabled: false }),
  label('goodsName', { size: 24, x: 136, y: 18, maxWidth: 260, ...line }),
  row(
    { right: 20, y: 20, gap: 10, align: 'center' },
    label('descTxt', line),
    label('timeTxt', { textAlign: 'right', ...line }),
  ),
  row({ x: 136, y: 54, gap: 6, align: 'center' }, label({ text: '当前价', look: 'note' }), priceIcon('priceicon')),
  row(
    { x: 20, y: 134, gap: 6 },
    label({ text: '出价者', look: 'note', ...line }),
    label('playNameTxt', { look: 'light', maxWidth: 200, ...line }),
  ),
  column(
    'offerGroup',
    { right: 216, bottom: 14, gap: 2, align: 'center' },
    priceIcon('priceicon1'),
    button('offerBtn', { label: '竞 拍', skinName: 'BlueButtonSkin', ...buttonSize }),
  ),
  column(
    { right: 20, bottom: 14, gap: 2, align: 'center' },
    priceIcon('priceicon0'),
    button('priceBtn', { label: '一口价', ...buttonSize }),
  ),
);

const [green, red] = [0x58bc59, 0xd22626];

/** Something for sale, with the next bid and the fixed price. */
export class AuctionItem extends skinned(ItemRenderer<AuctionInfo>, AuctionItemSkin) {
  /** The goods and their phase whose end the server was last asked about. */
  private _asked = '';

  protected override addEvents(): void {
    // The data is read at the click and not when the handler is added, so a row that was given
    // another lot offers for the one it shows now.
    this.AddClick(this.offerBtn, () => {
      if (this._isMySelf) GG.UserTips.showTips('您已出价，不需要重复出价');
      else offer(this.data, bid);
    });
    this.AddClick(this.priceBtn, () => offer(this.data, buyOut));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { itemid, count, price, playername, offername, status } = this.data;
    const item = GG.GetItem(itemid);
    const { yuanbao } = MoneyConst;
    // This compares playername, while _isMySelf compares offername: the badge does not depend on
    // who bids.
    this.selfImg.visible = playername === GG.actorModel.name;
    this.itemIcon.setDataByConfig(item);
    this.itemIcon.setCount(count);
    showItemName(this.goodsName, item);
    this.playNameTxt.text = this._isMySelf ? '我的竞价' : offername || '暂无';
    this.priceicon.type = yuanbao;
    // The price is for one piece: 5 pieces at 20 show 100.
    this.priceicon.price = price * count;
    this.priceicon1.setCost({ id: yuanbao, count: bid.costOf(this.data) });
    this.priceicon0.setCost({ id: yuanbao, count: buyOut.costOf(this.data) });
    UIHelper.SetGrayFilter(this.offerGroup, this._isMySelf);
    this.offerBtn.enabled = !this._isMySelf;
    this.descTxt.textFlow = TextFlowMaker.generateTextFlow(GG.AuctionModel.getDescByStatus(status));
    this._showTime();
  }

  /** Called every second. */
  tick(): void {
    this._showTime();
    const { id, house, status } = this.data;
    // A lot that is over has no end; Infinity then keeps the comparison below true, so nothing is
    // asked for it.
    const { _end: end = Infinity } = this;
    const phase = `${id}.${status}`;
    // Waits greatestLead seconds beyond the end before asking. With an end of 1000 and a lead of
    // 2, the first tick at 1002 or later asks.
    if (phase === this._asked || serverClock.seconds < end + serverClock.greatestLead) return;
    // Noted before the request goes out, so the ticks that follow stay quiet while the answer is
    // on its way. Just the last key is kept.
    this._asked = phase;
    GG.AuctionModel.sendAuctionUpdate(id, house);
  }

  /**
   * Needs the data to be set; dataChanged calls it after its own check for that.
   */
  private _showTime(): void {
    const end = this._end;
    if (end === undefined) {
      this.timeTxt.text = '已结束';
      return;
    }
    // Stops at zero, because the row may stay in its old phase for a while after the end, until
    // the server's answer brings new data.
    const left = Math.max(0, end - serverClock.seconds);
    const color = this.data.status === AuctionStatus.Rush ? red : green;
    const text = StringUtils.addColor(`${DateUtils.format_1(left * 1000)}后结束`, color);
    this.timeTxt.textFlow = TextFlowMaker.generateTextFlow(text);
  }

  /** When the phase ends, in server seconds; nothing for what is over. */
  private get _end(): number | undefined {
    const { status, createtime } = this.data;
    const end = endOfPhase(status, GG.AuctionModel.getBaseConfig());
    // Compares with undefined and not for truth, so an end of 0 still counts as a time. A lot
    // created at 1000 whose phase ends after 30 seconds gives 1030.
    return end === undefined ? end : createtime + end;
  }

  /** Whether the player bids most. */
  private get _isMySelf(): boolean {
    return this.data.offername === GG.actorModel.name;
  }
}
