/*
 * Checks how shapes are cut by two numbers: how many pieces come out, and the sum of their areas.
 * Overlaps and gaps would both shift the sum, so no corners need to be listed.
 */
import { expect, test } from 'vitest';
import { Shape } from '../display/Shape';
import { formsOf } from './forms';

/**
 * Shoelace formula; the last corner joins the first, and the sign, which depends on the direction,
 * is dropped.
 */
const areaOf = (points: readonly number[]): number => {
  let sum = 0;
  for (let at = 0; at < points.length; at += 2) {
    const next = (at + 2) % points.length;
    sum += points[at]! * points[next + 1]! - points[next]! * points[at + 1]!;
  }
  return Math.abs(sum) / 2;
};

const quarter = Math.PI / 2;
const disc = Math.PI * 40 * 40;

// The outline is 42 x 22 less 38 x 18, so 240. A square of 40 with corners of 20 is a circle of
// half the radius, hence a quarter of the disc.
test.each<[string, Shape, pieces: number, area: number]>([
  ['a rectangle', new Shape().fill(1).rect(5, 5, 40, 20), 1, 800],
  ['one with round corners', new Shape().fill(1).rect(0, 0, 40, 40, 20), 1, disc / 4],
  ['a circle', new Shape().fill(1).circle(50, 50, 40), 1, disc],
  ['a slice', new Shape().fill(1).moveTo(50, 50).arc(50, 50, 40, 0, quarter).lineTo(50, 50), 1, disc / 4],
  ['all but a slice', new Shape().fill(1).moveTo(50, 50).arc(50, 50, 40, 0, -quarter), 2, (disc * 3) / 4],
  ['the same, the other way', new Shape().fill(1).moveTo(50, 50).arc(50, 50, 40, 0, quarter, true), 2, (disc * 3) / 4],
  ['an outline', new Shape().line(2).rect(0, 0, 40, 20), 4, 240],
  ['a bent line', new Shape().line(2).moveTo(0, 0).lineTo(40, 0).lineTo(40, 40), 2, 160],
])('%s is cut into convex areas', (_name, shape, pieces, area) => {
  const forms = formsOf(shape.visual.commands);
  expect(forms).toHaveLength(pieces);
  const sum = forms.reduce((total, form) => total + areaOf(form.points), 0);
  // Curves are cut into straight chords, which lose a little area, so 1% is allowed.
  expect(Math.abs(sum - area) / area).toBeLessThan(0.01);
});
