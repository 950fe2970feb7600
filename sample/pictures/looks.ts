import { drawPoses } from '../figures/figure';
import { badge, medallion, panel, stamp } from './frames';
import { accents, colors, glyph } from './ink';
import type { Kind } from './kinds';
import { type ThingName, things } from './things';

const { gold, jade, lacquer, snow, stone } = colors;

/** What is ridden is seen whole, people from the chest up. */
function drawFigure(name: string): string {
  const [{ svg, left, top, right, bottom }] = drawPoses(name, 'steady', [0]);
  const [width, height] = [right - left, bottom - top];
  const isPerson = /zhujue/.test(name);
  const size = isPerson ? height * 0.62 : Math.max(width, height);
  const x = (left + right - size) / 2;
  const y = isPerson ? top : bottom - (size + height) / 2;
  return `<svg width="100" height="100" viewBox="${x} ${y} ${size} ${size}">${svg}</svg>`;
}

/** Pictures that say what they show: a figure, or a thing and its colour, such as "robe_3". */
const figure = /^(horse|ride|nanzhujue|nvzhujue)_/;
const named = /^([a-z]+)_(\d)$/;

export function drawNamed(name: string): string | undefined {
  if (figure.test(name)) return drawFigure(name);
  const [, thing = '', color] = named.exec(name) ?? [];
  return thing in things ? things[thing as ThingName](accents[Number(color) % accents.length]!) : undefined;
}

const kind = (width: number, height: number, draw: Kind['draw']): Kind => ({ width, height, draw });

/** Characters one below the other, as on a banner. */
const banner = (text: string) =>
  kind(56, 196, (_, w, h) => {
    const step = h / text.length;
    const letters = [...text].map((letter, at) => glyph(letter, w / 2, step * (at + 0.72), 38, gold, 4));
    return panel(w, h, lacquer) + letters.join('');
  });

const words = (text: string) => kind(90, 40, (_, w, h) => glyph(text, w / 2, h * 0.78, 32, snow, 4));
const mark = (text: string, color: string) => kind(104, 54, (_, w, h) => stamp(w, h, text, color));
const small = (text: string, color: string) => kind(62, 24, (_, w, h) => badge(w, h, text, color));

const tabs: Record<string, [ThingName, string]> = {
  zq_zq: ['horse', colors.bronze],
  zq_gh: ['soul', colors.jade],
  zq_sh: ['feather', colors.vermilion],
  zq_sb: ['sword', colors.river],
  ui_fabao_fabao: ['talisman', colors.vermilion],
  sz_ch: ['scroll', colors.vermilion],
  sz_sz: ['robe', colors.plum],
};
const tab = kind(84, 84, (name) => {
  const [thing, color] = tabs[name]!;
  return `<g transform="scale(.84)">${medallion(things[thing](color))}</g>`;
});

/** Pictures of the windows in which the player chooses how he looks. */
export const lookRules: readonly (readonly [RegExp, Kind])[] = [
  [new RegExp(`^(${Object.keys(tabs).join('|')})$`), tab],
  [/^ui_ch_zi_cjch$/, banner('成就称号')],
  [/^ui_ch_zi_hdch$/, banner('活动称号')],
  [/^ui_ch_zi_hych$/, banner('会员称号')],
  [/^ui_zuoqi_an_hc$/, words('骑乘')],
  [/^ui_zuoqi_an_pd$/, words('佩戴')],
  [/^ui_zuoqi_qichengzhong$/, mark('骑乘中', jade)],
  [/^ui_zuoqi_peidaizhong$/, mark('佩戴中', jade)],
  [/^ui_zuoqi_manxing$/, mark('已满星', gold)],
  [/^ui_sz_chuandaizhong$/, small('穿戴中', jade)],
  [/^ui_sz_weijihuo$/, small('未激活', stone)],
];
