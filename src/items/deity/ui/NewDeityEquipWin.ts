/*
 * Wraps the main panel in a full-screen window as its only tab, and ties the window to an
 * unlocking type.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { NewDeityEquipMainPanel } from './NewDeityEquipMainPanel';

/** The role's deity equipment. */
export class NewDeityEquipWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_32;
  /**
   * Being a function, it builds the tab data when called, not when the class is defined.
   */
  static GET_TAB_DATAS = () => tabsOf(NewDeityEquipMainPanel);
}
