/*
 * Checks which pictures the star row and the level slots show, comparing shortened picture names
 * in order.
 */
import { expect, it } from 'vitest';
import type { Container } from '../../../engine/display/Container';
import type { Image } from '../../../engine/ui/Image';
import { CommonHorizontalStar, CommonStarLevelItem } from './pictureRows';

const pictures = (group: Container) => group.children.map((image) => (image as Image).source);

it.each([
  [3, 5, 'jh jh jh wjh wjh'],
  [3, undefined, 'jh jh jh'],
  [0, undefined, 'wjh'],
  [0, 5, 'wjh wjh wjh wjh wjh'],
])('lights %s of %s stars', (lit, total, expected) => {
  const stars = new CommonHorizontalStar();
  // Begins with five lit stars, so that the second call has to drop or change pictures that are
  // already there.
  stars.setStarGroup(5);
  stars.setStarGroup(lit, total);
  expect(pictures(stars.gpStar).join(' ').replaceAll('aq_xx_', '')).toBe(expected);
});

// Level 12 is two full rounds of five and two over: two slots show the third round's picture, the
// rest are empty. Levels 25 and 26 are past the last picture, which is used again.
it.each([
  [0, 'di di di di di'],
  [5, '1 1 1 1 1'],
  [6, '2 di di di di'],
  [12, '3 3 di di di'],
  [25, '4 4 4 4 4'],
  [26, '4 di di di di'],
])('shows level %i in five slots', (level, expected) => {
  const slots = new CommonStarLevelItem();
  slots.level = level;
  // The first round's picture has no digit at its end, so the emptied name is written as 1.
  const names = pictures(slots.grp).map((name) => String(name).replace('ui_sbxt_fangxing', '') || '1');
  expect(names.join(' ')).toBe(expected);
});
