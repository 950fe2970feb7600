import { LocationProperty } from '../../../core/host/LocationProperty';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skinned } from '../../../engine/ui/skin';
import type { PanelClass } from '../../../ui/framework/BaseView';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import type { PageName } from '../../../ui/framework/windows';

/**
 * The pages in order, whose position callers may give. A page that is hidden at times has a `static IsShowTar():
 * boolean`.
 */
const paidPages = [
  'MonthSignPanel',
  'FuliNewMonthlyCardPanel',
  'FuliLifelongCardPanel',
  'LifetimeCardPanel',
  'FuliLifeLongMainPanel',
  'MoonFundPanel',
] as const;
const freePages = ['FuliJoinGroupPanel', 'FuliActivationCodePanel', 'AntiFraudPanel'] as const;

function tabOf<Page extends PageName>(name: Page, isAllowed: boolean) {
  const page: PanelClass & { IsShowTar?(): boolean } = classNamed<PageName>(name);
  return CreateTabViewData(name, undefined, !isAllowed || page.IsShowTar?.() === false);
}

/** The welfare pages, without those about money where nothing may be sold. */
export class FuliWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => [
    ...paidPages.map((page) => tabOf(page, !LocationProperty.UnRecharge())),
    ...freePages.map((page) => tabOf(page, true)),
  ];

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { tabBar } = this.commonWindowBg;
    tabBar.validateNow();
    return { 1: tabBar.children.filter(({ visible }) => visible)[2] };
  }
}
