import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { lmzbMapPanel } from './lmzbMapPanel';

/** The castle battle of the guilds. */
export class lmzbMapView extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1042;
  static GET_TAB_DATAS = () => tabsOf(lmzbMapPanel);

  override OnOpen(tab = 0): void {
    super.OnOpen(tab);
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
