import { battleRules, calligraphy } from './battle';
import { cityView } from './city';
import * as frames from './frames';
import { accents, box, colors, disc, glyph, moved, oval, qualityColors, shape, tone } from './ink';
import { drawNamed, lookRules } from './looks';
import * as people from './people';
import * as places from './places';
import { figureBust, figureHead, figureWhole } from './portraits';
import { NameRandom } from './random';
import { resultRules } from './results';
import { skillPicture } from './skills';
import { type ThingName, things } from './things';

/** How a picture is drawn: its natural size, and its content for that size or for the one a sheet gives it. */
export interface Kind {
  width: number;
  height: number;
  draw(name: string, width: number, height: number, random: NameRandom): string;
}

type Draw = Kind['draw'];
type Rule = readonly [pattern: RegExp, kind: Kind];

const kind = (width: number, height: number, draw: Draw): Kind => ({ width, height, draw });

/** Content made for a field of 100 x 100, brought to size. */
const fitted =
  (draw: (name: string, random: NameRandom) => string): Draw =>
  (name, width, height, random) => {
    const scale = Math.min(width, height) / 100;
    return moved((width - 100 * scale) / 2, (height - 100 * scale) / 2, scale, draw(name, random));
  };

const square = (size: number, draw: Parameters<typeof fitted>[0]): Kind => kind(size, size, fitted(draw));

const thingNames = Object.keys(things) as ThingName[];
/** Stands in pictures that show just anything, since no rule knows their name. */
export const unknownMark = '<!--anything-->';
const anyThing = (random: NameRandom) => unknownMark + things[random.pick(thingNames)](random.pick(accents));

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

const colorOf = (name: string, fallback: string): string =>
  colorWords.find(([pattern]) => pattern.test(name))?.[1] ?? fallback;

/** Dark enough for light text. */
const groundOf = (name: string, fallback: string): string => {
  const color = colorOf(name, '');
  return color ? tone(color, -0.5) : fallback;
};

const numberOf = (name: string): number => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);

/** Currencies have their own things, so that a price can be read without a word. */
const currencies = new Map<string, [ThingName, string]>([
  ['100', ['book', colors.jade]],
  ['101', ['coin', colors.amber]],
  ['102', ['ingot', colors.gold]],
  ['103', ['ingot', colors.river]],
]);

const item = square(90, (name, random) => {
  const [thing, color] = currencies.get(name) ?? [];
  const [, slot, quality] = /^equip_(\d)_(\d)$/.exec(name) ?? [];
  if (slot) return things[slotThings[Number(slot)]!](qualityColors[Number(quality)] ?? colors.gold);
  return thing ? things[thing](color!) : (drawNamed(name) ?? anyThing(random));
});

/** Equipment slots 0 to 9 in order, and the endings of their grey pictures. */
const slotThings = [
  'sword',
  'helmet',
  'necklace',
  'robe',
  'jade',
  'belt',
  'cuff',
  'ring',
  'trousers',
  'boots',
] as const;
const slotEndings = ['wq', 'tk', 'xl', 'yf', 'yp', 'yd', 'hw', 'jz', 'kz', 'xz'];

const icon = square(84, (name, random) => frames.medallion(drawNamed(name) ?? anyThing(random)));
const head = square(100, (_, random) => people.portrait(random));
const manHead = kind(100, 100, (_, w, h) => figureHead('nanzhujue', w, h));
const womanHead = kind(100, 100, (_, w, h) => figureHead('nvzhujue', w, h));
const scene = (width: number, height: number) =>
  kind(width, height, (_, w, h, random) => people.figureScene(random, w, h));
const person = (isWoman?: boolean) =>
  kind(480, 760, (_, w, h, random) => {
    const scale = Math.min(w / 104, h / 202);
    return moved(w / 2 - 50 * scale, h - 200 * scale, scale, people.figure(random, isWoman));
  });
const land = (width: number, height: number) =>
  kind(width, height, (_, w, h, random) => places.landscape(random, w, h));
