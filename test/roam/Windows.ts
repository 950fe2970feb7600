import { GG } from '../../src/core/registry/GG';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';
import { BaseView } from '../../src/ui/framework/BaseView';
import { LayerManager } from '../../src/ui/framework/LayerManager';
import { panelNameOf } from '../../src/ui/framework/windowClasses';
import type { WindowName } from '../../src/ui/framework/windows';

/** Follows which windows taps open and close. */
export class Windows {
  /** Windows and pages that were seen. */
  readonly reached = new Set<string>();
  private readonly _closed = new Set<string>();
  /** What greets a player is not part of it. */
  private readonly _main: ReadonlySet<string> = new Set(GG.ViewManager.openNames().filter((name) => !isCovering(name)));
  /** Windows over the main screen, and for how many turns they have been there. */
  private _open = new Map<string, number>();

  isOfMainScreen(name: string): boolean {
    return this._main.has(name);
  }

  /** Whether nothing but the main screen is there, as it was at first. */
  get isMainScreen(): boolean {
    return GG.ViewManager.openNames().every((name) => this._main.has(name));
  }

  /** To be told after each turn what is on the screen now. */
  update(objects: Iterable<DisplayObject>): void {
    for (const object of objects) if (object instanceof BaseView) this.reached.add(panelNameOf(object));
    const before = this._open;
    this._open = new Map(this._listCovering().map((name) => [name, (before.get(name) ?? 0) + 1]));
    // A window that gave way to another one may have no way out of its own.
    const isReplaced = [...this._open.keys()].some((name) => !before.has(name));
    if (!isReplaced) for (const name of before.keys()) if (!this._open.has(name)) this._closed.add(name);
  }

  /** The topmost window that has been there so long and that no tap has ever closed. */
  findHeld(turns: number): WindowName | undefined {
    return [...this._open].findLast(([name, age]) => age >= turns && !this._closed.has(name))?.[0] as WindowName;
  }

  private _listCovering(): string[] {
    return GG.ViewManager.openNames().filter((name) => !this._main.has(name) && isCovering(name));
  }
}

function isCovering(name: string): boolean {
  const { UI_Main, UI_FullScreen_Popup, UI_Popup } = LayerManager;
  const layer = GG.ViewManager.getView(name as WindowName)?.parent;
  return [UI_Main, UI_FullScreen_Popup, UI_Popup].some((covering) => covering === layer);
}
