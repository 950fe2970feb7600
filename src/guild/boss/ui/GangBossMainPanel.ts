import { MessageDef } from '../../../core/events/MessageDef';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GangBossPanel } from './GangBossPanel';

/** The bosses of the guild in a window of their own. */
export class GangBossMainPanel extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(GangBossPanel);

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