const building = kind(200, 200, (_, w, h, random) => moved(0, 0, Math.min(w, h) / 200, places.building(random)));
/** A city that is defended: whole, damaged, and fallen. */
function drawDefended(name: string): string {
  const height = [1, 0.94, 0.5][numberOf(name) - 1] ?? 1;
  return `<g transform="translate(0 ${97 * (1 - height)}) scale(0.5 ${0.5 * height})">${places.building(new NameRandom('yaosai'))}</g>`;
}
const scenery = square(120, (_, random) => places.scenery(random));
const skill = square(90, skillPicture);
const mark = (size: number, name: frames.MarkName, color: string) =>
  square(size, (text) => frames.marks[name](colorOf(text, color)));
const badge = (word: string, color: string) =>
  kind(word.length > 1 ? 46 : 26, 26, (_, w, h) => frames.badge(w, h, word, color));
/** One character for each value that a name ends in. */
const badgeOf = (words: Record<string, string>, color: string) =>
  kind(26, 26, (name, w, h) => {
    const word = Object.keys(words).find((ending) => name.endsWith(ending)) ?? '';
    return frames.badge(w, h, words[word] ?? '', color);
  });
const headline = (word: string) =>
  kind(360, 76, (_, w, h) => frames.plaque(w, h) + glyph(word, w / 2, h * 0.66, h * 0.46, colors.gold, 4));
const strip = (color: string) => kind(480, 60, (_, w, h) => frames.strip(w, h, color));
const stamp = (word: string, color: string) => kind(116, 60, (_, w, h) => frames.stamp(w, h, word, color));
const countryOf = (word: string) => kind(48, 48, (_, w, h) => frames.country(w, h, word));
const coin = square(40, (name) =>
  numberOf(name) === 1 ? things.coin(colors.amber) : things.ingot(numberOf(name) === 8 ? colors.river : colors.gold),
);
const quality = kind(100, 100, (name, w, h) =>
  frames.qualityFrame(w, h, qualityColors[(numberOf(name) + 8) % 9]!, false),
);
const headFrame = kind(108, 108, (name, w, h) =>
  frames.qualityFrame(w, h, colorOf(name, qualityColors[(numberOf(name) + 8) % 9]!), true),
);
const slot = square(80, (name) => things[slotThings[Math.max(0, slotEndings.indexOf(name.slice(-2)))]!](colors.stone));
const equipment = square(80, (name) => things[slotThings[(numberOf(name) + 9) % 10]!](colors.bronze));

