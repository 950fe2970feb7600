/*
 * Draws the pictures of the windows that end a battle, as a table that pairs a pattern on a
 * picture's name with a Kind: a size and a draw function that returns SVG text. Small builders
 * such as title, words, plate and icon make most of the Kinds, so a new row seldom needs drawing
 * code. The patterns are anchored at both ends; without the closing anchor, ui_js_shengli would
 * also take ui_js_shenglixiaozi.
 */
import { marks, medallion, plaque, strip } from './frames';
import { colors, glyph, moved, shape, tone } from './ink';
import type { Kind } from './kinds';
import { things } from './things';

const { gold, ink, lacquer, snow, stone, vermilion } = colors;

interface Banner {
  cloth: string;
  letters: string;
  /** Light behind a victory. */
  rays?: string;
}

const won: Banner = { cloth: vermilion, letters: '#ffe28a', rays: gold };
/**
 * Having no rays here makes banner leave the beams out altogether.
 */
const lost: Banner = { cloth: tone(stone, -0.45), letters: snow };
const over: Banner = { cloth: tone(colors.river, -0.2), letters: snow, rays: colors.river };

/**
 * Half the width and half the height serve both as the centre and as the reach, so the beams fill
 * an ellipse in a wide picture. The 24 beams stand 15 degrees apart and are about 8 wide,
 * alternately long and short.
 */
function rays(w: number, h: number, color: string): string {
  const [x, y] = [w / 2, h / 2];
  const beams = Array.from({ length: 24 }, (_, index) => {
    const angle = (index / 24) * 2 * Math.PI;
    const reach = index % 2 ? 0.92 : 0.7;
    const at = (turn: number, far: number) =>
      `${x + Math.cos(angle + turn) * far * x} ${y + Math.sin(angle + turn) * far * y}`;
    return `M${x} ${y}L${at(-0.07, reach)}L${at(0.07, reach)}z`;
  });
  return `<path d="${beams.join('')}" fill="${color}" opacity=".38"/>`;
}

/** The title of a result: large letters on a cloth with swallow tails. */
export function banner(w: number, h: number, word: string, { cloth, letters, rays: light }: Banner): string {
  const [left, right, top, bottom] = [w * 0.16, w * 0.84, h * 0.26, h * 0.78];
  // The sign in away points outward: -1 for the left tail, 1 for the right. The two slanted steps
  // cut a notch 18 deep into the outer end.
  const tail = (x: number, away: number) =>
    shape(
      `M${x} ${top + 16}h${away * w * 0.13}l${-away * 18} ${(bottom - top) / 2}l${away * 18} ${(bottom - top) / 2}H${x}z`,
      tone(cloth, -0.35),
    );
  const middle = shape(
    `M${left} ${top}Q${w / 2} ${top - 18} ${right} ${top}V${bottom}Q${w / 2} ${bottom - 18} ${left} ${bottom}z`,
    cloth,
  );
  const seam = (y: number) =>
    `<path d="M${left + 8} ${y}Q${w / 2} ${y - 17} ${right - 8} ${y}" fill="none" stroke="${gold}" stroke-width="3"/>`;
  // The height limits short words and the cloth limits long ones. At 520 x 190, two letters get
  // 87.4 from the height, while four get 353.6 / 4.6, about 76.9.
  const size = Math.min(h * 0.46, (right - left) / (word.length + 0.6));
  const letter = [...word].map((char, index) => {
    // Counts from the middle of the word: four letters stand at -1.5, -0.5, 0.5 and 1.5 steps, so
    // any length stays centred.
    const x = w / 2 + (index - (word.length - 1) / 2) * size * 1.12;
    return glyph(char, x, h * 0.5 + size * 0.33, size, letters, size * 0.14);
  });
  // Later parts cover earlier ones. The tails start 14 inside the cloth, and the middle must
  // follow them to hide those ends.
  return (
    (light ? rays(w, h, light) : '') +
    tail(left + 14, -1) +
    tail(right - 14, 1) +
    middle +
    seam(top + 10) +
    seam(bottom - 8) +
    letter.join('')
  );
}

const title = (word: string, look: Banner): Kind => ({
  width: 520,
  height: 190,
  draw: (_, w, h) => banner(w, h, word, look),
});
const words = (text: string, color: string, width = 36 * text.length): Kind => ({
  width,
  height: 40,
  draw: (_, w, h) => glyph(text, w / 2, h * 0.78, h * 0.76, color, 5),
});
const plate = (text: string): Kind => ({
  width: 280,
  height: 56,
  draw: (_, w, h) => plaque(w, h) + glyph(text, w / 2, h * 0.67, h * 0.46, gold, 3),
});
const icon = (thing: keyof typeof things, color: string): Kind => ({
  width: 96,
  height: 96,
  draw: (_, w) => moved(0, 0, w / 100, medallion(things[thing](color))),
});
const square = (size: number, draw: (size: number) => string): Kind => ({
  width: size,
  height: size,
  draw: (_, w) => draw(w),
});

const ranks = ['一', '二', '三', '四', '五'];

/** Pictures of the windows that end a battle. */
export const resultRules: readonly (readonly [RegExp, Kind])[] = [
  [/^ui_js_shengli$/, title('胜利', won)],
  [/^ui_js_shibai$/, title('失败', lost)],
  [/^ui_js_zhandoujieshu$/, title('战斗结束', over)],
  [/^ui_js_shenglixiaozi$/, words('守城成功', '#ffe28a')],
  [/^ui_js_shibaixiaozi$/, words('守城失败', snow)],
  [/^ui_js_diban$/, { width: 720, height: 240, draw: (_, w, h) => strip(w, h, ink) }],
  [/^ui_js_xing$/, square(98, (size) => moved(0, 0, size / 100, marks.star(gold)))],
  [
    /^ui_js_mvp$/,
    {
      width: 76,
      height: 34,
      draw: (_, w, h) =>
        shape(`M8 2H${w - 2}L${w - 8} ${h - 2}H2z`, vermilion, 2) +
        glyph('MVP', w / 2, h * 0.76, h * 0.7, '#ffe28a', 3),
    },
  ],
  [
    /^ui_js_shuchu0\d$/,
    {
      width: 92,
      height: 34,
      draw: (name, w, h) => {
        // The pattern guarantees a digit at the end. Rank 2 gives amber and 第二; a rank outside 1
        // to 5 has no entry in ranks and shows its digit, as in 第6.
        const rank = Number(name.at(-1));
        const color = rank === 1 ? vermilion : rank <= 3 ? colors.amber : lacquer;
        return (
          shape(`M8 2H${w - 2}L${w - 8} ${h - 2}H2z`, color, 2) +
          glyph(`第${ranks[rank - 1] ?? rank}`, w / 2, h * 0.76, h * 0.64, snow, 3)
        );
      },
    },
  ],
  [/^ui_js_icon_zuoqi$/, icon('horse', colors.bronze)],
  [/^ui_js_icon_wujiang$/, icon('helmet', colors.river)],
  [/^ui_js_icon_zhenwei$/, icon('banner', vermilion)],
  [/^ui_js_icon_chongzhi$/, icon('ingot', gold)],
  [/^ui_zdjs__zj_wfzj$/, plate('我方战绩')],
  [/^ui_zdjs__zj_dfzj$/, plate('敌方战绩')],
  [/^ui_zdjs_zi_wj$/, words('武将', gold, 90)],
  [/^ui_zdjs_zi_ds$/, words('遁术', gold, 90)],
  [/^ui_zdjs_zi_zhj$/, words('组合技', gold, 120)],
];
