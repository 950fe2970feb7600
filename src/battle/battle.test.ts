/*
 * Plays whole battles between sample teams on a simulated clock and checks what is left of them,
 * that a seed repeats them, and what they cost in processor time.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { sampleTeams } from '../../sample/battle';
import { seedRandom } from '../engine/base/random';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterAll(() => seedRandom(undefined));

it('two teams fight until one is gone, and nothing of the fallen is left', () => {
  const battle = sampleTeams(1, 3);
  battle.advance(90_000);
  const { mapElements, teamList, enemyList } = battle.ctl.atr;
  expect(battle.kernel.errors).toEqual([]);
  expect(Math.min(teamList.length, enemyList.length)).toBe(0);
  expect(mapElements.length).toBeGreaterThan(0);
  expect(battle.model.getEntitys()).toHaveLength(mapElements.length);
  // One lock for each fighter still on the map; a higher number would mean that someone fallen
  // kept his.
  expect(battle.figures.locks.size).toBe(mapElements.length);
});

it('a battle goes the same way for the same seed, and another one for another', () => {
  // Seed 5 runs twice and must give equal lives and reports, while seed 6 must differ.
  const [first, second, other] = [5, 5, 6].map((seed) => {
    const battle = sampleTeams(seed, 4);
    battle.advance(20_000);
    const lives = battle.model.getEntitys().map(({ handler, source }) => [handler, source?.attrs?.[0]]);
    return { lives, reports: battle.referee.reports };
  });
  expect(second).toEqual(first);
  expect(other).not.toEqual(first);
});

it('a minute of twenty fighters takes less than a second', () => {
  // A short battle first, so that warming up the code is not measured.
  sampleTeams(1, 10).advance(2000);
  const battle = sampleTeams(2, 10, 60_000);
  // Processor time, which the other work of the machine does not lengthen.
  const start = process.cpuUsage();
  battle.advance(60_000);
  const { user, system } = process.cpuUsage(start);
  const { teamList, enemyList } = battle.ctl.atr;
  expect(teamList.length + enemyList.length).toBe(20);
  // `cpuUsage` counts microseconds, so the sum is divided by 1000 to compare milliseconds.
  expect((user + system) / 1000).toBeLessThan(1000);
});