/** Pictures whose folder tells what they show; the name is the file's without its extension. */
export const folderRules: readonly Rule[] = [
  [/image\/item_single\//, item],
  // Whoever is called like a figure looks like it.
  [/image\/general\/[a-z]\w+\.png/, kind(100, 100, figureHead)],
  [/image\/generalHandbook\/[a-z]\w+\.png/, kind(160, 220, figureBust)],
  [/image\/(general|generalProp)\//, head],
  [/image\/generalHandbook\//, scene(160, 220)],
  [/image\/generaldraw\//, person()],
  [/image\/tujian\//, scene(220, 320)],
  [/image\/showSkill\//, kind(560, 230, (name, w, h) => calligraphy(w, h, name))],
  [/image\/skill\//, skill],
  [/image\/(wayIcon|gnyl)\//, icon],
  [/image\/rideIcon\//, square(90, (name, random) => drawNamed(name) ?? things.horse(random.pick(accents)))],
  [/image\/chenghao_image\//, kind(264, 64, drawTitle)],
  [/image\/(city|newMainCity)\//, building],
  [/image\/equipmodel\//, square(300, (_, random) => things[random.pick(slotThings)](random.pick(accents)))],
  [/movie\/shadow\//, kind(100, 40, (_, w, h) => oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2, colors.ink, 0.35))],
  [/statics\/map_tianjiangbaoxiang/, square(96, () => things.chest(colors.vermilion))],
  [/statics\/chengchi_/, square(340, drawDefended)],
  [/mapElements\/statics\//, scenery],
  [/map\/[^/]+\/[^/]+$/, land(1024, 512)],
];

/** The main buttons of the game. */
const menuThings: Record<string, [ThingName, string]> = {
  js: ['helmet', colors.vermilion],
  wj: ['banner', colors.amber],
  bz: ['drum', colors.plum],
  zq: ['horse', colors.bronze],
  lm: ['seal', colors.jade],
  bb: ['sack', colors.river],
  zd: ['sword', colors.vermilion],
};
/** Ways from the role's window, by the endings of their names. */
const roleThings: Record<string, [ThingName, string]> = {
  ch: ['scroll', colors.vermilion],
  sz: ['robe', colors.plum],
  sq: ['armour', colors.vermilion],
  ds: ['book', colors.jade],
  jh: ['soul', colors.river],
  qm: ['talisman', colors.vermilion],
  bg: ['gem', colors.jade],
  zz: ['order', colors.amber],
  zb: ['sword', colors.bronze],
  js: ['helmet', colors.vermilion],
  jn: ['book', colors.plum],
};
const roleIcon = square(84, (name) => {
  const ending = name === 'ui_zjpy_icon_sz' ? 'sq' : name.replace(/.*_/, '');
  const [thing, color] = roleThings[ending] ?? ['seal', colors.gold];
  return frames.medallion(things[thing](color));
});
const menuIcon = square(84, (name, random) => {
  const [thing, color] = menuThings[name.replace(/.*_/, '')] ?? [];
  return thing ? things[thing](color!) : moved(-18, -26, 0.68, places.building(random));
});

/** The last layer of a boss's life is red. */
const bossLayers = [colors.plum, colors.river, colors.jade, colors.rose, colors.gold, colors.amber, colors.vermilion];
/** What would be lost, and what would be gained. */
const barColors: Record<number, string> = { 1: colors.vermilion, 3: colors.jade };
/** By the number behind the name; the first has none. */
const slotColors = [colors.jade, colors.jade, colors.river, colors.plum, colors.amber];

/** Pictures of windows, told apart by what their names carry; the first pattern that fits holds. */
/** A title says what it is called. */
function drawTitle(name: string, w: number, h: number): string {
  const word = /^[\u4e00-\u9fff]+$/.test(name) ? glyph(name, w / 2, h * 0.68, h * 0.5, colors.gold, 4) : '';
  return frames.plaque(w, h) + word;
}

export const nameRules: readonly Rule[] = [
  ...resultRules,
  ...battleRules,
  ...lookRules,
  // What stands on maps.
  [/^ui_zd_wjxt$/, kind(114, 8, (_, w, h) => frames.bar(w, h, colors.jade, false))],
  [/^ui_zd_wjxt2$/, kind(114, 8, (_, w, h) => frames.bar(w, h, colors.vermilion, false))],
  [/^ui_zd_dzicon$/, mark(40, 'star', colors.gold)],
  [/^ui_zd_jn_pz_hong$/, kind(250, 100, (_, w, h) => frames.ribbon(w, h, tone(colors.vermilion, -0.3)))],
  [/^ui_zd_jn_pz_lv$/, kind(250, 100, (_, w, h) => frames.ribbon(w, h, tone(colors.jade, -0.3)))],
  [/^ui_bisha_box\d$/, kind(330, 140, (_, w, h) => frames.plaque(w, h))],
  // The joystick: its base, its knob, and the arrow that turns around them.
  [
    /^ui_yg_pan$/,
    kind(180, 180, (_, w) => `<g opacity="0.55">${frames.knob(w)}${disc(w / 2, w / 2, w * 0.36, colors.ink, 2)}</g>`),
  ],
  [/^ui_yg_hua$/, kind(80, 80, (_, w) => frames.knob(w))],
  [/^ui_yg_jt$/, kind(300, 300, (_, w) => shape(`M${w / 2} 2l20 22h-40z`, colors.gold))],
  // How crowded a line of the city is.
  [/^ui_zc_bm_xian_/, kind(26, 26, (name, w) => disc(w / 2, w / 2, w / 2 - 3, colorOf(name, colors.jade)))],
  // The treasure boxes of the city: picking them up, and folding what is told of them.
  [
    /^ui_tjbw_icon_cjz?$/,
    square(84, (name) => frames.medallion(things.chest(name.endsWith('z') ? colors.amber : colors.vermilion))),
  ],
  [
    /^tyzy_cbtc\d$/,
    kind(36, 36, (name, w, h) => frames.signButton(w, h, colors.walnut, name.endsWith('1') ? 'right' : 'left')),
  ],
  // Widgets whose pictures must fit each other.
  [
    /^ui_zd_bosstx_\d$/,
    kind(300, 28, (name, w, h) => frames.bar(w, h, bossLayers[numberOf(name)] ?? colors.plum, false)),
  ],
  // What a boss has just lost, unlike any of his layers.
  [/^ui_zd_bosstx_bai$/, kind(300, 28, (_, w, h) => frames.bar(w, h, colors.snow, false))],
  // Around an item that is chosen.
  [/^ui_tyzy_xuanzhong$/, kind(100, 100, (_, w, h) => frames.qualityFrame(w, h, colors.gold, true))],
  [/^ui_tyzy_circle$/, kind(100, 100, (_, w) => disc(w / 2, w / 2, w / 2, colors.snow, 0))],
  [/^tyzy_jdtiao$/, kind(300, 22, (_, w, h) => frames.bar(w, h, colors.gold, false))],
  [/^tyzy_jindutiao[13]$/, kind(300, 22, (name, w, h) => frames.bar(w, h, barColors[numberOf(name)]!, false))],
  [/_yun\d*$/, kind(120, 60, (_, w, h) => frames.cloud(w, h))],
  [/^ui_quan_jindu$/, kind(120, 120, (_, w) => frames.roundFrame(w, colors.gold))],
  [/fangxingdi$/, kind(30, 30, (_, w, h) => box(3, 3, w - 6, h - 6, 4, colors.lacquer))],
  [/fangxing\d?$/, kind(30, 30, (name, w, h) => box(3, 3, w - 6, h - 6, 4, slotColors[numberOf(name)]!))],
  [/_xx_wjh$/, mark(32, 'star', colors.wood)],
  [/_xx_jh$/, mark(32, 'star', colors.gold)],
  [/txkzhan$/, countryOf('战')],
  [/txkyuan$/, countryOf('援')],
  // The standard controls, as the client's theme names them.
  [/_btn_close$/, kind(56, 56, (_, w, h) => frames.closeButton(w, h))],
  [/_btn_return$/, kind(56, 56, (_, w, h) => frames.signButton(w, h, colors.amber, 'left'))],
  [/_btn_help$/, kind(56, 56, (_, w, h) => frames.signButton(w, h, colors.jade, 'question'))],
  [/_btn_yellow$/, kind(180, 66, (_, w, h) => frames.button(w, h, colors.amber))],
  [/_slider_knob$/, kind(52, 52, (_, w) => frames.knob(w))],
  [/_check_box$/, kind(40, 40, (_, w, h) => frames.inset(w, h))],
  [/_input_bg$/, kind(200, 60, (_, w, h) => frames.inset(w, h))],
  [/_row_bg$/, kind(200, 60, (_, w, h) => frames.panel(w, h, tone(colors.walnut, 0.1)))],
  [/_row_gold_bg$/, kind(200, 60, (_, w, h) => frames.panel(w, h, tone(colors.bronze, -0.5), colors.gold))],
  [/^ui_gnkq_di$/, kind(720, 320, (_, w, h) => frames.strip(w, h, colors.ink))],
  [/_dialog_bg$/, kind(200, 200, (_, w, h) => frames.panel(w, h, colors.walnut, colors.gold))],
  // Frames of full windows, and the main screen.
  [/^ui_window_(top|bottom)$/, kind(240, 92, (name, w, h) => frames.beam(w, h, name.endsWith('top')))],
  [/^ui_tab_select$/, kind(110, 96, (_, w, h) => frames.panel(w, h, tone(colors.vermilion, -0.35), colors.gold))],
  [/^ui_tab_normal$/, kind(110, 60, (_, w, h) => frames.panel(w, h, colors.walnut))],
  [/^ui_redpoint$/, mark(26, 'dot', colors.vermilion)],
  [/^ui_zjm_icon_(js|wj|bz|zq|lm|bb|zd|zc2)$/, menuIcon],
  [/^ui_js_icon_|^js_(js|jn)$|^ui_zjpy_icon_/, roleIcon],
  [/^ui_js_zhandi$/, kind(460, 500, (_, w, h) => frames.stand(w, h))],
  [/^ui_zjm_xuanzhong$/, kind(92, 104, (_, w, h) => frames.panel(w, h, tone(colors.vermilion, -0.35), colors.gold))],
  [/^ui_zjm_toudi$/, kind(298, 88, (_, w, h) => frames.shade(w, h))],
  [/^ui_zjm_liaotian$/, square(64, () => frames.medallion(things.scroll(colors.jade)))],
  // Marks on the icons of items.
  [/^zz_gailv$|_gljb\d*$/, badge('概率', colors.vermilion)],
  [/^zz_shoutong$/, badge('首通', colors.jade)],
  [/^zz_shenwu$/, badge('神武', colors.plum)],
  [/^zz_zhisheng$/, badge('直升', colors.river)],
  [/^ui_bq_zi$/, badge('将', colors.plum)],
  [/^ui_bq_sui$|_suipiandi$/, badge('碎', colors.bronze)],
  [/^ui_dj_bq_t\d$/, badge('觉', colors.vermilion)],
  [/^ui_djk_bq_/, badgeOf({ jian: '鉴', ti: '体', gong: '攻', fang: '防', sha: '杀', gang: '罡' }, colors.river)],
  [/^ui_bagua_jb_/, badgeOf(Object.fromEntries([...'乾坤震巽坎离艮兑'].map((c, i) => [`_${i + 1}`, c])), colors.jade)],
  [/^ui_jh_jhcg$/, headline('激活成功')],
  [/^ui_jh_sjcg$/, headline('升级成功')],
  // What short messages stand on.
  [/tishibg$/, strip(colors.ink)],
  [/_zbts$/, strip(tone(colors.amber, -0.55))],
  [/_zbts2$/, strip(tone(colors.vermilion, -0.5))],
  [/_zbts3$/, strip(tone(colors.rose, -0.5))],
  [/_title$/, kind(220, 64, (_, w, h) => frames.plaque(w, h))],
  [/^ui_tyzy_hd$|_sjdt_black$/, kind(64, 64, (_, w, h) => `<rect width="${w}" height="${h}" fill="${colors.ink}"/>`)],
  [/^ui_cj_0$/, kind(480, 760, (_, w, h) => figureWhole('nvzhujue', w, h))],
  [/^ui_cj_1$/, kind(480, 760, (_, w, h) => figureWhole('nanzhujue', w, h))],
  [/^ui_cj_map$/, kind(720, 1280, (name, w, h) => places.landscape(new NameRandom(name), w, h))],
  [/^ui_zc_map$/, kind(1000, 1280, (_, w, h) => cityView(w, h))],
  [/load_Reel/, mark(96, 'reel', colors.gold)],
  [/xzjs_h\d/, mark(28, 'petal', colors.rose)],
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
  [/xing(xing)?|_xx\d*$/, mark(32, 'star', colors.gold)],
  [/suo/, mark(44, 'lock', colors.gold)],
  [/jiahao/, mark(40, 'plus', colors.jade)],
  [/wenhao/, mark(60, 'question', colors.bronze)],
  [/jiantoulv|xiangshang/, mark(32, 'up', colors.jade)],
  [/jiantouhong|xiangxia/, mark(32, 'down', colors.vermilion)],
  [/jiantou_xia$/, mark(48, 'down', colors.gold)],
  [/jiantou\w*(zuo|left)/, mark(48, 'left', colors.gold)],
  [/jiantou/, mark(48, 'right', colors.gold)],
  [/_gou$|_dui$/, mark(40, 'tick', colors.jade)],
  [/_cha$/, mark(40, 'cross', colors.vermilion)],
  [/^tyzy_red$|hongdian/, mark(26, 'dot', colors.vermilion)],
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
  [/_bt(_|\d|$)|zi_|_zi\d*$/, kind(220, 56, (_, w, h) => frames.plaque(w, h))],
  [/_bq|biaoqian|_jbdk/, kind(88, 36, (name, w, h) => frames.ribbon(w, h, colorOf(name, colors.vermilion)))],
  [/icon|^ui_A_|^ui_fy|_tb_/, icon],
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
  [/^ui_/, icon],
];
