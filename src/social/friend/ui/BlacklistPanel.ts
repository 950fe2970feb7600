/*
 * Shows the blacklisted players in pages, with a counter of how many there are against the
 * configured limit. FriendListPage brings the paging and asks for players and counts; the state
 * given here makes its rows offer removal instead of gifts.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { FriendListPage, footer, friendListSkin } from './FriendListPage';

const FriendBlacklistSkin = friendListSkin(
  'FriendBlacklistSkin',
  '这里空空如也',
  group(footer, label('blacklistTxt', { x: 10, verticalCenter: 0, wordWrap: false })),
);

/** Of whom the player wants to hear nothing. */
export class BlacklistPanel extends skinned(FriendListPage, FriendBlacklistSkin) {
  static override NAME = '黑名单';
  protected readonly state = 'blacklist';

  protected players() {
    return GG.FriendModel.FriendData.blacklistData;
  }

  protected showCounts(): void {
    // Without the config table the limit reads 0, so the counter still appears.
    const { blacklist = 0 } = GG.Config.FriendBaseConfig ?? {};
    this.blacklistTxt.text = `黑名单：${GG.FriendModel.blacklistNum}/${blacklist}`;
  }
}
