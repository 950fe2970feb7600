/*
 * Builds the pictures of the castle battle between guilds: the map, the castles, their name
 * cloths, guild banners and a podium. The list of castles drives most of it: positions give the
 * spots, spots and sizes give the roads, and both go to the war map. The same list gives each
 * castle its picture and its pennant, numbered from 1 in the same order, so these stay matched as
 * long as the list is shared.
 */
import { castles } from '../../dungeons/castles';
import { glyph, moved, shape, stroke, tone } from '../ink';
import { colors, entry, headline, icon, type Kind, kind, type Pictures } from '../kinds';
import { building, landscape } from '../places';
import { drawWarMap, type Spot, walledCity } from '../warMap';

const { amber, bronze, gold, ink, jade, lacquer, plum, river, snow, vermilion } = colors;

/** Before the gate of each castle, which is drawn 130 wide. */
const spots = castles.map(({ x, y }): Spot => [x + 65, y + 92]);

/** Each castle is joined with the next ones on the way to the palace. */
const roads = spots.flatMap((from, at) => {
  // Only strictly larger castles count, so roads lead upwards in size and can never form a circle.
  // The filter also makes a new array, which the sort below may reorder without disturbing spots,
  // whose order must match castles.
  const larger = spots.filter((_, other) => castles[other]!.size > castles[at]!.size);
  const far = ([x, y]: Spot) => Math.hypot(x - from[0], y - from[1]);
  const [to] = larger.sort((one, other) => far(one) - far(other));
  // A castle of the greatest size has nothing larger to go to, so no road starts there.
  return to ? [{ from, to }] : [];
});

/**
 * Both rivers begin at -40 and end at 2170, outside the width of 2125, so their ends do not show
 * on the map.
 */
const map = kind(2125, 1440, (_, width, height, random) =>
  drawWarMap(
    {
      width,
      height,
      ground: '#8b8554',
      cities: spots,
      reach: 96,
      roads,
      rivers: [
        [
          [-40, 420],
          [330, 470],
          [620, 300],
          [1000, 180],
          [1440, 420],
          [1800, 180],
          [2170, 260],
        ],
        [
          [-40, 1020],
          [400, 1050],
          [840, 1130],
          [1080, 980],
          [1500, 1190],
          [2170, 1080],
        ],
      ],
    },
    random,
  ),
);

/**
 * Indexed by the size of a castle, which runs from 1 to 3; the first place only fills index 0.
 */
const roofs = ['', jade, river, gold];
const castle = (size: number): Kind =>
  kind(170, 140, (_, w, h, random) => {
    // Sizes 1, 2 and 3 give 1, 3 and 5 halls.
    const halls = Array.from({ length: 2 * size - 1 }, () => building(random));
    // The city is laid out on 170 by 140; the smaller ratio makes it fit another size without
    // distortion.
    return moved(0, 0, Math.min(w / 170, h / 140), walledCity(roofs[size]!, halls));
  });

/** The name of a castle on a hanging cloth, letter by letter. */
const pennant = (name: string): Kind =>
  kind(
    40,
    96,
    () =>
      shape('M4 5h32v82l-16-9-16 9z', vermilion, 2.5) +
      stroke('M2 5h36', gold, 5) +
      [...name].map((letter, at) => glyph(letter, 20, 36 + 28 * at, 24, snow, 3)).join(''),
  );

/** The banners of the attacking guilds. */
const banner = (color: string, letter: string): Kind =>
  kind(
    62,
    62,
    () =>
      stroke('M10 60V4', ink, 7) +
      stroke('M10 60V4', gold, 3) +
      shape('M12 7h44l-8 17 8 17H12z', color, 3) +
      glyph(letter, 31, 32, 22, snow, 3),
  );

/**
 * The clip rounds the corners of the landscape and the steps. The outline follows the same
 * rectangle but is drawn after the clipped group, which would otherwise cut off the outer half of
 * its stroke. The steps fit together: at 556 wide the lower one starts at 278 - 190 = 88 and its
 * top at 88 + 40 = 128, where the upper one begins at 278 - 150.
 */
const podium = kind(
  556,
  430,
  (_, w, h, random) =>
    `<clipPath id="edge"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14"/></clipPath>` +
    `<g clip-path="url(#edge)">${landscape(random, w, h)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".35"/>` +
    shape(`M${w / 2 - 190} ${h}l40-52h300l40 52z`, bronze) +
    shape(`M${w / 2 - 150} ${h - 52}l24-26h252l24 26z`, tone(bronze, 0.2)) +
    `</g><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14" fill="none" stroke="${gold}" stroke-width="3"/>`,
);

/** The castle battle of the guilds. */
export const pictures: Pictures = {
  ui_A_lmzb: entry('霸主', 'tripod', gold),
  wj_lmzb: icon('citadel', vermilion),
  ui_lmzb_map: map,
  ...Object.fromEntries(castles.map(({ size }, at) => [`ui_lmzb_city_${at + 1}`, castle(size)])),
  ...Object.fromEntries(castles.map(({ name }, at) => [`ui_lmzb_name_${at + 1}`, pennant(name)])),
  ...Object.fromEntries(
    [vermilion, river, jade, plum].map((color, at) => [`ui_lmzb_guild_${at + 1}`, banner(color, '一二三四'[at]!)]),
  ),
  // A stroke of a brush: with an outline it would look like a button.
  ui_lmzb_luxianhong: kind(24, 28, () =>
    shape('M12 5c2 6 5 11 9 16-4-3-7-4-9-4s-5 1-9 4c4-5 7-10 9-16z', tone(vermilion, 0.1), 0),
  ),
  ui_lmzb_paihang: icon('honours', gold),
  ui_lmzb_guize: icon('tied-scroll', amber),
  ui_lmzb_jieguo: headline('攻城战报', lacquer),
  ui_lmzb_podium: podium,
};
