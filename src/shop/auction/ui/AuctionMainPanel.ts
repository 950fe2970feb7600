/*
 * Gathers the auction's pages in one full window, with the guild house first, then the house of
 * all servers, then the records of sales.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { AuctionAllServicePanel } from './AuctionAllServicePanel';
import { AuctionGuildPanel } from './AuctionGuildPanel';
import { AuctionRecordPanel } from './AuctionRecordPanel';

/** The auction houses. */
export class AuctionMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_112;
  /**
   * A function, so the tab data is built when asked for and not while the class is loading.
   */
  static GET_TAB_DATAS = () => tabsOf(AuctionGuildPanel, AuctionAllServicePanel, AuctionRecordPanel);
}
