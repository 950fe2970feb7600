/*
 * Plays the effect that accompanies a figure, choosing the action by the same kind of key. The
 * constructor takes a view from the factory, and destory returns it. If there was no view to take,
 * the container stays empty and play does nothing.
 */
import type { FightActionInfo } from '../../battle/actions/FightActionInfo';
import type { FightInfo } from '../../battle/actions/FightInfo';
import type { ArmatureDisplay } from '../../engine/armature/Armature';
import { Container } from '../../engine/display/Container';
import { DragonBoneFactory } from './DragonBoneFactory';
import type { FollowView } from './FollowEffects';

/** An effect in a window that goes with what a figure does. Its animation came with the figure's. */
export class AvatarEftView extends Container implements FollowView {
  private readonly _view: ArmatureDisplay | undefined;
  private _key = '';

  constructor(private readonly _actionSet: FightInfo) {
    super();
    this._view = DragonBoneFactory.ins().createView(_actionSet.res, _actionSet.viewName);
    if (this._view) this.addChild(this._view);
  }

  getActionId(): string {
    return this._actionSet.id;
  }

  play(key: string): void {
    const action = this._actionSet.actions.get(key);
    // Asking again for the running key does not restart it, and an unknown key leaves the current
    // action going.
    if (!action || !this._view || key === this._key) return;
    this._key = key;
    playAction(this._view, action);
  }

  destory(): void {
    this.removeFromParent();
    DragonBoneFactory.ins().releaseView(this._view);
  }
}

/**
 * Also used by AvatarBody. Scale and speed are set on every call, so those of the previous action
 * do not carry over.
 */
export function playAction(view: ArmatureDisplay, action: FightActionInfo): void {
  view.scaleX = view.scaleY = action.scale;
  view.animation.timeScale = action.timeScale;
  view.animation.play(action.actionKey, action.rounds);
}
