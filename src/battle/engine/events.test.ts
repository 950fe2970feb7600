/*
 * Plays whole battles on a simulated clock and checks what events, steering and messages from
 * elsewhere do to the figures. Each test gets a new battle with one hero at 96,96, acts through
 * the dispatcher, the hero's direction fields or the action handler, advances the time and then
 * reads positions, action keys and the referee's reports. Battle, hero and log are shared
 * variables that are filled anew before every test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { defaultFloating } from '../actions/FightTriggerInfo';
import { FightPlayerDirection } from '../constants/actions';
import { FightResultType } from '../constants/battle';
import { SCFightType } from '../constants/kinds';
import { DirectionUtil } from '../reports/DirectionUtil';
import { SCEntityAction } from '../reports/SCEntityAction';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

const { Left, Right, Down } = FightPlayerDirection;

let battle: TestBattle;
let hero: FightAvatarViewBase;
let log: string[];

/**
 * The reports are emptied last, so that a test counts only what it causes itself. A test that
 * needs walls calls this again, which replaces the battle made before it.
 */
function start(map?: string[]): void {
  battle = sampleBattle({ map });
  hero = battle.add(general(1, 96, 96));
  battle.referee.reports.length = 0;
}

beforeEach(() => {
  log = [];
  // Keeps the output quiet and collects the lines, which the test of unknown skills and handlers
  // reads.
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  start();
});

const skill = (id: number) => hero.data!.skill!.findSkill(id)!;
/**
 * Reads the action at the moment of the call, so it can be asked again after each advance.
 */
const key = () => hero.curActionInfo?.key;

describe('walking', () => {
  it('is equally fast in every direction, and as slow as the battle', () => {
    // Each walk starts anew at x 1000 and lasts one second. The distance is rounded to tens, so
    // 317 would count as 320; a quarter of the speed gives 80.
    const way = (direction: FightPlayerDirection, speed: number) => {
      hero.updateSite(1000, 96);
      battle.ctl.stcl.PlaySpeed = speed;
      hero.playerLeftOrRight = direction;
      battle.advance(1000);
      hero.resetRun();
      return Math.round((hero.x - 1000) / 10) * 10;
    };
    expect([way(Right, 1), way(Left, 1), way(Right, 0.25)]).toEqual([320, -320, 80]);
  });

  it('slides along walls and stops in corners', () => {
    // The hero starts left of the wall in the third column, which begins at x 128, and above the
    // bottom row, which begins at y 192. Blocked on the right, he must still slide down into the
    // corner.
    start(['....', '..#.', '..#.', '####']);
    hero.playerLeftOrRight = Right;
    hero.playerUpOrDown = Down;
    battle.advance(1000);
    // Whole steps: the last one before a wall is left out.
    expect([hero.x > 120 && hero.x < 128, hero.y > 184 && hero.y < 192]).toEqual([true, true]);
    // Down is still held, so he has to slide along the bottom wall to get away.
    hero.playerLeftOrRight = Left;
    battle.advance(100);
    expect(hero.x).toBeLessThan(110);
  });
});

describe('an attack', () => {
  it('goes on to the steps of its combo while nobody steers it, and for nobody else', () => {
    battle.ctl.dpc.dispatch('Attack', skill(1), hero, false, 'Attack_Nor_Auto');
    const steps = [key()];
    // Looks every 50 ms and notes a key only when it differs from the last one, which leaves the
    // order of the steps without their lengths.
    for (let time = 0; time < 4000; time += 50) {
      battle.advance(50);
      if (key() !== steps[steps.length - 1]) steps.push(key());
    }
    expect(steps).toEqual(['attack1_1', 'attack1_2', 'attack1_3', 'steady']);
    expect(battle.referee.reports.filter((line) => line.includes('Attack'))).toHaveLength(3);
    // Without the flag the same attack ends after its first step, so one second is enough to stand
    // again.
    battle.ctl.dpc.dispatch('Attack', skill(1), hero);
    battle.advance(1000);
    expect(key()).toBe('steady');
  });

  it('goes on when the next step is pressed in time', () => {
    battle.ctl.dpc.dispatch('Attack', skill(1), hero);
    battle.advance(300);
    battle.ctl.dpc.dispatch('Attack', skill(1), hero);
    battle.advance(600);
    // A press closes the combo and opens it again for a moment.
    expect(key()).toBe('attack1_2');
  });

  // Skill 11 replaces the normal attack, but skill 12 does not replace skill 11. The id is checked
  // too, since it tells which skill the key belongs to.
  it('breaks off only what is weaker', () => {
    battle.ctl.dpc.dispatch('Attack', skill(1), hero);
    battle.ctl.dpc.dispatch('Attack', skill(11), hero);
    expect(key()).toBe('skill1');
    battle.ctl.dpc.dispatch('Attack', skill(12), hero);
    expect([key(), hero.curSkillID]).toEqual(['skill1', 11]);
  });
});

