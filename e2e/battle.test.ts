/*
 * Plays a battle in a real page by moving its clock by hand, and checks that one side falls and
 * that numbers were seen. The page is opened once, and the errors it gathers must be none after
 * each test.
 */
import type { Page } from 'playwright-core';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { openPage } from './page';

/** What the page offers to the functions that run in it. */
declare const kit: typeof import('./battle/main').kit;

let page: Page;
const errors: string[] = [];

beforeAll(async () => {
  page = await openPage('battle', errors);
});

// `splice(0)` empties the list while reading it, so an error is not counted again after a later
// test.
afterEach(() => expect(errors.splice(0)).toEqual([]));

it('shows two teams that fight, with numbers over them, until one side has fallen', async () => {
  const counts = await page.evaluate(async () => {
    await kit.open('battle', 4);
    const seen: number[] = [];
    const isOver = () => kit.countFighters().red * kit.countFighters().blue === 0;
    for (let time = 0; time < 60000 && !isOver(); time += 500) {
      kit.pass(500);
      // Numbers may be gone when the battle ends, hence a sample at every step and the highest of
      // them below.
      seen.push(kit.countNumbers());
      await new Promise((done) => setTimeout(done));
    }
    return { ...kit.countFighters(), numbers: Math.max(...seen) };
  });
  await page.screenshot({ path: 'test-results/battle.png' });
  expect(counts.red * counts.blue).toBe(0);
  expect(counts.numbers).toBeGreaterThan(0);
});
