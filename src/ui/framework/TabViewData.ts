import type { BaseView, PanelClass } from './BaseView';
import { classOf } from './windowClasses';
import type { PanelName } from './windows';

/** One tab: the class of its page, how the tab looks, and what the page is handed. */
export interface TabViewData<Page = unknown> {
  /** For the type check alone, which knows by it where a page can be found. */
  readonly page?: Page;
  cls: PanelClass | undefined;
  name: string;
  icon: string;
  openid: number;
  notShow: boolean;
  title: string;
  tag: number;
  /** Names of the extra properties that the page gets and loses again. */
  __args__?: string[];
  /** The page, once it was chosen for the first time. */
  obj?: BaseView;
  /** Container member that is to refer to the page. */
  id?: string;
  [extra: string]: unknown;
}

/** Describes the tab of a panel; one of another feature is known by its name. The extra properties are set on its page. */
export function CreateTabViewData<Page extends PanelClass | PanelName>(
  page: Page,
  extra?: Record<string, unknown> & { windowTitle?: string },
  notShow = false,
): TabViewData<Page> {
  const cls = classOf(page) as PanelClass | undefined;
  const data: TabViewData<Page> = {
    cls,
    name: extra?.windowTitle || cls?.NAME || '',
    icon: cls?.ICON || '',
    openid: cls?.OPENID || 0,
    notShow,
    title: cls?.TITLE || '',
    tag: cls?.TAG || 0,
  };
  if (extra) {
    Object.assign(data, extra);
    data.__args__ = Object.keys(extra).filter((name) => name !== 'skinName');
  }
  return data;
}

/** The tabs of pages that need nothing but their classes. */
export function tabsOf<Pages extends (PanelClass | PanelName)[]>(...pages: Pages): TabViewData<Pages[number]>[] {
  return pages.map((page) => CreateTabViewData(page));
}
