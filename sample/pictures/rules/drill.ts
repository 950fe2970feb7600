/*
 * Draws the sand table of the drill, and the buildings that stand for its levels. The table is one
 * large picture with dunes, stream, road and woods; the buildings are small pictures of their own,
 * each made once in colour and once in grey. Drawing functions are kept instead of finished
 * strings, because the random source arrives only when a picture is drawn.
 */
import { pine, rock, type Sprite } from '../../maps/plants';
import { fence, banner as flag, hall, tent, wallPiece } from '../../maps/works';
import { moved, oval, stroke } from '../ink';
import { banner, colors, icon, type Kind, kind, type Pictures, panel, tone } from '../kinds';
import type { NameRandom } from '../random';

const { amber, gold, jade, parchment, river, snow, stone, straw, vermilion, walnut, wood } = colors;

/** The page is drawn with what lies beyond its edges on larger screens. */
const page = { width: 960, height: 1390, left: 120, top: 160 };

/** The buildings on the sand table, each on its foot. Those of levels to come are grey. */
const foot = { x: 85, y: 122 };
/**
 * Sets the sprites side by side on one ground line, with x counted from the foot: -8 lands at 77.
 * Later parts cover earlier ones.
 */
const yard = (parts: readonly (readonly [x: number, scale: number, sprite: Sprite])[]): string =>
  parts.map(([x, scale, { svg }]) => moved(foot.x + x, foot.y, scale, svg)).join('');
const keep = (floors: number, width: number, tiles: string) => hall({ width, floors, tiles, wall: parchment });
/**
 * The order is that of the picture names, so a building put in the middle renames those after it.
 */
const drillBuildings: readonly ((random: NameRandom) => string)[] = [
  (random) =>
    yard([
      [-8, 0.62, tent(straw, random)],
      [56, 0.5, flag(vermilion)],
    ]),
  () =>
    yard([
      [-20, 0.5, flag(river)],
      [-34, 0.75, fence()],
      [38, 0.75, fence()],
    ]),
  () => yard([[0, 0.62, keep(1, 170, jade)]]),
  () =>
    yard([
      [0, 0.46, keep(2, 170, river)],
      [-40, 0.62, wallPiece()],
      [40, 0.62, wallPiece()],
    ]),
  () => yard([[0, 0.42, keep(3, 250, vermilion)]]),
];
/**
 * The three colour rows are alike, which makes red, green and blue equal and thus grey. Their
 * weights sum to .55, so even white turns darker; the last row leaves the opacity as it is.
 */
const greyed = (svg: string): string =>
  '<filter id="grey"><feColorMatrix type="matrix" values=".2 .3 .05 0 0 .2 .3 .05 0 0 .2 .3 .05 0 0 0 0 0 1 0"/></filter>' +
  `<g filter="url(#grey)">${svg}</g>`;

function drillPictures(): Record<string, Kind> {
  const drawn: Record<string, Kind> = {
    // The light on the ground around the chosen one.
    'zz_jianzhu*x': kind(170, 140, () => oval(85, 118, 82, 22, gold, 0.5) + oval(85, 118, 66, 16, snow, 0.5)),
    'zz_scyw_dt*a': panel(walnut, 170, 40),
    'zz_scyw_dt*l': panel(tone(vermilion, -0.3), 170, 40, gold),
  };
  drillBuildings.forEach((draw, at) => {
    // The first has no number: zz_jianzhu, then zz_jianzhu2 to zz_jianzhu5. The grey one adds an
    // s, as in zz_jianzhu2s.
    const name = `zz_jianzhu${at ? at + 1 : ''}`;
    drawn[`${name}s`] = kind(170, 140, (_, _w, _h, random) => greyed(draw(random)));
    drawn[name] = kind(170, 140, (_, _w, _h, random) => draw(random));
  });
  return drawn;
}

/** Where the levels of a chapter stand on the page, along their road. */
const road = 'M-40 700Q40 690 125 630T365 590Q560 580 595 470T295 370Q120 330 260 250T445 170Q490 20 430 -180';

const sandTable = kind(page.width, page.height, (_, w, h, random) => {
  const sand = tone(straw, -0.32);
  const dunes = Array.from({ length: 16 }, () =>
    oval(random.between(0, w), random.between(0, h), random.between(60, 170), 30, tone(sand, random.pick([0.1, -0.1]))),
  );
  const stream = `M-20 ${h * 0.2}C${w * 0.3} ${h * 0.12} ${w * 0.2} ${h * 0.31} ${w * 0.5} ${h * 0.3}S${w * 0.8} ${h * 0.22} ${w + 20} ${h * 0.26}`;
  // Points on the whole picture, not counted from the page's corner as the road is. The first and
  // each third after it is a rock, which makes four rocks and six pines.
  const woods = [
    [150, 330],
    [210, 350],
    [860, 700],
    [800, 735],
    [170, 600],
    [640, 640],
    [560, 780],
    [250, 900],
    [780, 330],
    [860, 860],
  ].map(([x, y], at) => moved(x!, y!, 0.5, (at % 3 ? pine(tone(jade, -0.1), random) : rock(stone, random)).svg));
  // Painted from the ground up, so the road crosses the stream and the woods stand over both. The
  // stream is stroked at 70 and again at 56, which leaves a bank of 7 on either side. The road is
  // moved by the page's corner, so its start at -40 700 lands at 80 860.
  return (
    `<rect width="${w}" height="${h}" fill="${sand}"/>` +
    dunes.join('') +
    stroke(stream, tone(sand, -0.3), 70) +
    stroke(stream, tone(river, -0.1), 56) +
    moved(
      page.left,
      page.top,
      1,
      stroke(road, tone(wood, 0.05), 20) +
        `<path d="${road}" fill="none" stroke="${tone(straw, 0.3)}" stroke-width="8" stroke-dasharray="22 18" stroke-linecap="round"/>`,
    ) +
    woods.join('')
  );
});

export const pictures: Pictures = {
  ...drillPictures(),
  ui_scyw_bg: sandTable,
  ui_scyw_zjjl: icon('open-treasure-chest', amber),
  ui_jllb_banner: banner('章节奖励', 'archery-target', wood, 580, 150),
};
