/*
 * Draws two tall pages, a tower and a gate in a wall, with the wheel and the icons, stamps and
 * banners that belong to them. Both pages are 960 x 1390 and hold a margin of 120 at the left and
 * 160 at the top, so their middle lies at x 480. Each begins with a landscape and a dark veil, and
 * the buildings are joined after these to stay bright.
 */
import { hall, roof } from '../../maps/works';
import { box, disc, glyph, moved, shape, stroke } from '../ink';
import { banner, colors, icon, kind, type Pictures, panel, stamp, tone } from '../kinds';
import { landscape } from '../places';
import { drawWheel, wedge } from '../wheel';

const { amber, gold, ink, jade, parchment, river, snow, stone, straw, vermilion, wood } = colors;

/** Pages are drawn with what lies beyond their edges on larger screens. */
const page = { width: 960, height: 1390, left: 120, top: 160 };

/** A storey of the tower: its wall between two heights of the page, `w` wide, under its roof. */
function storey(top: number, foot: number, w: number, wall: string): string {
  // The 16 of a post's own width is taken off first, so the last one ends flush with the wall. For
  // a width of 700 the posts start at -350, -213.2, 197.2 and 334.
  const posts = [0, 0.2, 0.8, 1].map((at) =>
    box(-w / 2 + at * (w - 16), top, 16, foot - top, 3, tone(vermilion, -0.2), 2),
  );
  // Everything is centred on x 0, so the caller has to move it into place. The posts cover the
  // wall, and the roof, joined last, covers the tops of both.
  return (
    box(-w / 2 - 18, foot - 12, w + 36, 18, 4, stone) +
    box(-w / 2, top, w, foot - top - 10, 4, wall, 3) +
    posts.join('') +
    roof(top, w + 50, 56, tone(river, -0.35))
  );
}

const tower = kind(page.width, page.height, (_, w, h, random) => {
  // The lowest storey comes first, so where two meet the upper one is painted over the lower.
  const storeys =
    storey(850 - page.top + page.top, 1100, 700, tone(parchment, -0.55)) +
    storey(700, 800, 640, tone(parchment, -0.5)) +
    storey(400, 676, 590, tone(parchment, -0.25)) +
    storey(270, 350, 470, tone(parchment, -0.5));
  // The move adds the margin at the top: the lowest foot, at 1100, lands at 1260 of 1390.
  return (
    landscape(random, w, h) +
    `<rect width="${w}" height="${h}" fill="${ink}" opacity=".45"/>` +
    moved(page.left + 360, page.top, 1, storeys)
  );
});

/**
 * Ten parts of 36 degrees each. The marker ui_ggzj_xuanzhong is a wedge from 0 to 36, so the two
 * must change together.
 */
const wheel = kind(560, 560, () => drawWheel(560, 10, { shades: [tone(gold, -0.35), tone(vermilion, -0.3)] }));

/** A gate in a long wall, with the land behind it. */
const pass = kind(page.width, page.height, (_, w, h, random) => {
  const middle = page.left + 360;
  const wall = tone(stone, -0.3);
  // Ten courses, 30 high, from 620 down to 920, where the wall ends. Odd rows are shifted by 38,
  // half a brick, so joints never meet those of the next row. The fourteenth joint starts at 988
  // or beyond, past the right edge.
  const bricks = Array.from({ length: 10 }, (_, row) => {
    const y = 620 + 30 * row;
    const joints = Array.from({ length: 14 }, (_, at) => `M${at * 76 + (row % 2) * 38} ${y}v30`).join('');
    return `M-10 ${y}H${w + 10}${joints}`;
  });
  // The teeth reach down to 600 while the wall starts at 590; joined first, they have their feet
  // hidden by it.
  const teeth = Array.from({ length: 16 }, (_, at) => box(at * 62 - 6, 560, 34, 40, 2, wall)).join('');
  // An opening 240 wide, whose round top starts at 750 and peaks at 630.
  const gate = `M${middle - 120} 900v-150a120 120 0 0 1 240 0v150z`;
  // The hall is joined after the wall it stands on. The ground comes last and from 900 covers the
  // foot of the wall; being as high as the page, it runs past the lower edge.
  return (
    landscape(random, w, h) +
    `<rect width="${w}" height="${h}" fill="${ink}" opacity=".4"/>` +
    teeth +
    box(-10, 590, w + 20, 330, 0, wall) +
    stroke(bricks.join(''), tone(wall, -0.22), 2) +
    shape(gate, tone(ink, 0.05), 6) +
    moved(
      middle,
      580,
      1.9,
      hall({ width: 210, floors: 1, tiles: tone(vermilion, -0.35), wall: tone(straw, -0.3) }).svg,
    ) +
    box(-10, 900, w + 20, h, 0, tone(wood, -0.45))
  );
});

export const pictures: Pictures = {
  ui_ggzj_bg: pass,
  ui_ggzj_bian: panel(tone(wood, -0.3), 190, 64, gold),
  ui_ggzj_zhuanpan: icon('cartwheel', gold),
  ui_ggzj_dajiang: icon('open-treasure-chest', amber),
  ui_ggzj_zhanling: icon('standard', vermilion),
  ui_ggzj_pan: wheel,
  ui_ggzj_xuanzhong: kind(560, 560, () =>
    moved(16, 16, 1, `<path d="${wedge(264, 0, 36)}" fill="${snow}" opacity=".45"/>`),
  ),
  ui_ggzj_zhizhen: kind(60, 70, () => shape('M6 4H54L30 66z', vermilion, 4) + disc(30, 18, 8, gold, 3)),
  ui_ggzj_chou: kind(
    150,
    150,
    () =>
      disc(75, 75, 72, vermilion, 4) + disc(75, 75, 62, tone(vermilion, 0.12), 0) + glyph('抽奖', 75, 90, 42, snow, 5),
  ),
  ui_ggzj_yichou: stamp('已抽中', jade, 84, 44),
  ui_ttt_bg: tower,
  ui_ttt_ytg: stamp('已通关', jade),
  ui_ttt_klq: stamp('可领取', gold, 116, 36),
  ui_ttt_qbtg: stamp('全部通关', vermilion, 180, 90),
  ui_ttt_phjl: icon('honours', gold),
  ui_ttt_dsty: icon('slips', jade),
  ui_jllb_banner4: banner('里程碑奖励', 'pagoda', amber, 580, 150),
  ui_jllb_banner2: banner('过关奖励', 'saber-slash', vermilion, 580, 150),
  ui_ds_tiyanzhong: stamp('体验中', jade, 84, 44),
};
