import type { TextVisual } from '../display/visuals';
import { lineLeft, type TextLayout, type TextLine, type TextSegment } from '../text/layout';
import { measureText } from '../text/measure';
import { fontOf, joined } from './fonts';
import type { Pen } from './TextPage';
import { type TextPicture, TextPictures } from './TextPictures';

/** A run of lines that is drawn as one picture, and its place in the field. */
export interface TextBlock {
  picture: TextPicture;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Letters stand this far below the top of their size. */
const BASELINE = 0.86;

const colors = new Map<number, string>();

function colorOf(color: number): string {
  let name = colors.get(color);
  if (!name) colors.set(color, (name = `#${(color & 0xffffff).toString(16).padStart(6, '0')}`));
  return name;
}

/** The font set last on each pen: setting it is slow, and reading it back gives another spelling. */
const fonts = new WeakMap<Pen, string>();

function setFont(pen: Pen, font: string): void {
  if (fonts.get(pen) === font) return;
  fonts.set(pen, font);
  pen.font = font;
}

function keyOf(
  lines: readonly TextLine[],
  lefts: readonly number[],
  style: TextLayout['style'],
  scale: number,
): string {
  let key = `${scale}|${style.font}|${style.letterSpacing}`;
  for (let index = 0; index < lines.length; index++) {
    const line = lines[index];
    if (index) key += `\n${lefts[index] - lefts[0]},${line.y - lines[0].y}`;
    for (const part of line.segments) {
      const flags = (part.bold ? 1 : 0) + (part.underline ? 2 : 0);
      key += `|${part.size},${part.color},${flags},${part.stroke},${part.strokeColor}:${part.text}`;
    }
  }
  return key;
}

const latin = /[ -\u024f]{2}/;

/** A browser that cannot leave out kerning would move these letters away from where they were measured. */
const isKerned = (pen: Pen, text: string): boolean => !('fontKerning' in pen) && latin.test(text) && !joined.test(text);

function drawSegment(pen: Pen, part: TextSegment, style: TextLayout['style'], x: number, y: number, scale: number) {
  setFont(pen, fontOf(Math.round(part.size * scale * 100) / 100, part.bold, style.font));
  const isWhole = !style.letterSpacing && !isKerned(pen, part.text);
  const write = (method: 'fillText' | 'strokeText') => {
    if (isWhole) return pen[method](part.text, x, y);
    let at = x;
    for (const letter of part.text) {
      pen[method](letter, at, y);
      at += (measureText(letter, part.size, part.bold, style.font) + style.letterSpacing) * scale;
    }
  };
  if (part.stroke) {
    pen.strokeStyle = colorOf(part.strokeColor);
    pen.lineWidth = part.stroke * 2 * scale;
    write('strokeText');
  }
  pen.fillStyle = colorOf(part.color);
  write('fillText');
  if (!part.underline) return;
  const thickness = Math.max(1, Math.round((part.size * scale) / 16));
  pen.fillRect(x, Math.round(y + part.size * scale * 0.1), part.width * scale, thickness);
}

/** Draws the text of a field at the given number of device pixels a unit. */
export function drawText({ field }: TextVisual, scale: number, pictures: TextPictures): TextBlock[] {
  const { lines, style } = field.textLayout;
  const blocks: TextBlock[] = [];
  for (let first = 0; first < lines.length; ) {
    const last = endOfBlock(lines, first, scale);
    const block = drawBlock(lines.slice(first, last), style, field.width, scale, pictures);
    if (block) blocks.push({ ...block, y: block.y + field.textTop });
    first = last;
  }
  return blocks;
}

/** Long texts are drawn in several pictures, as pages have an end. */
function endOfBlock(lines: readonly TextLine[], first: number, scale: number): number {
  const room = TextPictures.maxHeight / scale;
  let last = first + 1;
  while (last < lines.length && lines[last].y + lines[last].height - lines[first].y < room) last++;
  return last;
}

function drawBlock(
  lines: readonly TextLine[],
  style: TextLayout['style'],
  fieldWidth: number,
  scale: number,
  pictures: TextPictures,
): TextBlock | undefined {
  let left = Number.POSITIVE_INFINITY;
  let right = 0;
  let stroke = 0;
  const lefts: number[] = [];
  for (const line of lines) {
    const start = lineLeft(line.width, fieldWidth, style.align);
    lefts.push(start);
    if (!line.width) continue;
    left = Math.min(left, start);
    right = Math.max(right, start + line.width);
    for (const part of line.segments) stroke = Math.max(stroke, part.stroke);
  }
  if (right <= left) return undefined;
  const top = lines[0].y;
  const bottom = lines.at(-1)!.y + lines.at(-1)!.height;
  // Room for outlines and for letters that reach beyond their width.
  const space = stroke + 1;
  // What is too large for a page loses some sharpness.
  const wanted = scale;
  scale = Math.min(scale, TextPictures.scaleFor(right - left + space * 2, bottom - top + space * 2));
  const margin = Math.ceil(space * scale);
  const width = Math.ceil((right - left) * scale) + margin * 2;
  const height = Math.ceil((bottom - top) * scale) + margin * 2;
  const picture = pictures.take(keyOf(lines, lefts, style, scale), { width, height, scale: wanted }, (pen, x, y) => {
    lines.forEach((line, index) => {
      const size = line.segments.reduce((most, part) => Math.max(most, part.size), 0);
      const baseline = Math.round((line.y - top + (line.height - size) / 2 + size * BASELINE) * scale);
      for (const part of line.segments) {
        const from = x + margin + (lefts[index] - left + part.x) * scale;
        drawSegment(pen, part, style, from, y + margin + baseline, scale);
      }
    });
  });
  return {
    picture,
    x: left - margin / scale,
    y: top - margin / scale,
    width: width / scale,
    height: height / scale,
  };
}
