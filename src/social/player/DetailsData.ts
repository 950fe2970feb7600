import type { HeardArgs } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import type { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import type { Sproto } from '../../net/schema';
import { DetailsType } from '../constants/DetailsType';

type ChatData = Sproto['chat_data'];
export type History = Sproto['sc_chat_private_init_msg_request'];
export type NewMessage = Sproto['sc_chat_private_new_msg_request'];

/** A talk between the player and one other. */
export interface Conversation {
  /** The other has said something that the player has not read. */
  newMsg: boolean;
  session: string;
  /** The other. */
  info: ChatData;
}

const longest = 50;

/** The other of the two players whose ids make up a conversation's key; 0 if there is none. */
export function partnerOf(session: string | undefined): number {
  const own = GG.actorModel.actorID;
  return (
    (session ?? '')
      .split(':')
      .map(Number)
      .find((id) => id && id !== own) ?? 0
  );
}

/** The player's private conversations, for as long as the client runs. */
export class DetailsData {
  /** The one that began last comes first. */
  readonly chatUserListData = new ArrayCollection<Conversation>([]);
  /** What was said in each, the newest first. */
  readonly chatListData: Record<string, ArrayCollection<ChatData>> = {};
  /** The player whose conversation is selected. Messages of others never change it. */
  userData: ChatData = {};
  /** By the other's id: what the player was writing to him when the window closed. */
  readonly drafts = new Map<number, string>();
  /** The others of all conversations, in their order. */
  detailsUserIdArr: number[] = [];
  /**
   * The last reply about who is online, with the ids for which it was requested: the conversations may have changed
   * since.
   */
  onlineReq: { onlineStatus?: boolean[]; asked: readonly number[] } | undefined;
  /** How often the player has changed his name. */
  renameCount = 0;

  /** Registered in the constructor: models listen before windows, which then find the data up to date. */
  constructor(readonly partOf: BaseSystem) {
    GG.MessageCenter.addListener(MessageDef.PLAYER_PREVITE_CHAT, this._hear, this);
    GG.MessageCenter.addListener(MessageDef.PLAYER_PREVITE_CLOSE, this._closed, this);
  }

  /** Nobody knows before the first answer. */
  isOnline(playerId: number): boolean | undefined {
    const { asked, onlineStatus } = this.onlineReq ?? {};
    const index = asked?.indexOf(playerId) ?? -1;
    return index < 0 ? undefined : (onlineStatus?.[index] ?? false);
  }

  /** Forgets a conversation; `PLAYER_PREVITE_CLOSE` tells of it. */
  remove(session: string): void {
    const list = this.chatUserListData;
    for (let index = list.length - 1; index >= 0; index--) {
      if (list.getItemAt(index)?.session === session) list.removeItemAt(index);
    }
    delete this.chatListData[session];
    GG.MessageCenter.dispatch(MessageDef.PLAYER_PREVITE_CLOSE, {}, DetailsType.normal);
  }

  private _hear(...[message, kind]: HeardArgs<MessageDef.PLAYER_PREVITE_CHAT>): void {
    if (kind === DetailsType.initData) this._begin(message);
    else this._add(message);
    this._updated();
  }

  private _begin({ session = '', chatData = [] }: History): void {
    const id = partnerOf(session);
    if (!id) return;
    const messages = [...chatData].reverse();
    const known = this.chatListData[session];
    if (known) known.source = messages;
    else {
      this.chatListData[session] = new ArrayCollection(messages);
      // Until he has written, his data come from where the player met him.
      const met = this.userData.id === id ? this.userData : { id };
      const info = messages.find((message) => message.id === id) ?? met;
      this.chatUserListData.addItemAt({ newMsg: true, session, info }, 0);
    }
  }

  private _add({ session = '', chatData }: NewMessage): void {
    if (!chatData) return;
    const messages = this.chatListData[session];
    if (!messages) {
      // This message is also part of the history that arrives later.
      const id = partnerOf(session);
      if (id) GG.PlayerInfoModel.sendInitChat(id);
      return;
    }
    messages.addItemAt(chatData, 0);
    const conversation = this.chatUserListData.source.find((one) => one.session === session);
    if (!conversation || chatData.id === GG.actorModel.actorID) return;
    conversation.newMsg = true;
    // Until he speaks, nothing but his id may be known.
    if (!conversation.info.name) conversation.info = chatData;
  }

  /** The first of those that are left takes the place of the one that was closed. */
  private _closed(message: History): void {
    const first = this.chatUserListData.getItemAt(0);
    message.session = first?.session;
    this.userData = first?.info ?? {};
    this._updated();
  }

  private _updated(): void {
    this.detailsUserIdArr = this.chatUserListData.source.map(({ session }) => partnerOf(session));
    for (const messages of Object.values(this.chatListData)) {
      if (messages.length > longest) messages.removeItemAt(messages.length - 1);
    }
  }
}
