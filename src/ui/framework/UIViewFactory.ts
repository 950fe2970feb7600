import type { PanelClass } from './BaseView';
import { type AnyClass, classNameOf } from './classNames';
import { findWindow, hasWindow, registerWindowClass } from './windowClasses';
import { windowNames } from './windowNames';

interface TabRecord {
  /** The window or page whose tab the class is. */
  base: string | undefined;
  key: string;
  deblock: number;
  /** Place among the tabs of `base`. */
  index?: number;
}

/** Knows which tab of which window a page is. */
export class UIViewFactory {
  static readonly UI_TABS = new Map<string, TabRecord>();
  /** By window and page: a page can be a tab of several windows. */
  private static readonly _places = new Map<string, number>();

  /** Takes in every window that is built, with its tabs. */
  static init(): void {
    for (const name of windowNames) if (hasWindow(name)) UIViewFactory.register(findWindow(name)!);
  }

  static register(cls: PanelClass, parent?: PanelClass): void {
    const key = classNameOf(cls);
    UIViewFactory.UI_TABS.set(key, { base: parent && classNameOf(parent), key, deblock: cls.OPENID });
    registerWindowClass(key, cls);
    cls.GET_TAB_DATAS?.()?.forEach((tab, index) => {
      if (!tab.cls) return;
      UIViewFactory.register(tab.cls, cls);
      UIViewFactory.UI_TABS.get(classNameOf(tab.cls))!.index = index;
      UIViewFactory._places.set(`${key}.${classNameOf(tab.cls)}`, index);
    });
  }

  /**
   * Index of the tab within the window; for a tab of a page, the index of that page. -1 for a class nobody
   * registered.
   */
  static getIndex(window: AnyClass | object, tab: AnyClass | string | number | undefined): number {
    if (typeof tab === 'number') return tab;
    if (!tab) return 0;
    const owner = classNameOf(window);
    const place = UIViewFactory._places.get(`${owner}.${classNameOf(tab)}`);
    if (place !== undefined) return place;
    let record = UIViewFactory.UI_TABS.get(classNameOf(tab));
    if (!record) return -1;
    while (record?.base && record.base !== owner) record = UIViewFactory.UI_TABS.get(record.base);
    return record?.base ? (record.index ?? 0) : 0;
  }
}
