/*
 * Lays out the letters of the battle fonts on one sheet and draws that sheet as SVG.
 * `describeFightFont` turns the table of fonts into frames, and `drawFightFont` reads the same
 * frames back, so a glyph always lands in the cell that the description gives for it. The order of
 * the table decides the rows.
 */
import type { FontDescription } from '../src/engine/res/BitmapFont';
import { colors, glyph, tone } from './pictures/ink';

const digits = '0123456789';
const { amber, gold, jade, plum, river, snow, stone, vermilion } = colors;

/** The letters of each font of the numbers in battles, with their colour. */
const fonts: Record<string, readonly [letters: string, color: string]> = {
  font_kezhi_fnt: [`暴击爆${digits}`, tone(amber, 0.25)],
  font_shanbi_fnt: ['闪避', tone(river, 0.3)],
  font_huifu_fnt: [`+${digits}`, tone(jade, 0.3)],
  font_baoji02_fnt: [digits, tone(vermilion, 0.1)],
  font_baoji03_fnt: [digits, tone(vermilion, 0.3)],
  font_kezhi02_fnt: [digits, tone(gold, 0.2)],
  font_kezhi03_fnt: [digits, snow],
  font_baoji_fnt: [`火${digits}`, tone(vermilion, 0.15)],
  font_bing_fnt: [`冰${digits}`, tone(river, 0.4)],
  ui_pz_pojia_fnt: [`雷${digits}`, tone(plum, 0.35)],
  font_du_fnt: [`毒${digits}`, jade],
  ui_jnzt_shanghai_fnt: [digits, tone(vermilion, 0.25)],
  ui_jnzt_huifu_fnt: [`+${digits}`, tone(jade, 0.35)],
  font_bisha01_fnt: [digits, amber],
  font_bisha02_fnt: [digits, tone(stone, 0.5)],
  ui_pz_lianjibaohu_fnt: ['连击保护', tone(gold, 0.1)],
};

const HEIGHT = 40;
/** Signs are narrower than words. */
const widthOf = (letter: string): number => (letter < '\x80' ? 22 : 36);

/** All fonts lie on one sheet, a row for each. */
export function describeFightFont(): Record<string, FontDescription> {
  return Object.fromEntries(
    Object.entries(fonts).map(([name, [letters]], row) => {
      let x = 0;
      const frames: FontDescription['frames'] = {};
      for (const letter of letters) {
        const w = widthOf(letter);
        // The third font, for instance, gets y = 2 * 40 = 80. Frames go by letter, so a letter
        // listed twice in one font would keep only its last cell.
        frames[letter] = { x, y: row * HEIGHT, w, h: HEIGHT };
        x += w;
      }
      return [name, { frames }];
    }),
  );
}

export function drawFightFont(): string {
  const drawn = Object.entries(describeFightFont()).flatMap(([name, { frames }]) =>
    Object.entries(frames).map(([letter, { x, y, w }]) => {
      const size = letter < '\x80' ? 36 : 34;
      return glyph(letter, x + w / 2, y + HEIGHT * 0.82, size, fonts[name][1], 6);
    }),
  );
  // Sixteen rows of 40 fill 640 of the 1024 in height; the widest row takes 3 * 36 + 10 * 22 = 328
  // of the 512.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="512" height="1024" viewBox="0 0 512 1024">${drawn.join('')}</svg>`;
}
