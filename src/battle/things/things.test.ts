import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { FightTriggerHitRange } from '../actions/FightTriggerHitRange';
import { FightActionState, FightPlayerDirection } from '../constants/actions';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from './FightAvatarViewBase';
import { ThingForceProtectCheck } from './ThingForceProtectCheck';
import { ThingMoveBase } from './ThingMoveBase';

const { Normal, Dam, SuperDam } = FightActionState;

let battle: TestBattle;
let thing: FightAvatarViewBase;
let log: string[];

beforeEach(() => {
  log = [];
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  battle = sampleBattle();
  thing = battle.add(general(1, 200, 300));
});

class Walker extends ThingMoveBase {
  readonly told: string[] = [];

  override updateRunMovieclip(): void {
    this.told.push('run');
  }

  override updateSteadyMovieclip(): void {
    this.told.push('steady');
  }
}

describe('a way', () => {
  it.each([
    ['of points where the thing stands', [{ x: 0, y: 0 }], ['steady']],
    ['without points', [], ['steady']],
    [
      'to another place',
      [
        { x: 0, y: 0 },
        { x: -9, y: 5 },
      ],
      ['run'],
    ],
  ])('%s', (_, points, told) => {
    const walker = new Walker();
    walker.playerLeftOrRight = FightPlayerDirection.Right;
    walker.movePaths(points);
    expect(walker.told).toEqual(told);
    expect(walker.IsRun()).toBe(told[0] === 'run');
  });

  it('is walked point by point, and its end is told once', () => {
    const arrived = vi.spyOn(thing, 'moveRoadsOver');
    thing.movePaths([
      { x: 260, y: 300 },
      { x: 260, y: 360 },
    ]);
    battle.advance(300);
    expect([thing.x > 260 || thing.y > 300, thing.isRun, arrived.mock.calls.length]).toEqual([true, true, 0]);
    battle.advance(300);
    expect([thing.x, thing.y, thing.isSteady, arrived.mock.calls.length]).toEqual([260, 360, true, 1]);
  });
});

describe('boxes', () => {
  it('are turned with the thing', () => {
    thing.updateHitRang(new FightTriggerHitRange('hit0', { x: 10, y: -100, width: 40, height: 100 }, 1));
    const box = () => {
      const { x, y, width, height } = thing.getHitRect();
      return [x, y, width, height];
    };
    expect(box()).toEqual([210, 200, 40, 100]);
    thing.setToRight(false);
    expect(box()).toEqual([150, 200, 40, 100]);
  });
});

describe('states', () => {
  it('that pass do so in the time of the battle, and a shorter one does not end them', () => {
    battle.ctl.stcl.PlaySpeed = 0.5;
    thing.updateFightState(SuperDam, 300);
    thing.updateFightState(Dam, 900);
    thing.updateFightState(SuperDam, 10);
    const after = [500, 150, 1300].map((time) => {
      battle.advance(time);
      return thing.fightState;
    });
    expect(after).toEqual([SuperDam, Dam, Normal]);
  });

  it('protect someone who is kept in reactions', () => {
    const check = new ThingForceProtectCheck();
    const times = [0, 1000, 2000, 3000, 4000];
    const asked = (last: boolean) => [
      ...times.map((time) => check.checkProtect(true, time)),
      check.checkProtect(last, 5100),
    ];
    expect(asked(true)).toEqual([false, false, false, false, false, true]);
    // The count began anew, and a pause keeps it below the limit.
    check.checkProtect(false, 6000);
    expect([8000, 11_500].map((time) => check.checkProtect(true, time))).toEqual([false, false]);
  });
});

describe('actions', () => {
  it('lead on while a step was asked for shortly before', () => {
    thing.autoNext();
    battle.advance(599);
    expect(thing.checkAutoNext()).toBe(true);
    battle.advance(2000);
    expect(thing.checkAutoNext()).toBe(true);
    thing.autoNext();
    battle.advance(601);
    expect(thing.checkAutoNext()).toBe(false);
  });

  it('know the later steps of their combo, also when that runs in a circle', () => {
    expect([thing.checkInsideNext('attack1_1', 'attack1_3'), thing.checkInsideNext('attack1_2', 'attack1_1')]).toEqual([
      true,
      false,
    ]);
    Object.assign(thing.findAction('attack1_3')!, { nextActionKey: 'attack1_1' });
    expect(thing.checkInsideNext('attack1_1', 'skill1')).toBe(false);
  });

  it('that the figure lacks are over at once, with a word in the log', () => {
    Object.assign(thing.findAction('taunt')!, { actionKey: 'dance' });
    thing.taunt();
    battle.advance(200);
    expect(thing.isSteady).toBe(true);
    expect(log.filter((line) => line.includes('no animation "dance"'))).toHaveLength(1);
  });
});

it('followers keep their place on whom they follow, and go with him', () => {
  const foe = battle.add(monster(2, 600, 300));
  const effect = battle.add(monster(3, 0, 0));
  thing.addEntity(effect, 50, 0);
  battle.advance(100);
  expect([effect.x, effect.mapX, effect.isRight]).toEqual([50, 250, true]);
  thing.setToRight(false);
  expect(effect.isRight).toBe(false);
  battle.ctl.atr.delEntity(1);
  expect(battle.ctl.atr.mapElements.list).toEqual([foe]);
});
