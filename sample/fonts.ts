import type { FontDescription } from '../src/engine/res/BitmapFont';
import { kinds } from './generals/list';

/** The names of generals are written in the colour of their quality. */
const nameColors: Readonly<Record<string, string>> = {
  ui_wj_wjm_lv: '#83f27a',
  ui_wj_wjm_lan: '#7ebffc',
  ui_wj_wjm_zi: '#e2b0ff',
  ui_wj_wjm_cheng: '#fcaf5c',
  ui_wj_wjm_hong: '#ff4343',
  ui_wj_wjm_fen: '#ff71a6',
};

/** Fonts that labels name in the catalogue, where "_fnt" follows. */
export const fontNames = ['font_zhanli', 'font_biaoti', 'font_zzdtvip', 'font_liansha', ...Object.keys(nameColors)];

const usualLetters = [
  ...'0123456789+-.,:/%x()万亿级战力等第章关重天赵云关羽张飞刘备曹操孙权吕布诸葛亮司马懿周瑜黄忠超典韦许褚貂蝉X伤害免',
];
const COLUMNS = 16;
const [WIDTH, HEIGHT] = [40, 40];
/** Digits and most signs are narrower than words. */
const NARROW = 22;
const isNarrow = (letter: string): boolean => /[\d+.,:/x()-]/.test(letter);
/** Labels push the letters of long names together, so there is room around each. */
const [NAME_WIDTH, NAME_HEIGHT] = [60, 50];

/** Letters in a grid; the picture beside the description is drawn from it. */
export function describeFont(name: string): FontDescription {
  const isOfNames = name in nameColors;
  const letters = isOfNames ? kinds.flatMap((kind) => [...kind.name]) : usualLetters;
  const [width, height] = isOfNames ? [NAME_WIDTH, NAME_HEIGHT] : [WIDTH, HEIGHT];
  const frames: FontDescription['frames'] = {};
  for (const [index, letter] of [...new Set(letters)].entries()) {
    const w = isNarrow(letter) ? NARROW : width;
    frames[letter] = { x: (index % COLUMNS) * width, y: Math.floor(index / COLUMNS) * height, w, h: height };
  }
  return { file: `${name}.png`, frames };
}

/** The colour in which the letters of a font's picture are drawn, unless it is the usual one. */
export function fontColor(url: string): string | undefined {
  return nameColors[/(\w+)\.png/.exec(url)?.[1] ?? ''];
}

export const fontUrl = (name: string): string => `assets/atlas_font/${name}.json`;
