/*
 * Draws the hall of fame pages and the parts of a knockout tournament: betting buttons, result
 * stamps, bars and the lines between seats. Small factories return a Kind for given colours and
 * states, and the table at the end binds them to names. The connecting lines are generated
 * beforehand as name and picture pairs, which the table spreads in.
 */
import { glyph, moved, shape, stroke } from '../ink';
import { bar, colors, drawSign, icon, type Kind, kind, type Pictures, panel, stamp, tab, tone } from '../kinds';
import { landscape } from '../places';

const { gold, ink, jade, plum, river, snow, stone, vermilion, walnut } = colors;

/** Pages are drawn with what lies beyond their edges on larger screens. */
const page = { width: 960, height: 1390 };

/** Where the three best stand on it. */
const stands = [
  [244, 592],
  [480, 546],
  [716, 612],
] as const;

/** A hall of fame: pedestals under a sky, with light behind the first place. */
const hall = (sky: string): Kind =>
  kind(page.width, page.height, (_, w, h, random) => {
    // All five beams meet at (480, 560), just below the top of the middle pedestal, and widen to
    // 80 at y 130. For x = -300 the wide end runs from 140 to 220.
    const beams = [-300, -160, 0, 160, 300].map(
      (x) => `<path d="M${w / 2} 560L${w / 2 + x - 40} 130h80z" fill="${gold}" opacity=".12"/>`,
    );
    // Each pedestal is 200 wide on top and 224 at its foot. All end at y 790, so a smaller y in
    // stands makes a taller one: 546 gives 244, 612 gives 178.
    const pedestals = stands.map(([x, y]) =>
      shape(`M${x - 100} ${y}H${x + 100}L${x + 112} 790H${x - 112}z`, tone(sky, -0.3), 3),
    );
    // Later parts cover earlier ones: the veil dims only the landscape, the floor hides everything
    // below y 690, and the pedestals come last to stand on it.
    return (
      landscape(random, w, 760) +
      `<rect width="${w}" height="${h}" fill="${tone(sky, -0.55)}" opacity=".72"/>` +
      beams.join('') +
      `<rect y="690" width="${w}" height="${h}" fill="${tone(sky, -0.7)}"/>` +
      pedestals.join('')
    );
  });

const bet = (color: string, isChosen: boolean): Kind =>
  kind(176, 74, (_, w, h) => {
    // A chosen bet is darker, and gold then marks its edge and text.
    const face = isChosen ? tone(color, -0.45) : color;
    return (
      shape(`M10 4H${w - 10}L${w - 4} 10V${h - 10}L${w - 10} ${h - 4}H10L4 ${h - 10}V10z`, face, 4) +
      stroke(`M14 10H${w - 14}`, isChosen ? gold : tone(color, 0.4), 3) +
      glyph(isChosen ? '已押注' : '押 注', w / 2, h / 2 + 11, 30, isChosen ? gold : snow, 5)
    );
  });

/** From the edge of a seat to the middle of the next one, which lies lower or higher. */
function way(height: number, isDown: boolean, color: string): Kind {
  return kind(61, height, (_, w, h) => {
    // The line is 4 thick, so keeping 2 away from the top and bottom leaves it whole. With height
    // 48, a way down runs from y 2 to y 46.
    const [from, to] = isDown ? [2, h - 2] : [h - 2, 2];
    return stroke(`M0 ${from}H${w / 2}V${to}H${w}`, color, 4);
  });
}

const ways = [0, 1, 2].flatMap((round) =>
  [true, false].flatMap((isDown) => {
    const name = `ui_vlws_xian${round}_${isDown ? 'xia' : 'shang'}`;
    // The distance doubles with each round, 44, 88, 176, and 4 is added for the thickness of the
    // line: heights 48, 92 and 180.
    const height = 44 * 2 ** round + 4;
    // Both flatMaps remove one level, so whole pairs remain for Object.fromEntries: twelve in all,
    // a grey and a gold one for each round and direction.
    return [
      [name, way(height, isDown, tone(stone, -0.3))],
      [`${name}_jin`, way(height, isDown, gold)],
    ] as const;
  }),
);

/** The knockout tournament, and the page of the best players. */
export const pictures: Pictures = {
  jj_dfpm: icon('honours', gold),
  vlws_vlws: icon('tripod', gold),
  ui_dfpm_bg01: hall(walnut),
  ui_dfpm_bg02: hall(plum),
  ui_dfpm_fenye01: tab(true, '', 250, 66),
  ui_dfpm_fenye02: tab(false, '', 250, 66),
  ui_dfpm_xuanzhong: panel(tone(jade, -0.4), 160, 56, gold),
  ui_vlws_lan: panel(tone(river, -0.5), 680, 252, river),
  ui_vlws_hong: panel(tone(vermilion, -0.55), 680, 252, vermilion),
  ui_vlws_sheng: stamp('胜', gold, 130, 68),
  ui_vlws_bai: stamp('败', stone, 130, 68),
  ui_vlws_jclan01: bet(river, false),
  ui_vlws_jclan02: bet(river, true),
  ui_vlws_jchong01: bet(vermilion, false),
  ui_vlws_jchong02: bet(vermilion, true),
  ui_vlws_paihangdi01: panel(tone(walnut, 0.12), 680, 70),
  ui_vlws_paihangdi02: panel(tone(walnut, -0.1), 680, 70),
  ui_vlws_tiao_lan: bar(river, 640, 20),
  ui_vlws_tiao_hong: bar(vermilion, 640, 20),
  ui_vlws_chakan: icon('magnifying-glass', river, 48),
  ui_vlws_weikai: kind(260, 220, () => `<g opacity=".8">${moved(20, 0, 2.2, drawSign('tripod', tone(ink, 0.45)))}</g>`),
  ...Object.fromEntries(ways),
};
