/*
 * Draws the ground where the boss waits, and three small pictures that go with him. The scene is
 * layered from back to front: landscape, dark veil, red glow, stone court, gold-edged step and
 * finally two braziers. The glow is 500 wide and starts at (230, 300), which centres it at x 480,
 * the middle of the page.
 */
import { glow } from '../frames';
import { moved, shape, stroke, tone } from '../ink';
import { colors, icon, kind, type Pictures, sign } from '../kinds';
import { landscape } from '../places';

const { amber, gold, ink, stone, vermilion, wood } = colors;

/**
 * The point (x, y) is the middle of the bowl's rim: flames rise to y - 96 and the foot stands at y
 * + 124. The glow goes first, behind everything, with its middle at y - 60 inside the flame.
 */
const brazier = (x: number, y: number): string =>
  moved(x - 130, y - 190, 1, glow(260, amber, 0.7)) +
  shape(`M${x - 44} ${y}H${x + 44}L${x + 26} ${y + 40}H${x - 26}z`, tone(stone, -0.4)) +
  stroke(`M${x} ${y + 40}V${y + 120}M${x - 30} ${y + 124}H${x + 30}`, tone(wood, -0.4), 8) +
  shape(
    `M${x - 34} ${y}C${x - 40} ${y - 50} ${x - 8} ${y - 50} ${x} ${y - 96}C${x + 12} ${y - 50} ${x + 40} ${y - 46} ${x + 34} ${y}z`,
    vermilion,
  ) +
  shape(
    `M${x - 14} ${y}C${x - 18} ${y - 26} ${x} ${y - 30} ${x + 2} ${y - 52}C${x + 8} ${y - 26} ${x + 18} ${y - 22} ${x + 14} ${y}z`,
    amber,
    0,
  );

/** The ground before the gate, where he waits for challengers. */
const arena = kind(
  960,
  1390,
  (_, w, h, random) =>
    landscape(random, w, h) +
    `<rect width="${w}" height="${h}" fill="${ink}" opacity=".5"/>` +
    moved(230, 300, 1, glow(500, vermilion, 0.8)) +
    shape(`M150 720H810L960 ${h}H0z`, tone(stone, -0.35)) +
    shape('M250 690H710L760 740H200z', tone(stone, -0.15)) +
    stroke('M250 690H710L760 740H200z', gold, 4) +
    [200, 760].map((x) => brazier(x, 560)).join(''),
);

/** The boss whom everybody strikes. */
export const pictures: Pictures = {
  ui_sjsl_bg: arena,
  ui_sjsl_baoxiang: sign('chest', gold),
  ui_sjsl_shouling: icon('daemon-skull', vermilion),
  ui_sjsl_paihang: icon('honours', gold),
};
