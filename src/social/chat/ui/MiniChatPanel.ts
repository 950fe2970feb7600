import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { cList, cScroller } from '../../../ui/widgets/lists/bottomUp';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { Chat } from '../Chat';
import { MiniChatItemRender } from './MiniChatItemRender';

const MiniChatSkin = skin(
  'MiniChatSkin',
  { height: 92 },
  image('bg', { source: 'ui_zjm_ltdi', ...whole, touchEnabled: true }),
  cScroller(
    'canvas',
    { left: 10, right: 78, top: 4, bottom: 4 },
    cList('list', { itemRenderer: MiniChatItemRender, gap: 0, showsWholeRows: true }),
  ),
  entryButton('btnFriend', { right: 4, verticalCenter: 0, width: 70, height: 80, icon: 'ui_zc_haoyou', label: '好友' }),
);

/** Milliseconds after a change of place before controls beside the strip are told. */
const settled = 200;

/** The last lines of the chat, and the way to it. The screen that has the strip opens and closes it. */
export class MiniChatPanel extends skinned(BaseView, MiniChatSkin) {
  /** Tab of the chat window that a tap opens. */
  Index = 0;

  /** Shows one channel, or with 0 what is said in all of them. */
  openPanel(index = 0): void {
    this.Index = index;
    this.DoOpen();
  }

  closePanel(): void {
    this.DoClose();
  }

  override OnOpen(): void {
    const openChat = () => GG.ViewManager.open('ChatPanel', this.Index);
    this._showChannel();
    this.AddClick(this.bg, openChat);
    this.AddItemClick(this.list, openChat);
    this.AddClick(this.btnFriend, () => GG.ViewManager.Guide(20101));
    this._tellPlace();
  }

  override OnClose(): void {
    this.list.dataProvider = undefined;
  }

  protected override onResized(width: number, height: number): void {
    super.onResized(width, height);
    if (this.m_IsOpen) this._tellPlace();
  }

  private _showChannel(): void {
    const { minichatList, worldchatList, guildchatList } = GG.Chat;
    const ofGuild = this.Index === Chat.GUILD_TYPE ? guildchatList : minichatList;
    this.list.dataProvider = this.Index === Chat.WORLD_TYPE ? worldchatList : ofGuild;
  }

  private _tellPlace(): void {
    this.AddTimer(settled, 1, this._isSettled);
  }

  private _isSettled(): void {
    GG.MessageCenter.dispatch(MessageDef.UPDATE_CHAT_ZOOM);
  }
}

export const miniChatPanel = part(MiniChatPanel);