it('after the battle everyone stays in the pose of its result', () => {
  hero.setFightResult(FightResultType.Win);
  battle.ctl.hth.toRunOrSteady(hero);
  battle.advance(5000);
  expect(key()).toBe('victory');
});

describe('what happened elsewhere', () => {
  const act = (type: SCFightType, param: number, handler = 2) =>
    battle.ctl.hth.actionHandler(new SCEntityAction(handler, type, param, 500, 200, false));

  it('happens again, and nobody reports it', () => {
    const foe = battle.add(monster(2, 400, 96));
    // Emptied after the foe was added, so that the final check sees only what the replayed actions
    // cause.
    battle.referee.reports.length = 0;
    act(SCFightType.Run, 9);
    expect([foe.x, foe.isRun, DirectionUtil.getThingDir(foe)]).toEqual([500, true, 9]);
    // Code 5 is the middle of the number pad, no direction at all, and so means stop.
    act(SCFightType.Run, 5);
    expect(foe.isSteady).toBe(true);
    act(SCFightType.Attack, 1);
    expect([foe.curActionInfo?.key, foe.isRight]).toEqual(['attack1_1', false]);
    expect(battle.referee.reports).toEqual([]);
  });

  // The two messages lie 30 across and 3 down apart, and the foe has to keep that slope: y stays
  // below 210, where a walk at 45 degrees would soon pass it. The later limit of 660 shows that it
  // stops well before a full second of walking is over.
  it('goes the same way here, and not on when no more is heard', () => {
    const foe = battle.add(monster(2, 400, 96));
    const tell = (x: number, y: number) => battle.ctl.hth.actionHandler(new SCEntityAction(2, 1, 3, x, y, true));
    tell(500, 200);
    battle.advance(100);
    tell(530, 203);
    battle.advance(100);
    expect([foe.x > 545, foe.y >= 204 && foe.y < 210]).toEqual([true, true]);
    battle.advance(1000);
    expect([foe.isSteady, foe.x < 660]).toEqual([true, true]);
  });

  // In the first throw no new place is told, so the foe comes down where it was. In the second
  // each told x counts at once while y stays below 50, although the messages say 96: height is
  // part of y, and smaller is higher.
  it('throws whoever is thrown there as far as there, and nobody else', () => {
    const foe = battle.add(monster(2, 400, 96));
    const tell = (x: number) => battle.ctl.hth.actionHandler(new SCEntityAction(2, 1, 5, x, 96, true));
    const toss = () => battle.ctl.eft.floating(foe, hero, defaultFloating, true, 'floating1');
    tell(400);
    toss();
    battle.advance(2000);
    expect([foe.x, foe.y]).toEqual([400, 96]);
    toss();
    for (const x of [410, 440, 470]) {
      battle.advance(100);
      tell(x);
      // Still in the air.
      expect([foe.x, foe.y < 50]).toEqual([x, true]);
    }
    battle.advance(2000);
    expect([foe.x, foe.y]).toEqual([470, 96]);
  });

  it('is told by whoever leads the one who is pushed or thrown', () => {
    battle.ctl.eft.floating(hero, undefined, defaultFloating, true, 'floating1');
    battle.advance(2000);
    expect(hero.x).toBeGreaterThan(400);
    // The hero's own landing place has to appear in a report, with y back on the ground at 96.
    expect(battle.referee.reports.some((line) => line.endsWith(`1 Wait 0 at ${hero.x},96`))).toBe(true);
  });

  it('moves the own fighters only from where they are, and asks for skills that are there', () => {
    // The message says x 500, yet the hero starts to run from 96: for him the direction counts,
    // not the place.
    act(SCFightType.Run, 6, 1);
    expect([hero.x, hero.isRun]).toEqual([96, true]);
    act(SCFightType.Attack, 77, 1);
    act(SCFightType.Run, 6, 99);
    // Cuts off the first and last word of each line. Splitting at single blanks and joining again
    // keeps the double blanks inside.
    expect(log.map((line) => line.split(' ').slice(1, -1).join(' '))).toEqual([
      '1  avatarID  31101  not find skill id  77',
      '未识别的Entity handler: 99',
    ]);
  });
});

it('directions are the keys of a number pad', () => {
  const thing = { playerLeftOrRight: Left, playerUpOrDown: Down };
  // Every code sets both directions, so nothing is left over from the one before; 0 clears both
  // and therefore reads back as 5.
  const codes = [1, 2, 3, 4, 5, 6, 7, 8, 9, 0].map((code) => {
    DirectionUtil.updateThingDir(code, thing);
    return DirectionUtil.getThingDir(thing);
  });
  expect(codes).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 5]);
  DirectionUtil.updateThingDir(3, thing);
  expect(thing).toEqual({ playerLeftOrRight: Right, playerUpOrDown: Down });
});
