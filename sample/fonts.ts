import type { FontDescription } from '../src/engine/res/BitmapFont';

/** Fonts that labels name in the catalogue, where "_fnt" follows. */
export const fontNames = [
  'font_zhanli',
  'font_biaoti',
  'font_zzdtvip',
  'font_liansha',
  ...['lv', 'lan', 'zi', 'cheng', 'hong', 'fen'].map((color) => `ui_wj_wjm_${color}`),
];

const letters = [
  ...'0123456789+-.,:/%x()万亿级战力等第章关重天赵云关羽张飞刘备曹操孙权吕布诸葛亮司马懿周瑜黄忠超典韦许褚貂蝉X伤害免',
];
const COLUMNS = 16;
const [WIDTH, HEIGHT] = [32, 40];
/** Digits and signs are narrower than words. */
const NARROW = 22;

/** Letters in a grid; the picture beside the description is drawn from it. */
export function describeFont(name: string): FontDescription {
  const frames: FontDescription['frames'] = {};
  for (const [index, letter] of [...new Set(letters)].entries()) {
    const w = letter.charCodeAt(0) < 128 ? NARROW : WIDTH;
    frames[letter] = { x: (index % COLUMNS) * WIDTH, y: Math.floor(index / COLUMNS) * HEIGHT, w, h: HEIGHT };
  }
  return { file: `${name}.png`, frames };
}

export const fontUrl = (name: string): string => `assets/atlas_font/${name}.json`;
