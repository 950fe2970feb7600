import { DisplayObjectUtil } from '../../core/display/DisplayObjectUtil';
import type { Armature } from '../../engine/armature/Armature';
import { Container } from '../../engine/display/Container';
import { DragonBoneFactory } from '../DragonBoneFactory';
import { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingViewBase } from '../things/ThingViewBase';

const FADED = 0.5;

/** Draws one thing of a map the way that it is now. */
export class ThingDisplay extends Container {
  private _body: Armature | undefined;
  private _version = -1;

  constructor(readonly thing: ThingViewBase) {
    super();
  }

  update(isHidden: boolean): void {
    const { thing } = this;
    this.visible = thing.visible && !isHidden;
    if (!this.visible) return;
    this.x = thing.x;
    this.y = thing.y;
    this.alpha = thing.alpha * (thing.isFaded ? FADED : 1);
    if (!(thing instanceof FightAvatarViewBase)) return;
    if (thing.avatarVersion !== this._version) this._build(thing);
    const body = this._body;
    if (!body) return;
    const size = thing.scaleAvatar * thing.getScaleRelative();
    body.display.scaleX = thing.isRight ? size : -size;
    body.display.scaleY = size;
    body.display.visible = !thing.isBodyHidden;
    body.pose(thing.player.motion, thing.player.time);
  }

  /** Leaves by an animation of its own. */
  playExit(onEnd: () => void): void {
    onEnd();
  }

  setCloseUp(isOn: boolean): void {
    if (isOn) DisplayObjectUtil.fightCloseUp(this);
    else this.filters = null;
  }

  dispose(): void {
    this._body?.dispose();
    this.removeFromParent();
  }

  private _build(thing: FightAvatarViewBase): void {
    this._version = thing.avatarVersion;
    this._body?.dispose();
    const { res = '', viewName = '' } = thing.fightActionInfo ?? {};
    this._body = DragonBoneFactory.ins().has(res)?.buildArmature(viewName) ?? undefined;
    if (this._body) this.addChild(this._body.display);
  }
}
