/*
 * Draws the pictures of a guild's hall as SVG text and lists them by name. Small helpers return
 * fragments, which are joined into larger scenes; kind, square and their like turn a drawing
 * function into an entry of the table. Since SVG paints in the order of the text, the order in
 * which fragments are joined decides what covers what. The scenes hand one random object to each
 * helper that needs it, so the order of those calls matters as well.
 */
import { badge } from '../frames';
import { box, disc, moved, oval, shape, stroke } from '../ink';
import { colors, icon, kind, type Pictures, ring, sign, square, stamp, tone, words } from '../kinds';
import { building, landscape } from '../places';
import { figureWhole } from '../portraits';

const { amber, bronze, gold, ink, jade, plum, river, snow, stone, vermilion, wood } = colors;

/**
 * Here x is the middle of the lantern, and the string begins 30 above y. With y at 470 it hangs
 * from 440 and its tassel ends at 524. The wide, faint glow comes first, so that the lantern is
 * painted over it.
 */
const lantern = (x: number, y: number): string =>
  oval(x, y + 16, 58, 58, amber, 0.16) +
  stroke(`M${x} ${y - 30}v22`, wood, 3) +
  shape(`M${x - 16} ${y + 2}q16 -14 32 0v28q-16 14 -32 0z`, vermilion, 2.5) +
  stroke(`M${x - 6} ${y}v30M${x + 6} ${y}v30M${x} ${y + 38}v16`, gold, 2);

/** A card that is paid for, with the first letter of how long it lasts. */
const card = (word: string, color: string) => kind(64, 64, () => moved(0, 8, 1, badge(64, 48, word, color)));

/** The banner on which a guild writes the first letter of its name, on a field of 124 x 164. */
const banner =
  stroke('M10 4H114', bronze, 7) +
  disc(10, 4, 6, gold, 2) +
  disc(114, 4, 6, gold, 2) +
  shape('M16 8H108V128L62 158L16 128z', vermilion, 3) +
  stroke('M24 16H100V122L62 146L24 122z', gold, 2.5);

/** A yard at dusk, before the hall of the guild. Its people stand about the place of the player. */
const yard = kind(720, 1280, (_, w, h, random) => {
  // Made before the landscape though painted after it, so it is the first to use the random object
  // they share. The ground, painted later from y 700 down, hides whatever of the hall reaches
  // below that height.
  const hall = moved(60, 168, 3, building(random));
  // The square of the row makes the gaps grow towards the viewer: the lines lie at 760, 836, 940,
  // 1072 and 1232. A sixth would fall at 1420, below the picture.
  const slabs = [0, 1, 2, 3, 4].map((row) => `M0 ${760 + 62 * row + 14 * row * row}H${w}`).join('');
  // Joints are 60 apart at the top and 190 apart at the bottom, spreading from the middle at 360,
  // so the floor seems to recede. The outermost run from 120 to -400 and from 600 to 1120.
  const joints = [-4, -3, -2, -1, 0, 1, 2, 3, 4].map((at) => `M${360 + at * 60} 690L${360 + at * 190} ${h}`).join('');
  // Each row holds name, left, top, width and height. The two who stand farther back come first,
  // so those in front are painted over them. Between x 268 and 452 the yard stays free. The const
  // assertion keeps the rows as tuples; without it the sums with x and y would not compile.
  const people = [
    ['liaohua', 150, 560, 118, 186],
    ['sunshangxiang', 452, 556, 114, 180],
    ['zhoucang', 96, 636, 136, 214],
    ['huanggai', 488, 640, 136, 214],
  ] as const;
  // The dusk lies over the landscape but under the hall, which keeps its own brightness, and it
  // fades out halfway down. Each shadow is joined before its figure, centred 4 above the figure's
  // lower edge, so the feet cover part of it.
  return (
    landscape(random, w, h) +
    `<linearGradient id="dusk" x2="0" y2="1"><stop stop-color="${ink}" stop-opacity=".5"/><stop offset=".5" stop-color="${ink}" stop-opacity="0"/></linearGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#dusk)"/>${hall}` +
    `<path d="M0 700H${w}V${h}H0z" fill="${tone(stone, -0.35)}"/>${stroke(slabs + joints, tone(stone, -0.5), 2.5)}` +
    lantern(110, 470) +
    lantern(610, 470) +
    people
      .map(
        ([name, x, y, wide, high]) =>
          oval(x + wide / 2, y + high - 4, wide * 0.36, 10, ink, 0.4) + moved(x, y, 1, figureWhole(name, wide, high)),
      )
      .join('')
  );
});

