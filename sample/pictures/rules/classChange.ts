/*
 * Builds the pictures for choosing and training a profession. One pass over the professions makes
 * a full set for each: icons, titles, cards, backgrounds, bars and talent skills, all in the
 * colour of that profession. The colours are matched by position, so the order of the professions
 * ties the whole set together. A few pictures common to all professions stand before them in the
 * table.
 */
import { professions } from '../../professions';
import { glyph, oval } from '../ink';
import {
  badge,
  bar,
  colors,
  entry,
  frame,
  icon,
  type Kind,
  kind,
  mark,
  type Pictures,
  panel,
  skill,
  tile,
  title,
  tone,
  words,
} from '../kinds';
import { figureBust, figureDrawn } from '../portraits';

const { amber, gold, jade, river, snow, stone, vermilion, walnut } = colors;

/** The colours of the professions, and how pictures name them. */
const looks = [
  ['hong', vermilion],
  ['lv', jade],
  ['huang', amber],
] as const;

/** Rings of light on a dark ground. */
const ground = (color: string): Kind =>
  kind(
    720,
    1280,
    (_, w, h) =>
      `<rect width="${w}" height="${h}" fill="${tone(color, -0.78)}"/>` +
      [340, 260, 180].map((radius) => oval(w / 2, h / 2, radius, radius, gold, 0.07)).join(''),
  );

/**
 * The name is written after the bust and near the top, so it stays readable over the figure.
 */
const card = (figure: string, name: string): Kind =>
  kind(124, 150, (_, w, h) => figureBust(figure, w, h) + glyph(name, w / 2, 34, 26, snow, 6));

export const pictures: Pictures = {
  ui_zz_jyc_weikaiqi: panel(tone(stone, -0.6), 592, 110),
  ui_zz_bq_llz: badge('历练中', river),
  ui_zz_xuanzhong: frame(gold, true, 134, 160),
  ui_bwjm_xingxing01: mark('star', gold, 34),
  ui_bwjm_xingxing02: mark('star', tone(walnut, -0.2), 34),
  ...Object.fromEntries(
    professions.flatMap(({ id, name, thing, teacher, talents }, at) => {
      // Matched by place, not by id: the order must follow the professions, and a profession
      // without a row here would stop the module from loading.
      const [letters, color] = looks[at]!;
      // Three different keys go into the names: the id, the teacher for the large figure, and the
      // letters of the colour for the ground and the bars. Talents are numbered from 1 within
      // their profession.
      return [
        [`ui_js_icon_zz${id}`, icon(thing, color)],
        [`ui_zz_mz_${id}`, words(name, gold, 48)],
        [`ui_zz_jyc_${id}`, panel(tone(color, -0.6), 592, 110, color)],
        [`ui_zz_xz_${id}`, card(teacher, name)],
        [`ui_zz_hz_${id}`, tile(thing, color, 96)],
        [`ui_zjm_zz_${id}`, entry('历练', thing, color)],
        [`ui_zz_tz_bt_${id}`, title(`${name}研修`, 340, 64)],
        [`ui_zz_tz_ms_${id}`, words('完成历练 激活职业', snow, 36)],
        [`ui_zz_tz_${teacher}`, kind(520, 420, (_, w, h) => figureDrawn(teacher, w, h))],
        [`ui_zhuanzhi_${letters}bg`, ground(color)],
        [`ui_zhuanzhi_${letters}jhx`, bar(tone(color, 0.2), 120, 12)],
        [`ui_zhuanzhi_${letters}wjhx`, bar(tone(stone, -0.5), 120, 12)],
        ...talents.map(([, sign], slot) => [`ui_zz_tf_${id}_${slot + 1}`, skill(sign, color, 100)]),
      ];
    }),
  ),
};
