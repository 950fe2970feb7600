/*
 * Moves plain objects and one with a setter by tweens, while the shared clock is advanced by hand.
 * Values are read between the advances, so each test fixes what must hold at a given millisecond.
 * Several also check that finished or removed tweens leave nothing waiting on the clock.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from './clock';
import { Ease, Tween } from './tween';

// Every test uses the same clock; without this, time and callbacks of one would reach into the
// next.
beforeEach(() => clock.reset());

/**
 * Records each value that its setter receives, so tests see the steps on the way and not just the
 * last value.
 */
class Gauge {
  shown: number[] = [];
  private _value = 0;
  get value(): number {
    return this._value;
  }
  set value(next: number) {
    this._value = next;
    this.shown.push(next);
  }
  rise(): void {
    Tween.get(this).to({ value: 10 }, 100);
  }
}

test('a chain glides, waits, calls and ends exactly, whatever the length of the frames', () => {
  // A frame of 7 does not meet the joints of the chain at 200 and 300, and one of 100 covers half
  // the first move at once.
  for (const frame of [1000 / 60, 7, 100]) {
    const card = { x: 0, alpha: 1 };
    const calls: unknown[] = [];
    Tween.get(card)
      .to({ x: 100 }, 200)
      .wait(100)
      .call(
        function (this: unknown, word: string) {
          calls.push(this, word, card.x);
        },
        card,
        'there',
      )
      .to({ x: 50, alpha: 0 }, 100);
    clock.advance(100, frame);
    expect(card.x).toBeCloseTo(50);
    // Stops at 299, one millisecond before the wait is over; the next advance crosses 300.
    clock.advance(199, frame);
    expect(calls).toEqual([]);
    clock.advance(2, frame);
    expect(calls).toEqual([card, 'there', 100]);
    clock.advance(99, frame);
    expect(card).toEqual({ x: 50, alpha: 0 });
    expect(clock.countWaiting()).toBe(0);
  }
});

test('several tweens move one object at once, through its setters, and are removed together without their calls', () => {
  const gauge = new Gauge();
  let isDone = false;
  gauge.rise();
  Tween.get(gauge)
    .wait(50)
    .call(() => (isDone = true));
  clock.advance(40, 20);
  expect(gauge.shown).toEqual([2, 4]);
  // Comes at 40, before the call that is due at 50.
  Tween.removeTweens(gauge);
  clock.advance(200);
  expect([gauge.value, isDone, clock.countWaiting()]).toEqual([4, false, 0]);
});

test('what a timer begins in the middle of a frame does not run backwards in it', () => {
  let time = 100;
  clock.useSource(() => time);
  const gauge = new Gauge();
  const timer = () => {
    // Real time moves on within the frame: the clock's now reads 105 while the frame still counts
    // as 100.
    time += 5;
    gauge.rise();
    clock.removeFrame(timer);
  };
  clock.addFrame(timer);
  Tween.get({}).wait(500);
  clock.tick(100);
  clock.tick(155);
  // Begun at 105, the move is at 0 in the first frame instead of behind its start, and half done
  // at 155.
  expect(gauge.shown).toEqual([0, 5]);
  clock.useSource(undefined);
});

test('a loop begins each round where the first one began and skips rounds that a hidden page missed', () => {
  const lamp = { alpha: 1 };
  let rounds = 0;
  Tween.get(lamp, { loop: true })
    .to({ alpha: 0 }, 100)
    .call(() => rounds++);
  clock.advance(150, 50);
  // At 150 the second round is half way, having begun again from 1.
  expect([lamp.alpha, rounds]).toEqual([0.5, 1]);
  clock.tick(1_000_025);
  // The time is 25 into a round of 100, so a quarter of the way from 1 to 0 is done. Thousands of
  // rounds lie between, but their calls must not all be made up for.
  expect(lamp.alpha).toBeCloseTo(0.75);
  expect(rounds).toBeLessThan(5);
  Tween.removeTweens(lamp);
});

test('callbacks may remove tweens and begin new ones', () => {
  const ball = { x: 0, y: 0 };
  const fall = () => {
    // Also removes the chain that is making this call, so its move to 5 never begins.
    Tween.removeTweens(ball);
    Tween.get(ball).to({ y: 10 }, 100);
  };
  Tween.get(ball).wait(10).call(fall).to({ x: 5 }, 100);
  Tween.get(ball).to({ x: 100 }, 1000);
  clock.advance(200, 10);
  expect(ball.y).toBe(10);
  // The slow tween had only about 10 of its 1000 milliseconds, which makes x about 1.
  expect(ball.x).toBeLessThan(3);
});

test('every easing runs from 0 to 1', () => {
  for (const [name, ease] of Object.entries(Ease)) {
    expect(ease(0), name).toBeCloseTo(0);
    expect(ease(1), name).toBeCloseTo(1);
    if (name.endsWith('InOut')) expect(ease(0.5), name).toBeCloseTo(0.5);
  }
  // It overshoots on purpose: about 1.1 at this point, before it settles at 1.
  expect(Ease.backOut(0.6)).toBeGreaterThan(1);
  expect(Ease.circOut(0.5)).toBeCloseTo(Math.sqrt(0.75));
});
