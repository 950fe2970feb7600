import type { PanelClass } from './BaseView';
import type { PanelClassOf, PanelName } from './windows';

// biome-ignore lint/suspicious/noExplicitAny: classes with any constructor
export type AnyClass<T = object> = abstract new (...args: any[]) => T;

/** What is asked about windows and pages: one of them, its class or its name. */
export type PanelRef = PanelName | AnyClass | object;

const classes = new Map<string, PanelClass>();
const names = new Map<AnyClass, string>();

/** The application registers all windows and pages that have names, so that nobody below imports them. */
export function registerWindowClass(name: string, cls: PanelClass): void {
  classes.set(name, cls);
  names.set(cls, name);
}

/** The class itself, for what it can tell before it opens, or has to be told. */
export function classNamed<Name extends PanelName>(name: Name): PanelClassOf<Name> {
  return classes.get(name) as unknown as PanelClassOf<Name>;
}

export function classOf(panel: PanelRef): AnyClass | undefined {
  if (typeof panel === 'string') return classes.get(panel);
  return typeof panel === 'function' ? (panel as AnyClass) : (panel.constructor as AnyClass);
}

/** The build may shorten the names of classes: those without a registered name have one for the log only. */
export function panelNameOf(panel: object): string {
  const cls = classOf(panel)!;
  return names.get(cls) ?? cls.name;
}

export function registeredWindows(): ReadonlyMap<string, PanelClass> {
  return classes;
}

/** For tests: nothing has a name yet. */
export function forgetWindows(): void {
  classes.clear();
  names.clear();
}
