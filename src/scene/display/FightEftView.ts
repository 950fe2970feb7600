import type { Armature } from '../../engine/armature/Armature';
import { Container } from '../../engine/display/Container';
import type { FightActionInfo } from '../../fight/engine/FightActionInfo';
import type { FightCtrlInfo } from '../../fight/engine/FightCtrlInfo';
import type { FightInfo } from '../../fight/engine/FightInfo';
import { DragonBoneFactory } from '../animation/DragonBoneFactory';

/** An effect that is shown for as long as an action lasts, in the time of the map. */
export class FightEftView extends Container {
  private readonly _figure: Armature | undefined;
  private _size = 1;

  constructor(
    private readonly _ctl: FightCtrlInfo,
    readonly actionSet: FightInfo,
  ) {
    super();
    this._figure = DragonBoneFactory.ins().create(actionSet.res, actionSet.viewName);
    if (this._figure) this.addChild(this._figure.display);
  }

  play(key: string): void {
    const action = this.actionSet.actions.get(key);
    if (!action || !this._figure) return;
    this._size = action.scale;
    this._figure.animation.timeScale = action.timeScale;
    this._figure.animation.play(action.actionKey, action.rounds);
  }

  update(isRight: boolean, isPaused: boolean): void {
    if (!this._figure) return;
    const isAsDrawn = this.actionSet.dirToLeft !== isRight;
    this._figure.display.scaleX = isAsDrawn ? this._size : -this._size;
    this._figure.display.scaleY = this._size;
    // Leaving a map takes everyone off its clock.
    if (isPaused) this._ctl.clock.remove(this._figure);
    else this._ctl.clock.add(this._figure);
  }

  destory(): void {
    this.removeFromParent();
    DragonBoneFactory.ins().release(this._figure);
  }
}

/** The effects that go with what someone does at the moment. */
export class FollowEffects {
  private readonly _views: FightEftView[] = [];

  constructor(
    private readonly _host: Container,
    private readonly _ctl: FightCtrlInfo,
  ) {}

  /** What is shown already goes on with another action. */
  show(action: FightActionInfo | undefined): void {
    const wanted = action?.followEfts ?? [];
    for (const view of this._views.splice(wanted.length)) view.destory();
    wanted.forEach(({ actionId, actionKey }, index) => {
      const actionSet = this._ctl.actions.getPlayerFightInfo(actionId);
      if (!actionSet) return;
      let view = this._views[index];
      if (view?.actionSet !== actionSet) {
        view?.destory();
        view = this._views[index] = this._host.addChild(new FightEftView(this._ctl, actionSet));
      }
      view.play(actionKey);
    });
  }

  update(isRight: boolean, isPaused: boolean): void {
    for (const view of this._views) view?.update(isRight, isPaused);
  }

  destory(): void {
    for (const view of this._views.splice(0)) view?.destory();
  }
}
