/*
 * Draws the pages of two turntables, with their wheels, tabs, pointer and stages, and the shop
 * that goes with them. Local factories vary one drawing by colour, so the amber and plum halls
 * share the same composition. The wheel and its pointer are separate pictures, which lets one be
 * turned without redrawing the other.
 */
import { disc, shape } from '../ink';
import { banner, colors, dark, icon, kind, type Pictures, panel, tab, tone } from '../kinds';
import { landscape } from '../places';
import { drawWheel } from '../wheel';

const { amber, gold, ink, jade, plum, river, vermilion, wood } = colors;

/** An evening with light where the wheel turns. */
const hall = (color: string) =>
  kind(960, 1390, (_, w, h, random) => {
    // The gradient is measured in shares of the filled rectangle, so on 960 x 1390 its middle lies
    // near (586, 570) and it spreads as an upright ellipse. It fades to the same colour at no
    // opacity.
    const shine = `<radialGradient id="light" cx=".61" cy=".41" r=".42"><stop stop-color="${color}" stop-opacity=".75"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;
    const shade = `<rect width="${w}" height="${h}" fill="${ink}" opacity=".3"/>`;
    return `${landscape(random, w, h)}${shade}${shine}<rect width="${w}" height="${h}" fill="url(#light)"/>`;
  });

/**
 * Here -22.5 is half of 360 / 8 = 45, so the turn has to follow if the 8 changes.
 */
const wheel = (first: string, second: string) =>
  kind(480, 480, () => drawWheel(480, 8, { from: -22.5, shades: [tone(first, -0.3), tone(second, -0.42)] }));

/** Up, about a point at (30, 110). */
const pointer = kind(
  60,
  150,
  () =>
    shape('M30 4L46 92H14z', vermilion, 4) +
    shape('M30 4L46 92H30z', tone(vermilion, -0.25), 0) +
    disc(30, 110, 28, gold, 4) +
    disc(30, 110, 14, tone(wood, -0.2), 3),
);

const stage = (color: string) => panel(dark(color), 112, 134, gold);

export const pictures: Pictures = {
  xyzp_xyzp: icon('cartwheel', amber),
  ui_xyzp_anniu_xingyun01: tab(false, '幸运转盘', 240, 68),
  ui_xyzp_anniu_xingyun02: tab(true, '幸运转盘', 240, 68),
  ui_xyzp_anniu_gaoji01: tab(false, '高级转盘', 240, 68),
  ui_xyzp_anniu_gaoji02: tab(true, '高级转盘', 240, 68),
  ui_xyzp_bg01: hall(amber),
  ui_xyzp_bg2: hall(plum),
  ui_xyzp_zpdi01: wheel(vermilion, gold),
  ui_xyzp_zpdi02: wheel(plum, river),
  ui_xyzp_zhizhen: pointer,
  'ui_xyzp_button-0': icon('cycle', jade),
  'ui_xyzp_button-3': icon('cycle', gold),
  ui_xyzp_shangcheng: icon('shop', plum),
  ui_xyzp_di01: stage(wood),
  ui_xyzp_di02: stage(river),
  ui_xyzp_di03: stage(vermilion),
  sd_tbsd: icon('shop', amber),
  ui_tbsd_banner: banner('探宝商城', 'open-treasure-chest', amber, 696, 180),
};
