/*
 * Puts VipPanel as a tab into a full window. UpdateContent passes the refresh on to the page now
 * shown, and does nothing if that page is missing or is not a VipPanel.
 */
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { VipPanel } from './VipPanel';

const VipMainSkin = skin('VipMainSkin', {}, commonWindowBg('commonWindowBg'));

/** What the VIP levels bring, for those who come from another window. */
export class VipMainPanel extends skinned(FullView, VipMainSkin) {
  static GET_TAB_DATAS = () => tabsOf(VipPanel);

  UpdateContent(): void {
    const page = this.commonWindowBg.GetCurViewStackElement();
    if (page instanceof VipPanel) page.UpdateContent();
  }
}