/** The jades with which east, earth and heaven are honoured, on fields of 100 x 100. */
const tablet =
  shape('M34 94V30L50 6L66 30V94z', tone(jade, 0.2)) +
  stroke('M42 86V34L50 20M40 44H60M40 78H60', tone(jade, 0.55), 2.5);
/**
 * A block seen edge on: the strokes from both sides meet at x 50, each 10 lower there than at the
 * sides. The dark oval is its opening, and the strokes come last to stay visible on it.
 */
const tube =
  shape('M26 22L50 12L74 22V82L50 92L26 82z', amber) +
  oval(50, 22, 15, 6, ink, 0.75) +
  stroke('M26 22L50 32L74 22M50 32V92M26 42L50 52L74 42M26 62L50 72L74 62', tone(amber, -0.35), 2.5);
/**
 * The dashed circles have no fill, or they would cover the disc beneath. Their radii, 30 and 36,
 * lie between the dark middle of 15 and the rim of 42.
 */
const ringOfHeaven =
  disc(50, 50, 42, tone(river, 0.35)) +
  [30, 36]
    .map(
      (r) =>
        `<circle cx="50" cy="50" r="${r}" fill="none" stroke="${tone(river, 0.65)}" stroke-width="2" stroke-dasharray="4 5"/>`,
    )
    .join('') +
  disc(50, 50, 15, ink);
/**
 * The side is 112, while what is drawn keeps to its field of 100.
 */
const jadeOf = (drawn: string) => square(112, () => drawn);

/**
 * The lid's curve rises 22.5 above y 38, to 15.5, which is why the straps start at 16. It begins 2
 * below the top of the box, so no gap shows between them.
 */
const chest = (color: string) =>
  kind(
    90,
    90,
    () =>
      box(10, 36, 70, 44, 6, color) +
      shape('M10 38c0-30 70-30 70 0z', tone(color, 0.18)) +
      stroke('M10 46H80M30 16V80M60 16V80', gold, 4) +
      disc(45, 48, 8, gold, 2.5),
  );

/**
 * The name is not written on the picture; it only has to be non-empty for the figures to appear.
 * The colour tints the middle of the land, between two dark ends.
 */
const map = (name: string, color: string, ...people: string[]) =>
  kind(672, 152, (_, w, h, random) => {
    // Each further figure stands 60 to the left of the one before, at 284, 224, 164. As a figure
    // is 84 wide, neighbours overlap by 24, the later one on top. They end at 148, within the
    // height of 152.
    const figures = people.map((one, at) => moved(284 - at * 60, 12, 1, figureWhole(one, 84, 136)));
    // The clip rounds the corners of everything inside the group. The border repeats the same
    // rectangle after the group, since inside it the clip would cut off the outer half of its
    // stroke.
    return (
      `<clipPath id="edge"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="12"/></clipPath><g clip-path="url(#edge)">` +
      landscape(random, w, h) +
      `<linearGradient id="shade" x2="1"><stop stop-color="${ink}" stop-opacity=".85"/><stop offset=".55" stop-color="${color}" stop-opacity=".35"/><stop offset="1" stop-color="${ink}" stop-opacity=".8"/></linearGradient>` +
      `<rect width="${w}" height="${h}" fill="url(#shade)"/>${name && figures.join('')}</g>` +
      `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="12" fill="none" stroke="${tone(gold, -0.2)}" stroke-width="3"/>`
    );
  });

