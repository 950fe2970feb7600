import type { BaseView, PanelClass } from './BaseView';
import { classNameOf } from './classNames';
import { findWindow } from './windowClasses';

/** One tab: the class of its page, how the tab looks, and what the page is handed. */
export interface TabViewData {
  cls: PanelClass | undefined;
  className: string;
  name: string;
  icon: string;
  openid: number;
  notShow: boolean;
  title: string;
  tag: number;
  __tabViewKey: string;
  /** Names of the extra properties that the page gets and loses again. */
  __args__?: string[];
  /** The page, once it was chosen for the first time. */
  obj?: BaseView;
  /** Container member that is to refer to the page. */
  id?: string;
  [extra: string]: unknown;
}

/** Describes the tab of a panel, given by its class. The extra properties are set on its page. */
export function CreateTabViewData(
  page: PanelClass | string,
  extra?: Record<string, unknown> & { windowTitle?: string },
  notShow = false,
): TabViewData {
  if (typeof page === 'string') console.error('TabView.CreateTabViewData param cls is string!');
  const cls = typeof page === 'string' ? findWindow(page) : page;
  const key = classNameOf(page);
  const data: TabViewData = {
    cls,
    className: key,
    name: extra?.windowTitle || cls?.NAME || '',
    icon: cls?.ICON || '',
    openid: cls?.OPENID || 0,
    notShow,
    title: cls?.TITLE || '',
    tag: cls?.TAG || 0,
    __tabViewKey: key,
  };
  if (extra) {
    Object.assign(data, extra);
    data.__args__ = Object.keys(extra).filter((name) => name !== 'skinName');
  }
  return data;
}

/** The tabs of pages that need nothing but their classes. */
export function tabsOf(...pages: PanelClass[]): TabViewData[] {
  return pages.map((page) => CreateTabViewData(page));
}
