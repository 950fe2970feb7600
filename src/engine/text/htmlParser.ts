import type { RunStyle, TextRun } from './run';

const namedEntities: ReadonlyMap<string, string> = new Map([
  ['lt', '<'],
  ['gt', '>'],
  ['amp', '&'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', '\u00a0'],
]);

const tagShape = /<(\/?)([a-z]+)((?:[^<>"']|"[^"]*"|'[^']*')*)>/iy;
const attributeShape = /([a-z]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'/]+))/gi;

interface OpenTag {
  name: string;
  outer: RunStyle | undefined;
}

/** Turns entities into the characters that they name; what names none stays as it is. */
function decodeEntities(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&(?:#x([\da-f]+)|#(\d+)|([a-z]+));/gi, (whole, hex, decimal, name) => {
    if (name) return namedEntities.get(name.toLowerCase()) ?? whole;
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });
}

/** Reads "#ff0000", "0xff0000" or a decimal number; what follows the digits changes nothing. */
export function readNumber(text: string): number | undefined {
  const value = text.trim().replace(/^#/, '0x');
  const number = Number.parseInt(value, /^0x/i.test(value) ? 16 : 10);
  return Number.isNaN(number) ? undefined : number;
}

function applyAttribute(style: RunStyle, name: string, value: string): void {
  if (name === 'color') style.color = readNumber(value) ?? style.color;
  else if (name === 'strokecolor') style.strokeColor = readNumber(value) ?? style.strokeColor;
  else if (name === 'size' || name === 'stroke') {
    style[name] = readNumber(value) ?? style[name];
  } else if (name === 'href' && value.startsWith('event:')) style.href = value;
}

function openTag(name: string, attributes: string, outer: RunStyle | undefined): RunStyle {
  const style: RunStyle = { ...outer };
  if (name === 'u') style.underline = true;
  if (name === 'b') style.bold = true;
  if (name !== 'font' && name !== 'a') return style;
  for (const [, key, double, single, bare] of attributes.matchAll(attributeShape)) {
    applyAttribute(style, key!.toLowerCase(), decodeEntities(double ?? single ?? bare ?? ''));
  }
  return style;
}

/**
 * Reads text with the tags `font`, `a`, `u`, `b` and `br` and appends its runs. Tags that it does not know vanish, a
 * "<" that opens no tag is shown. Links lead only to "event:" addresses, which never leave the client.
 */
export function parseHtml(text: string, base?: RunStyle, runs: TextRun[] = []): TextRun[] {
  const open: OpenTag[] = [];
  let style = base;
  let pending = '';
  let from = 0;
  const flush = () => {
    if (pending) runs.push(style ? { text: decodeEntities(pending), style } : { text: decodeEntities(pending) });
    pending = '';
  };
  for (let at = text.indexOf('<'); at >= 0; at = text.indexOf('<', at)) {
    tagShape.lastIndex = at;
    const tag = tagShape.exec(text);
    if (!tag) {
      at++;
      continue;
    }
    pending += text.slice(from, at);
    from = at = tagShape.lastIndex;
    const name = tag[2].toLowerCase();
    if (name === 'br') {
      pending += '\n';
    } else if (!tag[1]) {
      flush();
      if (tag[3].trimEnd().endsWith('/')) continue;
      open.push({ name, outer: style });
      style = openTag(name, tag[3], style);
    } else {
      const level = open.findLastIndex((other) => other.name === name);
      if (level < 0) continue;
      flush();
      style = open[level].outer;
      open.length = level;
    }
  }
  pending += text.slice(from);
  flush();
  return runs;
}
