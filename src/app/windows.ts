import { CreateDefaultRoleView } from '../actor/ui/CreateDefaultRoleView';
import type { PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';

/** Every window that is built. They are opened by these names, so nobody else needs to import them. */
const windows: Record<string, PanelClass> = { CreateDefaultRoleView };

export function registerWindows(): void {
  for (const [name, cls] of Object.entries(windows)) registerWindowClass(name, cls);
}
