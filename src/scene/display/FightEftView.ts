import type { FightInfo } from '../../battle/actions/FightInfo';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import type { Armature } from '../../engine/armature/Armature';
import { Container } from '../../engine/display/Container';
import { DragonBoneFactory } from '../animation/DragonBoneFactory';
import type { FollowView } from '../animation/FollowEffects';

/** An effect that is shown for as long as an action lasts, in the time of the map. */
export class FightEftView extends Container implements FollowView {
  private readonly _figure: Armature | undefined;
  private _size = 1;

  constructor(
    private readonly _ctl: FightCtrlInfo,
    private readonly _actionSet: FightInfo,
  ) {
    super();
    this._figure = DragonBoneFactory.ins().create(_actionSet.res, _actionSet.viewName);
    if (this._figure) this.addChild(this._figure.display);
  }

  getActionId(): string {
    return this._actionSet.id;
  }

  play(key: string): void {
    const action = this._actionSet.actions.get(key);
    if (!action || !this._figure) return;
    this._size = action.scale;
    this._figure.animation.timeScale = action.timeScale;
    this._figure.animation.play(action.actionKey, action.rounds);
  }

  update(isRight: boolean, isPaused: boolean): void {
    if (!this._figure) return;
    const isAsDrawn = this._actionSet.dirToLeft !== isRight;
    this._figure.display.scaleX = isAsDrawn ? this._size : -this._size;
    this._figure.display.scaleY = this._size;
    // The map's clock is cleared when the map is left, so it may have to be added again.
    if (isPaused) this._ctl.clock.remove(this._figure);
    else this._ctl.clock.add(this._figure);
  }

  destory(): void {
    this.removeFromParent();
    DragonBoneFactory.ins().release(this._figure);
  }
}
