/*
 * Binds the shared auction panel to the world house and gives it its name, title and icon.
 */
import { AuctionHouse } from '../AuctionInfo';
import { AuctionBasePanel } from './AuctionBasePanel';

/** What everybody sells. */
export class AuctionAllServicePanel extends AuctionBasePanel {
  static override NAME = '全服拍卖';
  static override TITLE = '拍卖行';
  static override ICON = 'pmh_qfpm';
  protected override readonly aucType = AuctionHouse.World;
}
