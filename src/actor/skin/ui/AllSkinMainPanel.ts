/*
 * A window that adds nothing of its own to the common background and fills itself with one tab for
 * each kind of skin.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GodWeaponSkinPanel, GuardSkinPanel, HaloSkinPanel, RideSkinPanel } from './skinPanels';

const AllSkinMainPanelSkin = skin('AllSkinMainPanelSkin', {}, commonWindowBg('commonWindowBg'));

/** The skins of everything that the player shows on and around himself. */
export class AllSkinMainPanel extends skinned(FullView, AllSkinMainPanelSkin) {
  static override OPENID = DeblockingType.TYPE_9;
  /**
   * The order here is handed on as the order of the tabs. The last page is given by name, so this
   * module does not import it.
   */
  static GET_TAB_DATAS = () =>
    tabsOf(RideSkinPanel, HaloSkinPanel, GuardSkinPanel, GodWeaponSkinPanel, 'NewZhenFaSkinPanel');
}
