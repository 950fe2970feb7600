/*
 * Chooses a picture for a window's graphic by what its name carries: endings, pinyin words, colour
 * words and numbers. Each entry of nameRules joins a pattern to a kind, and many kinds read the
 * name again through colorOf and numberOf to settle colour or variant. The rules run from the
 * special to the general, as with jiantou_xia before plain jiantou and the catch-all ^ui_ at the
 * end, so their order carries meaning for a search that stops at the first match.
 */
import * as frames from './frames';
import { box, moved, qualityColors } from './ink';
import { colors, kind, type Rule, square, stamp, tone, unknownMark } from './kinds';
import * as places from './places';
import { figureHead } from './portraits';
import { slotThings } from './slots';
import { drawSubject } from './subjects';
import { things } from './things';

/** Colours that pinyin names carry. They are no parts of longer syllables, such as "zhong", "shuang" or "jing". */
const colorWords: readonly [RegExp, string][] = [
  [/(?<![cz])hong|hs(?![a-z])|red/i, colors.vermilion],
  [/cheng|cs(?![a-z])/, colors.amber],
  [/(?<![csz])huang|huagn|jin(?!g)|js(?![a-z])|gold/, colors.gold],
  [/lv|green/, colors.jade],
  [/lan(?!g)|ls(?![a-z])|blue/, colors.river],
  [/(^|[^a-z])zi([^a-z]|$|se)|zise|zvs/, colors.plum],
  [/fen(?!g)/, colors.rose],
  [/(?<![csz])hui|black|hei/, colors.stone],
];

/**
 * The order of colorWords decides, not the order in the name: huanghong gives vermilion, as hong
 * is tried before huang.
 */
const colorOf = (name: string, fallback: string): string =>
  colorWords.find(([pattern]) => pattern.test(name))?.[1] ?? fallback;

/** Dark enough for light text. */
const groundOf = (name: string, fallback: string): string => {
  const color = colorOf(name, '');
  // Only a colour found in the name is darkened; a fallback is returned as it is.
  return color ? tone(color, -0.5) : fallback;
};

/**
 * Reads the last run of digits, with or without text behind it: icon_12_x gives 12 and a2b3 gives
 * 3. A name without digits gives 0, which the kinds below have to allow for.
 */
export const numberOf = (name: string): number => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);

/**
 * A position in this list is also the position in slotThings, so both lists have to keep the same
 * order.
 */
const slotEndings = ['wq', 'tk', 'xl', 'yf', 'yp', 'yd', 'hw', 'jz', 'kz', 'xz'];

/**
 * The name of the picture goes on to figureHead here, while the next two ignore it and name a
 * fixed figure.
 */
const head = kind(100, 100, figureHead);
export const manHead = kind(100, 100, (_, w, h) => figureHead('nanzhujue', w, h));
export const womanHead = kind(100, 100, (_, w, h) => figureHead('nvzhujue', w, h));
/**
 * The last argument tells wide from tall: 640 by 200 passes true, 720 by 960 false.
 */
const land = (width: number, height: number) =>
  kind(width, height, (_, w, h, random) => places.landscape(random, w, h, w >= h));
/**
 * Scaling by the shorter side keeps the proportions when the picture is not square.
 */
const building = kind(200, 200, (_, w, h, random) => moved(0, 0, Math.min(w, h) / 200, places.building(random)));
/**
 * The given colour is only a fallback: a star whose name carries lan turns from gold to river.
 */
const signOf = (size: number, name: frames.MarkName, color: string) =>
  square(size, (text) => frames.marks[name](colorOf(text, color)));
const meantIcon = square(84, (name) => frames.medallion(drawSubject(name)));
const countryOf = (word: string) => kind(48, 48, (_, w, h) => frames.country(w, h, word));
/**
 * Number 1 is a coin and 8 an ingot in river; another number, or none, gives a gold ingot.
 */
