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
