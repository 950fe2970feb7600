import type { BaseEuiView, WindowClass } from './BaseEuiView';

type ClassesIn<File> = {
  // biome-ignore lint/suspicious/noExplicitAny: classes with any constructor
  [Name in keyof File]: File[Name] extends abstract new (...args: any[]) => infer Window ? Window : never;
};

/** Every window by its name. Each feature lists its own in its file `windows.ts`. */
export interface Windows
  extends ClassesIn<typeof import('../../activity/windows')>,
    ClassesIn<typeof import('../../actor/windows')>,
    ClassesIn<typeof import('../../boss/windows')>,
    ClassesIn<typeof import('../../events/windows')>,
    ClassesIn<typeof import('../../fb/windows')>,
    ClassesIn<typeof import('../../fight/windows')>,
    ClassesIn<typeof import('../../general/windows')>,
    ClassesIn<typeof import('../../general_gear/windows')>,
    ClassesIn<typeof import('../../general_growth/windows')>,
    ClassesIn<typeof import('../../guild/windows')>,
    ClassesIn<typeof import('../../hud/windows')>,
    ClassesIn<typeof import('../../items/windows')>,
    ClassesIn<typeof import('../../pvp/windows')>,
    ClassesIn<typeof import('../../recharge/windows')>,
    ClassesIn<typeof import('../../role_growth/windows')>,
    ClassesIn<typeof import('../../scene/windows')>,
    ClassesIn<typeof import('../../shop/windows')>,
    ClassesIn<typeof import('../../social/windows')>,
    ClassesIn<typeof import('../windows')> {}

export type WindowName = keyof Windows;

/** A window by its registered name; from windows themselves also by class or object. */
export type WindowRef = WindowName | WindowClass | BaseEuiView;

/** The type of the window. Of a name that is known at run time only, what all windows have in common. */
export type WindowOf<Ref> = WindowName extends Ref
  ? BaseEuiView
  : Ref extends WindowName
    ? Windows[Ref]
    : Ref extends new () => infer Window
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
