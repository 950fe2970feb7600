/*
 * Draws the cards of the daily dungeons, the covers that lie over them, the entries by kind and
 * the shields of difficulty. A row of cards becomes three pictures: the land alone, and an open
 * and a locked cover that carry the title. Entries come from the list of dungeons and shields from
 * the list of powers, each joined here with its sign, word or colour.
 */
import { dungeons, powers } from '../../dungeons/daily';
import { marks } from '../frames';
import { glyph, moved } from '../ink';
import {
  banner,
  colors,
  drawSign,
  entry,
  icon,
  type Kind,
  kind,
  type Pictures,
  qualityColors,
  type SignName,
  stamp,
  words,
} from '../kinds';
import { edge, landscape, view } from '../places';

const { amber, bronze, gold, ink, jade, lacquer, plum, river, rose, snow, stone, vermilion } = colors;

/** The whole card of a dungeon: its land, and who or what waits there. */
const land = (name: SignName, color: string): Kind =>
  kind(342, 244, (_, w, h, random) => view(random, w, h) + moved(w - 128, 8, 1.15, drawSign(name, color)));

/**
 * The x grows by 19, half the size of 38, for each character. With x as the middle, the text
 * begins near 22 whatever its length: four characters give 98, three give 79.
 */
const title = (text: string, color: string): string => glyph(text, 22 + text.length * 19, 56, 38, color, 6);

/** What lies over it once it is open, and before. */
const open = (text: string): Kind => kind(342, 244, (_, w, h) => edge(gold, w, h) + title(text, '#ffe28a'));
/**
 * Edge, title and lock follow the veil, so that it dims the land below but not them. The cover has
 * the same 342 by 244 as the card and draws no land itself.
 */
const locked = (text: string): Kind =>
  kind(
    342,
    244,
    (_, w, h) =>
      `<rect x="2" y="2" width="${w - 4}" height="${h - 4}" rx="14" fill="${ink}" opacity=".55"/>` +
      edge(stone, w, h) +
      title(text, snow) +
      moved(20, 74, 0.5, marks.lock(stone)),
  );

/**
 * The thing and colour go to the land, the text to both covers, which add _1 for locked and _2 for
 * open to the name.
 */
const cards: readonly [name: string, text: string, thing: SignName, color: string][] = [
  ['ui_fuben_jjfb', '进阶副本', 'horse', amber],
  ['ui_fuben_syqj', '水淹七军', 'big-wave', river],
  ['ui_fuben_clfb', '材料副本', 'ore', bronze],
  ['ui_fuben_jyfb', '经验副本', 'slips', jade],
  ['ui_fuben_mjxb', '秘境寻宝', 'treasure-map', gold],
  ['ui_fuben_lymj', '讨伐魔将', 'crossed-swords', vermilion],
  ['ui_fuben_ssg', '汜水关', 'gate', stone],
  ['ui_fuben_jmgfb', '剑门关', 'citadel', plum],
];

/**
 * Keyed by the id of the dungeon. An id without a row here gets no entry picture, as the flatMap
 * below yields nothing for it.
 */
const signs: Readonly<Record<number, readonly [SignName, string]>> = {
  1: ['horse', amber],
  2: ['sun-radiations', gold],
  3: ['eagle-emblem', river],
  4: ['broadsword', vermilion],
  5: ['banner', jade],
  101: ['two-coins', gold],
  102: ['crystal-cluster', river],
  103: ['slips', jade],
  104: ['pills', vermilion],
  105: ['ore', bronze],
  106: ['gems', rose],
  107: ['hourglass', plum],
};

/**
 * Read by the place in powers, so there must be a word for each power. Colours may run out sooner,
 * since lacquer then steps in. The picture names count from 1: the first word belongs to
 * ui_fuben_grade_1.
 */
const grades = ['初阵', '小战', '鏖战', '苦战', '血战', '死战', '绝境', '无双'];

/** A shield in the colour of its difficulty. */
const grade = (text: string, color: string): Kind =>
  kind(100, 112, (_, w, h) => moved(0, 0, 1, drawSign('shield', color)) + glyph(text, w / 2, h - 8, 28, snow, 6));

export const pictures: Pictures = {
  fb_fuben: icon('gate', vermilion),
  ...Object.fromEntries(
    cards.flatMap(([name, text, thing, color]) => [
      [name, land(thing, color)],
      [`${name}_1`, locked(text)],
      [`${name}_2`, open(text)],
    ]),
  ),
  ...Object.fromEntries(
    dungeons.flatMap(({ id, name }) => (signs[id] ? [[`ui_fuben_kind_${id}`, entry(name, ...signs[id])]] : [])),
  ),
  ui_fuben_kind_glow: kind(
    108,
    116,
    (_, w, h) =>
      `<radialGradient id="glow"><stop stop-color="${gold}" stop-opacity=".9"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/></radialGradient>` +
      `<ellipse cx="${w / 2}" cy="${h / 2 - 8}" rx="${w / 2}" ry="${h / 2}" fill="url(#glow)"/>`,
  ),
  ...Object.fromEntries(
    powers.map((_, at) => [`ui_fuben_grade_${at + 1}`, grade(grades[at]!, qualityColors[at] ?? lacquer)]),
  ),
  ui_fuben_bg: kind(
    720,
    1280,
    (_, w, h, random) => `${landscape(random, w, h)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".3"/>`,
  ),
  ui_fuben_card: kind(290, 760, (_, w, h, random) => view(random, w, h) + edge(bronze, w, h)),
  ui_fuben_exp_banner: banner('潮水般的敌军', 'spears', amber, 556, 200),
  ui_yewai_grade_1: words('寻常', jade, 44),
  ui_yewai_grade_2: words('精锐', river, 44),
  ui_yewai_grade_3: words('强敌', vermilion, 44),
  ui_yewai_win: stamp('胜', vermilion, 84, 84),
  ui_yewai_loss: stamp('败', stone, 84, 84),
};
