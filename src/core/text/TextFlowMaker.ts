import { parseHtml, readNumber } from '../../engine/text/htmlParser';
import type { RunStyle, TextRun } from '../../engine/text/run';

const keyShape = /&?([SCTU]):/g;
/** From the 99th key on, the rest of a segment is ignored. */
const maxKeys = 98;

function appendSegment(segment: string, runs: TextRun[]): void {
  keyShape.lastIndex = 0;
  let key = keyShape.exec(segment);
  if (!key) {
    parseHtml(segment, undefined, runs);
    return;
  }
  const style: RunStyle = {};
  let text = '';
  for (let count = 0; key && count < maxKeys; count++) {
    const start = keyShape.lastIndex;
    const next = keyShape.exec(segment);
    const value = segment.slice(start, next?.index);
    if (key[1] === 'C') style.color = readNumber(value) ?? style.color;
    else if (key[1] === 'S') style.size = readNumber(value) ?? style.size;
    else text = value;
    key = next;
  }
  const before = runs.length;
  parseHtml(text, style, runs);
  if (runs.length === before) runs.push({ text: '', style });
}

/**
 * Turns rich text into styled runs. Segments stand between "|"; one may carry the keys "C:" colour, "S:" size and
 * "T:" or "U:" text, joined by "&", as in "|C:0xff0000&S:20&T:红字|". Text from outside goes through `escapeMarkup`.
 */
export class TextFlowMaker {
  static readonly STYLE_COLOR = 'C';
  static readonly STYLE_SIZE = 'S';
  static readonly PROP_TEXT = 'T';
  static readonly UNDERLINE_TEXT = 'U';
  static readonly EMPTY_TABLE = Object.freeze([]) as unknown as TextRun[];

  static readonly numberList: readonly string[] = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
  /** Units of the decimal places, from the ones up. */
  static readonly chnUnitChar: readonly string[] = ['', ...'十百千万十百千亿十百千亿'];

  static generateTextFlow(markup: string | null | undefined): TextRun[] {
    if (!markup) return TextFlowMaker.EMPTY_TABLE;
    const runs: TextRun[] = [];
    for (const segment of markup.split('|')) if (segment) appendSegment(segment, runs);
    return runs;
  }
}
