const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
const encoder = new TextEncoder();
const fromCodes = String.fromCharCode;

/** Most texts are names. Up to this many bytes, reading them by hand is quicker than the platform's decoder. */
const SHORT = 48;
const codes = new Uint16Array(SHORT);

/** Reads UTF-8. Broken sequences give U+FFFD, NUL bytes are dropped. */
export function readText(bytes: Uint8Array, from: number, to: number): string {
  if (to - from > SHORT) return readAnyText(bytes, from, to);
  let count = 0;
  for (let at = from; at < to; ) {
    const first = bytes[at++];
    if (first < 0x80) {
      if (first !== 0) codes[count++] = first;
      continue;
    }
    const second = bytes[at++];
    if (first >= 0xc2 && first < 0xe0 && at <= to && (second & 0xc0) === 0x80) {
      codes[count++] = ((first & 0x1f) << 6) | (second & 0x3f);
      continue;
    }
    const third = bytes[at++];
    const code = ((first & 0x0f) << 12) | ((second & 0x3f) << 6) | (third & 0x3f);
    const isThree = first >= 0xe0 && first < 0xf0 && at <= to && (second & 0xc0) === 0x80 && (third & 0xc0) === 0x80;
    if (!isThree || code < 0x800 || (code & 0xf800) === 0xd800) return readAnyText(bytes, from, to);
    codes[count++] = code;
  }
  let text = '';
  for (let at = 0; at < count; at += 8) text += joinCodes(at, Math.min(8, count - at));
  return text;
}

function readAnyText(bytes: Uint8Array, from: number, to: number): string {
  const text = decoder.decode(bytes.subarray(from, to));
  return text.includes('\0') ? text.replaceAll('\0', '') : text;
}

/** Converts several characters with one call, which is much faster than one call for each. */
function joinCodes(at: number, count: number): string {
  const [c, i] = [codes, at];
  switch (count) {
    case 1:
      return fromCodes(c[i]);
    case 2:
      return fromCodes(c[i], c[i + 1]);
    case 3:
      return fromCodes(c[i], c[i + 1], c[i + 2]);
    case 4:
      return fromCodes(c[i], c[i + 1], c[i + 2], c[i + 3]);
    case 5:
      return fromCodes(c[i], c[i + 1], c[i + 2], c[i + 3], c[i + 4]);
    case 6:
      return fromCodes(c[i], c[i + 1], c[i + 2], c[i + 3], c[i + 4], c[i + 5]);
    case 7:
      return fromCodes(c[i], c[i + 1], c[i + 2], c[i + 3], c[i + 4], c[i + 5], c[i + 6]);
    default:
      return fromCodes(c[i], c[i + 1], c[i + 2], c[i + 3], c[i + 4], c[i + 5], c[i + 6], c[i + 7]);
  }
}

/** Writes UTF-8 and answers where it ends. A lone surrogate becomes U+FFFD. Throws a RangeError without enough room. */
export function writeText(text: string, bytes: Uint8Array, at: number): number {
  if (text.length > SHORT) return writeLongText(text, bytes, at);
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code < 0x80) {
      bytes[at++] = code;
    } else if (code < 0x800) {
      bytes[at++] = 0xc0 | (code >> 6);
      bytes[at++] = 0x80 | (code & 0x3f);
    } else if ((code & 0xf800) === 0xd800) {
      return writeLongText(text.slice(i), bytes, at);
    } else {
      bytes[at++] = 0xe0 | (code >> 12);
      bytes[at++] = 0x80 | ((code >> 6) & 0x3f);
      bytes[at++] = 0x80 | (code & 0x3f);
    }
  }
  // A typed array ignores what is written past its end.
  if (at > bytes.length) throw new RangeError('No room for the text');
  return at;
}

function writeLongText(text: string, bytes: Uint8Array, at: number): number {
  const { read, written } = encoder.encodeInto(text, bytes.subarray(at));
  if (read < text.length) throw new RangeError('No room for the text');
  return at + written;
}
