/*
 * Gathers the pages of five growth systems as tabs of one full window, and gives the tutorial the
 * tabs it can point to.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import { NewZhenFaMainPanel } from '../../formation/ui/NewZhenFaMainPanel';
import { RoleGodSoldierPanel } from '../../god_soldier/ui/RoleGodSoldierPanel';
import { GuardUpLevel } from '../../guard/ui/GuardUpLevel';
import { ghMainPlane } from '../../halo/ui/ghMainPlane';
import { RideUpLevel } from '../../ride/ui/RideUpLevel';

/** Everything that grows with the player in stages. */
export class RideMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_9;
  /**
   * The order matters beyond the display: GetGuideTarget finds tabs by position, so moving a page
   * here also moves the target of its number.
   */
  static GET_TAB_DATAS = () => tabsOf(RideUpLevel, ghMainPlane, GuardUpLevel, RoleGodSoldierPanel, NewZhenFaMainPanel);

  override OnClose(): void {
    classNamed('MainBottomPanel').CloseNav(this);
  }

  /** Targets of the tutorial: the tabs after the first. */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { tabBar } = this.commonWindowBg;
    // Brings the tab bar up to date first, since its elements are looked up right afterwards.
    tabBar.validateNow();
    // Key and position are the same number; position 0, the first tab, is left out.
    return Object.fromEntries([1, 2, 3, 4].map((page) => [page, tabBar.getElementAt(page)]));
  }
}
