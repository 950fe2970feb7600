import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import type { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import type { BaseView } from '../src/ui/framework/BaseView';
import type { AnyClass } from '../src/ui/framework/windowClasses';
import type { WindowName, WindowOf } from '../src/ui/framework/windows';
import { textsIn } from './texts';

type Tabbed = Pick<BaseEuiView, 'commonWindowBg' | 'commonDialog' | 'GetCurViewStackElement' | 'mTabView' | 'tabList'>;
type Panel = BaseView & Partial<Tabbed>;

/** A window or a page, then the page that it shows, the page within that one, and so on. */
function withPages(panel: Panel): Panel[] {
  const page = (panel.commonWindowBg ?? panel.commonDialog ?? panel).GetCurViewStackElement?.();
  return page ? [panel, ...withPages(page)] : [panel];
}

/** Of all windows that are open, the latest last. */
function panels(): Panel[] {
  return GG.ViewManager.openViews().flatMap(withPages);
}

/** By name, since each client of a test with several has classes of its own. */
function isA(object: object | null, cls: AnyClass): boolean {
  return !!object && (object.constructor.name === cls.name || isA(Object.getPrototypeOf(object), cls));
}

/** What the player has before him. Asking for a window or a page that isn't there fails. */
export const screen = {
  isOpen: (name: WindowName): boolean => GG.ViewManager.isShow(name),

  view<Name extends WindowName>(name: Name): WindowOf<Name> {
    const names = GG.ViewManager.openNames();
    if (!names.includes(name)) throw new Error(`${name} is not open, but ${names.join(', ')}.`);
    return GG.ViewManager.getView(name)!;
  },

  /** The page of this class, in whatever window it is shown. */
  page<Class extends AnyClass<BaseView>>(cls: Class): InstanceType<Class> {
    const page = panels().findLast((one) => isA(one, cls));
    const shown = panels().map((one) => one.constructor.name);
    if (!page) throw new Error(`${cls.name} is not shown, but ${shown.join(', ')}.`);
    return page as InstanceType<Class>;
  },

  /** What leads to the page of this class, wherever it is offered. */
  tabOf(cls: AnyClass<BaseView>): Component {
    for (const panel of panels().reverse()) {
      const frame = panel.commonWindowBg ?? panel.commonDialog;
      const tabs = (frame?.viewStack ?? panel.mTabView)?.childrenList ?? [];
      const at = tabs.findIndex((tab) => tab.cls?.name === cls.name);
      const tab = at < 0 ? undefined : (frame?.tabBar ?? panel.tabList)?.getElementAt(at);
      if (tab) return tab as Component;
    }
    throw new Error(`No tab leads to ${cls.name}.`);
  },

  /** The toasts that are still to be read. */
  toasts: (): string[] => textsIn(screen.view('TipsView')),
};
