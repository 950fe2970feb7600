/*
 * Draws the recruiting screens: rows with people before a landscape, groups of people before a
 * camp's flag, and the small flags to choose a camp by. The table of camps feeds both the small
 * flag and the large group, so the two agree in character and colour. Figures come from the
 * portraits by name, and whatever is painted later lies in front.
 */
import { disc, glyph, moved, shape, stroke } from '../ink';
import { colors, icon, kind, type Pictures, ribbon, tone, words } from '../kinds';
import { landscape } from '../places';
import { figureWhole } from '../portraits';

const { amber, bronze, gold, ink, jade, lacquer, plum, river, rose, snow, stone, vermilion } = colors;

/** A row of the recruiters: people before their land, and what it is called. */
const offer = (text: string, color: string, ...people: string[]) =>
  kind(696, 268, (_, w, h, random) => {
    const step = 104;
    // Lines the people up from the right, with 76 left free. Three people on a width of 696 start
    // at 308, 412 and 516. They reach down to 178, so the dark band that starts at 168 and is
    // painted after them covers their feet.
    const figures = people.map((name, at) =>
      moved(w - 76 - step * (people.length - at), 20, 1, figureWhole(name, step, h - 110)),
    );
    return (
      `<clipPath id="edge"><rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14"/></clipPath>` +
      `<g clip-path="url(#edge)">${landscape(random, w, h)}` +
      `<linearGradient id="shade" x2="1"><stop stop-color="${ink}" stop-opacity=".88"/><stop offset=".6" stop-color="${color}" stop-opacity=".45"/><stop offset="1" stop-color="${ink}" stop-opacity=".2"/></linearGradient>` +
      `<rect width="${w}" height="${h}" fill="url(#shade)"/>${figures.join('')}` +
      `<rect y="${h - 100}" width="${w}" height="100" fill="${ink}" opacity=".6"/></g>` +
      `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14" fill="none" stroke="${gold}" stroke-width="3"/>` +
      glyph(text, 24 + text.length * 25, 76, 48, '#ffe28a', 7)
    );
  });

/**
 * The key becomes part of the picture names: shu gives ui_wjzm_guojia_shu for the flag and
 * ui_wjzm_guojia_shuda for the group. The order of the people counts, as the second of three
 * stands in front.
 */
const camps: Readonly<Record<string, readonly [word: string, color: string, ...people: string[]]>> = {
  shu: ['蜀', vermilion, 'guanyu', 'zhugeliang', 'zhaoyun'],
  wu: ['吴', jade, 'sunce', 'zhouyu', 'sunquan'],
  wei: ['魏', river, 'simayi', 'caocao', 'zhangliao'],
  qun: ['群', stone, 'diaochan', 'lvbu', 'huatuo'],
  shen: ['神', plum, 'shenzhaoyun', 'shenlvbu', 'shenguanyu'],
};

/** A flag with the camp's character, on a field of 100 x 120. */
const flag = (word: string, color: string): string =>
  stroke('M14 6V116', bronze, 6) +
  disc(14, 6, 5, gold, 2) +
  shape('M17 12H92C84 34 84 56 92 86L54 74 17 86z', color, 3) +
  stroke('M22 18H84M22 78L54 68', tone(color, 0.4), 2) +
  glyph(word, 52, 62, 42, snow, 5);

/** Warm light in the middle of a dark hall. */
const light = (w: number, h: number): string =>
  `<radialGradient id="light" cy=".35"><stop stop-color="${amber}" stop-opacity=".55"/><stop offset="1" stop-color="${amber}" stop-opacity="0"/></radialGradient>` +
  `<rect width="${w}" height="${h}" fill="url(#light)"/>`;

/** Whom a camp is proud of, before its flag: the best in the middle. */
const gathering = (word: string, color: string, ...people: string[]) =>
  kind(680, 500, (_, w, h) => {
    const middle = (people.length - 1) / 2;
    const figures = people
      .map((name, at) => {
        const away = Math.abs(at - middle);
        // The middle figure measures 190 by 330, its neighbours 168 by 290, and the outer two of
        // five 146 by 250.
        const [wide, high] = [190 - away * 22, 330 - away * 40];
        const x = w / 2 + (at - middle) * 122 - wide / 2;
        // The feet rise by 14 with each step away from the middle, from 480 to 466, which sets the
        // smaller figures further back. The distance is kept for the sorting below, which paints
        // the furthest first and the middle one last.
        return { away, drawn: moved(x, h - high - 20 - away * 14, 1, figureWhole(name, wide, high)) };
      })
      .sort((one, other) => other.away - one.away);
    // An empty word stays an empty string, so the group is drawn without a flag.
    const banner = word && moved(w / 2 - 150, 0, 3.4, flag(word, color));
    return banner + figures.map(({ drawn }) => drawn).join('');
  });

export const pictures: Pictures = {
  ui_tyzy_bq_wjzm: icon('order', vermilion),
  ui_wjzm_zdgjziti: words('有机会直接获得五星武将', gold, 34),
  ui_wjzm_hang1: offer('寻访贤才', jade, 'liaohua', 'dingfeng', 'lidian'),
  ui_wjzm_hang9: offer('群英荟萃', river, 'taishici', 'sunshangxiang', 'zhanghe'),
  ui_wjzm_hang2: offer('天命名将', vermilion, 'zhaoyun', 'lvbu', 'zhugeliang'),
  ui_wjzm_gltisheng: ribbon(rose, '概率提升', 150, 40),
  ui_wjzm_shangdian: icon('shop', plum),
  ui_wjzm_tequan: icon('crown', gold),
  ui_wjzm_bg11: kind(720, 1280, (_, w, h) => `<rect width="${w}" height="${h}" fill="${lacquer}"/>${light(w, h)}`),
  ui_wjzm_bg13: gathering('', gold, 'zhouyu', 'zhaoyun', 'shenguanyu', 'lvbu', 'simayi'),
  ui_wjzm_guojia_xuan: kind(
    120,
    150,
    (_, w, h) =>
      `<rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="12" fill="none" stroke="${gold}" stroke-width="5"/>`,
  ),
  ...Object.fromEntries(
    Object.entries(camps).flatMap(([camp, [word, color, ...people]]) => [
      [`ui_wjzm_guojia_${camp}`, kind(120, 150, (_, w) => moved(10, 12, w / 120, flag(word, color)))],
      [`ui_wjzm_guojia_${camp}da`, gathering(word, color, ...people)],
    ]),
  ),
};
