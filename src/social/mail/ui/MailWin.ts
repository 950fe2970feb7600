/*
 * Gives the mail list a window of its own: the skin holds just the common background, and
 * `MailListPanel` comes in as the single tab.
 */
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { MailListPanel } from './MailListPanel';

const MailSkin = skin('MailSkin', {}, commonWindowBg('commonWindowBg'));

/** The mailbox alone. */
export class MailWin extends skinned(FullView, MailSkin) {
  static GET_TAB_DATAS = () => tabsOf(MailListPanel);
}
