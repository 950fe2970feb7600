import { MessageDef } from '../../core/events/MessageDef';
import { skinned } from '../../engine/ui/skin';
import { FubenSkin } from '../../ui/framework/FubenSkin';
import { FullView } from '../../ui/framework/FullView';

/** Base of full windows about the player's guild. They close when he leaves it, or is thrown out. */
export class GuildWindow extends skinned(FullView, FubenSkin) {
  override OnOpen(tab = 0): void {
    super.OnOpen(tab);
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
