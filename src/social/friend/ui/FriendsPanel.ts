/*
 * Lists the players whom this one follows and lets him send them coins, singly in the rows or all
 * at once with allGiveBtn. Paging and refreshing come from FriendListPage, which asks for the rows
 * and for the footer's counters. These set today's gifts and the number of friends against their
 * limits.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { friendsOrder } from '../order';
import { FriendListPage, footer, friendListSkin } from './FriendListPage';

/** From this limit on the number of coins is not shown. */
const countless = 500;

const MyFriendSkin = friendListSkin(
  'MyFriendSkin',
  '暂无好友',
  group(
    footer,
    column(
      { x: 10, verticalCenter: 0, gap: 8 },
      group('gpSend', {}, label('sendTime', { wordWrap: false })),
      label('friendsTxt', { wordWrap: false }),
    ),
    button('allGiveBtn', { label: '一键赠送', right: 0, verticalCenter: 0, minWidth: 190 }),
  ),
);

/** Whom the player follows. */
export class FriendsPanel extends skinned(FriendListPage, MyFriendSkin) {
  static override NAME = '好友';
  static override TAG = TagType.Friends;
  protected readonly state = 'friend';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.allGiveBtn, () => GG.FriendModel.sentAllGive());
  }

  protected players() {
    // Sorting works in place, so it runs on a copy and leaves the model's friendsDate in its own
    // order.
    return [...GG.FriendModel.FriendData.friendsDate].sort(friendsOrder);
  }

  protected showCounts(): void {
    const { FriendData, friendsNum, friendsMax } = GG.FriendModel;
    const { givecoin = 0 } = GG.Config.FriendBaseConfig ?? {};
    // At a limit of 499 the line reads like 3/499; at 500 the whole group is hidden. A missing
    // table counts as 0, which shows it.
    UIHelper.SetVisible(this.gpSend, givecoin < countless);
    this.sendTime.text = `今日赠送：${FriendData.curCoinNum}/${givecoin}`;
    this.friendsTxt.text = `好友数量：${friendsNum}/${friendsMax}`;
    // A tap without any effect would only puzzle.
    UIHelper.setGray(
      this.allGiveBtn,
      FriendData.friendsDate.some(({ gift }) => !gift),
    );
  }
}
