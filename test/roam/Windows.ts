import { GG } from '../../src/core/registry/GG';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';
import { BaseView } from '../../src/ui/framework/BaseView';
import { LayerManager } from '../../src/ui/framework/LayerManager';
import type { WindowName } from '../../src/ui/framework/windowNames';

/** Follows which windows taps open and close. */
export class Windows {
  /** Windows and pages that were seen. */
  readonly reached = new Set<string>();
  private readonly _closed = new Set<string>();
  private readonly _main: ReadonlySet<string> = new Set(GG.ViewManager.openNames());
  private _open: readonly string[] = [];

  isOfMainScreen(name: string): boolean {
    return this._main.has(name);
  }

  /** Whether nothing but the main screen is there, as it was at first. */
  get isMainScreen(): boolean {
    return GG.ViewManager.openNames().every((name) => this._main.has(name));
  }

  /** To be told after each tap what is on the screen now. */
  update(objects: Iterable<DisplayObject>): void {
    for (const object of objects) if (object instanceof BaseView) this.reached.add(object.constructor.name);
    const now = this._listCovering();
    // A window that gave way to another one may have no way out of its own.
    const isReplaced = now.some((name) => !this._open.includes(name));
    if (!isReplaced) for (const name of this._open) if (!now.includes(name)) this._closed.add(name);
    this._open = now;
  }

  /** Closes the topmost window that no tap has ever closed, and names it. */
  closeHeld(): string | undefined {
    const held = this._open.findLast((name) => !this._closed.has(name));
    if (held) GG.ViewManager.close(held as WindowName);
    this._open = this._listCovering();
    return held;
  }

  private _listCovering(): string[] {
    const { UI_Main, UI_FullScreen_Popup, UI_Popup } = LayerManager;
    const layers = [UI_Main, UI_FullScreen_Popup, UI_Popup];
    const isCovering = (name: string) =>
      layers.some((layer) => layer === GG.ViewManager.getView(name as WindowName)?.parent);
    return GG.ViewManager.openNames().filter((name) => !this._main.has(name) && isCovering(name));
  }
}
