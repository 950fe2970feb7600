import type { Container } from './display/Container';
import type { DisplayObject } from './display/DisplayObject';
import { Stage } from './display/Stage';
import { TouchInput } from './input/touch';
import { clock } from './time/clock';
import { Component } from './ui/Component';
import { validator } from './ui/validator';

/** What takes no taps itself, such as a text or a disabled button, leaves them to what holds it. */
function takerOf(target: Container): Container {
  const takesNone = !target.touchEnabled || (target instanceof Component && !target.enabled);
  return takesNone && target.parent ? takerOf(target.parent) : target;
}

/** What an object is, and in what it lies. */
function placeOf(object: DisplayObject | null): string {
  const names: string[] = [];
  for (let at = object; at; at = at.parent) names.unshift(at.name || at.constructor.name);
  return names.join(' > ') || 'nothing';
}

const middleOf = (target: Component) => target.localToGlobal(target.width / 2, target.height / 2);

/** A stage for tests, with a finger. */
export class TestStage {
  readonly stage = new Stage();
  readonly touches = new TouchInput(this.stage);
  /** Milliseconds of a frame. With 20, long journeys need half as many: `pass()` goes in steps of 20. */
  frame = 1000 / 60;

  constructor() {
    clock.reset();
  }

  /** Puts the component on the stage and lays it out. */
  show<T extends Component>(component: T): T {
    this.stage.addChild(component);
    validator.validate();
    return component;
  }

  /** Lets time pass, with layout after every frame. */
  pass(milliseconds: number): void {
    for (let rest = milliseconds; rest > 0; rest -= 20) {
      clock.advance(Math.min(20, rest), this.frame);
      validator.validate();
    }
  }

  /** Whether a tap may still be meant for what was there before. */
  isTooSoon(target: Component): boolean {
    const { x, y } = middleOf(target);
    return this.touches.isTooSoon(x, y);
  }

  /** Taps a place at once, whatever is there. */
  touch(x: number, y: number): void {
    this.touches.begin(x, y);
    this.touches.end(x, y);
  }

  /**
   * Taps the middle of a component, through the same code as a real finger, once it takes taps again. Fails if
   * something else takes the tap. Further ones follow at once, as in a double tap, whatever is there by then.
   */
  tap(target: Component, times = 1): void {
    while (this.isTooSoon(target)) this.pass(20);
    const { x, y } = middleOf(target);
    const taker = this.stage.hitTest(x, y);
    if (!takerOf(target).contains(taker)) {
      throw new Error(`A tap on ${placeOf(target)} at ${Math.round(x)}, ${Math.round(y)} hits ${placeOf(taker)}.`);
    }
    for (let time = 0; time < times; time++) {
      this.touch(x, y);
      validator.validate();
    }
  }

  /** Drags from the middle of a component, in steps of 20 ms, and lifts the finger at once or after a rest. */
  drag(target: Component, byX: number, byY: number, steps = 5, rest = 200): void {
    const { x, y } = middleOf(target);
    this.touches.begin(x, y);
    for (let step = 1; step <= steps; step++) {
      this.pass(20);
      this.touches.move(x + (byX * step) / steps, y + (byY * step) / steps);
    }
    this.pass(rest);
    this.touches.end(x + byX, y + byY);
    validator.validate();
  }
}
