/*
 * Draws a wide card and a title for each demon chapter, beside a few icons, stamps and badges. The
 * list of chapters drives both: a name leads to the figure on the card, and its place, counted
 * from 1, ends the picture names. Reordering the list therefore moves the pictures to other
 * numbers.
 */
import { chapters } from '../../dungeons/demons';
import { kinds } from '../../generals/list';
import { glyph, moved } from '../ink';
import { badge, colors, icon, type Kind, kind, type Pictures, stamp } from '../kinds';
import { landscape } from '../places';
import { figureWhole } from '../portraits';

const { gold, ink, plum, stone, vermilion } = colors;

/**
 * A chapter is matched by the end of its name. The first kind that fits wins, and a name that fits
 * none throws here.
 */
const figureOf = (name: string): string => kinds.find((one) => name.endsWith(one.name))!.figure;

/** The demon of a chapter before his land, in the red light of its evening. */
const chapter = (name: string): Kind =>
  kind(
    696,
    180,
    (_, w, h, random) =>
      `<clipPath id="edge"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14"/></clipPath>` +
      `<g clip-path="url(#edge)">${landscape(random, w, h)}` +
      `<linearGradient id="dusk"><stop stop-color="${ink}" stop-opacity=".85"/><stop offset="1" stop-color="${vermilion}" stop-opacity=".35"/></linearGradient>` +
      `<rect width="${w}" height="${h}" fill="url(#dusk)"/>${moved(w - 290, 4, 1, figureWhole(figureOf(name), 240, 300))}</g>` +
      `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14" fill="none" stroke="${gold}" stroke-width="3"/>`,
  );

/**
 * Half the size of 42 for each character keeps the left edge near 4; four characters give 88.
 */
const title = (text: string): Kind => kind(240, 60, () => glyph(text, 4 + 21 * text.length, 44, 42, '#ffe28a', 7));

export const pictures: Pictures = {
  ui_fy1_tfmj: icon('beast', vermilion),
  ui_tfmj_qfst: icon('tripod', plum),
  ui_tfmj_wrst: stamp('虚位以待', stone, 200, 80),
  ui_fuben_kfzd_dui: badge('队长', vermilion),
  ui_fuben_double: badge('双倍奖励', vermilion),
  ...Object.fromEntries(
    chapters.flatMap((name, at) => [
      [`ui_tfmj_tp_${at + 1}`, chapter(name)],
      [`ui_tfmj_zi_d_${at + 1}`, title(name)],
    ]),
  ),
};
