/*
 * Switches the client between stages, of which at most one is current. Leaving a stage closes all
 * windows and entering one opens its own, so the old must be left before the new is entered.
 */
import { BaseClass } from '../registry/BaseClass';
import { GG } from '../registry/GG';
import { holdLastSight } from './lastSight';

/** A stage of the client's life with windows of its own. */
export abstract class BaseScene {
  onEnter(): void {}

  onExit(): void {
    GG.ViewManager.closeAll();
  }
}

/** A new player names a role. */
export class CreateRoleScene extends BaseScene {
  override onEnter(): void {
    GG.ViewManager.open('CreateDefaultRoleView');
  }

  override onExit(): void {
    // Must come before the windows close, as it takes a picture of them.
    holdLastSight();
    super.onExit();
  }
}

/** The game itself. */
export class MainScene extends BaseScene {
  override onEnter(): void {
    for (const name of panels) GG.ViewManager.open(name);
  }
}

const panels = [
  'GameSceneView',
  'MainTopPanel',
  'MainTop2Panel',
  'MainBottomPanel',
  'MainSupensionPanel',
  'TipsView',
] as const;

export class SceneManager extends BaseClass {
  private _scene: BaseScene | undefined;

  runScene(scene: (new () => BaseScene) | null | undefined): void {
    if (!scene) {
      console.log('runScene:scene is null');
      return;
    }
    this._scene?.onExit();
    const next = new scene();
    next.onEnter();
    // Set last: during onEnter, getCurrScene still answers the previous scene.
    this._scene = next;
  }

  getCurrScene(): BaseScene | undefined {
    return this._scene;
  }

  clear(): void {
    this._scene?.onExit();
    this._scene = undefined;
  }
}
