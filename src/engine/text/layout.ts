import { measureText } from './measure';
import type { RunStyle, TextRun } from './run';

export type TextAlign = 'left' | 'center' | 'right';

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

export const LINE_HEIGHT = 1.25;

/** Latin words and numbers stay together, and no line begins with a mark that ends something. */
const unbreakable = /(?:[\w.,:;!?%+\-/'"]+|\S)[，。、；：！？）》」』】”’…]*|\s/gu;

/** Breaks runs into lines no wider than `maxWidth` and places their segments. */
export function layoutText(
  runs: readonly TextRun[],
  style: TextStyle,
  maxWidth = Number.POSITIVE_INFINITY,
): TextLayout {
  const lines: TextLine[] = [];
  let line: TextLine = { segments: [], y: 0, width: 0, height: 0 };
  const endLine = (run: RunStyle | undefined) => {
    line.height ||= Math.ceil((run?.size ?? style.size) * LINE_HEIGHT);
    lines.push(line);
    line = { segments: [], y: 0, width: 0, height: 0 };
  };
  const place = (text: string, run: RunStyle | undefined, width: number) => {
    const size = run?.size ?? style.size;
    const last = line.segments.at(-1);
    if (last && sources.get(last) === run) {
      last.text += text;
      last.width += width;
    } else {
      const segment = makeSegment(text, line.width, width, run, style);
      sources.set(segment, run);
      line.segments.push(segment);
    }
    line.width += width;
    line.height = Math.max(line.height, Math.ceil(size * LINE_HEIGHT));
  };
  const sources = new Map<TextSegment, RunStyle | undefined>();

  for (const { text, style: run } of runs) {
    const paragraphs = text.split(/\r\n|\r|\n/);
    paragraphs.forEach((paragraph, index) => {
      if (index) endLine(run);
      const width = widthOf(paragraph, run, style);
      if (line.width + width <= maxWidth + 0.01) {
        if (paragraph) place(paragraph, run, width);
        return;
      }
      for (const word of paragraph.match(unbreakable) ?? []) placeWord(word, run);
    });
  }
  endLine(runs.at(-1)?.style);
  return arrangeLines(lines, style);

  function placeWord(word: string, run: RunStyle | undefined): void {
    const width = widthOf(word, run, style);
    if (line.width && line.width + width > maxWidth + 0.01) {
      endLine(run);
      if (word === ' ') return;
    }
    if (width <= maxWidth || word.length === 1) place(word, run, width);
    else for (const letter of word) placeWord(letter, run);
  }
}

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
