import { GG } from '../../core/registry/GG';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { whole } from '../../ui/framework/skinParts';
import { cList, cScroller } from '../../ui/widgets/lists/bottomUp';
import { entryButton } from '../../ui/widgets/small/dottedButtons';
import { MiniChatItemRender } from './MiniChatItemRender';

const MiniChatSkin = skin(
  'MiniChatSkin',
  { height: 92 },
  image('bg', { source: 'ui_zjm_ltdi', ...whole, touchEnabled: true }),
  cScroller(
    'canvas',
    { left: 10, right: 78, top: 4, bottom: 4 },
    cList('list', { itemRenderer: MiniChatItemRender, gap: 0 }),
  ),
  entryButton('btnFriend', { right: 4, top: 6, width: 70, height: 80, icon: 'ui_zc_haoyou', label: '好友' }),
);

/** The last lines of the chat, and the way to it. The screen that has the strip opens and closes it. */
export class MiniChatPanel extends skinned(BaseView, MiniChatSkin) {
  /** Tab of the chat window that a tap opens. */
  Index = 0;

  openPanel(index = 0): void {
    this.Index = index;
    this.DoOpen();
  }

  closePanel(): void {
    this.DoClose();
  }

  override OnOpen(): void {
    const openChat = () => GG.ViewManager.open('ChatPanel', this.Index);
    this.list.dataProvider = GG.Chat.minichatList;
    this.AddClick(this.bg, openChat);
    this.AddItemClick(this.list, openChat);
    this.AddClick(this.btnFriend, () => GG.ViewManager.Guide(20101));
  }
}

export const miniChatPanel = part(MiniChatPanel);
