/*
 * Keeps the list of followed players as the server last pushed it and answers questions from that
 * copy. A request to follow passes a local check of the limit first, then its reply becomes a
 * toast and, on success, a refresh event.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { FriendData } from './FriendData';

declare module '../config/tables' {
  interface ConfigTables {
    /** Friendship coins that can be given and taken in a day. */
    FriendBaseConfig: { givecoin: number; receivecoin: number };
  }
}

/** Friends, followers and the blacklist. */
export class FriendModel extends BaseSystem {
  readonly FriendData = new FriendData();

  constructor() {
    super();
    // A push replaces the whole list, and one without `friendlist` empties it. The data is stored
    // before the event so that listeners read the new list.
    this.regNetMsg(S2cProtocol.sc_friend_follow_data, ({ friendlist = [] }) => {
      this.FriendData.friendsDate = friendlist;
      GG.MessageCenter.dispatch(MessageDef.FRIEND_DATA_REFRESH);
    });
  }

  get friendsNum(): number {
    return this.FriendData.friendsDate.length;
  }

  isFriend(id: number): boolean {
    return this.FriendData.friendsDate.some(({ friendInfo }) => friendInfo?.dbid === id);
  }

  /** Follows a player, as far as the VIP level has room for it. */
  sendAddFriend(id: number): void {
    // Without a row for the VIP level the limit is 0, so even an empty list counts as full and
    // nothing is sent.
    const most = GG.Config.VipPrivilegeConfig?.[GG.actorModel.vipLv]?.friendnum ?? 0;
    if (this.friendsNum >= most) GG.UserTips.InfoTip('关注列表已满');
    else this.Rpc(C2sProtocol.cs_friend_add_follow, { targetid: id }, (reply) => this.addSuccess(reply?.ret));
  }

  private addSuccess(isFollowed = false): void {
    GG.UserTips.InfoTip(isFollowed ? '已关注' : '对方粉丝已满');
    if (isFollowed) GG.MessageCenter.dispatch(MessageDef.FRIEND_DATA_REFRESH);
  }
}
