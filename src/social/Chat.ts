import { BaseSystem } from '../core/registry/BaseSystem';
import { escapeMarkup } from '../core/text/escapeMarkup';
import { ArrayCollection } from '../engine/ui/ArrayCollection';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';
import { ChatSystemData } from './ChatSystemData';
import { ChatType } from './constants/ChatType';

/** Lines that the strip on the main screen keeps, and those that go at once when it is full. */
const miniChatMax = 30;
const droppedAtOnce = 15;

const newestFirst = (a: ChatSystemData, b: ChatSystemData) => b.time - a.time;

/** Lines of type 0 are the guild's own notices and come as rich text. */
function guildLine({ type = 0, name, content = '', time }: Sproto['guild_chat']): ChatSystemData {
  const text = type ? `${escapeMarkup(name)}：${escapeMarkup(content)}` : content;
  return new ChatSystemData(ChatType.Guild, text, time);
}

/** The chat channels. */
export class Chat extends BaseSystem {
  /** Somebody has written since the player last looked. */
  hasNewMsg = false;
  /** What the strip on the main screen shows, the newest first. */
  readonly minichatList = new ArrayCollection<ChatSystemData>([]);

  /** What the world told before the player came. */
  DoInitSysChatMsg(lines: readonly ChatSystemData[]): void {
    this._showLines([...lines, ...this.minichatList.source].sort(newestFirst).slice(0, miniChatMax));
  }

  DoSysChatMsg(line: ChatSystemData): void {
    const { source } = this.minichatList;
    const kept = source.length >= miniChatMax ? source.slice(0, -droppedAtOnce) : source;
    this._showLines(line.str ? [line, ...kept].sort(newestFirst) : [...kept]);
  }

  /** What the guild said before the player came. */
  DoGuildMessagess(lines: readonly Sproto['guild_chat'][]): void {
    this.DoInitSysChatMsg(lines.map(guildLine));
  }

  DoGuildMessages(line: Sproto['guild_chat']): void {
    this.DoSysChatMsg(guildLine(line));
  }

  /** Asks for a line that tells everybody of something, such as a general. */
  chatShareInfo(shareId: number, params: Sproto['client_chat_param'][]): void {
    this.Rpc(C2sProtocol.cs_chat_share_info, { shareId, params });
  }

  override OnSocketClose(): void {
    this._showLines([]);
  }

  private _showLines(lines: ChatSystemData[]): void {
    this.minichatList.source = lines;
  }
}
