import { GG } from '../../core/registry/GG';
import type { ChatDataBase } from './ChatDataBase';
import { ChatHyperlinkAssistant } from './ChatHyperlinkAssistant';
import { ChatInfoData } from './ChatInfoData';

const isId = (text: string | undefined): boolean => /^[1-9]\d{0,14}$/.test(text ?? '');

/** Follows a link in the text of a line. Answers false for what leads to nothing of that kind, such as a name. */
export function followLink(link: string, line: ChatDataBase): boolean {
  const said = line instanceof ChatInfoData ? line : undefined;
  if (said?.share && link === String(said.share.shareId)) {
    GG.Chat.shareJump(said);
    return true;
  }
  if (ChatHyperlinkAssistant.ExtraLinkClick(link, said ?? { exinfo: [] })) return true;
  const [, item] = link.split(':');
  if (item === undefined) return false;
  if (isId(item) && GG.GetItem(Number(item))) GG.ViewManager.open('ItemDetailedWin', 0, Number(item), 1);
  return true;
}

/** Opens the card of the player whose name is a link. */
export function openPlayer(id: string | number): void {
  if (isId(String(id))) GG.ViewManager.open('PlayerDetailsPanel', Number(id));
}
