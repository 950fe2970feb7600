import { hostPage } from '../../../core/host/page';
import { group } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const FriendRankSkin = popupSkin(
  'FriendRankSkin',
  { title: '好友排行', width: 660 },
  group('group', { width: 596, height: 800 }),
);

/** A frame in which the page around the game draws how the player's friends rank. */
export class FriendRankWin extends skinned(PopupView, FriendRankSkin) {
  override OnOpen(): void {
    super.OnOpen();
    hostPage().__showFriendRankWin__?.(this.group);
  }

  override OnClose(): void {
    hostPage().__hideFriendRankWin__?.();
  }
}
