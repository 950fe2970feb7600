import { BaseEuiView, type WindowClass } from '../ui/framework/BaseEuiView';
import { registerWindowClass } from '../ui/framework/windowClasses';
import { unlistedWindowNames, windowNames } from '../ui/framework/windowNames';

/** Windows lie in the folders `ui` of their features; those of battles and the game's own dialogs lie apart. */
const files = import.meta.glob(
  ['../*/**/ui/**/*.ts', '../fight/{hud,result}/**/*.ts', '../ui/tips/*.ts', '!../engine/**', '!../**/*.test.ts'],
  { eager: true },
  // No type parameter: the test runner looks for "glob(" to know that new files belong to this one.
) as Record<string, Record<string, unknown>>;

const names: ReadonlySet<string> = new Set([...windowNames, ...unlistedWindowNames]);

const isWindow = (exported: unknown): exported is WindowClass =>
  typeof exported === 'function' && exported.prototype instanceof BaseEuiView && names.has(exported.name);

/** Makes every window that is built known by the name of its class, so that nobody needs to import windows. */
export function registerWindows(): void {
  const windows = Object.values(files)
    .flatMap(Object.values<unknown>)
    .filter(isWindow);
  for (const window of windows) registerWindowClass(window.name, window);
}
