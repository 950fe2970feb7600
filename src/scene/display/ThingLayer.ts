import type { SCEntityDamage } from '../../battle/hits/SCEntityDamage';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { SceneEffect } from '../numbers/SceneEffect';
import { createDisplay } from './createDisplay';
import { giveElbowRoom } from './elbowRoom';
import type { ThingDisplay } from './ThingDisplay';

const byDepth = (one: DisplayObject, other: DisplayObject): number =>
  (one as ThingDisplay).depth - (other as ThingDisplay).depth;

/** Everything that stands on one map, from back to front, and over it the numbers of those who are hurt. */
export class ThingLayer extends Container {
  private readonly _things = this.addChild(new Container());
  private readonly _texts = this.addChild(new Container());
  private readonly _displays = new Map<ThingViewBase, ThingDisplay>();
  private readonly _numbers = new SceneEffect();
  /** Somebody came since the last order. */
  private _hasNew = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** Once a frame, after the battle has moved. */
  update(): void {
    if (this._hasNew) this.thingsSorted();
    this._displays.forEach(this._updateOne);
  }

  thingAdded(thing: ThingViewBase): void {
    const display = createDisplay(thing);
    this._displays.set(thing, display);
    const parent = thing.parent && this._displays.get(thing.parent);
    if (parent) parent.addFollower(display);
    else {
      this._things.addChild(display);
      this._hasNew = true;
    }
    this._updateOne(display);
  }

  thingRemoved(thing: ThingViewBase): void {
    this._displays.get(thing)?.dispose();
    this._displays.delete(thing);
  }

  thingCorrected(thing: ThingViewBase, dx: number, dy: number): void {
    this._displays.get(thing)?.stayBehind(dx, dy);
  }

  /** Sorts the displays by depth, now and then. */
  thingsSorted(): void {
    this._hasNew = false;
    giveElbowRoom(this._displays);
    this._things.sortChildren(byDepth);
  }

  /** The thing leaves by an animation of its own. */
  playExit(thing: ThingViewBase, onEnd: () => void): void {
    const display = this._displays.get(thing);
    if (display) display.playExit(onEnd);
    else onEnd();
  }

  showHurt(thing: ThingViewBase, damage: SCEntityDamage): void {
    this._numbers.HurtEffect(damage, this._texts, thing, this._displays.get(thing)?.beside);
  }

  showProtect(thing: ThingViewBase): void {
    this._numbers.ProtectEffect(this._texts, thing, this._displays.get(thing)?.beside);
  }

  setCloseUp(isOn: boolean): void {
    for (const display of this._displays.values()) display.setCloseUp(isOn);
  }

  /** Hook: who is not to be seen, though he is there. */
  isHidden(_thing: ThingViewBase): boolean {
    return false;
  }

  private readonly _updateOne = (display: ThingDisplay): void => display.update(this.isHidden(display.thing));
}
