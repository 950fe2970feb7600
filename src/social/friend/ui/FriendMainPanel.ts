/*
 * Builds the full window with two tabs, the player lists and the mailbox, and names the friend
 * currency as its top item. The mailbox is given by name, so its class needs no import here.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { FriendsMainInfoPanel } from './FriendsMainInfoPanel';

const FriendMainSkin = skin('FriendMainSkin', {}, commonWindowBg('commonWindowBg'));

/** Friends, and the mailbox. */
export class FriendMainPanel extends skinned(FullView, FriendMainSkin) {
  static GET_TAB_DATAS = () => tabsOf(FriendsMainInfoPanel, 'MailListPanel');

  override topItems = [{ type: 0, id: MoneyConst.FriendCion }];
}
