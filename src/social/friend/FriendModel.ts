/*
 * Turns pushes of the server into the lists and counts of one FriendData, sends the player's
 * requests, and tells the views of changes through GG.MessageCenter. A request does not touch the
 * lists by itself. Following is settled by the reply to the request, a coin by a later push that
 * the claims are checked against, a removal by the outcome that GameSocket.follow reports, and
 * blocking by the push that _blocked handles. The stored lists are sorted when they are filled,
 * and the requests for several players at once start at the front.
 */
import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { Claims } from '../../core/helpers/Claims';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { type Fan, type Follow, FriendData, type Person } from './FriendData';
import { newestGiftFirst, onlineFirst, strongestFirst } from './order';

const idOfFriend = ({ friendInfo }: Follow) => friendInfo?.dbid;
const idOfFan = ({ funsInfo }: Fan) => funsInfo?.dbid;
const idOfPerson = ({ dbid }: Person) => dbid;

const tell = (event: PlainEvent) => GG.MessageCenter.dispatch(event);
const refresh = () => tell(MessageDef.FRIEND_DATA_REFRESH);

/**
 * Friends, followers and the blacklist. The server keeps them, and the result of a request is shown once its data
 * confirm it.
 */
export class FriendModel extends BaseSystem {
  /** Players on a page of a list. */
  static readonly MAX_COUNT = 6;

  readonly FriendData = new FriendData();
  /**
   * Coin requests that wait for proof. Their keys join the kind and the id, so a gift to a player
   * and a coin taken from him do not get mixed up.
   */
  private readonly _claims = new Claims();

  constructor() {
    super();
    // The handlers keep the holder, not its lists: pushes put new arrays into it, and a list
    // remembered here would go stale.
    const { FriendData: data } = this;
    this.regNetMsg(S2cProtocol.sc_friend_follow_data, (push) => this._setFriends(push?.friendlist ?? []));
    this.regNetMsg(S2cProtocol.sc_friend_follow_update, this._updateFriend);
    this.regNetMsg(S2cProtocol.sc_friend_funs_data, (push) => {
      // Sorted as a copy, which leaves the array of the push as it came.
      data.fansData = [...(push?.funslist ?? [])].sort(newestGiftFirst);
      tell(MessageDef.FANS_DATA_REFRESH);
    });
    this.regNetMsg(S2cProtocol.sc_friend_funs_update, this._updateFan);
    this.regNetMsg(S2cProtocol.sc_friend_funs_remove, (push) => this.delItem(data.fansData, push?.dbid, idOfFan));
    this.regNetMsg(S2cProtocol.sc_friend_black_list, (push) => {
      data.blacklistData = [...(push?.blacklist ?? [])].sort(strongestFirst);
    });
    this.regNetMsg(S2cProtocol.sc_friend_blacklist_update, this._blocked);
    this.regNetMsg(S2cProtocol.sc_friend_follow_nominate_list, (push) => {
      data.referrerDate = [...(push?.playerinfos ?? [])].sort(onlineFirst);
      refresh();
    });
    this.regNetMsg(S2cProtocol.sc_friend_gift_receive_info, (push) => {
      data.takeCoinNum = push?.receivetime ?? 0;
      data.curCoinNum = push?.gifttime ?? 0;
      tell(MessageDef.FRIEND_GIVE);
    });
  }

  /** Whom the player follows. */
  static get myFri(): readonly Follow[] {
    return GG.FriendModel.FriendData.friendsDate;
  }

  get friendsNum(): number {
    return this.FriendData.friendsDate.length;
  }
  get fansNum(): number {
    return this.FriendData.fansData.length;
  }
  get blacklistNum(): number {
    return this.FriendData.blacklistData.length;
  }

  /** So many can the player follow. */
  get friendsMax(): number {
    // Without a row for the VIP level the limit is 0, and sendAddFriend turns everyone down.
    return GG.Config.VipPrivilegeConfig?.[GG.actorModel.vipLv]?.friendnum ?? 0;
  }

  isFriend(id: number | undefined): boolean {
    return this.FriendData.friendsDate.some((friend) => idOfFriend(friend) === id);
  }

  isBlacklist(id: number | undefined): boolean {
    return this.FriendData.blacklistData.some(({ dbid }) => dbid === id);
  }

