/*
 * Suggests players to follow, each alone or all at once with btn. Each opening asks for
 * suggestions through GG.FriendModel; FriendListPage pages whatever referrerDate holds, and
 * showCounts fills the friend counter and sets the button by whether there is anybody to follow.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { FriendListPage, footer, friendListSkin } from './FriendListPage';

const ReferrerSkin = friendListSkin(
  'ReferrerSkin',
  '暂无推荐',
  group(
    footer,
    label('friendsTxt', { x: 10, verticalCenter: 0, wordWrap: false }),
    button('btn', { label: '一键关注', right: 0, verticalCenter: 0, minWidth: 190 }),
  ),
);

/** Whom the player might want to follow: others each time. */
export class ReferrerPanel extends skinned(FriendListPage, ReferrerSkin) {
  static override NAME = '推荐';
  protected readonly state = 'referrer';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btn, this._followAll);
    // Sent after the page is set up, so that the answer finds a list to fill.
    GG.FriendModel.sendReferrer();
  }

  protected players() {
    return GG.FriendModel.FriendData.referrerDate;
  }

  protected showCounts(): void {
    const { friendsNum, friendsMax, FriendData } = GG.FriendModel;
    this.friendsTxt.text = `好友数量：${friendsNum}/${friendsMax}`;
    UIHelper.setGray(this.btn, FriendData.referrerDate.length > 0);
  }

  private _followAll(): void {
    const { friendsNum, friendsMax } = GG.FriendModel;
    // At 50 of 50 friends only the notice appears; at 49 of 50 the request goes out.
    if (friendsNum >= friendsMax) GG.UserTips.InfoTip('好友已满');
    else GG.FriendModel.sentAllFollow();
  }
}
