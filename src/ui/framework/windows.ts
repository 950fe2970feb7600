import type { BaseEuiView, WindowClass } from './BaseEuiView';
import type { PanelClass } from './BaseView';

/**
 * Each feature lists its windows in its file `windows.ts`. The names there are those by which they are opened. A new
 * feature adds its file here.
 */
type WindowClasses = typeof import('../../activity/windows') &
  typeof import('../../actor/windows') &
  typeof import('../../boss/windows') &
  typeof import('../../events/windows') &
  typeof import('../../fb/windows') &
  typeof import('../../fight/windows') &
  typeof import('../../general/windows') &
  typeof import('../../general_gear/windows') &
  typeof import('../../general_growth/windows') &
  typeof import('../../guild/windows') &
  typeof import('../../hud/windows') &
  typeof import('../../items/windows') &
  typeof import('../../pvp/windows') &
  typeof import('../../recharge/windows') &
  typeof import('../../role_growth/windows') &
  typeof import('../../scene/windows') &
  typeof import('../../shop/windows') &
  typeof import('../../social/windows') &
  typeof import('../windows');

/** The pages to which others lead, or which they show, stand in `pages.ts` beside it. */
type PageClasses = typeof import('../../activity/pages') &
  typeof import('../../actor/pages') &
  typeof import('../../boss/pages') &
  typeof import('../../events/pages') &
  typeof import('../../fb/pages') &
  typeof import('../../general/pages') &
  typeof import('../../general_gear/pages') &
  typeof import('../../general_growth/pages') &
  typeof import('../../guild/pages') &
  typeof import('../../items/pages') &
  typeof import('../../pvp/pages') &
  typeof import('../../recharge/pages') &
  typeof import('../../role_growth/pages') &
  typeof import('../../shop/pages') &
  typeof import('../../social/pages');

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
