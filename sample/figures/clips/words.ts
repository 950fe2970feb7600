/*
 * Holds the texts that belong to effect names and turns a text into an animation of its
 * characters. For each frame, say works out every character's own time from part and its position,
 * then puts the drawing from letter on the pen. Texts that repeat only nod; the others fall,
 * sparkle and fade out.
 */
import { colors, tone } from '../../pictures/ink';
import type { Drawing, Pen } from '../drawing';
import type { Effect } from './effects';
import { glow, spark } from './shapes';

const { gold, ink, snow, vermilion } = colors;
const SIZE = 52;

/** Effects that say something. */
export const words: readonly [name: RegExp, text: string, repeats: boolean, y?: number][] = [
  ...['焕灵成功', '激活成功', '觉醒成功', '升阶成功', '精炼成功', '升级成功', '升星成功', '突破成功'].map(
    (text, at) => [new RegExp(`huodetis${at + 1}$`), text, false] as [RegExp, string, boolean],
  ),
  // It plays high over the field, where bars lie: its words stand beneath them, over those who fight.
  [/_ui_shengji$/, '恭喜升级', false, 300],
  [/jiesuan1$/, '胜利', true],
  [/jiesuan2$/, '失败', true],
  [/zhandouzhong/, '战斗中', true],
  [/tiaozhanboss/, '挑战首领', false],
  [/qinglixiaobing/, '清理小兵', true],
  [/zidong/, '自动中', true],
];

export function letter(text: string): Drawing {
  const font = 'Noto Serif CJK SC,Songti SC,SimSun,WenQuanYi Micro Hei,serif';
  const look = `font-size="${SIZE}" font-weight="700" text-anchor="middle" font-family="${font}" paint-order="stroke" stroke-linejoin="round"`;
  const svg = `<text y="${SIZE * 0.36}" ${look} fill="${tone(gold, 0.25)}" stroke="${ink}" stroke-width="9">${text}</text>`;
  // The box is fixed, not measured from the text, so it fits a single character.
  return { svg, left: -SIZE * 0.6, right: SIZE * 0.6, top: -SIZE * 0.62, bottom: SIZE * 0.62 };
}

/** Characters that fall into place one after the other, or that nod one after the other for as long as they stand. */
export function say(text: string, repeats: boolean, y = 0): Effect {
  const letters = [...text];
  const draw: Effect['draw'] = (pen: Pen, part) => {
    if (!repeats) pen.put(glow(vermilion, 80, Math.sin(part * Math.PI)), 0, y, { scaleX: 1.8, scaleY: 0.7 });
    letters.forEach((character, at) => {
      // Centres the row: four characters stand at -81, -27, 27 and 81.
      const x = (at - (letters.length - 1) / 2) * (SIZE + 2);
      // Each character starts 0.14 later than the one before. The fourth appears once part passes
      // 0.42 / 1.8, about 0.23.
      const own = part * 1.8 - at * 0.14;
      if (repeats) {
        const nod = Math.max(0, Math.sin((part - at * 0.1) * Math.PI * 2)) * 6;
        pen.put(letter(character), x, y - nod);
        return;
      }
      if (own <= 0) return;
      const landed = Math.min(1, own / 0.25);
      // Shrinks from double size while it appears; the second limit fades the whole text over the
      // last fifth, so at part 0.9 alpha is 0.5.
      pen.put(letter(character), x, y, { scale: 2 - landed, alpha: Math.min(landed, (1 - part) * 5) });
      if (own > 0.25 && own < 0.7)
        pen.put(spark(snow, 16), x + 18, y - 20, { scale: Math.sin(((own - 0.25) / 0.45) * Math.PI) });
    });
  };
  return { frames: 12, frameRate: repeats ? 12 : 11, draw };
}