  /** Follows a player, as far as there is room. */
  sendAddFriend(id: number): void {
    if (this.friendsNum >= this.friendsMax) {
      GG.UserTips.InfoTip('关注列表已满');
      return;
    }
    // The answer is matched to its player by the id kept in this callback, so several requests can
    // be under way at once.
    this.Rpc(C2sProtocol.cs_friend_add_follow, { targetid: id }, (reply) => this.addSuccess(id, reply?.ret));
  }

  sendDleFriend(id: number): void {
    // The list is looked up when the removal runs, since a push may have replaced the array in the
    // meantime.
    this._afterwards(this.Rpc(C2sProtocol.cs_friend_del_follow, { targetid: id }), () =>
      this.delItem(this.FriendData.friendsDate, id, idOfFriend),
    );
  }

  sendAddBlacklist(id: number): void {
    const isFull = this.blacklistNum >= (GG.Config.FriendBaseConfig?.blacklist ?? 0);
    if (isFull) GG.UserTips.InfoTip('黑名单已达上限，无法拉黑');
    else this.Rpc(C2sProtocol.cs_friend_add_blacklist, { targetid: id });
  }

  sendRemoveBlacklist(id: number): void {
    this._afterwards(this.Rpc(C2sProtocol.cs_friend_del_blacklist, { targetid: id }), () =>
      this.delItem(this.FriendData.blacklistData, id, idOfPerson),
    );
  }

  sendDleFans(id: number): void {
    this._afterwards(this.Rpc(C2sProtocol.cs_firend_remove_funs, { targetid: id }), () =>
      this.delItem(this.FriendData.fansData, id, idOfFan),
    );
  }

  /** Asks for players whom one might want to follow. */
  sendReferrer(): void {
    this.Rpc(C2sProtocol.cs_friend_follow_nominate);
  }

  /** Gives a friend a coin. Answers whether the request went out. */
  sentGive(id: number): boolean {
    if (this._giftsLeft <= 0) {
      GG.UserTips.InfoTip('今天赠送次数已用完');
      return false;
    }
    // The third argument is the proof: the friend's entry has gift set. An update about someone
    // with no open claim therefore brings no toast.
    return this._claims.tell(
      `gift${id}`,
      () => this.Rpc(C2sProtocol.cs_friend_gift_friendcoin, { targetid: id }),
      () => this.FriendData.friendsDate.some((friend) => idOfFriend(friend) === id && friend.gift),
      () => GG.UserTips.InfoTip('赠送成功'),
    );
  }

  /** To the first ones without a coin, as long as there are any left today. */
  sentAllGive(): void {
    if (this._giftsLeft <= 0) GG.UserTips.InfoTip('今天赠送次数已用完');
    const waiting = this.FriendData.friendsDate.filter(({ gift }) => !gift);
    // The coins left are counted from what the server last reported, so sending does not lower the
    // number during the loop. The slice is what keeps to the limit: with 3 a day and 1 given, the
    // first two are served. With none left it is empty, and the toast above is the whole effect.
    for (const friend of waiting.slice(0, this._giftsLeft)) this.sentGive(idOfFriend(friend) ?? 0);
    tell(MessageDef.FRIEND_GIVE);
  }

  /** Takes the coin that a follower has sent. */
  sentTakeGive(id: number): void {
    if (this._takesLeft <= 0) {
      GG.UserTips.InfoTip('今天接收次数已达上限');
      return;
    }
    this._claims.tell(
      `take${id}`,
      () => this.Rpc(C2sProtocol.cs_friend_receive_friendcoin, { targetid: id }),
      () => this.FriendData.fansData.some((fan) => idOfFan(fan) === id && fan.receive),
      () => GG.UserTips.InfoTip('接收成功'),
    );
  }

  sentTakeAllCoin(): void {
    if (this._takesLeft <= 0) GG.UserTips.InfoTip('今天接收次数已达上限');
    // Followers who sent nothing, or whose coin was taken already, would use up places in the
    // slice.
    const waiting = this.FriendData.fansData.filter(({ gift, receive }) => gift && !receive);
    for (const fan of waiting.slice(0, this._takesLeft)) this.sentTakeGive(idOfFan(fan) ?? 0);
  }

