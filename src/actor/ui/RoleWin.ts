import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { skin, skinned } from '../../engine/ui/skin';
import type { BaseView } from '../../ui/framework/BaseView';
import { commonWindowBg } from '../../ui/framework/CommonWindowBg';
import { FullView } from '../../ui/framework/FullView';
import { tabsOf } from '../../ui/framework/TabViewData';
import { classNamed } from '../../ui/framework/windowClasses';
import { RoleInfoPanel } from './RoleInfoPanel';
import { RoleSkillPanel } from './RoleSkillPanel';

export enum RoleTapType {
  Role = 0,
  Skill = 1,
}
const forgeTab = 2;

const ForgeSkin = skin('ForgeSkin', {}, commonWindowBg('commonWindowBg'));

/** The player's character: what it wears, what it can do, and how its equipment is forged. */
export class RoleWin extends skinned(FullView, ForgeSkin) {
  static GET_TAB_DATAS = () => tabsOf(RoleInfoPanel, RoleSkillPanel, 'ForgeMainPanel');

  /** Once: the window keeps its pages. */
  protected override initUI(): void {
    this.commonWindowBg.SetTabView(RoleWin.GET_TAB_DATAS());
  }

  override OnOpen(tab: number = RoleTapType.Role): void {
    this.commonWindowBg.OnAdded(this, this.OnOpenIndex(tab) ? tab : RoleTapType.Role);
  }

  override OnClose(): void {
    classNamed('MainBottomPanel').CloseNav(this);
  }

  /** Kept with its pages for the next opening. */
  override destoryView(): void {}

  /** Whether the tab can be opened; the player is told if not. */
  OnOpenIndex(tab: number): boolean {
    return tab !== forgeTab || Deblocking.Check(DeblockingType.TYPE_4);
  }

  OnBackClick(): number {
    return 0;
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { tabBar } = this.commonWindowBg;
    tabBar.validateNow();
    return { 1: tabBar.getElementAt(RoleTapType.Skill) };
  }

  setBgVisible(isVisible: boolean): void {
    this.commonWindowBg.setBgImgVisible(isVisible);
  }

  GetRoleInfoPanel(): BaseView | undefined {
    return this.commonWindowBg.GetViewStackElementByIndex(RoleTapType.Role);
  }
}