const coin = square(40, (name) =>
  numberOf(name) === 1 ? things.coin(colors.amber) : things.ingot(numberOf(name) === 8 ? colors.river : colors.gold),
);
/**
 * Numbers from 1 select entries 0 to 8 and then start over: 1 gives 0, 9 gives 8, 10 gives 0. A
 * name without a number counts as 0 and gives 8, since adding 8 keeps the index from turning
 * negative.
 */
const quality = kind(100, 100, (name, w, h) =>
  frames.qualityFrame(w, h, qualityColors[(numberOf(name) + 8) % 9]!, false),
);
/**
 * A colour word takes precedence over the number here.
 */
const headFrame = kind(108, 108, (name, w, h) =>
  frames.qualityFrame(w, h, colorOf(name, qualityColors[(numberOf(name) + 8) % 9]!), true),
);
/**
 * An ending outside the list yields -1, which Math.max lifts to 0, the first thing.
 */
const slot = square(80, (name) => things[slotThings[Math.max(0, slotEndings.indexOf(name.slice(-2)))]!](colors.stone));
/**
 * Number 1 gives entry 0 and 10 gives 9; 0 also gives 9.
 */
const equipment = square(80, (name) => things[slotThings[(numberOf(name) + 9) % 10]!](colors.bronze));

/** By the number behind the name; the first has none. */
const slotColors = [colors.jade, colors.jade, colors.river, colors.plum, colors.amber];

