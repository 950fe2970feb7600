/*
 * Checks hits from the marked frame to the reaction, in a sample battle with a general at x 300
 * and a monster at x 400. strike swaps in triggers, fires one through checkEvent and returns what
 * the referee reported, while arm gives the attacker his reach. Time moves only through
 * battle.advance, so reactions that have to wait show up after it and not before.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { FightTriggerHitRange } from '../actions/FightTriggerHitRange';
import { FightTriggerInfo, type TriggerRecord } from '../actions/FightTriggerInfo';
import { FightActionState, FightActionType } from '../constants/actions';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

const { Broken, Dam, Invincible, Normal, SuperDam } = FightActionState;

let battle: TestBattle;
let attacker: FightAvatarViewBase;
let target: FightAvatarViewBase;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle();
  attacker = battle.add(general(1, 300, 300));
  target = battle.add(monster(2, 400, 300));
  // Drops what adding the two fighters reported.
  battle.referee.reports.length = 0;
});

/** Gives the attacker's action these triggers and lets one of them happen. */
function strike(triggers: Record<string, TriggerRecord>, name = 'trigger1'): string[] {
  const infos = Object.entries(triggers).map(([key, record]) => [key, new FightTriggerInfo(key, record, 1)] as const);
  Object.assign(attacker.curActionInfo!, { triggerInfos: new Map(infos) });
  battle.referee.reports.length = 0;
  battle.ctl.hth.checkEvent(attacker, name);
  // Cuts the leading number and everything from ' 0 at' on, so that lines can be compared without
  // them: '16 1 hits 2 with trigger 1 0 at' would become '1 hits 2 with trigger 1'.
  return battle.referee.reports.map((line) => line.replace(/^\d+ | 0 at.*/g, ''));
}

const arm = (box = {}) =>
  attacker.updateToHitRang(new FightTriggerHitRange('tohit0', { width: 150, y: -100, height: 100, ...box }, 1));
/**
 * A blow at enemies that both damages and causes a reaction, so a first strike reports two lines:
 * the hit and the beating.
 */
const blow = [{ type: 'shanghai', isHit: 1, wind: 1, followHut: 1 }];
const hit = '1 hits 2 with trigger';

