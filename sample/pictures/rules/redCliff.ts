/*
 * Draws the page of the burning fleet and the pieces that lie on it: strongholds, fog, the sign of
 * conquest, floors, chests and discount badges. Strings of shapes are joined from back to front,
 * and the table at the end gives each its name. The nine discount badges come from the characters
 * of one string, numbered from 1 by their place in it.
 */
import { box, disc, glyph, moved, oval, shape, stroke } from '../ink';
import { badge, colors, drawSign, icon, type Kind, kind, type Pictures, tone } from '../kinds';

const { amber, bronze, gold, ink, jade, river, snow, stone, vermilion, walnut, wood } = colors;

/** Pages are drawn with what lies beyond their edges on larger screens. */
const page = { width: 960, height: 1390 };

/** A warship that burns. */
const ship = (x: number, y: number, scale: number): string =>
  moved(
    x,
    y,
    scale,
    oval(100, 122, 96, 12, ink, 0.4) +
      shape('M4 84h192l-22 38H30z', tone(wood, -0.2)) +
      stroke('M100 84V6', wood, 7) +
      shape('M104 12c44 8 56 34 50 62h-50z', tone(vermilion, -0.25)) +
      shape('M40 84c-8-22 8-28 6-46 16 12 22 30 14 46z', amber) +
      shape('M46 84c-4-12 4-16 4-26 8 8 10 18 6 26z', gold, 2),
  );

/**
 * Fills a band with 26 rows of strokes, spaced by a twenty-sixth of its height; the last row stops
 * one such step short of the lower edge.
 */
const waves = (top: number, height: number): string =>
  Array.from({ length: 26 }, (_, at) => {
    const y = top + (at * height) / 26;
    // Shifts the rows unevenly but the same way on every run: 0, 137, 94 and so on, so the crests
    // don't line up in columns.
    const x = (at * 137) % 180;
    // Each piece is 120 wide with a gap of 30 after it, so a row spans 7 * 120 + 6 * 30 = 1020. It
    // starts left of the page or close to its edge.
    const line = Array.from({ length: 7 }, () => 'q30-16 60 0t60 0').join('m30 0');
    return stroke(`M${x - 140} ${y}${line}`, tone(river, -0.35), 3);
  }).join('');

/** Red rocks over the river at night, with the burning fleet before them. */
const burningFleet = kind(page.width, page.height, (_, w, h) => {
  const rocks = tone(vermilion, -0.55);
  // The rocks end at 420, where the waves begin. The ships come last, and their hulls reach about
  // 434 to 440, just below that line, so they seem to float.
  return (
    `<linearGradient id="night" x2="0" y2="1"><stop stop-color="#1c1626"/><stop offset=".3" stop-color="#5a2a22"/><stop offset=".45" stop-color="#20303a"/><stop offset="1" stop-color="#14212a"/></linearGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#night)"/>` +
    shape(`M-10 420V250l90-60 70 40 60-90 90 30 60-70 90 90 110-40 70 60 90-90 80 60 90-50 90 70V420z`, rocks) +
    waves(420, h - 420) +
    ship(60, 330, 0.9) +
    ship(430, 300, 1.1) +
    ship(730, 340, 0.8)
  );
});

/**
 * Shared by the stronghold and the fog, so that one can take the other's place without a shift.
 */
const [width, height] = [226, 278];

/** Planks on which a defender stands. */
const stronghold = kind(width, height, (_, w, h) => {
  const frame = `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="12" fill="${ink}" fill-opacity=".55" stroke="${bronze}" stroke-width="3"/>`;
  // Each line lies 9 lower and is 6 shorter at both ends, following the taper of the boards.
  const planks = [0, 1, 2].map((at) =>
    stroke(`M${38 + 6 * at} ${186 + 9 * at}H${w - 38 - 6 * at}`, tone(wood, -0.4), 2),
  );
  return frame + shape(`M22 178h${w - 44}l-14 28H36z`, tone(wood, -0.1)) + planks.join('');
});

const fog = kind(width, height, (_, w, h) => {
  const puff = (x: number, y: number, r: number) =>
    `<circle cx="${x}" cy="${y}" r="${r}" fill="${stone}" opacity=".16"/>`;
  // The puffs are nearly clear and overlap on purpose: where several meet, the fog grows denser.
  const puffs = [puff(70, 120, 60), puff(150, 100, 66), puff(110, 170, 70), puff(170, 180, 48), puff(50, 190, 44)];
  return (
    `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="12" fill="${ink}" fill-opacity=".7" stroke="${walnut}" stroke-width="3"/>` +
    puffs.join('') +
    glyph('?', w / 2, h / 2 + 24, 72, tone(stone, -0.2), 5)
  );
});

/** Lies over what was taken: the player's flag on the planks. */
const taken = kind(
  214,
  200,
  (_, w, h) =>
    stroke(`M${w / 2 - 26} ${h - 84}V14`, ink, 9) +
    stroke(`M${w / 2 - 26} ${h - 84}V14`, gold, 4) +
    shape(`M${w / 2 - 22} 18c26-10 42 12 70 2v56c-28 10-44-12-70-2z`, vermilion, 3) +
    box(2, h - 64, w - 4, 62, 10, tone(jade, -0.45)) +
    glyph('已攻占', w / 2, h - 22, 30, snow, 4),
);

/** A floor that lies behind the player, where he is, or ahead. */
const floor = (color: string, edge: string): Kind =>
  kind(
    132,
    80,
    (_, w, h) =>
      shape(`M18 6h${w - 36}l14 ${h / 2 - 6}-14 ${h / 2 - 6}H18L4 ${h / 2}z`, color, 3) +
      stroke(`M24 14h${w - 48}`, edge, 3),
  );

const passed = kind(36, 36, () => disc(18, 18, 15, jade, 3) + stroke('M10 18l6 7 11-13', snow, 4));

/**
 * The sign is enlarged to 152 if it fills a field of 100, which leaves 24 free on either side of
 * the 200.
 */
const chest = (isOpen: boolean): Kind =>
  kind(
    200,
    170,
    (_, w) =>
      oval(w / 2, 156, 80, 10, ink, 0.4) +
      moved(24, 4, 1.52, drawSign(isOpen ? 'open-chest' : 'chest', isOpen ? bronze : gold)),
  );

/** The red cliff. */
export const pictures: Pictures = {
  ui_bzsc_bg: burningFleet,
  ui_bzsc_judian: stronghold,
  ui_bzsc_wu: fog,
  ui_bzsc_yigongzhan: taken,
  ui_bzsc_guangqiadi01: floor(tone(jade, -0.45), jade),
  ui_bzsc_guangqiadi02: floor(tone(vermilion, -0.25), gold),
  ui_bzsc_guangqiadi03: floor(tone(stone, -0.6), stone),
  ui_bzsc_yitongguan: passed,
  ui_bzsc_paihang: icon('honours', gold),
  ui_bzsc_shangdian: icon('crossed-swords', bronze),
  ui_bzsc_baoxiang: icon('chest', amber),
  ui_bzsc_baoxiang01: chest(false),
  ui_bzsc_baoxiang02: chest(true),
  ...Object.fromEntries(
    Array.from('一二三四五六七八九', (number, at) => [`ui_sb_jb_${at + 1}z`, badge(`${number}折`, vermilion)]),
  ),
  ui_sb_jb_sq: badge('售罄', stone),
};
