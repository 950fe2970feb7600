import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { RoleTitlePanel } from './RoleTitlePanel';

/** The player's titles. */
export class TitleMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1065;
  static GET_TAB_DATAS = () => tabsOf(RoleTitlePanel);

  override OnOpen(tab?: number): void {
    super.OnOpen(tab);
    this.registerTag(TagType.RoleTitle, this.commonWindowBg.GetTalRedTarget(0)!);
  }
}
