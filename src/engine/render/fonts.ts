import { setTextMeasurer } from '../text/measure';

/** Fonts with Chinese letters on phones, Windows, Macs and Linux, in this order. */
const STACK =
  '"PingFang SC","Microsoft YaHei","Noto Sans SC","Noto Sans CJK SC","Source Han Sans SC",' +
  '"WenQuanYi Micro Hei","WenQuanYi Zen Hei",sans-serif';

export function fontOf(size: number, bold: boolean, family: string): string {
  return `${bold ? 'bold ' : ''}${size}px ${family ? `${family},${STACK}` : STACK}`;
}

/** Letters are measured at this size; their widths grow in proportion. */
const MEASURED_SIZE = 100;
/** Letters that join with their neighbours, so that only the whole text can be measured. */
export const joined = /[\u0300-\u036f\u0590-\u08ff\u0900-\u0dff\ud800-\udfff]|\u200d|\ufe0f/;

/**
 * Measures with a canvas, each letter once a font. Layout asks for thousands of widths when a window opens, and all
 * but a few letters stand for themselves; kerning is off where texts are drawn.
 */
export function measureWithCanvas(): void {
  const pen = document.createElement('canvas').getContext('2d')!;
  const fonts = new Map<string, Map<string, number>>();
  const widthOf = (text: string, bold: boolean, family: string) => {
    pen.font = fontOf(MEASURED_SIZE, bold, family);
    pen.fontKerning = 'none';
    return pen.measureText(text).width / MEASURED_SIZE;
  };
  setTextMeasurer((text, size, bold, family) => {
    if (joined.test(text)) return widthOf(text, bold, family) * size;
    const key = bold ? `b${family}` : family;
    let widths = fonts.get(key);
    if (!widths) fonts.set(key, (widths = new Map()));
    let units = 0;
    for (let index = 0; index < text.length; index++) {
      const letter = text[index];
      let width = widths.get(letter);
      if (width === undefined) widths.set(letter, (width = widthOf(letter, bold, family)));
      units += width;
    }
    return units * size;
  });
}
