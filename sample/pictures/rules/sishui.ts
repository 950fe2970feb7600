/*
 * Draws the gate of the pass and the stage for its fighters, and lists the buttons, icons and
 * signs used with them. The gate is a single scene cut to rounded corners, painted from the sky
 * forwards to the cliffs and the ground. The stage is four ovals, each laid over the one before,
 * the lowest shifted down as its shadow.
 */
import { roof } from '../../maps/works';
import { box, glyph, moved, oval, shape } from '../ink';
import { banner, button, colors, icon, kind, type Pictures, sign, tone } from '../kinds';

const { amber, bronze, gold, ink, jade, plum, river, rose, stone, vermilion, walnut, wood } = colors;

/** A round stage on which a fighter stands. */
const stage = kind(
  300,
  110,
  (_, w, h) =>
    oval(w / 2, h / 2 + 12, w / 2 - 4, h / 2 - 14, tone(stone, -0.62)) +
    oval(w / 2, h / 2, w / 2 - 4, h / 2 - 14, tone(wood, -0.35)) +
    oval(w / 2, h / 2, w / 2 - 22, h / 2 - 22, tone(gold, -0.6)) +
    oval(w / 2, h / 2, w / 2 - 28, h / 2 - 26, tone(wood, -0.25)),
);

/** The gate of the pass between two cliffs, at dusk. */
const gate = kind(696, 588, (_, w, h) => {
  const wall = tone(stone, -0.45);
  const cliff = tone(walnut, -0.15);
  // Nine teeth, 41 apart, from 168 to 520. They reach down to 178 while the wall starts at 172, so
  // no gap shows between them.
  const teeth = Array.from({ length: 9 }, (_, at) => box(168 + at * 41, 150, 24, 28, 2, wall, 2)).join('');
  const middle = w / 2;
  // The order carries the depth. The wall covers the foot of the teeth, the arch is cut into the
  // wall by painting over it, and the board must precede its letters. The ground starts at 418 and
  // hides the lower edge of wall and arch at 422. The last sheet of ink dims the whole scene,
  // letters included.
  return (
    `<clipPath id="edge"><rect width="${w}" height="${h}" rx="12"/></clipPath><g clip-path="url(#edge)">` +
    `<linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#3d2430"/><stop offset=".5" stop-color="#8a4a2c"/><stop offset="1" stop-color="#3a2618"/></linearGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#dusk)"/>` +
    teeth +
    box(160, 172, 376, 250, 0, wall) +
    shape(`M${middle - 62} 422v-110a62 62 0 0 1 124 0v110z`, tone(ink, 0.06), 5) +
    moved(middle, 0, 1, roof(130, 250, 58, tone(vermilion, -0.35))) +
    box(middle - 92, 128, 184, 46, 0, tone(vermilion, -0.55)) +
    glyph('汜水关', middle, 162, 32, gold, 4) +
    shape('M-10 600V40l60 40 40 90 50 30 30 110 40 130z', cliff) +
    shape(`M${w + 10} 600V20l-70 60-30 80-60 40-20 110-50 130z`, cliff) +
    `<rect y="418" width="${w}" height="${h - 418}" fill="${tone(wood, -0.55)}"/>` +
    `<rect width="${w}" height="${h}" fill="${ink}" opacity=".28"/></g>`
  );
});

/** The pass of Sishui. */
export const pictures: Pictures = {
  ui_ssg_bg: gate,
  ui_ssg_zhantai: stage,
  ui_ssg_djtz: button(vermilion, '挑战', 200, 72),
  ui_ssg_lq: button(amber, '领取', 200, 72),
  ui_ssg_tfms: button(river, '拜访', 200, 72),
  ui_ssg_shangdian: icon('shop', bronze),
  ui_ssg_jiangli: icon('open-treasure-chest', amber),
  ui_ssg_paihang: icon('honours', gold),
  ui_ssg_miaosha: icon('saber-slash', vermilion),
  ui_ssg_banner: banner('一路过关斩将', 'gate', vermilion, 580, 150),
  ui_dj_sd_gj: sign('crossed-swords', vermilion, 130),
  ui_dj_sd_fy: sign('shield', jade, 130),
  ui_dj_sd_bj: sign('bullseye', river, 130),
  ui_dj_sd_yp1: sign('pills', jade, 130),
  ui_dj_sd_yp2: sign('round-potion', rose, 130),
  ui_dj_sd_yp3: sign('gourd', plum, 130),
  ui_dj_sd_msbs: sign('locked-chest', gold, 130),
  ui_dj_sd_tgbs: sign('chest', gold, 130),
};
