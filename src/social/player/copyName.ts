import { MessageDef } from '../../core/events/MessageDef';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';

/** The last copied name, which the chat inserts once. */
export const copied = { name: '' };

/** For the cards of players: the name goes to the clipboard, and into the chat. */
export function copyName(name: string): void {
  copied.name = name;
  GG.UserTips.InfoTip(CommonUtils.CopyToClipboard(name) ? '复制成功' : '复制失败');
  GG.MessageCenter.dispatch(MessageDef.PLAYER_COPY_NAME, name);
}
