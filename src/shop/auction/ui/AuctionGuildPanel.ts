/*
 * Shows the guild's own auction house by giving the base panel the house number, the tab's texts
 * and a message for an empty list. It asks for the list again when the notice about leaving a
 * guild arrives.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { AuctionHouse } from '../AuctionInfo';
import { AuctionBasePanel } from './AuctionBasePanel';

/** What members of the player's guild sell. */
export class AuctionGuildPanel extends AuctionBasePanel {
  static override NAME = '联盟拍卖';
  static override TITLE = '拍卖行';
  static override ICON = 'pmh_lmpm';
  protected override readonly aucType = AuctionHouse.Guild;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, () => GG.AuctionModel.sendAuctionList(this.aucType));
  }

  protected override emptyText(): string {
    // A player without a guild is told to join one, since an ordinary empty message would not
    // explain the empty list.
    return GG.actorModel.HasGuild() ? super.emptyText() : '加入联盟后可参与联盟拍卖';
  }
}
