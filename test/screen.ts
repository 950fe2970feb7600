import { GG } from '../src/core/registry/GG';
import type { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import type { BaseView } from '../src/ui/framework/BaseView';
import { type AnyClass, classNameOf } from '../src/ui/framework/classNames';
import type { WindowName, WindowOf } from '../src/ui/framework/windows';
import { textsIn } from './texts';

type Panel = BaseView & Partial<Pick<BaseEuiView, 'commonWindowBg' | 'commonDialog' | 'GetCurViewStackElement'>>;

/** The page that a window shows, the page within that one, and so on. */
function pagesOf(panel: Panel): BaseView[] {
  const page = (panel.commonWindowBg ?? panel.commonDialog ?? panel).GetCurViewStackElement?.();
  return page ? [page, ...pagesOf(page)] : [];
}

/** By name, since each client of a test with several has classes of its own. */
function isA(object: object | null, cls: AnyClass): boolean {
  return !!object && (classNameOf(object) === cls.name || isA(Object.getPrototypeOf(object), cls));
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
    const windows = GG.ViewManager.openNames().map((name) => GG.ViewManager.getView(name as WindowName)!);
    const pages = windows.flatMap(pagesOf);
    const page = pages.findLast((one) => isA(one, cls));
    if (!page) throw new Error(`${cls.name} is not shown, but ${pages.map(classNameOf).join(', ')}.`);
    return page as InstanceType<Class>;
  },

  /** The toasts that are still to be read. */
  toasts: (): string[] => textsIn(screen.view('TipsView')),
};
