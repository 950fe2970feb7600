/*
 * Draws two maps and what lies on them: the world with its provinces, and the country of a chapter
 * with its road and camps. Provinces come from shared outlines, so the world map and the separate
 * highlighted areas use the same paths. The table makes four pictures per province: a low and a
 * high flag, and the area in two colours.
 */
import { areaOf, type Corner, outlines, provinces } from '../../provinces';
import { colors, disc, glyph, moved, oval, shape, stroke, tone } from '../ink';
import { badge, drawSign, icon, type Kind, kind, type Pictures, panel, sign } from '../kinds';
import { scenery } from '../places';

const { gold, ink, jade, lacquer, parchment, river, snow, stone, straw, vermilion } = colors;
const size = 700;

/**
 * Corners are rounded to whole units, so provinces that share a corner still meet there. [[1.4,
 * 2.6], [10, 20]] begins as M1 3L10 20.
 */
const pathOf = (outline: readonly Corner[]): string =>
  `M${outline.map(([x, y]) => `${Math.round(x)} ${Math.round(y)}`).join('L')}z`;

function area(province: number, fill: string, line: string): Kind {
  const { x, y, width, height } = areaOf(province);
  const path = pathOf(outlines[province]!);
  // The path stays in map coordinates and is shifted back by the area's own corner, so the picture
  // fits the world map when laid at (x, y).
  return kind(width, height, () => moved(-x, -y, 1, shape(path, fill, 5) + stroke(path, line, 2)));
}

/**
 * A wave is 32 wide and starts below x 660, so it ends before the map's edge at 700.
 */
const waves = Array.from({ length: 18 }, (_, at) => [(at * 173) % 660, 40 + ((at * 97) % 620)] as const)
  .map(([x, y]) => stroke(`M${x} ${y}q8 -8 16 0t16 0`, tone(river, 0.3), 2))
  .join('');

const world = kind(size, size, () => {
  const land = outlines.map((outline) => shape(pathOf(outline), tone(straw, -0.25), 3)).join('');
  // Land comes after the waves and hides those that fall on it.
  return `<rect width="${size}" height="${size}" rx="18" fill="${tone(river, -0.35)}"/>${waves}${land}`;
});

/** The name of a province on its flag; a passed one flies higher. */
const flag = (name: string, cloth: string, height: number): Kind =>
  kind(80, height, (_, w, h) => {
    // Height 40 gives 0, which means no pole and a slightly smaller cloth; height 62 gives 22 and
    // a pole.
    const top = h - 40;
    const pole = top ? stroke(`M8 ${h}V4`, ink, 6) + stroke(`M8 ${h}V4`, gold, 2.5) : '';
    const cut = shape(`M6 ${top ? 6 : 4}H${w - 4}L${w - 14} ${top ? 24 : 20}L${w - 4} ${top ? 42 : 36}H6z`, cloth, 3);
    return pole + cut + glyph(name, 38, top ? 32 : 28, 24, snow, 4);
  });

/** A camp on the road through a chapter. */
const spot = (color: string): Kind =>
  kind(100, 60, () => oval(50, 38, 46, 18, ink, 0.35) + shape('M50 4L84 40H16z', color) + stroke('M50 4v36', ink, 3));

const pin = kind(
  72,
  84,
  () =>
    shape('M36 82L14 52C-2 30 10 2 36 2s38 28 22 50z', gold) +
    disc(36, 32, 26, snow) +
    moved(14, 10, 0.44, drawSign('beast', vermilion)),
);

/** The camps lie where the road turns. */
const camps: readonly Corner[] = [
  [374, 183],
  [77, 208],
  [231, 524],
  [490, 711],
  [481, 429],
];
/**
 * The path is left open, so the order of the camps is the order of travel and the last one ends
 * the road.
 */
const road = `M${camps.map(([x, y]) => `${x} ${y}`).join('L')}`;

const country = kind(700, 800, (_, w, h, random) => {
  // All places are drawn from random before any scenery, so changing their number also changes
  // what grows on them.
  const places = Array.from({ length: 60 }, (): Corner => [random.between(0, w - 90), random.between(90, h - 90)]);
  const isFree = ([x, y]: Corner) =>
    !camps.some(([left, top], at) => {
      // The last camp has no next one and stands in for it, so its four points fall together.
      const [right, bottom] = camps[at + 1] ?? [left, top];
      // Tests the camp and three points on the way to the next against roughly the middle of the
      // scenery, (x + 40, y + 50) at scale 0.8. A place at (200, 150) is dropped: it is about 15
      // from the halfway point (225.5, 195.5).
      return [0, 0.25, 0.5, 0.75].some(
        (part) => Math.hypot(left + (right - left) * part - x - 40, top + (bottom - top) * part - y - 50) < 96,
      );
    });
  const ground = tone(straw, -0.42);
  // Sorted from top to bottom, so nearer scenery is painted over what stands behind it.
  const wild = places.filter(isFree).sort((one, other) => one[1] - other[1]);
  return (
    `<rect width="${w}" height="${h}" fill="${ground}"/>` +
    stroke(road, tone(ground, -0.35), 40) +
    stroke(road, tone(straw, -0.12), 28) +
    wild.map(([x, y]) => moved(x, y, 0.8, scenery(random))).join('')
  );
});

export const pictures: Pictures = {
  dt_sjdt: icon('treasure-map', gold),
  tzgk_gqia: icon('crossed-swords', vermilion),
  sl_qm: icon('beast', vermilion),
  ui_gk_ditu: country,
  ui_gk_dian: spot(stone),
  ui_gk_dian2: spot(vermilion),
  ui_gk_dingwei: pin,
  ui_gk_zhandou: badge('战斗中', vermilion),
  ui_gk_tongguan: badge('已通关', jade),
  ui_sjdt_ditu: world,
  ui_sjdt_black: panel(lacquer, 80, 28),
  ui_fb_BOSStx: sign('beast', tone(parchment, -0.3), 90),
  ...Object.fromEntries(
    provinces.flatMap(({ name }, at): [string, Kind][] => [
      [`ui_sjdt_zhou${at + 1}_qi`, flag(name, vermilion, 40)],
      [`ui_sjdt_zhou${at + 1}_qi2`, flag(name, jade, 62)],
      [`ui_sjdt_zhou${at + 1}_zhan`, area(at, tone(vermilion, 0.25), gold)],
      [`ui_sjdt_zhou${at + 1}`, area(at, tone(jade, 0.2), tone(jade, 0.6))],
    ]),
  ),
};
