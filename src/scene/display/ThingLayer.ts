import { Container } from '../../engine/display/Container';
import type { SCEntityDamage } from '../../fight/engine/SCEntityDamage';
import type { HurtNumbers } from '../fight';
import type { ThingViewBase } from '../things/ThingViewBase';
import { createDisplay } from './createDisplay';
import type { ThingDisplay } from './ThingDisplay';

/** Everything that stands on one map, from back to front, and over it the numbers of those who are hurt. */
export class ThingLayer extends Container {
  private readonly _things = this.addChild(new Container());
  private readonly _texts = this.addChild(new Container());
  private readonly _displays = new Map<ThingViewBase, ThingDisplay>();
  /** Whoever is missing here is drawn before all others. */
  private readonly _places = new Map<unknown, number>();

  constructor(
    private readonly _numbers: HurtNumbers,
    /** Who is not to be seen, though he is there. */
    private readonly _isHidden: (thing: ThingViewBase) => boolean = () => false,
  ) {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  /** Once a frame, after the battle has moved. */
  update(): void {
    this._displays.forEach(this._updateOne);
  }

  add(thing: ThingViewBase): void {
    const display = createDisplay(thing);
    this._displays.set(thing, display);
    const parent = thing.parent && this._displays.get(thing.parent);
    if (parent) parent.addFollower(display);
    else this._things.addChild(display);
    this._updateOne(display);
  }

  remove(thing: ThingViewBase): void {
    this._displays.get(thing)?.dispose();
    this._displays.delete(thing);
  }

  /** Things from the back to the front; the others are not seen. */
  sort(things: readonly ThingViewBase[]): void {
    this._places.clear();
    for (let index = 0; index < things.length; index++) this._places.set(this._displays.get(things[index]), index);
    this._things.sortChildren(this._compare);
  }

  /** The thing leaves by an animation of its own. */
  playExit(thing: ThingViewBase, onEnd: () => void): void {
    const display = this._displays.get(thing);
    if (display) display.playExit(onEnd);
    else onEnd();
  }

  showHurt(thing: ThingViewBase, damage: SCEntityDamage): void {
    this._numbers.HurtEffect(damage, this._texts, thing);
  }

  showProtect(thing: ThingViewBase): void {
    this._numbers.ProtectEffect(this._texts, thing);
  }

  setCloseUp(isOn: boolean): void {
    for (const display of this._displays.values()) display.setCloseUp(isOn);
  }

  private readonly _updateOne = (display: ThingDisplay): void => display.update(this._isHidden(display.thing));

  private readonly _compare = (one: unknown, other: unknown): number =>
    (this._places.get(one) ?? Infinity) - (this._places.get(other) ?? Infinity) || 0;
}