/** Pictures of windows that no feature claims, told apart by what their names carry. */
export const nameRules: readonly Rule[] = [
  [/_yun\d*$/, kind(120, 60, (_, w, h) => frames.cloud(w, h))],
  [/^ui_quan_jindu$/, kind(120, 120, (_, w) => frames.roundFrame(w, colors.gold))],
  [/fangxingdi$/, kind(30, 30, (_, w, h) => box(3, 3, w - 6, h - 6, 4, colors.lacquer))],
  [/fangxing\d?$/, kind(30, 30, (name, w, h) => box(3, 3, w - 6, h - 6, 4, slotColors[numberOf(name)]!))],
  [/_xx_wjh$/, signOf(32, 'star', colors.wood)],
  [/_xx_jh$/, signOf(32, 'star', colors.gold)],
  [/txkzhan$/, countryOf('战')],
  [/txkyuan$/, countryOf('援')],
  [/_title$/, kind(220, 64, (_, w, h) => frames.plaque(w, h))],
  [/load_Reel/, signOf(96, 'reel', colors.gold)],
  [/xzjs_h\d/, signOf(28, 'petal', colors.rose)],
  [/ui_js_(wq|tk|xl|yf|yp|yd|hw|jz|kz|xz)$/, slot],
  [/eqiup_\d/, equipment],
  [/_(zntx|nvzj)$|mini_icon_\d*1$/, womanHead],
  [/_(ntxz|nanzj|yntx)$|mini_icon_/, manHead],
  [/^tyzy_DJK|_pz(_|\d|$)|txwh_k|_k_\w+se/, quality],
  [/beibao_di$/, kind(100, 100, (_, w, h) => frames.qualityFrame(w, h, colors.bronze, false))],
  [/wujiangtouxiang|txk|touxiangkuang|tbk|_kuan_/, headFrame],
  [/bosstx|_tx\d*$|touxiang/i, head],
  [/tyzy_(jb|huobi)\d*$/, coin],
  [/wei(guo|da)?\d*$/, countryOf('魏')],
  [/shu(guo|da)?\d*$/, countryOf('蜀')],
  [/_wu(guo|da)?\d*$/, countryOf('吴')],
  [/_qun(xiong|da)?\d*$/, countryOf('群')],
  [/_shen(guo|da)?\d*$/, countryOf('神')],
  [/ylq|yilingqu|yiqiandao|_lq$/, stamp('已领取', colors.stone)],
  [/klq|kelingqu|keqiandao/, stamp('可领取', colors.vermilion)],
  [/wdc|weidacheng|wwc|wlq/, stamp('未达成', colors.stone)],
  [/ywc$|yxwc/, stamp('已完成', colors.jade)],
  [/shengli/, stamp('胜利', colors.vermilion)],
  [/shibai/, stamp('失败', colors.stone)],
  [/xing(xing)?|_xx\d*$/, signOf(32, 'star', colors.gold)],
  [/suo/, signOf(44, 'lock', colors.gold)],
  [/jiahao/, signOf(40, 'plus', colors.jade)],
  [/wenhao/, signOf(60, 'question', colors.bronze)],
  [/jiantoulv|xiangshang/, signOf(32, 'up', colors.jade)],
  [/jiantouhong|xiangxia/, signOf(32, 'down', colors.vermilion)],
  [/jiantou_xia$/, signOf(48, 'down', colors.gold)],
  [/jiantou\w*(zuo|left)/, signOf(48, 'left', colors.gold)],
  [/jiantou/, signOf(48, 'right', colors.gold)],
  [/_gou$|_dui$/, signOf(40, 'tick', colors.jade)],
  [/_cha$/, signOf(40, 'cross', colors.vermilion)],
  [/^tyzy_red$|hongdian/, signOf(26, 'dot', colors.vermilion)],
  [/baoxiang|_bx$|tjbx/, square(96, (name) => things.chest(colorOf(name, colors.bronze)))],
  [/jind?u?tiao\w*lan|jd[td]iaolan/, kind(300, 22, (_, w, h) => frames.bar(w, h, colors.river, false))],
  [/jindutiao$|jdtiao$|_bgjdt/, kind(304, 26, (_, w, h) => frames.bar(w, h, colors.gold, true))],
  [/jindutiao|jdtiao/, kind(300, 22, (name, w, h) => frames.bar(w, h, colorOf(name, colors.gold), false))],
  [/banner/, land(640, 200)],
  [/^tyzy_Bg|^ui_fd_bg|_hyjm_/, kind(720, 1280, (_, w, h) => frames.windowGround(w, h))],
  [/_map$/, land(720, 960)],
  [/anniu|(^|_)an_|_an\d*$|_btn/i, kind(180, 66, (name, w, h) => frames.button(w, h, colorOf(name, colors.vermilion)))],
  [/fenye\d*1$/, kind(130, 60, (_, w, h) => frames.tab(w, h, false))],
  [/fenye/, kind(130, 60, (_, w, h) => frames.tab(w, h, true))],
  // They would bear words that only their window knows.
  [/_bt(_|\d|$)|zi_|_zi\d*$/, kind(220, 56, (_, w, h) => unknownMark + frames.plaque(w, h))],
  [/_bq|biaoqian|_jbdk/, kind(88, 36, (name, w, h) => frames.ribbon(w, h, colorOf(name, colors.vermilion)))],
  [/icon|^ui_A_|^ui_fy|_tb_/, meantIcon],
  [
    /xian(_|hong|huang|lv|\d|$)/,
    kind(200, 6, (name, w, h) => `<rect width="${w}" height="${h}" rx="3" fill="${colorOf(name, colors.gold)}"/>`),
  ],
  [/circle|quan|xuanzhong/, kind(110, 110, (name, w) => frames.roundFrame(w, colorOf(name, colors.gold)))],
  [
    /kuang|_k\d*$|_dk\d*$|ldk$|xdk$/,
    kind(220, 120, (name, w, h) => frames.panel(w, h, groundOf(name, colors.lacquer))),
  ],
  [
    /bg|bj\d|_di(ban|bu)?\d*$|di\d*$|_db\d*$|banzi/i,
    kind(640, 180, (name, w, h) => frames.panel(w, h, groundOf(name, colors.walnut))),
  ],
  [/jianzhu/, building],
  [/^ui_/, meantIcon],
];