describe('a hit', () => {
  it.each([
    ['in front', {}, 400, 300, true],
    ['behind', {}, 200, 300, false],
    ['out of reach', {}, 500, 300, false],
    ['far up the map', { depthUp: 30, depthDown: 20 }, 400, 225, false],
    ['a little up the map', { depthUp: 30, depthDown: 20 }, 400, 235, true],
    ['a little down the map', { depthUp: 30, depthDown: 20 }, 400, 325, true],
    ['far down the map', { depthUp: 30, depthDown: 20 }, 400, 335, false],
    ['far away, when it is for all', { isGlobal: 1 }, 1900, 30, true],
  ])('%s', (_, box, x, y, isHit) => {
    arm(box);
    target.updateHitRang(new FightTriggerHitRange('hit0', { x: -30, y: -100, width: 60, height: 100 }, 1));
    // With the attacker at 300 his reach covers y 270 to 320. The body covers y - 10 to y + 40: at
    // 225 it ends at 265 and misses, at 235 it ends at 275 and is hit; at 325 it begins at 315 and
    // is hit, at 335 it begins at 325 and misses.
    Object.assign(target.getHitInfo()!, { depthUp: 40, depthDown: 10 });
    target.updateSite(x, y);
    expect(battle.ctl.hth.hitCheck(attacker, target)).toBe(isHit);
  });

  it('reaches everyone once for each trigger of an action, later ones again', () => {
    arm();
    const triggers = { trigger1: blow, trigger2: blow };
    const heard = ['trigger1', 'trigger1', 'trigger2', 'trigger1'].map((name) => strike(triggers, name).length);
    // The first strike brings hit and beating, its repetition nothing. Trigger 2 is new and hits,
    // but its beating does not come at once. After it trigger 1 counts as had, because only the
    // highest number is kept.
    expect(heard).toEqual([2, 0, 1, 0]);
    // Starting the action anew makes HurtHandler forget the old run, so trigger 1 hits again.
    attacker.attack('attack1_1');
    battle.advance(50);
    arm();
    expect(strike(triggers)).toContain(`${hit} 1`);
    const always = { trigger1: { isRepater: 1, vs: blow } };
    expect([strike(always), strike(always)].map((lines) => lines.includes(`${hit} 1`))).toEqual([true, true]);
  });

  // Columns are the target's state, the attacker's state, whether a hit is reported and whether
  // the target is beaten. Dam and SuperDam are hurt without reacting, unless Broken meets Dam;
  // Invincible is not even hit.
  it.each([
    [Normal, Normal, true, true],
    [Dam, Normal, true, false],
    [Dam, Broken, true, true],
    [SuperDam, Broken, true, false],
    [Invincible, Broken, false, false],
  ])('on state %i from state %i', (state, attackState, isHurt, isBeaten) => {
    arm();
    target.updateFightState(state);
    attacker.updateFightState(attackState);
    expect(strike({ trigger1: blow }).includes(`${hit} 1`)).toBe(isHurt);
    expect(target.isBeating).toBe(isBeaten);
  });

  it('is not shared by the buffs that someone wears', () => {
    target.data!.buff.add(3, 1);
    battle.advance(200);
    expect(target.getBuffs().length).toBe(1);
    // A global reach passes every check of place, so a worn buff that counted as an enemy would
    // add lines of its own here.
    arm({ isGlobal: 1 });
    expect(strike({ trigger1: blow })).toEqual([`${hit} 1`, '2 Beating']);
  });

  it('throws into the air, but not someone whose action withstands that', () => {
    arm();
    const lift = { trigger1: [{ ...blow[0], type: 'fukong' }] };
    expect(strike(lift)).toContain('2 Floating');
    // Long enough for him to land and stand again before his action is made to withstand the
    // throw.
    battle.advance(5000);
    expect(target.isSteady).toBe(true);
    Object.assign(target.curActionInfo!, { ignoreTriggers: new Set([2]) });
    attacker.attack('attack1_1');
    battle.advance(50);
    arm();
    expect(strike(lift)).toContain('2 Beating');
  });
});

it('effects on oneself and on all', () => {
  const { ctl } = battle;
  const slow = { type: 'bofang', value: 25, wind: 2 };
  strike({ trigger1: [slow, { type: 'tujin', wind: 0 }] });
  expect([ctl.stcl.PlaySpeed, ctl.clock.timeScale]).toEqual([0.25, 0.25]);
  expect(battle.referee.reports.join()).toContain('1 Advance');
  // Too low a speed is raised to 0.1, so the battle neither stops nor runs backwards.
  ctl.stcl.PlaySpeed = -1;
  expect(ctl.stcl.PlaySpeed).toBe(0.1);
});

describe('reactions', () => {
  it('wait for their turn; the same one waits once, and not for someone who is gone', () => {
    const { ctl } = battle;
    const third = battle.add(monster(3, 500, 300));
    // The first reaction runs at once; those that follow in the same frame are queued. The two
    // equal throws become one.
    ctl.beatingAction(attacker, target, 'beating');
    expect(target.isBeating).toBe(true);
    for (const _ of [1, 2]) ctl.floatingAction(attacker, target, 'floating1');
    ctl.beatingAction(attacker, third, 'beating');
    expect([target.isFloating, third.isBeating]).toEqual([false, false]);
    // Removed while his beating waits, so it must be dropped when its turn comes.
    ctl.atr.delEntity(3);
    const floating = vi.spyOn(target, 'floating');
    battle.advance(60);
    expect([floating.mock.calls.length, third.actionType]).toEqual([1, FightActionType.None]);
  });

  it('do not follow each other at once', () => {
    const { ctl } = battle;
    const beating = vi.spyOn(target, 'beating');
    for (const key of ['a', 'b', 'c']) {
      ctl.beatingAction(attacker, target, key);
      battle.advance(50);
    }
    // The keys come at 0, 50, 100 and, after this pause, 250 ms. 'b' and 'c' fall too close to 'a'
    // and are dropped, not played later.
    battle.advance(100);
    ctl.beatingAction(attacker, target, 'd');
    expect(beating.mock.calls.map(([, key]) => key)).toEqual(['a', 'd']);
  });
});
