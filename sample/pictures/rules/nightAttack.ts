/*
 * Draws the ground of a night raid and three icons that go with it. The camp is painted from back
 * to front: landscape, a dark veil over all of it, then the glow, three burning stores, a rail and
 * 25 stakes. What comes after the veil keeps its full brightness, so the fire and stores must stay
 * behind it in the sum.
 */
import { glow } from '../frames';
import { box, moved, oval, shape, stroke, tone } from '../ink';
import { colors, drawSign, icon, kind, type Pictures } from '../kinds';
import { landscape } from '../places';

const { amber, gold, ink, straw, vermilion, wood } = colors;

/** Sacks of grain under a roof, and it burns. */
const store = (x: number, y: number, scale: number): string =>
  moved(
    x,
    y,
    scale,
    oval(100, 150, 110, 18, ink, 0.5) +
      box(20, 80, 160, 66, 4, tone(wood, -0.2)) +
      shape('M0 84L100 20L200 84z', tone(straw, -0.3), 4) +
      stroke('M60 146v-40h80v40', ink, 4) +
      moved(40, -40, 1.2, drawSign('flame', amber)) +
      moved(10, 20, 0.7, drawSign('flame', vermilion)) +
      moved(124, 24, 0.7, drawSign('flame', vermilion)),
  );

/** The enemy's camp by night. */
const camp = kind(
  960,
  1390,
  (_, w, h, random) =>
    landscape(random, w, h) +
    `<rect width="${w}" height="${h}" fill="#0b1226" opacity=".72"/>` +
    moved(230, 120, 1, glow(520, amber, 0.5)) +
    store(290, 290, 0.8) +
    store(470, 270, 1) +
    store(410, 350, 0.7) +
    stroke('M120 500H840', tone(wood, -0.4), 8) +
    Array.from({ length: 25 }, (_, at) => shape(`M${120 + 30 * at} 512v-44l8 -12l8 12v44z`, tone(wood, -0.3), 2)).join(
      '',
    ),
);

/**
 * The stakes of the camp stand 30 apart from 120, so the last starts at 120 + 30 * 24 = 840, where
 * the rail ends.
 */
export const pictures: Pictures = {
  ui_bt_yxwc: icon('flame', vermilion),
  ui_yxwc_bg: camp,
  ui_yxwc_jiangli: icon('honours', gold),
  ui_yxwc_jilu: icon('brush', amber),
};
