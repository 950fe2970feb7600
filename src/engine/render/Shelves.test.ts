/*
 * Takes and returns spots at random on a 256 by 256 page and checks each new spot against the
 * page's edges and all spots still held. At the end everything goes back, and one spot of the full
 * page must fit, which needs all gaps and shelves to have merged again.
 */
import { expect, test } from 'vitest';
import { Shelves, type Spot } from './Shelves';

test('places never overlap, and all room comes back', () => {
  const shelves = new Shelves(256, 256);
  const random = (below: number) => Math.floor(Math.random() * below);
  const taken = new Set<Spot>();
  for (let turn = 0; turn < 5000; turn++) {
    // Two turns in three ask for room; the third, or a request that finds none, gives a spot back
    // instead.
    const spot = random(3) ? shelves.take(1 + random(90), 1 + random(60)) : undefined;
    if (!spot) {
      const [first] = [...taken].slice(random(Math.max(1, taken.size)));
      if (first && taken.delete(first)) shelves.giveBack(first);
      continue;
    }
    for (const other of taken) {
      const isApart =
        spot.x >= other.x + other.width ||
        other.x >= spot.x + spot.width ||
        spot.y >= other.y + other.height ||
        other.y >= spot.y + spot.height;
      if (!isApart) throw new Error(`${JSON.stringify(spot)} overlaps ${JSON.stringify(other)}`);
    }
    if (spot.x + spot.width > 256 || spot.y + spot.height > 256) throw new Error('outside of the page');
    taken.add(spot);
  }
  expect(taken.size).toBeGreaterThan(10);
  for (const spot of taken) shelves.giveBack(spot);
  expect(shelves.take(256, 256)).toMatchObject({ x: 0, y: 0 });
});
