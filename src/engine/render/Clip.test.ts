/*
 * Checks by area how much of a 100 x 100 picture a Clip leaves. Each case builds its clip from
 * polygons, areaWithin cuts one quad with it and adds up the pieces that remain, and the sum is
 * compared with the area worked out by hand.
 */
import { expect, test } from 'vitest';
import { Matrix, Patch } from '../display/geometry';
import { Clip, type Polygon } from './Clip';
import { Quads } from './Quads';

const polygon = (...places: [x: number, y: number][]): Polygon => places.flatMap(([x, y]) => [x, y, 0, 0]);
const box = (left: number, top: number, right: number, bottom: number) =>
  polygon([left, top], [right, top], [right, bottom], [left, bottom]);
const turned = polygon([50, 0], [100, 50], [50, 100], [0, 50]);
/**
 * Runs against the clock on the screen, unlike box, so Clip has to turn it round before cutting.
 */
const mirrored = polygon([60, 0], [20, 0], [20, 50], [60, 50]);

/** Draws a picture of 100 x 100 and answers how much of it is left. */
function areaWithin(clip: Clip): number {
  const quads = new Quads();
  quads.add(new Matrix(), new Patch(0, 0, 100, 100), 7);
  clip.apply(quads, 0);
  let area = 0;
  for (const { points, ink } of quads.takeFrom(0)) {
    expect(ink).toBe(7);
    for (let at = 0; at < points.length; at += 4) {
      const [x, y, across, down] = points.slice(at, at + 4);
      // Every corner still shows its own spot of the picture.
      expect([across, down]).toEqual([expect.closeTo(x! / 100, 5), expect.closeTo(y! / 100, 5)]);
      const next = (at + 4) % points.length;
      // The signed area is positive for clockwise corners, so a piece that ran the other way would
      // be subtracted.
      area += (x! * points[next + 1]! - points[next]! * y!) / 2;
    }
  }
  return area;
}

// Two boxes leave 10 x 100 + 50 x 50 = 3500. The turned one that leaves 0 has bounds overlapping
// the picture, but its edge x + y = 200 only touches the corner 100, 100, so the quick test on
// bounds cannot settle it.
test.each<[string, Clip, area: number]>([
  ['a box around everything', new Clip([box(-5, -5, 105, 105)], null), 10_000],
  ['a part', new Clip([box(20, -10, 60, 50)], null), 2000],
  ['a turned box', new Clip([turned], null), 5000],
  ['a mirrored box', new Clip([mirrored], null), 2000],
  ['two boxes', new Clip([box(0, 0, 10, 100), box(50, 50, 100, 100)], null), 3500],
  ['one beside the picture', new Clip([box(100, 0, 200, 100)], null), 0],
  [
    'a turned one whose corner alone reaches there',
    new Clip([polygon([150, 50], [250, 150], [150, 250], [50, 150])], null),
    0,
  ],
  ['one in another', new Clip([mirrored], new Clip([turned], null)), 1500],
  [
    'one that lies in one piece of another',
    new Clip([box(0, 0, 20, 20)], new Clip([box(0, 0, 10, 100), box(50, 50, 100, 100)], null)),
    200,
  ],
  ['one beside another', new Clip([box(0, 0, 20, 20)], new Clip([box(50, 50, 100, 100)], null)), 0],
])('leaves what lies in %s', (_name, clip, area) => {
  expect(areaWithin(clip)).toBeCloseTo(area, 1);
});
