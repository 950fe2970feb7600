/*
 * Draws a skill as a sign over a coloured swirl on a dark disc. Names in the map have a fixed sign
 * and colour; others take both from the random source handed in.
 */
import { accents, colors, disc, moved, shape, stroke, tone } from './ink';
import type { NameRandom } from './random';
import { things } from './things';

const { amber, bronze, jade, plum, river, stone, vermilion } = colors;

const bolt = (color: string): string => shape('M60 6L20 56h24L34 94l46-54H54z', color);

type Sign = readonly [draw: (color: string) => string, color: string];

/** By the name of the icon. */
const signs = new Map<string, Sign>([
  ['1', [things.sword, bronze]],
  ['11', [things.spear, amber]],
  ['12', [things.ore, stone]],
  ['13', [things.feather, jade]],
  ['21', [things.banner, vermilion]],
  ['22', [things.book, river]],
  ['31', [things.soul, vermilion]],
  ['32', [bolt, plum]],
  ['33', [things.gem, river]],
  ['41', [things.talisman, plum]],
  ['51', [things.sword, vermilion]],
]);

const others = [things.sword, things.spear, things.bow, things.soul, things.drum, things.banner];

/** What a skill does as a sign on its swirl, in a field of 100 x 100. */
export function skillPicture(name: string, random: NameRandom): string {
  // The picks run only for a name missing from the map, sign before colour; swapping them would
  // change the pictures of such names.
  const [draw, color] = signs.get(name) ?? [random.pick(others), random.pick(accents)];
  const swirl = 'M50 8c30 4 44 36 26 58-14 16-44 10-44-10 0-14 20-18 24-6';
  // The same swirl is stroked 9 wide and then 3 wide, which leaves a darker border of 3 on both
  // sides.
  return (
    disc(50, 50, 47, tone(color, -0.55)) +
    stroke(swirl, tone(color, 0.1), 9) +
    stroke(swirl, tone(color, 0.55), 3) +
    moved(20, 20, 0.6, draw(color))
  );
}
