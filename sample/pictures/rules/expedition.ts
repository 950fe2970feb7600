/*
 * Draws the map of the pass with its road, the forts and the flag, and the cards for its three
 * difficulties. The road is built from the same stages and boxes that the page uses, so moving one
 * there moves the road here. Trees are scattered at random and kept only where they leave the road
 * free.
 */
import { boxes, stages } from '../../../src/fb/event/ui/expedition/route';
import { colors, glyph, moved, shape, stroke, tone } from '../ink';
import { drawSign, icon, type Kind, kind, type Pictures, type SignName, sign, title } from '../kinds';
import { building, landscape, scenery } from '../places';

const { amber, bronze, gold, ink, jade, plum, river, snow, stone, straw, vermilion } = colors;
/** The road runs along each row, and at its end up to the next. */
const stops = boxes.flatMap((box, row) =>
  [...stages.slice(3 * row, 3 * row + 3), box].map(({ x, y }) => [x + 68, y + 90] as const),
);
const road = `M${stops.map(([x, y]) => `${x} ${y}`).join('L')}`;
/**
 * Shares of the way to the next stop. The full way is left out, since it is the next stop's own 0.
 */
const between = [0, 0.25, 0.5, 0.75];

/** Whether something as large as a tree leaves the road free. */
const isFree = (left: number, top: number) =>
  !stops.some(([x, y], at) => {
    // The last stop has no next and takes itself, so its four points fall together. Each point is
    // measured to a spot 32 right of and 52 below the tree's corner; nearer than 74 counts as
    // blocked.
    const [nextX, nextY] = stops[at + 1] ?? [x, y];
    return between.some(
      (part) => Math.hypot(x + (nextX - x) * part - left - 32, y + (nextY - y) * part - top - 52) < 74,
    );
  });

/** Under the page, which begins 120 points to the right and 160 down. */
const map = kind(960, 1390, (_, w, h, random) => {
  const ground = tone(straw, -0.5);
  // Counted from the page's corner, so negative values reach the border around it: x from -120 to
  // 780, y from -160 to 1150. Besides the road, a field at the lower left stays empty. Sorting by
  // y paints lower things last, in front of those above.
  const wild = Array.from(
    { length: 260 },
    () => [random.between(-120, w - 180), random.between(-160, h - 240)] as const,
  )
    .filter(([x, y]) => isFree(x, y) && !(y > 930 && x > 0 && x < 640))
    .sort(([, one], [, other]) => one - other);
  // The darker stroke is 40 wide and the lighter 28, which leaves a border of 6 on either side.
  return (
    `<rect width="${w}" height="${h}" fill="${ground}"/>` +
    moved(
      120,
      160,
      1,
      stroke(road, tone(ground, -0.35), 40) +
        stroke(road, tone(straw, -0.2), 28) +
        wild.map(([x, y]) => moved(x, y, 0.64, scenery(random))).join(''),
    )
  );
});

/** What bars the road. */
const fort = kind(136, 126, (_, _w, _h, random) => moved(4, 4, 0.64, building(random)));

const flag = kind(
  46,
  60,
  () => stroke('M8 58V4', ink, 7) + stroke('M8 58V4', gold, 3) + shape('M10 6h32l-9 12 9 12H10z', vermilion, 3),
);

/**
 * The veil dims the land but not the sign and text, which follow it. The border stands outside the
 * clipped group, which would cut off the outer half of its line.
 */
const difficulty = (text: string, thing: SignName, color: string): Kind =>
  kind(
    596,
    214,
    (_, w, h, random) =>
      `<clipPath id="edge"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14"/></clipPath>` +
      `<g clip-path="url(#edge)">${landscape(random, w, h)}` +
      `<rect width="${w}" height="${h}" fill="${ink}" opacity=".6"/>${moved(190, 4, 1, drawSign(thing, color))}</g>` +
      `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14" fill="none" stroke="${color}" stroke-width="3"/>` +
      glyph(text, 66, 62, 40, snow, 6),
  );

/**
 * Both opened boxes share this colour, so bronze and amber can no longer be told apart.
 */
const open = tone(stone, -0.25);

/** The pass of Jianmen. */
export const pictures: Pictures = {
  ui_bt_jmg: icon('gate', plum),
  ui_jmg_ditu: map,
  ui_jmg_qizi: flag,
  ui_jmg_jianzhu01: fort,
  ui_jmg_jianzhu02: fort,
  ui_jmg_jianzhu03: fort,
  ui_jmg_yiban: title('一般'),
  ui_jmg_jingying: title('精英'),
  ui_jmg_emeng: title('噩梦'),
  ui_jmg_ndxz_bj01: difficulty('一般', 'gate', jade),
  ui_jmg_ndxz_bj02: difficulty('精英', 'citadel', river),
  ui_jmg_ndxz_bj03: difficulty('噩梦', 'beast', vermilion),
  // Boxes that wait, and those that were opened.
  ui_jmg_baoxiang01: sign('chest', bronze, 100),
  ui_jmg_baoxiang02: sign('chest', amber, 100),
  ui_jmg_baoxiang001: sign('open-chest', open, 100),
  ui_jmg_baoxiang002: sign('open-chest', open, 100),
};
