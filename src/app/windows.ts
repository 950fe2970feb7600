import type { PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';

const lists = import.meta.glob(['../*/windows.ts', '../*/pages.ts', '!./*'], {
  eager: true,
  // Without a type parameter: the test runner searches for the text "glob(" to find files that depend on the folder.
}) as Record<string, Record<string, PanelClass>>;

/** Makes all windows and pages known by the names under which their folders list them. */
export function registerWindows(): void {
  for (const list of Object.values(lists)) {
    for (const [name, panel] of Object.entries(list)) registerWindowClass(name, panel);
  }
}
