import type { PanelClass } from './BaseView';
import { type AnyClass, classOf, type PanelRef } from './windowClasses';

/** The place of a page among a panel's tabs, or of the tab inside which it lies. -1 where there is none. */
export function tabIndexOf(panel: PanelRef, page: PanelRef): number {
  const wanted = classOf(page);
  return wanted ? findTab(classOf(panel), wanted) : -1;
}

function findTab(panel: AnyClass | undefined, page: AnyClass): number {
  const tabs = (panel as PanelClass | undefined)?.GET_TAB_DATAS?.() ?? [];
  const own = tabs.findIndex(({ cls }) => cls === page);
  return own < 0 ? tabs.findIndex(({ cls }) => cls && findTab(cls, page) >= 0) : own;
}

/** Answers which tab of a window has to be chosen for a page to be seen. */
export class UIViewFactory {
  /** A number answers itself. Pages that lie elsewhere, like no page at all, lead to the first tab; -1 for an unknown name. */
  static getIndex(window: PanelRef, tab: PanelRef | number | undefined): number {
    if (typeof tab === 'number') return tab;
    if (!tab) return 0;
    return classOf(tab) ? Math.max(0, tabIndexOf(window, tab)) : -1;
  }
}
