/*
 * Draws the quiz's hall and sets an icon and a banner beside it. The hall is one string of shapes
 * in which later parts cover earlier ones: hills, beam, pillars, lanterns, floor, and last the
 * slips and brush lying on it.
 */
import { glow } from '../frames';
import { box, moved, oval, shape, stroke, tone } from '../ink';
import { banner, colors, drawSign, icon, kind, type Pictures } from '../kinds';

const { amber, gold, jade, parchment, straw, vermilion, wood } = colors;

/** Bamboo slips, tied together and rolled up at one end. */
const slips = (x: number, y: number, scale: number): string =>
  moved(
    x,
    y,
    scale,
    Array.from({ length: 14 }, (_, at) => box(12 * at, 0, 11, 130, 2, tone(straw, at % 2 ? -0.1 : 0.05))).join('') +
      stroke('M0 30H168M0 98H168', vermilion, 3) +
      box(-14, -6, 22, 142, 10, tone(straw, -0.25)),
  );

/** Morning mist between the ranges. */
const hills = (w: number, h: number): string =>
  `<linearGradient id="dawn" x2="0" y2="1"><stop stop-color="#6fa3a8"/><stop offset=".7" stop-color="#ecd9a6"/></linearGradient>` +
  `<rect width="${w}" height="${h}" fill="url(#dawn)"/>` +
  shape(`M0 640L150 420L290 560L470 330L640 540L790 400L${w} 600V${h}H0z`, '#7fa79b', 0) +
  shape(`M0 820C200 640 330 700 470 790C640 900 800 700 ${w} 760V${h}H0z`, '#5b8a78', 0) +
  shape(`M0 1000C260 860 420 930 620 1000C760 1050 860 960 ${w} 960V${h}H0z`, tone(jade, -0.25), 0);

/** The hall in which scholars are examined, open to the hills. */
const hall = kind(960, 1390, (_, w, h) => {
  // The foot is 68 wide, 12 more than the shaft on either side.
  const pillar = (x: number) => box(x, 150, 44, 1040, 6, tone(vermilion, -0.25)) + box(x - 12, 1180, 68, 40, 6, wood);
  // Here x is the lantern's middle. The glow is 400 wide and so moves back by 200, and it comes
  // before the body, which would otherwise be veiled by it.
  const lantern = (x: number) =>
    stroke(`M${x} 150V206`, gold, 4) +
    stroke(`M${x - 8} 290V340M${x} 290V352M${x + 8} 290V340`, gold, 4) +
    moved(x - 200, 50, 1, glow(400, amber, 0.5)) +
    oval(x, 250, 46, 38, vermilion) +
    oval(x, 250, 20, 38, tone(vermilion, 0.2)) +
    box(x - 20, 204, 40, 14, 3, gold) +
    box(x - 20, 282, 40, 14, 3, gold);
  // The positions mirror each other on a width of 960: the right pillar ends at 792 + 44 = 836, as
  // far from the edge as 124, and 730 is 960 - 230. The floor starts at 1200 and hides the lower
  // half of the pillars' feet.
  return (
    hills(w, h) +
    box(0, 60, w, 90, 0, tone(wood, -0.3)) +
    stroke(`M0 148H${w}`, gold, 5) +
    [124, 792].map(pillar).join('') +
    [230, 730].map(lantern).join('') +
    shape(`M0 1200H${w}V${h}H0z`, tone(wood, -0.45)) +
    stroke(`M0 1200H${w}`, gold, 4) +
    slips(190, 1150, 0.8) +
    slips(640, 1160, 0.7) +
    moved(440, 1120, 0.9, drawSign('brush', amber))
  );
});

/** The quiz. */
export const pictures: Pictures = {
  xl_xl: icon('scroll-unfurled', jade),
  ui_xl_bg: hall,
  ui_xl_banner: banner('学富五车', 'scroll-unfurled', parchment, 556, 174),
};
