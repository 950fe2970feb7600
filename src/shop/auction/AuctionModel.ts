/*
 * Keeps the client's picture of the auction houses as the server pushes it, and sends the player's
 * requests. Requests return nothing; their effect arrives through the handlers registered in the
 * constructor, which change the state first and then, for lists, records and notices, dispatch a
 * message to the views. A list push replaces a whole house and the quota with it, while an update
 * push touches one piece of goods. The quota getters and texts are computed from the three ratio
 * fields at each call.
 */
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { whenFree } from '../../core/display/whenFree';
import { MessageDef } from '../../core/events/MessageDef';
import { toRewards } from '../../core/money/toRewards';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { ask } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { AuctionHouse, AuctionInfo, AuctionStatus } from './AuctionInfo';
import './schema';
import type { AuctionBaseRow, AuctionItemRow } from './tables';

const { Shown, Bidding, Rush, Sold, Unsold } = AuctionStatus;

const sand = 0xcfb082;
const descriptions: Readonly<Record<number, string>> = {
  [Shown]: StringUtils.addColor('展示阶段', sand),
  [Bidding]: StringUtils.addColor('竞拍阶段', sand),
  [Rush]: StringUtils.addColor('抢拍阶段', sand),
  [Sold]: '成交阶段',
  [Unsold]: '流拍阶段',
};

/**
 * Pushes carry a real guild id, which becomes house 1: 77 gives Guild, while 0 or a missing id
 * gives World. Requests send the house number itself in the guildid field.
 */
const houseOf = (guildid = 0): AuctionHouse => (guildid > 0 ? AuctionHouse.Guild : AuctionHouse.World);

