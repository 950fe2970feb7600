import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { EquipsData } from '../../shared/player/EquipsData';
import { ChatType } from '../constants/ChatType';
import type { ChatDataBase } from './ChatDataBase';
import { ChatHyperlinkAssistant } from './ChatHyperlinkAssistant';
import { ChatInfoData } from './ChatInfoData';
import type { ChatSystemData } from './ChatSystemData';
import { insertByTime, keepNewest, newestFirst } from './newestFirst';
import './tables';

/** Lines that the strip on the main screen keeps, and those that go at once when it is full. */
const miniChatMax = 30;
const droppedAtOnce = 15;

const paidOffer = 1;

const isNotice = (type: ChatType | undefined) => type === ChatType.Public || type === ChatType.System;

/** The chat that many can read. What two players say to each other lies in `PlayerInfoModel`. */
export class Chat extends BaseSystem {
  /** Channels to talk in, as the chat window has them for tabs. */
  static readonly ALL_TYPE = 0;
  static readonly WORLD_TYPE = 1;
  static readonly GUILD_TYPE = 2;
  static readonly KUAFU_TYPE = 3;

  /** What stands in the empty input. */
  static readonly HINT = '点击输入聊天内容';

  /** So many lines a channel keeps while new ones come. */
  readonly charMax = 50;
  /** Somebody has written since the player last looked. */
  hasNewMsg = false;
  /** What the player has typed and not sent: a battle that begins closes the window. */
  draft = '';
  /** All lists have the newest line first. */
  readonly worldchatList = new ArrayCollection<ChatInfoData>([]);
  readonly guildchatList = new ArrayCollection<ChatInfoData>([]);
  readonly kuafuchatList = new ArrayCollection<ChatInfoData>([]);
  /** What the strip on the main screen shows: everything but what comes from other servers. */
  readonly minichatList = new ArrayCollection<ChatDataBase>([]);
  /** The last line that somebody paid for, and until when it counts, in server seconds. */
  chatBanner: Sproto['chat_data'] | undefined;
  bannerTime = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_chat_init_msg, (push) => this._init(push?.chatDatas ?? []));
    this.regNetMsg(S2cProtocol.sc_chat_new_msg, (push) => push?.chatData && this._hear(push.chatData));
    this.regNetMsg(S2cProtocol.sc_chat_is_send_success, (push) => {
      if (push?.success) GG.MessageCenter.dispatch(MessageDef.SEND_MSG_INFO_SUCCESS);
      else GG.GameSocket.refuse();
    });
    this.regNetMsg(S2cProtocol.sc_chat_filte_list, (push) => this._silence(push?.filter ?? 0));
    this.regNetMsg(S2cProtocol.sc_chat_banner_info, (push) => {
      this.chatBanner = push.chatData;
      this.bannerTime = push.expiretime ?? 0;
      GG.MessageCenter.dispatch(MessageDef.CHAT_BANNER_UPDATE, push);
    });
    // What a new guild has said comes afterwards.
    this.RegNetMsgs(S2cProtocol.player_guild_change, () => {
      this.guildchatList.source = [];
    });
    this.RegNetMsgs(S2cProtocol.sc_other_equip, ({ data }) => {
      if (!data) return;
      const piece = new EquipsData();
      piece.parser(data);
      GG.ViewManager.open('EquipComDetailedWin', data.item?.id ?? 0, piece);
    });
  }

  /**
   * Sends what the player has typed. False for an empty text. The callback also runs if the player may not speak in the
   * channel.
   */
  static Send(channel: number, text: string, callback?: () => void): boolean {
    if (!text.trim() || text === Chat.HINT) {
      GG.UserTips.ErrorTip('请输入聊天内容');
      return false;
    }
    if (channel === Chat.GUILD_TYPE) {
      if (Chat.CanGuildChat()) GG.Chat.SendGuildMessage(text);
    } else if (channel === Chat.KUAFU_TYPE) GG.Chat.sendChatInfo(ChatType.Kuafu, text);
    else if (Chat.DeblockingSend()) GG.Chat.sendChatInfo(ChatType.Normal, text);
    callback?.();
    return true;
  }

  static CanGuildChat(): boolean {
    if (GG.GangModel.myGangInfo?.mGangName) return true;
    GG.UserTips.InfoTip('请先加入联盟');
    return false;
  }

  /** Whether the player hears others at all. */
  static DeblockingShow(): boolean {
    return Deblocking.Check(DeblockingType.TYPE_49, true) || GameServer.IsMerge();
  }

  static DeblockingSend(): boolean {
    return Deblocking.Check(DeblockingType.TYPE_49);
  }

  sendChatInfo(type: ChatType, str: string): void {
    const { speak = 0 } = GG.Config.GuideBaseConfig ?? {};
    if (GG.actorModel.level < speak) GG.UserTips.InfoTip(`${speak}级可发言`);
    else if (!str) GG.UserTips.showTips('|C:0xff0000&T:请输入聊天内容|');
    else this.Rpc(C2sProtocol.cs_chat_send_info, { type, str });
  }

  SendGuildMessage(str: string): void {
    this.Rpc(C2sProtocol.cs_guild_sendchat, { str });
  }

  /** Asks for a line that tells everybody of something, such as a general. */
  chatShareInfo(shareId: number, params: Sproto['client_chat_param'][]): void {
    this.Rpc(C2sProtocol.cs_chat_share_info, { shareId, params });
  }

  /** Asks what another player wears in a slot; the answer opens its description. */
  sendOtherActorEq(otherid: number, slot: number): void {
    this.Rpc(C2sProtocol.cs_get_other_actor_equip, { otherid, slot });
  }

  /** What the guild said before the player came, the oldest first: so are the lines of one second. */
  DoGuildMessagess(records: readonly Sproto['guild_chat'][]): void {
    const lines = records.map(ChatInfoData.ofGuild).reverse().sort(newestFirst);
    this.guildchatList.source = [...lines, ...this.guildchatList.source];
    this.SetMinichatDatas(lines);
  }

  DoGuildMessages(record: Sproto['guild_chat']): void {
    const line = ChatInfoData.ofGuild(record);
    this._add(this.guildchatList, line);
    this.SetMinichatData(line);
  }

  /** What the world told before the player came. */
  DoInitSysChatMsg(lines: readonly ChatSystemData[]): void {
    this.SetMinichatDatas(lines);
  }

  DoSysChatMsg(line: ChatSystemData): void {
    this.SetMinichatData(line);
  }

  SetMinichatDatas(lines: readonly ChatDataBase[]): void {
    const { minichatList: list } = this;
    const shown = lines.filter(({ type }) => type !== ChatType.Kuafu);
    list.source = [...shown, ...list.source].sort(newestFirst).slice(0, miniChatMax);
  }

  SetMinichatData(line: ChatDataBase): void {
    const { minichatList: list } = this;
    if (list.length >= miniChatMax) keepNewest(list, list.length - droppedAtOnce);
    if (line.str) insertByTime(list, line);
  }

  /** The link to what a line shows, as rich text. A tap on it tells the number of the share. */
  analyzeCn(line: ChatDataBase): string {
    const share = line instanceof ChatInfoData ? line.share : undefined;
    const tips = GG.Config.ChatTipsConfig?.[share?.shareId ?? 0];
    if (!share || !tips) return '';
    const [text, color] = tips.des
      ? [tips.des, ChatHyperlinkAssistant.LINK_COLOR]
      : ChatHyperlinkAssistant.GetHyperlinkText(share.showInfo?.[0]);
    return `<font color = '${color}'><a href="event:${share.shareId}"><u>${text}</u></a></font>`;
  }

  /** Goes where the link of a line leads. */
  shareJump(line: ChatInfoData): void {
    const tips = GG.Config.ChatTipsConfig?.[line.share?.shareId ?? 0];
    if (tips && Deblocking.Check(tips.openid ?? 0)) ChatHyperlinkAssistant.HandleClickByData(line, tips);
  }

  /** The server sends the history again after a new connection, so the lists are cleared. */
  override OnSocketClose(): void {
    for (const list of this._lists) list.removeAll();
  }

  private get _lists(): ArrayCollection<ChatDataBase>[] {
    return [this.minichatList, this.worldchatList, this.guildchatList, this.kuafuchatList];
  }

  private _init(records: readonly Sproto['chat_data'][]): void {
    if (!Chat.DeblockingShow()) return;
    const lines = records.filter(isAllowed).map(ChatInfoData.ofChat).reverse();
    const spoken = lines.filter(({ type }) => !isNotice(type));
    const fromOthers = spoken.filter(({ type }) => type === ChatType.Kuafu);
    const { worldchatList: world, kuafuchatList: others } = this;
    world.source = [...spoken.filter(({ type }) => type !== ChatType.Kuafu), ...world.source];
    if (fromOthers.length) {
      others.source = [...fromOthers, ...others.source].sort(newestFirst);
      GG.MessageCenter.dispatch(MessageDef.CHAT_CU_UPDATE);
    }
    this.SetMinichatDatas(lines);
  }

  private _hear(record: Sproto['chat_data']): void {
    if (!Chat.DeblockingShow() || !isAllowed(record)) return;
    const line = ChatInfoData.ofChat(record);
    if (!isNotice(line.type) && !GG.ViewManager.isShow('ChatPanel')) {
      this.hasNewMsg = true;
      GG.MessageCenter.dispatch(MessageDef.CHAT_NEW_MSG);
    }
    if (line.type === ChatType.Kuafu) {
      keepNewest(this.kuafuchatList, this.kuafuchatList.length - this._excess(this.kuafuchatList));
      insertByTime(this.kuafuchatList, line);
      GG.MessageCenter.dispatch(MessageDef.CHAT_CU_UPDATE);
    } else {
      if (!isNotice(line.type)) this._add(this.worldchatList, line);
      this.SetMinichatData(line);
    }
    if (GG.Config.ChatTipsConfig?.[line.share?.shareId ?? 0]?.notice) GG.Notice.Notice(line.str);
  }

  /** One line goes for each that comes, also out of a list that began with more. */
  private _excess(list: ArrayCollection<ChatDataBase>): number {
    return list.length >= this.charMax ? 1 : 0;
  }

  private _add(list: ArrayCollection<ChatInfoData>, line: ChatInfoData): void {
    keepNewest(list, list.length - this._excess(list));
    list.addItemAt(line, 0);
  }

  private _silence(sender: number): void {
    if (!sender) return;
    for (const list of this._lists) {
      const kept = list.source.filter((line) => !(line instanceof ChatInfoData) || line.id !== sender);
      if (kept.length < list.length) list.source = kept;
    }
  }
}

/** Where payments are switched off, lines about paid offers are hidden. */
function isAllowed({ share }: Sproto['chat_data']): boolean {
  return !LocationProperty.UnRecharge() || GG.Config.ChatTipsConfig?.[share?.shareId ?? 0]?.recharge !== paidOffer;
}
