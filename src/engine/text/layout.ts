import { measureText } from './measure';
import type { RunStyle, TextRun } from './run';

export type TextAlign = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

export interface TextStyle {
  size: number;
  color: number;
  font: string;
  bold: boolean;
  stroke: number;
  strokeColor: number;
  letterSpacing: number;
  lineSpacing: number;
  align: TextAlign;
}

/** Letters of one style side by side. */
export interface TextSegment {
  text: string;
  x: number;
  width: number;
  size: number;
  color: number;
  bold: boolean;
  stroke: number;
  strokeColor: number;
  underline: boolean;
  href: string | undefined;
  mark: string | undefined;
}

export interface TextLine {
  segments: TextSegment[];
  y: number;
  width: number;
  height: number;
}

export interface TextLayout {
  lines: TextLine[];
  width: number;
  height: number;
  style: TextStyle;
}

/** As a multiple of the letters' size. */
export const LINE_HEIGHT = 1.25;

/** Latin words, numbers and hard spaces stay together, and no line begins with a mark that ends something. */
const unbreakable = /\u00a0+|(?:[\w.,:;!?%+\-/'"]+|\S)[，。、；：！？）》」』】”’…]*|\s/gu;

/** Breaks runs into lines no wider than `maxWidth` and places their segments. */
export function layoutText(
  runs: readonly TextRun[],
  style: TextStyle,
  maxWidth = Number.POSITIVE_INFINITY,
): TextLayout {
  const writer = new LineWriter(style, maxWidth + 0.01);
  for (const { text, style: run } of runs) {
    text.split(/\r\n|\r|\n/).forEach((paragraph, index) => {
      if (index) writer.endLine(run);
      writer.write(paragraph, run);
    });
  }
  writer.endLine(runs.at(-1)?.style);
  return arrangeLines(writer.lines, style);
}

/**
 * Texts that do not wrap. One that is too long for its room, such as somebody's name, ends with dots; half a letter is
 * not worth them.
 */
export function layoutLine(runs: readonly TextRun[], style: TextStyle, room: number): TextLayout {
  const whole = layoutText(runs, style);
  const fits = whole.lines.length > 1 || whole.width <= room + style.size / 2;
  return fits ? whole : layoutText(cutRuns(runs, style, room), style);
}

const dots = '…';

function cutRuns(runs: readonly TextRun[], style: TextStyle, room: number): TextRun[] {
  const kept: TextRun[] = [];
  let left = room - widthOf(dots, runs.at(-1)?.style, style);
  for (const run of runs) {
    let text = '';
    for (const letter of run.text) {
      left -= widthOf(letter, run.style, style);
      if (left < 0) return [...kept, { ...run, text: text + dots }];
      text += letter;
    }
    kept.push(run);
  }
  return kept;
}

class LineWriter {
  readonly lines: TextLine[] = [];
  private _line = emptyLine();
  /** What the last segment of the line was written in; more of the same joins it. */
  private _run: RunStyle | undefined;

  constructor(
    private readonly _style: TextStyle,
    private readonly _room: number,
  ) {}

  write(paragraph: string, run: RunStyle | undefined): void {
    const width = widthOf(paragraph, run, this._style);
    if (this._line.width + width > this._room) {
      for (const word of paragraph.match(unbreakable) ?? []) this._writeWord(word, run);
    } else if (paragraph) this._place(paragraph, run, width);
  }

  endLine(run: RunStyle | undefined): void {
    this._line.height ||= lineHeight(run, this._style);
    this.lines.push(this._line);
    this._line = emptyLine();
  }

  /** A word that no line has room for is broken anywhere, a letter is not. */
  private _writeWord(word: string, run: RunStyle | undefined): void {
    const width = widthOf(word, run, this._style);
    if (this._line.width && this._line.width + width > this._room) {
      this.endLine(run);
      if (word === ' ') return;
    }
    const letters = width > this._room ? [...word] : [];
    if (letters.length > 1) for (const letter of letters) this._writeWord(letter, run);
    else this._place(word, run, width);
  }

  private _place(text: string, run: RunStyle | undefined, width: number): void {
    const line = this._line;
    const last = line.segments.at(-1);
    if (last && this._run === run) {
      last.text += text;
      last.width += width;
    } else line.segments.push(makeSegment(text, line.width, width, run, this._style));
    this._run = run;
    line.width += width;
    line.height = Math.max(line.height, lineHeight(run, this._style));
  }
}

const emptyLine = (): TextLine => ({ segments: [], y: 0, width: 0, height: 0 });

const lineHeight = (run: RunStyle | undefined, style: TextStyle): number =>
  Math.ceil((run?.size ?? style.size) * LINE_HEIGHT);

function widthOf(text: string, run: RunStyle | undefined, style: TextStyle): number {
  const width = measureText(text, run?.size ?? style.size, run?.bold ?? style.bold, style.font);
  return width + style.letterSpacing * text.length;
}

function makeSegment(text: string, x: number, width: number, run: RunStyle | undefined, style: TextStyle): TextSegment {
  return {
    text,
    x,
    width,
    size: run?.size ?? style.size,
    color: run?.color ?? style.color,
    bold: run?.bold ?? style.bold,
    stroke: run?.stroke ?? style.stroke,
    strokeColor: run?.strokeColor ?? style.strokeColor,
    underline: run?.underline ?? false,
    href: run?.href,
    mark: run?.mark,
  };
}

function arrangeLines(lines: TextLine[], style: TextStyle): TextLayout {
  let y = 0;
  let width = 0;
  for (const line of lines) {
    line.y = y;
    y += line.height + style.lineSpacing;
    width = Math.max(width, line.width);
  }
  return { lines, width: Math.ceil(width), height: Math.max(0, y - style.lineSpacing), style };
}

/** Where a line begins in a field of the given width. */
export function lineLeft(lineWidth: number, fieldWidth: number, align: TextAlign): number {
  if (align === 'left') return 0;
  return align === 'center' ? (fieldWidth - lineWidth) / 2 : fieldWidth - lineWidth;
}

/** Where the first line begins in a field of the given height. */
export function textTop(textHeight: number, fieldHeight: number, align: VerticalAlign): number {
  if (align === 'top') return 0;
  return align === 'middle' ? (fieldHeight - textHeight) / 2 : fieldHeight - textHeight;
}