/** What the auction houses sell, what was sold there, and how much the player may spend. */
export class AuctionModel extends BaseSystem {
  /** By house, the newest first. */
  readonly auctionLists = new Map<AuctionHouse, AuctionInfo[]>();
  /**
   * Replaced as a whole by each record push. The entries get the default house World, because that
   * push does not say where the sale took place.
   */
  recordInfos: AuctionInfo[] = [];
  /** Ingots that he may spend for his recharges and for being active, and those of them that are spent or bid. */
  rechargeRatio = 0;
  activeRatio = 0;
  lockRatio = 0;
  isRedPoint = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_auction_list, this._takeList);
    this.regNetMsg(S2cProtocol.sc_auction_update, this._takeUpdate);
    this.regNetMsg(S2cProtocol.sc_auction_record, ({ items = [] }) => {
      this.recordInfos = items.map((item) => new AuctionInfo(item));
      GG.MessageCenter.dispatch(MessageDef.AUCTION_RECORD_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_ratio_change, this._takeQuota);
    this.regNetMsg(S2cProtocol.sc_auction_select, ({ rewards }) => {
      // Only the first reward is offered. With none, or while the feature is locked, no panel
      // opens.
      const [reward] = toRewards(rewards);
      if (!reward || !Deblocking.Check(DeblockingType.TYPE_112, true)) return;
      whenFree(() => GG.ViewManager.open('AuctionSelectPanel', reward));
    });
    // The flag is set before the message goes out, so listeners already read the new value.
    this.regNetMsg(S2cProtocol.sc_aution_notice, () => {
      this.isRedPoint = true;
      GG.MessageCenter.dispatch(MessageDef.AUCTION_REDPOINT_UPDATE);
    });
  }

  // Requests; the answers come as pushes

  sendAuctionList(auctype: AuctionHouse): void {
    this.Rpc(C2sProtocol.cs_auction_list, { auctype });
  }

  /** Bids the next price. */
  sendAuctionOffer(id: number, guildid: AuctionHouse): void {
    this.Rpc(C2sProtocol.cs_auction_offer, { id, guildid });
  }

  /** Buys at the fixed price. */
  sendAuctionBuy(id: number, guildid: AuctionHouse): void {
    this.Rpc(C2sProtocol.cs_auction_buy, { id, guildid });
  }

  sendAuctionUpdate(id: number, guildid: AuctionHouse): void {
    this.Rpc(C2sProtocol.cs_auction_update, { id, guildid });
  }

  sendAuctionRecord(auctype: AuctionHouse): void {
    this.Rpc(C2sProtocol.cs_auction_record, { auctype });
  }

  /** Where to put what the server asked about: 1 the bag, 2 an auction house. */
  sendAuctionSelect(choose: number): void {
    this.Rpc(C2sProtocol.cs_auction_select, { choose });
  }

  sendAuctionUseItem(id: number): void {
    this.Rpc(C2sProtocol.cs_auction_useitem, { id });
  }

  // What the tables say

  getBaseConfig(): AuctionBaseRow {
    return GG.Config.AuctionBaseConfig;
  }

  /**
   * Undefined when the table or the item's row is absent; the three price getters below pass that
   * on, so callers need a fallback.
   */
  getConfigByItemId(itemid: number): AuctionItemRow | undefined {
    return GG.Config.AuctionListConfig?.[itemid];
  }

  getPriceByItemId(itemid: number) {
    return this.getConfigByItemId(itemid)?.price;
  }

  getStartPriceByItemId(itemid: number) {
    return this.getConfigByItemId(itemid)?.startprice;
  }

  getAddPriceByItemId(itemid: number) {
    return this.getConfigByItemId(itemid)?.addprice;
  }

  getDescByStatus(status: number): string {
    return descriptions[status] ?? '';
  }

  /**
   * Ids are unique only within a house: both may hold goods with id 1, so the house must be given
   * too.
   */
  find(house: AuctionHouse, id: number): AuctionInfo | undefined {
    return this.auctionLists.get(house)?.find((info) => info.id === id);
  }

  // The quota

  getRemainRatio(): number {
    // With 100 for recharges, 50 for activity and 80 locked, 70 are left.
    return this.rechargeRatio + this.activeRatio - this.lockRatio;
  }

  /** Tells that the player may not spend enough, and why. */
  showAlert(): void {
    const [own, ways] = this._quotaTexts();
    const text = `\n您在拍卖行的消费额度不足，无法参与竞拍\n\n${StringUtils.addColor(own, 0x019704)}\n${ways}\n`;
    ask({ text, style: 'sure', title: '拍卖提示' });
  }

  /** The player's quota and how he gains more, as rich text. */
  showRatioPanel(): string {
    const [own, ways] = this._quotaTexts();
    return `\n${StringUtils.addColor(own, 0xebc892)}\n${StringUtils.addColor(`${ways}\n`, 0xebdfd6)}`;
  }

  /** What he earned by being active is spent first. */
  private _quotaTexts(): [own: string, ways: string] {
    // Locked ingots use up the activity quota first, and only the excess reduces the recharge
    // quota. With 100, 50 and 20 locked, 30 and 100 are left; with 80 locked, activity is at 0 and
    // the recharge part is the whole remainder, 70.
    const active = Math.max(0, this.activeRatio - this.lockRatio);
    const recharged = active ? this.rechargeRatio : this.getRemainRatio();
    const { goldratio, activeratio } = this.getBaseConfig();
    return [
      `充值额度剩余：${recharged}\n活跃剩余额度：${active}(优先消耗活跃额度)\n`,
      `花费额度获得途径：\n每充值1元宝，增加${goldratio}元宝购买额度\n每1点活跃度，可转化为${activeratio}元宝购买额度`,
    ];
  }

  /**
   * A field that the push omits counts as 0, so each push must be taken as the full quota and not
   * as a change to it.
   */
  private _takeQuota({ ratio = 0, ratioAct = 0, lockratio = 0 }: Sproto['sc_ratio_change_request']): void {
    this.rechargeRatio = ratio;
    this.activeRatio = ratioAct;
    this.lockRatio = lockratio;
  }

  private _takeList(push: Sproto['sc_auction_list_request']): void {
    const { guildid, items = [] } = push;
    // Comes before the dispatch below, so that views redrawn by it show the quota that belongs to
    // this list.
    this._takeQuota(push);
    const house = houseOf(guildid);
    // A push without items empties the house.
    const infos = items.map((item) => new AuctionInfo(item, house));
    this.auctionLists.set(
      house,
      infos.sort((one, other) => other.createtime - one.createtime),
    );
    GG.MessageCenter.dispatch(MessageDef.AUCTION_LIST_UPDATE);
  }

  /**
   * Goods that the house does not hold are ignored without a message, so new goods appear only
   * through a list push.
   */
  private _takeUpdate({ guildid, item }: Sproto['sc_auction_update_request']): void {
    const house = houseOf(guildid);
    const info = this.find(house, item?.id ?? 0);
    if (!info || !item) return;
    // Changes the existing object, so whoever holds it sees the new price and bidder. Fields
    // missing in the push fall back to their defaults, except id, itemid and createtime, which
    // keep their old values.
    info.parser(item);
    // Relies on the order of the status numbers: anything above Rush is over and leaves the list.
    // Filtering makes a new array and keeps the order, so no new sort is needed.
    const rest = this.auctionLists.get(house)!.filter((one) => one !== info || info.status <= Rush);
    this.auctionLists.set(house, rest);
    GG.MessageCenter.dispatch(MessageDef.AUCTION_LIST_UPDATE);
  }
}
