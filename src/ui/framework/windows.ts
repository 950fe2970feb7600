import type { BaseEuiView, WindowClass } from './BaseEuiView';
import type { PanelClass } from './BaseView';

/**
 * The windows by the names under which they are opened. Each feature lists its own in its file `windows.ts`, which is
 * found by that name:
 *
 *     export { MailWin } from './mail/ui/MailWin';
 *
 *     declare module '../ui/framework/windows' {
 *       interface WindowClasses extends Readonly<typeof import('./windows')> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface WindowClasses {}

/** The pages to which others lead, or which they show, stand in `pages.ts` beside it. */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it
export interface PageClasses {}

/** Every window by its name. */
export type Windows = { [Name in keyof WindowClasses]: InstanceType<WindowClasses[Name]> };

/** `never` adds nothing, but errors then speak of a `WindowName` and not of some hundred names. */
export type WindowName = keyof WindowClasses | never;
export type PageName = keyof PageClasses;
export type PanelName = WindowName | PageName;

/** The class of a window or page. Of a name that is known at run time only, what all of them have in common. */
export type PanelClassOf<Name extends PanelName> = WindowName extends Name
  ? PanelClass
  : PageName extends Name
    ? PanelClass
    : (WindowClasses & PageClasses)[Name];

/** A window by its registered name; from windows themselves also by class or object. */
export type WindowRef = WindowName | WindowClass | BaseEuiView;

/** The type of the window. Of a name that is known at run time only, what all windows have in common. */
export type WindowOf<Ref> = WindowName extends Ref
  ? BaseEuiView
  : Ref extends WindowName
    ? Windows[Ref]
    : Ref extends abstract new (
          ...args: never
        ) => infer Window
      ? Window
      : Ref;

/** The base class takes anything and uses nothing. */
type Declared<Args extends unknown[]> = unknown[] extends Args ? [] : Args;

type ArgsOf<Window> = Window extends { OnOpen(...args: infer Open): void; OnResume(...args: infer Resume): void }
  ? Declared<Open> extends []
    ? Declared<Resume>
    : Open
  : never;

/** What a window is opened with: the parameters of its `OnOpen`, or else of its `OnResume`. */
export type WindowArgs<Ref> = WindowName extends Ref ? unknown[] : ArgsOf<WindowOf<Ref>>;

/** The pages that a class has tabs for. */
type TabsOf<Class> = Class extends { GET_TAB_DATAS: (...args: never) => readonly { readonly page?: infer Page }[] }
  ? Page
  : never;
type ClassOf<Page> = Page extends PanelName ? PanelClassOf<Page> : Page;
/** Pages may have pages of their own. */
type PagesIn<Class> = TabsOf<Class> | TabsOf<ClassOf<TabsOf<Class>>>;

/** The name of a page on whose tab the window can be opened; nothing for another's page. */
export type PageIn<Ref, Page extends PanelName> = PageName extends Page
  ? Page
  : Ref extends WindowName
    ? [PanelClassOf<Page>] extends [ClassOf<PagesIn<WindowClasses[Ref]>>]
      ? Page
      : never
    : Page;

type TakesAnything<Args extends unknown[]> = true extends {
  [At in keyof Args]-?: unknown extends Args[At] ? true : false;
}[number]
  ? true
  : false;
type Vague = { [Name in WindowName]: TakesAnything<WindowArgs<Name>> extends true ? Name : never }[WindowName];

/** Does not compile while a window can be opened with anything, and names it: its `OnOpen` has to say what it takes. */
export type EachSaysWhatItTakes<Names extends never = Vague> = Names;
