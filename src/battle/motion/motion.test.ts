/*
 * Checks how fighters and flying things move in a small battle. Hits go through `ctl.eft` and
 * flights through `ctl.emh`; the tests then let time pass with `battle.advance` and compare
 * positions. The battle and its two fighters are made anew for each test, so the expected numbers
 * start from the attacker at x 500 and the victim at x 600, both at y 32.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { EmitterInfo } from '../actions/EmitterInfo';
import { FightTriggerEvent, type TriggerEventRecord } from '../actions/FightTriggerInfo';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

let battle: TestBattle;
let attacker: FightAvatarViewBase;
let victim: FightAvatarViewBase;
const trigger = (record: TriggerEventRecord) => new FightTriggerEvent(record, 1);

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Two rows of 32 cells; the only '#' is the thirteenth cell of the second row, so the first row,
  // where both fighters begin, is free.
  battle = sampleBattle({ map: ['.'.repeat(32), `${'.'.repeat(12)}#${'.'.repeat(19)}`] });
  attacker = battle.add(general(1, 500, 32));
  victim = battle.add(monster(2, 600, 32));
});

describe('who is hit', () => {
  it('is pushed away, from where it stands when a second push comes', () => {
    const { eft } = battle.ctl;
    eft.beatBack(victim, attacker, trigger({ space: 100, time: 200 }), true);
    battle.advance(100);
    const halfway = victim.x;
    // More than half of the 100 pixels after half of the 200 ms: the push is fast at first and
    // slows down.
    expect(halfway).toBeGreaterThan(650);
    eft.beatBack(victim, attacker, trigger({ space: 100, time: 0 }), false);
    battle.advance(300);
    // The second push replaces the first: what was left of the 100 pixels to the right is dropped,
    // and the 100 to the left count from the halfway point.
    expect(victim.x).toBe(halfway - 100);
  });

  it('stops before a wall', () => {
    // Puts the victim into the row with the wall; unhindered, the push would end at 800.
    victim.updateSite(700, 96);
    battle.ctl.eft.beatBack(victim, attacker, trigger({ space: 100, time: 0 }), true);
    battle.advance(20);
    expect(victim.x).toBe(760);
  });

  // Pulls and throws aim at a point counted from the attacker: 500 + 50 = 550, or 500 + 300 = 800.
  // In the last row the victim has only 200 of those 300 pixels to go, so it needs 200 / 300 of
  // the 600 ms, which is 400, and has landed by 420.
  it.each([
    ['a pull brings it before the attacker', 'gravitation', { space: 50, time: 100 }, 100, [550, 32]],
    ['a pull without any distance takes no time', 'gravitation', { space: 0, time: 100 }, 20, [500, 32]],
    ['a throw towards the attacker too', 'flopDown', { space: 50, time: 600 }, 20, [550, 31.99]],
    ['a throw away takes its share of the time', 'flopDown', { space: 300, time: 600 }, 420, [800, 31.99]],
  ] as const)('%s', (_, kind, record, time, site) => {
    battle.ctl.eft[kind](victim, attacker, trigger(record), true);
    battle.advance(time);
    expect([victim.x, victim.y]).toEqual(site);
  });

  // In the first row the attacker hangs at y -60, yet the victim lands by his `initY` of 32. In
  // the second, 2040 + 50 would be 2090, so the landing point is held back to 2042.
  it.each([
    ['from the air: on the ground below', 500, -60, 32, [550, 31.99]],
    ['at the end of the map', 2040, 32, undefined, [2042, 31.99]],
  ])('is thrown down %s', (_, x, y, ground, site) => {
    attacker.updateSite(x, y);
    attacker.initY = ground;
    battle.ctl.eft.flopDown(victim, attacker, trigger({ space: 50 }), true);
    battle.advance(20);
    expect([victim.x, victim.y]).toEqual(site);
  });

  it('flies up, hangs, comes down, and is told of each touch of the ground', () => {
    const { ctl } = battle;
    const { eft } = ctl;
    const told = vi.spyOn(ctl, 'floatingAction');
    eft.floating(victim, attacker, trigger({ height: 245, space: 336, time: 1000 }), true, 'floating1');
    battle.advance(20);
    // The first step lifts it at once by 98, which is 0.4 of the height of 245, while `getTargetY`
    // still answers the ground at 32.
    expect([victim.y, victim.getTargetY()]).toEqual([32 - 98, 32]);
    battle.advance(180);
    expect(victim.y).toBe(32 - 98);
    battle.advance(430);
    expect(victim.y).toBeLessThan(32 - 230);
    eft.floatingFraming(victim);
    battle.advance(600);
    // 1230 ms have passed, more than the 1000 of the record, and it is still in the air after the
    // call of `floatingFraming` at 630 ms.
    expect(eft.hasFloating(victim)).toBe(true);
    battle.advance(250);
    expect(eft.hasFloating(victim)).toBe(false);
    expect(victim.y).toBe(32);
    expect(Math.abs(victim.x - 935)).toBeLessThan(12);
    // The fourth argument tells whether the float is over; it must be true once, and last.
    expect(told.mock.calls.map(([, , , isOver]) => isOver)).toEqual([false, false, false, true]);
  });

  // Without height or without time nothing happens, not even the 100 pixels sideways.
  it.each([
    { height: 0, time: 500 },
    { height: 100, time: 0 },
  ])('a float of %o is over at once', (record) => {
    battle.ctl.eft.floating(victim, attacker, trigger({ space: 100, ...record }), true, 'floating1');
    battle.advance(20);
    expect([victim.x, victim.y, battle.ctl.eft.hasFloating(victim)]).toEqual([600, 32, false]);
  });

  it('knocked up again in the air it keeps its ground and rises from there', () => {
    const { eft } = battle.ctl;
    // `initY` holds the ground of one who is already in the air; without it the height of -168
    // would be all there is to go by.
    victim.initY = 32;
    victim.updateY(32 - 200);
    eft.floating(victim, attacker, trigger({ height: 245, time: 1000 }), true, 'floating1');
    battle.advance(20);
    // It is already higher than the first lift of 98 would bring it, so it is not pulled down to
    // that.
    expect(victim.y).toBe(32 - 200);
    battle.advance(1200);
    // Landing clears `initY`, so that a later float takes its ground afresh.
    expect([victim.y, victim.initY]).toEqual([32, undefined]);
  });
});

it('an attacker is carried forward until he is hit, or jumps when his action is over', () => {
  const { eft } = battle.ctl;
  eft.advance(attacker, undefined, trigger({ space: 200, time: 400 }), true);
  battle.advance(200);
  eft.toHitClean(attacker);
  const stopped = attacker.x;
  battle.advance(400);
  expect([stopped > 550 && stopped < 650, attacker.x]).toEqual([true, stopped]);
  // With no time given, the move waits for the end of the action: nothing at 50 ms, then 100
  // pixels to the left in one go.
  eft.advance(attacker, undefined, trigger({ space: 100, time: 0 }), false);
  attacker.attack('attack1_1');
  battle.advance(50);
  expect(attacker.x).toBe(stopped);
  battle.advance(3000);
  expect(attacker.x).toBe(stopped - 100);
  eft.advance(attacker, undefined, trigger({ space: 100, time: 0 }), false);
  attacker.attack('attack1_1');
  battle.advance(50);
  // Being hit during the action drops the waiting jump, so he stays where the previous one left
  // him.
  attacker.beating(victim, '');
  battle.advance(3000);
  expect(attacker.x).toBe(stopped - 100);
});

it('slow motion makes who goes blink longer; who is gone calls nobody', () => {
  const onEnd = vi.fn();
  const { eft, stcl } = battle.ctl;
  // At a quarter of the speed the 1000 ms last 4000 ms of `advance`: no call at 3950, one at 4050.
  // The attacker, cleaned at 2000, never calls.
  stcl.PlaySpeed = 0.25;
  eft.delTween(victim, onEnd, 1000);
  eft.delTween(attacker, onEnd, 1000);
  battle.advance(2000);
  eft.cleanItem(attacker);
  battle.advance(1950);
  expect(onEnd).not.toHaveBeenCalled();
  battle.advance(100);
  expect([onEnd.mock.calls.length, victim.alpha]).toEqual([1, 1]);
});

describe('what flies', () => {
  const send = (record: object, toRight = true) => {
    battle.ctl.emh.send(victim, new EmitterInfo({ id: 1, time: [600], space: [300], ...record }), toRight);
  };
  const isThere = () => battle.ctl.atr.hasEntity(2);

  // Positions at 300 of 600 ms, when half the time is over. Stones and bolts have gone 300 * 0.5 *
  // 0.5 = 75 pixels; the shot follows a sine and goes left, since `send` gets false. The bolt
  // ignores that flag and goes by its angle alone.
  it.each([
    ['a shot', { type: 1 }, [600 - 300 * (1 - Math.cos(Math.PI / 4)), 32]],
    ['a stone', { type: 3, sendPointRange: [-50] }, [550, 32 + 75]],
    ['a bolt straight down', { type: 4, sendPointAngleRange: [90] }, [600, 32 + 75]],
    ['a bolt to the right, whoever sent it', { type: 4, sendPointAngleRange: [0] }, [675, 32]],
  ])('%s goes its way and is gone', (_, record, [x, y]) => {
    send(record, false);
    battle.advance(300);
    expect(victim.x).toBeCloseTo(x!, 0);
    expect(victim.y).toBe(y);
    // 580 of 600 ms: still flying. The next 40 pass the end, which removes it from the battle.
    battle.advance(280);
    expect(isThere()).toBe(true);
    battle.advance(40);
    expect(isThere()).toBe(false);
  });

  it('stays where it is when nothing is known of its way, and arrives when it is sent again', () => {
    send({ type: 2 });
    battle.advance(1000);
    expect([victim.x, isThere()]).toEqual([600, true]);
    send({ type: 1 });
    send({ type: 1 });
    // No time has passed since the last two sends: sending what already flies ends its flight at
    // once.
    expect(isThere()).toBe(false);
  });

  it('has nothing to do with who comes after it', () => {
    send({ type: 1 });
    battle.ctl.atr.delEntity(2);
    const next = battle.add(monster(3, 600, 32));
    // Views are used again: the new monster is the same object, so a flight left running would
    // move it and remove it after 600 ms.
    expect(next).toBe(victim);
    battle.advance(1000);
    expect([next.x, battle.ctl.atr.hasEntity(3)]).toEqual([600, true]);
  });
});