/** The hall of the guild, its feast, its lessons, and what its members do together. */
export const pictures: Pictures = {
  ui_lmdt_db11: yard,
  ui_lmdt_qi: kind(124, 164, () => banner),
  ui_lmcj_1: sign('barracks-tent', jade, 84),
  ui_lmcj_2: sign('citadel', amber, 84),
  ui_lmdt_chengyuan: icon('comrades', river),
  ui_lmdt_shenqing: icon('brush', jade),
  ui_lmdt_liebiao: icon('banner', amber),
  ui_lmdt_juanxian: icon('wood-pile', bronze),
  ui_lmdt_zhaoshou: icon('bugle-call', vermilion),

  lm_lmdt: icon('standard', jade),
  lm_lmjn: icon('slips', plum),
  lm_lmhd: icon('crossed-swords', vermilion),

  ui_lmdt_htc3_1: jadeOf(tablet),
  ui_lmdt_htc1_1: jadeOf(tube),
  ui_lmdt_htc4_1: jadeOf(ringOfHeaven),
  ui_lmdt_bx1: chest(jade),
  ui_lmdt_bx2: chest(river),
  ui_lmdt_bx3: chest(vermilion),
  ui_lmdt_guang: kind(
    110,
    110,
    () =>
      `<radialGradient id="g"><stop stop-color="${gold}" stop-opacity=".75"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/></radialGradient><circle cx="55" cy="55" r="55" fill="url(#g)"/>`,
  ),
  ui_fl_zsk: card('终', amber),
  ui_fl_yk: card('月', river),
  ui_tyzy_ylq: stamp('已领取', vermilion, 92, 46),

  ui_lmjn_huan: ring(gold, 258),
  ui_lmjn_xuanzhong: ring(snow, 100),

  ui_lmhd_kind_1: icon('treasure-map', jade, 96),
  ui_lmhd_kind_2: icon('gate', river, 96),
  ui_lmhd_kind_3: icon('dragon', vermilion, 96),
  ui_lmhd_kind_4: icon('wheat', amber, 96),
  ui_lmhd_kind_5: icon('citadel', plum, 96),
  ui_lmhd_kind_6: icon('crossed-swords', vermilion, 96),
  ui_lmhd_name_1: words('联盟地图', gold, 46),
  ui_lmhd_name_2: words('联盟副本', gold, 46),
  ui_lmhd_name_3: words('联盟首领', gold, 46),
  ui_lmhd_name_4: words('抢夺粮草', gold, 46),
  ui_lmhd_name_5: words('联盟争霸', gold, 46),
  ui_lmhd_name_6: words('联盟战', gold, 46),
  ui_lmhd_map_1: map('4', jade, 'xiaoqiao'),
  ui_lmhd_map_2: map('2', river, 'zhaoyun'),
  ui_lmhd_map_3: map('3', vermilion, 'dongzhuo'),
  ui_lmhd_map_4: map('1', amber, 'zhangfei'),
  ui_lmhd_map_5: map('5', plum, 'caocao'),
  ui_lmhd_map_6: map('6', vermilion, 'machao'),
  'ui_lmhd_dibu*': kind(672, 104, (name, w, h) => {
    // The last character of the name picks the colour: 2 gives gold, 3 stone, 4 bronze. Any other
    // digit misses the list, and a letter becomes NaN, so both fall back to stone.
    const color = [gold, stone, bronze][Number(name.at(-1)) - 2] ?? stone;
    // The colour has faded out at 0.7 of the width, leaving the right end clear.
    return `<linearGradient id="s" x2="1"><stop stop-color="${color}" stop-opacity=".5"/><stop offset=".7" stop-color="${color}" stop-opacity="0"/></linearGradient><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="10" fill="url(#s)"/>`;
  }),
};
