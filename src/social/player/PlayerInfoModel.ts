import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { Create_Actor_Error } from '../../core/login/resultTexts';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DetailsType } from '../constants/DetailsType';
import { type Conversation, DetailsData, type NewMessage } from './DetailsData';

type ChatData = Sproto['chat_data'];

const privateChat = 2;

/** What players see of each other, the frames of their heads, new names, and what two of them say to each other. */
export class PlayerInfoModel extends BaseSystem {
  /** The frame around the player's own head, a row of `ChangeAvatarConfig`. */
  curHeadKuangId = 0;
  /** The frames that he owns, by their ids. */
  readonly headKuangInfo: Record<number, Sproto['avatar_data']> = {};
  /** Somebody has written since the player last looked. */
  isNewHavePrivateChat = false;
  readonly detailsData = new DetailsData(this);

  constructor() {
    super();
    const bus = GG.MessageCenter;
    this.regNetMsg(S2cProtocol.sc_show_other_player, (player) => bus.dispatch(MessageDef.PALYER_INFO, player));
    this.regNetMsg(S2cProtocol.sc_show_other_hero, (general) => bus.dispatch(MessageDef.PALYER_HEROINFO, general));
    this.regNetMsg(S2cProtocol.sc_rename_result, this._renamed);
    this.regNetMsg(S2cProtocol.sc_rename_count, (push) => {
      this.detailsData.renameCount = push?.count ?? 0;
    });
    this.regNetMsg(S2cProtocol.sc_avatar_info, this._initFrames);
    this.regNetMsg(S2cProtocol.sc_chat_private_init_msg, (push) => {
      bus.dispatch(MessageDef.PLAYER_PREVITE_CHAT, push, DetailsType.initData);
    });
    this.regNetMsg(S2cProtocol.sc_chat_private_new_msg, this._hear);
  }

  /** `PALYER_INFO` is sent to all listeners, whoever asked: compare its `dbid`. */
  sendOtherId(otherid: number): void {
    this.Rpc(C2sProtocol.cs_get_other_actor_info, { otherid });
  }

  /** Asks for the general at a place of another player's formation, from 1 to 10. `PALYER_HEROINFO` tells the answer. */
  sendOtherGenerId(otherid: number, pos: number): void {
    this.Rpc(C2sProtocol.cs_get_other_hero_info, { otherid, pos });
  }

  sendChangeName(name: string): void {
    this.Rpc(C2sProtocol.cs_change_player_name, { name });
  }

  /** `SEND_MSG_INFO_SUCCESS` tells that it has arrived. Answers whether it went out. */
  sendChat(recId: number, str: string, type = privateChat): boolean {
    return this.Rpc(C2sProtocol.cs_chat_send_info, { type, str, recId });
  }

  /** Begins a conversation, with what was said before. */
  sendInitChat(targetId: number): void {
    this.Rpc(C2sProtocol.cs_chat_private_send_init, { targetId });
  }

  /** Asks who of those that the player talks with is online. */
  sendonLine(): void {
    const playerIdArray = this.detailsData.detailsUserIdArr;
    if (!playerIdArray.length) return;
    this.Rpc(C2sProtocol.cs_chat_check_online, { playerIdArray }, (reply) => {
      this.detailsData.onlineReq = { ...reply, asked: playerIdArray };
      GG.MessageCenter.dispatch(MessageDef.PLAYER_CHECK_ONLINE);
    });
  }

  sendChangeHead(avatarid: number): void {
    this.Rpc(C2sProtocol.cs_change_avatar, { avatarid }, (reply) => {
      if (!reply?.ret) return;
      this.curHeadKuangId = avatarid;
      GG.MessageCenter.dispatch(MessageDef.PLAYER_HEAD_REFRESH);
    });
  }

  getIsNewHavePrivateChat(): boolean {
    return this.isNewHavePrivateChat;
  }

  setIsNewHavePrivateChat(isNew: boolean): void {
    this.isNewHavePrivateChat = isNew;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.PLAYER_NEW_PRIVATE_CHAT);
  }

  getChatListData(): Record<string, ArrayCollection<ChatData>> {
    return this.detailsData.chatListData;
  }

  getchatUserListData(): ArrayCollection<Conversation> {
    return this.detailsData.chatUserListData;
  }

  /** Whom the player is talking with; an empty record for nobody. */
  getUserDate(): ChatData {
    return this.detailsData.userData;
  }

  setUserDate(partner: ChatData): void {
    this.detailsData.userData = partner;
  }

  private _renamed(push: Sproto['sc_rename_result_request']): void {
    GG.ChangeRoleModel._doRenameResult(push);
    if (push.result) GG.UserTips.InfoTip(Create_Actor_Error[push.result] ?? '改名失败');
    GG.MessageCenter.dispatch(MessageDef.PLAYER_CHANGE_NAME, push);
  }

  private _initFrames({ useid = 0, avatars = [] }: Sproto['sc_avatar_info_request']): void {
    this.curHeadKuangId = useid;
    for (const frame of avatars) this.headKuangInfo[frame.avatarid ?? 0] = frame;
    GG.MessageCenter.dispatch(MessageDef.PLAYER_HEAD_INIT);
  }

  private _hear(push: NewMessage): void {
    if (!push?.chatData) return;
    GG.MessageCenter.dispatch(MessageDef.PLAYER_PREVITE_CHAT, push, DetailsType.newMsg);
    if (push.chatData.id !== GG.actorModel.actorID) this.setIsNewHavePrivateChat(true);
  }
}
