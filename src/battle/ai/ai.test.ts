/*
 * Checks the decisions of the fighters at three levels: the choice of target, reach and random
 * action one by one, single fighters over a few seconds, and whole battles at several frame rates.
 * Before each test a fresh sample battle gets one general, `hero`, at (300, 224), and distances in
 * the tests are measured from there. Monsters are added by each test, and in the `ai` tests a
 * fighter acts by himself only after `updateAIHandler` has registered him.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { general, monster, sampleBattle } from '../../../sample/battle';
import { seedRandom } from '../../engine/base/random';
import { clock } from '../../engine/time/clock';
import { FightActionState, FightActionType } from '../constants/actions';
import { ThingCamp } from '../constants/things';
import { currentFight } from '../models/currentFight';
import type { TestBattle } from '../testing';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { randomAction } from './AICtlBase';
import { BattleAICtl } from './BattleAICtl';
import { randomSkill } from './HangAICtl';
import { checkIsAtt } from './reach';

let battle: TestBattle;
let ai: BattleAICtl;
let hero: FightAvatarViewBase;
const { Blue, Red } = ThingCamp;
const skillsOf = (fighter: FightAvatarViewBase) => fighter.data!.skill!;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  battle = sampleBattle();
  ai = new BattleAICtl(battle.ctl);
  hero = battle.add(general(1, 300, 224));
  // Position 3 belongs to handler 12, which the test of the target rules relies on.
  Object.assign(battle.model, { mPosEnemyMap: new Map([[3, 12]]) });
});

describe('whom to fight', () => {
  it('the nearest, of equals the first, and nobody who cannot be hit', () => {
    expect(ai.getNearbyEnemy(hero)).toBeUndefined();
    const [far, first] = [battle.add(monster(10, 900, 224)), battle.add(monster(11, 500, 224))];
    // This one is 200 pixels away, just like `first`, but was added later. An equal distance does
    // not replace the one already found.
    battle.add(monster(12, 100, 224));
    expect(ai.getNearbyEnemy(hero)).toBe(first);
    first.updateFightState(FightActionState.Invincible, 1000);
    battle.ctl.atr.findFighter(12)!.data!.isLeave = true;
    expect(ai.getNearbyEnemy(hero)).toBe(far);
    // Now 10,100 pixels away, beyond the sight of 9999. `hasEnemy` ignores distance and still
    // answers true.
    far.updateX(10_400);
    expect(ai.getNearbyEnemy(hero)).toBeUndefined();
    expect([ai.hasEnemy(Blue), ai.hasEnemy(Red), ai.getEnemy(1, Blue), ai.getEnemy(1, Red)]).toEqual([
      true,
      true,
      undefined,
      hero,
    ]);
  });

  it('the confused turn on their own side, not on themselves', () => {
    const friend = battle.add(general(2, 500, 224));
    // The monster is nearer than the friend, 100 pixels against 200, so distance alone would
    // choose it.
    battle.add(monster(10, 400, 224));
    vi.spyOn(hero.data!.buff, 'isConfusion', 'get').mockReturnValue(true);
    expect(ai.getNearbyEnemy(hero)).toBe(friend);
  });

  it('the boss first; where a battle has its rules, whom they name', () => {
    const boss = battle.add(monster(11, 900, 224));
    const named = battle.add(monster(12, 900, 32));
    battle.add(monster(13, 500, 224));
    battle.model.getBossHandler = () => 11;
    battle.model.updateAIHandler(1, true);
    battle.model.mainGeneral = 0;
    const walk = vi.spyOn(hero, 'movePaths');
    ai.step();
    // The hero stops 48 pixels short: a gap of 36, plus 12 because handler 1 leaves 1 when divided
    // by 4. His line is not shifted, as 1 % 3 - 1 is 0.
    expect(walk.mock.lastCall?.[0].at(-1)).toEqual({ x: boss.x - 48, y: boss.y });
    // Position 9 is not in the map and is passed over; position 3 leads to handler 12.
    const rules = vi.spyOn(currentFight, 'getTargetRules').mockReturnValue([{ pos: 0, data: [9, 3] }]);
    ai.step();
    expect(walk.mock.lastCall?.[0].at(-1)).toEqual({ x: named.x - 48, y: named.y });
    rules.mockRestore();
  });
});

// The hero stands at x 300, so 379 is 79 pixels away, just under the 80 that count as near. The
// third case has the same distance but fails, because depth is compared before nearness.
it.each([
  ['near by, whatever the boxes say', 379, 224, true, true],
  ['behind one’s back', 130, 224, true, false],
  ['on another line', 379, 400, true, false],
  ['too far away', 800, 224, true, false],
])('someone %s', (_, x, y, isRight, isReached) => {
  const target = battle.add(monster(10, x, y));
  hero.setToRight(isRight);
  expect(checkIsAtt(hero, target, skillsOf(hero).norAtks[0]!)).toBe(isReached);
});

// A roll for something impossible falls through to the next choice: a boss who cannot move attacks
// instead, and someone without skills ends up thinking.
it.each([
  [{ isBoss: true, canMove: false, hasSkill: true }, ['think', 'attack', 'skill']],
  [{ isBoss: false, canMove: true, hasSkill: false }, ['think', 'move', 'attack']],
])('someone with %o does nothing else', (abilities, acts) => {
  seedRandom(3);
  const seen = new Set(Array.from({ length: 300 }, () => randomAction({ hasAttack: true, ...abilities })));
  expect([...seen].sort()).toEqual([...acts].sort());
});

it('big skills are seldom drawn', () => {
  seedRandom(3);
  const skills = skillsOf(hero).randomSkills;
  const big = Array.from({ length: 100 }, () => randomSkill(skills)).filter((skill) => skill?.isBigSkill);
  // Without a big skill in the sample, the check below would prove nothing.
  expect(skills.some(({ isBigSkill }) => isBigSkill)).toBe(true);
  expect(big.length).toBeLessThan(3);
});

describe('step by step', () => {
  it('a fighter goes to his enemy and strikes, but not while the player steers him', () => {
    battle.add(monster(10, 700, 224, { attrs: [90_000, 90_000, 1] }));
    battle.model.updateAIHandler(1, true);
    ai.start();
    battle.ctl.updateFightTime();
    battle.advance(500);
    // He has not moved in the first 500 ms; the walk and the strike fall into the 2500 ms after
    // that.
    expect(hero.x).toBe(300);
    battle.advance(2500);
    expect(hero.x).toBeGreaterThan(500);
    expect(battle.referee.reports.some((report) => report.includes('1 hits 10'))).toBe(true);
    ai.stop();
    battle.advance(5000);
    expect(hero.actionType).toBe(FightActionType.Steady);
  });

  it('an enemy in the same cell, but out of reach, is not given up', () => {
    // The two are 60 pixels apart across, which counts as near, but 61 in depth. He has to change
    // his line before he can strike.
    hero.updateSite(322, 193);
    battle.add(monster(10, 382, 254, { attrs: [90_000, 90_000, 1] }));
    battle.model.updateAIHandler(1, true);
    ai.start();
    battle.advance(3000);
    expect(battle.referee.reports.some((report) => report.includes('1 hits 10'))).toBe(true);
  });
});

/** Who wins such battles, and the seconds that they take on average, with so many frames a second. */
function fightOut(rate: number) {
  const times: number[] = [];
  const winners = new Set<string>();
  for (let seed = 1; seed <= 24; seed++) {
    battle = sampleBattle({ seed });
    Object.assign(battle.model, { mPosEnemyMap: new Map() });
    for (const place of [0, 1, 2]) {
      battle.add(general(1 + place, 200, 100 + place * 120, { attrs: [20_000, 20_000, 90] }));
      battle.add(monster(11 + place, 1200, 100 + place * 120, { attrs: [2500, 2500, 40] }));
      // Both sides are registered, so one controller plays the generals and the monsters.
      for (const handler of [1 + place, 11 + place]) battle.model.updateAIHandler(handler, true);
    }
    new BattleAICtl(battle.ctl).start();
    const { teamList, enemyList } = battle.ctl.atr;
    const isOver = () => [teamList, enemyList].some(({ list }) => list.every(({ data }) => data?.isLeave));
    // Each tick lasts one drawn frame, about 67 ms at 15 frames a second. The limit of 200 seconds
    // on the clock ends a battle that nobody wins.
    while (!isOver() && clock.now < 200_000) clock.tick(clock.now + 1000 / rate);
    times.push(clock.now / 1000);
    winners.add(teamList.list.some(({ data }) => !data?.isLeave) ? 'generals' : 'monsters');
  }
  return { time: times.reduce((sum, time) => sum + time) / times.length, winners: [...winners] };
}

it('battles take as long where few frames are drawn, and end the same way', () => {
  const smooth = fightOut(60);
  expect(smooth.winners).toEqual(['generals']);
  for (const rate of [30, 15]) {
    const { time, winners } = fightOut(rate);
    expect(winners).toEqual(smooth.winners);
    // The average may differ by less than a fifth: if it were 30 seconds at 60 frames, more than
    // 24 and less than 36 would pass.
    expect(Math.abs(time / smooth.time - 1)).toBeLessThan(0.2);
  }
});
