import { MessageDef } from '../../../core/events/MessageDef';
import { skinned } from '../../../engine/ui/skin';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';

/** Base of popups with pages about the player's guild. They close when he leaves it, or is thrown out. */
export class GuildPages extends skinned(PagedPopup, PlayerDetailsSkin) {
  override OnOpen(page?: number): void {
    super.OnOpen(page);
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
