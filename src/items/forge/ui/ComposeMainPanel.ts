/*
 * Frames composing as a full view with a single tab and sends a message when it closes, so that
 * others can react without knowing the view. The tab has the same `OPENID` as the view around it.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { ForgeComposeItemNewPanel } from './ForgeComposeItemNewPanel';

/** Makes things of other things. */
export class ComposeMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1003;
  static GET_TAB_DATAS = () => tabsOf(ForgeComposeItemNewPanel);

  override OnClose(): void {
    GG.MessageCenter.dispatch(MessageDef.HECHENGCLOSE);
  }
}
