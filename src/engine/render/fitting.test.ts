/*
 * Checks the stage's size and scale on narrow, wide and equally shaped pages, for a design of 720
 * x 1280.
 */
import { expect, test } from 'vitest';
import { fitStage } from './fitting';

// First row: 360 / 720 gives scale 0.5, so 800 page pixels hold 1600 units.
test.each([
  ['fixedWidth', 360, 800, [720, 1600, 0.5]],
  ['fixedWidth', 1440, 1280, [720, 1280, 1]],
  ['fixedHeight', 1440, 1280, [1440, 1280, 1]],
  ['showAll', 360, 800, [720, 1280, 0.5]],
])('"%s" in a page of %d x %d', (mode, width, height, expected) => {
  const fitting = fitStage(mode, { width, height }, [720, 1280]);
  expect([fitting.width, fitting.height, fitting.scale]).toEqual(expected);
});
