import { MessageDef } from '../../../core/events/MessageDef';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { CropsPanel } from './CropsPanel';

/** The window of the event in which guilds rob each other's grain. */
export class CropsMainPanel extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(CropsPanel);

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
