import { GG } from '../../core/registry/GG';
import type { PanelClass } from './BaseView';

/** Windows and their pages by name. The application registers them, so that nobody below imports a window. */
const classes = new Map<string, PanelClass>();

export function registerWindowClass(name: string, cls: PanelClass): void {
  const known = classes.get(name);
  if (known && known !== cls) console.error(`Two windows are called ${name}.`);
  classes.set(name, cls);
}

/** Tells the player who asks for a window that is not built yet. */
export function findWindow(name: string | undefined): PanelClass | undefined {
  const found = name ? classes.get(name) : undefined;
  if (name && !found) {
    console.warn(`${name} is not built yet.`);
    GG.UserTips.InfoTip('敬请期待');
  }
  return found;
}

export function hasWindow(name: string): boolean {
  return classes.has(name);
}

/** Those of the pages of other features that exist, for the tabs of a window. */
export const builtPages = (...names: readonly string[]): PanelClass[] =>
  names.flatMap((name) => classes.get(name) ?? []);

export function registeredWindows(): ReadonlyMap<string, PanelClass> {
  return classes;
}

/** For tests: no window is built yet. */
export function forgetWindows(): void {
  classes.clear();
}