  /** Follows those who are recommended, as far as there is room. */
  sentAllFollow(): void {
    // The friends' number does not grow until the server pushes new entries, so the check in
    // sendAddFriend would let the whole list through. Cutting it here keeps to the limit: 4
    // allowed and 1 followed gives 3 requests.
    const room = Math.max(0, this.friendsMax - this.friendsNum);
    for (const { dbid = 0 } of this.FriendData.referrerDate.slice(0, room)) this.sendAddFriend(dbid);
  }

  private get _giftsLeft(): number {
    // Kept at 0 or above, because a negative end would make slice count from the back of the list.
    return Math.max(0, (GG.Config.FriendBaseConfig?.givecoin ?? 0) - this.FriendData.curCoinNum);
  }

  private get _takesLeft(): number {
    return Math.max(0, (GG.Config.FriendBaseConfig?.receivecoin ?? 0) - this.FriendData.takeCoinNum);
  }

  /** No push reports that someone has left a list, so he is removed here unless the server refuses. */
  private _afterwards(isSent: boolean, remove: () => void): void {
    if (!isSent) return;
    // Whatever outcome is not 'done' leaves the entry where it is.
    GG.GameSocket.follow((outcome) => {
      if (outcome !== 'done') return;
      remove();
      // The lists are changed in place, without a setter that could report it, so the change is
      // noted by hand for those who have read the model.
      noteChange(this);
    });
  }

  /** Shows no text if the server gives the reason itself. */
  private addSuccess(id: number, isFollowed: boolean | undefined): void {
    if (isFollowed === false) GG.UserTips.InfoTip('对方粉丝已满');
    // Without a result nothing is shown and nothing is moved; the toast above needs an explicit
    // false.
    if (!isFollowed) return;
    GG.UserTips.InfoTip('已关注');
    this.delItem(this.FriendData.referrerDate, id, idOfPerson);
    this.delItem(this.FriendData.blacklistData, id, idOfPerson);
  }

  private _setFriends(friends: readonly Follow[]): void {
    // The sort is stable, so friends who are online keep the order in which they came.
    this.FriendData.friendsDate = [...friends].sort((one, other) => onlineFirst(one.friendInfo, other.friendInfo));
    refresh();
  }

  private _updateFriend({ friendinfo }: Sproto['sc_friend_follow_update_request']): void {
    if (!friendinfo) return;
    this._setFriends(this.arrUpdate(this.FriendData.friendsDate, friendinfo, idOfFriend));
    // The claims look for their proof in the stored list, so the new entry has to be in it before
    // they are checked.
    this._claims.check();
  }

  private _updateFan({ funsinfo }: Sproto['sc_friend_funs_update_request']): void {
    if (!funsinfo) return;
    this.FriendData.fansData = this.arrUpdate(this.FriendData.fansData, funsinfo, idOfFan).sort(newestGiftFirst);
    this._claims.check();
    refresh();
    tell(MessageDef.FRIEND_RED_POINT_CHANGE);
  }

  /** Whoever is blocked is on no other list. */
  private _blocked({ blackdata }: Sproto['sc_friend_blacklist_update_request']): void {
    if (!blackdata) return;
    const { FriendData: data } = this;
    data.blacklistData = this.arrUpdate(data.blacklistData, blackdata, idOfPerson).sort(strongestFirst);
    // Each delItem sends a refresh, even for a player who was not on that list. The blacklist is
    // set first, so views that redraw on the first refresh already find him there.
    this.delItem(data.friendsDate, blackdata.dbid, idOfFriend);
    this.delItem(data.fansData, blackdata.dbid, idOfFan);
    this.delItem(data.referrerDate, blackdata.dbid, idOfPerson);
  }

  /** The list with the entry in the place of the one with the same id, or at the end. */
  private arrUpdate<T>(list: readonly T[], entry: T, idOf: (entry: T) => number | undefined): T[] {
    // An entry with a known id keeps its place, and the callers sort afterwards. The result is a
    // new array; the old one stays as it was.
    const index = list.findIndex((one) => idOf(one) === idOf(entry));
    return index < 0 ? [...list, entry] : list.map((one, at) => (at === index ? entry : one));
  }

  private delItem<T>(list: T[], id: number | undefined, idOf: (entry: T) => number | undefined): void {
    const index = list.findIndex((one) => idOf(one) === id);
    // Cuts the entry out of the array passed in, so callers must hand over the stored list itself
    // and not a copy.
    if (index >= 0) list.splice(index, 1);
    refresh();
  }
}
