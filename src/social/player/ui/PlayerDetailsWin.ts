import { skinned } from '../../../engine/ui/skin';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { RoleDetailCom } from './RoleDetailCom';

/** The player's role at a glance. */
export class PlayerDetailsWin extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '角色详情';
  static GET_TAB_DATAS = () => tabsOf(RoleDetailCom);
}
