import { activityPanelNames } from '../activity/types/panels';
import { BaseEuiView } from '../ui/framework/BaseEuiView';
import { BaseView, type PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';
import { joinedPageNames, unlistedWindowNames, windowNames } from '../ui/framework/windowNames';

/** Windows lie in the folders `ui` of their features; those of battles and the game's own dialogs lie apart. */
const files = import.meta.glob(
  ['../*/**/ui/**/*.ts', '../fight/{hud,result}/**/*.ts', '../ui/tips/*.ts', '!../engine/**', '!../**/*.test.ts'],
  { eager: true },
  // No type parameter: the test runner looks for "glob(" to know that new files belong to this one.
) as Record<string, Record<string, unknown>>;

const names: ReadonlySet<string> = new Set([...windowNames, ...unlistedWindowNames]);
const pages: ReadonlySet<string> = new Set([...joinedPageNames, ...activityPanelNames]);

const isKnownByName = (exported: unknown): exported is PanelClass => {
  if (typeof exported !== 'function' || !(exported.prototype instanceof BaseView)) return false;
  return pages.has(exported.name) || (exported.prototype instanceof BaseEuiView && names.has(exported.name));
};

/**
 * Makes every window that is built known by the name of its class, so that nobody needs to import windows. So are the
 * pages that join windows of other features.
 */
export function registerWindows(): void {
  const panels = Object.values(files)
    .flatMap(Object.values<unknown>)
    .filter(isKnownByName);
  for (const panel of panels) registerWindowClass(panel.name, panel);
}
