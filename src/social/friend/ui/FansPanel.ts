/*
 * Lists the followers and lets the player take the coins they sent, one by one in the rows or all
 * at once with receiveBtn. FriendListPage does the paging and asks for players and counts; the
 * footer sets today's coins and the number of fans against the limits in FriendBaseConfig.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { FriendListPage, footer, friendListSkin } from './FriendListPage';

const FansSkin = friendListSkin(
  'FansSkin',
  '暂无粉丝',
  group(
    footer,
    column(
      { x: 10, verticalCenter: 0, gap: 8 },
      label('sendTime', { wordWrap: false }),
      label('fansCountTxt', { wordWrap: false }),
    ),
    button('receiveBtn', { label: '一键接收', right: 0, verticalCenter: 0, minWidth: 190 }),
  ),
);

/** Who follows the player, and sends him coins. */
export class FansPanel extends skinned(FriendListPage, FansSkin) {
  static override NAME = '粉丝';
  static override TAG = TagType.Fans;
  protected readonly state = 'fans';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.receiveBtn, () => GG.FriendModel.sentTakeAllCoin());
  }

  protected players() {
    return GG.FriendModel.FriendData.fansData;
  }

  protected showCounts(): void {
    const { FriendData, fansNum } = GG.FriendModel;
    // Without the table both limits read 0.
    const { receivecoin = 0, fanscount = 0 } = GG.Config.FriendBaseConfig ?? {};
    this.sendTime.text = `今日接收：${FriendData.takeCoinNum}/${receivecoin}`;
    this.fansCountTxt.text = `粉丝数量：${fansNum}/${fanscount}`;
    // The flag is true as soon as one fan has sent coins that were not taken: gift 1 with receive
    // 0 counts, gift 1 with receive 1 does not.
    UIHelper.setGray(
      this.receiveBtn,
      FriendData.fansData.some(({ gift, receive }) => gift && !receive),
    );
  }
}
