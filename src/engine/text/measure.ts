/** Answers how wide a text is at a size. In the browser a canvas measures, elsewhere an estimate serves. */
export type TextMeasurer = (text: string, size: number, bold: boolean, font: string) => number;

const isWide = (code: number) => code >= 0x2e80 && code !== 0xffff;

/** Chinese characters are as wide as they are high, the others a little more than half. */
const estimateWidth: TextMeasurer = (text, size) => {
  let units = 0;
  for (const letter of text) units += isWide(letter.codePointAt(0)!) ? 1 : 0.56;
  return units * size;
};

let measurer: TextMeasurer = estimateWidth;

export function setTextMeasurer(next: TextMeasurer): void {
  measurer = next;
}

export function measureText(text: string, size: number, bold: boolean, font: string): number {
  return text ? measurer(text, size, bold, font) : 0;
}
