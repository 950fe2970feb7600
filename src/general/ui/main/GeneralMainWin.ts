/*
 * Gathers the pages about generals as tabs of one full window, and finds the tabs that the
 * tutorial needs by the name of their page. The tab data come from a function, so they are made
 * when it is called and not when the class is loaded.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skin, skinned } from '../../../engine/ui/skin';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import type { PageName } from '../../../ui/framework/windows';
import { GeneralRecommendPanel } from '../extra/GeneralRecommendPanel';
import { GeneralYokeMainPanel } from '../extra/GeneralYokeMainPanel';
import { GeneralHandbookPanel } from './GeneralHandbookPanel';
import { GeneralMainListPanel } from './GeneralMainListPanel';

const GeneralMainWinSkin = skin('GeneralMainWinSkin', {}, commonWindowBg('commonWindowBg'));

/** Everything about generals that is not about their formation. */
export class GeneralMainWin extends skinned(FullView, GeneralMainWinSkin) {
  /** In this order: the list, the handbook, recommended line-ups, the record of famous generals, the bonds. */
  static GET_TAB_DATAS = () =>
    tabsOf(GeneralMainListPanel, GeneralHandbookPanel, GeneralRecommendPanel, 'MjlMainPanel', GeneralYokeMainPanel);

  override OnClose(): void {
    // The class is looked up by its name, so no import of it is needed here.
    classNamed('MainBottomPanel').CloseNav(this);
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    // The keys are not tab positions: 1 leads to the fourth tab and 2 to the second.
    return { 1: this._tabOf('MjlMainPanel'), 2: this._tabOf('GeneralHandbookPanel') };
  }

  private _tabOf(page: PageName): DisplayObject | undefined {
    const { tabBar, viewStack } = this.commonWindowBg;
    // The bar has to be laid out before a button can be taken from it by position.
    tabBar.validateNow();
    // The position is asked for by page name, so a new order in GET_TAB_DATAS does not lead the
    // tutorial to another page.
    return tabBar.getElementAt(viewStack.FindTabIndex(page));
  }
}
