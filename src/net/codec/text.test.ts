/*
 * Measures `readText` and `writeText` against the platform's own UTF-8 encoder and decoder, on
 * whole texts and on broken sequences. Dropped NUL bytes and the error for lack of room are tested
 * without that comparison.
 */
import { expect, test } from 'vitest';
import { readText, writeText } from './text';

const platform = new TextEncoder();
const buffer = new Uint8Array(400);

test.each([
  '',
  'a',
  'Player12',
  '诸葛孔明先生',
  'né中😀z',
  '三国战纪公会第一名七八九十',
  'x'.repeat(100),
  `${'中'.repeat(60)}😀`,
  '\u{feff}mark',
])('%s is written and read as UTF-8', (text) => {
  // Starting at 5 shows that positions count from the given place and not from the buffer's
  // beginning.
  const end = writeText(text, buffer, 5);
  expect(buffer.slice(5, end)).toEqual(platform.encode(text));
  expect(readText(buffer, 5, end)).toBe(text);
});

test('broken sequences become replacement characters, as the platform reads them', () => {
  const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
  const leads = [0x41, 0x80, 0xc0, 0xc3, 0xe0, 0xe4, 0xed, 0xf0, 0xf4, 0xff];
  // These lie at the edges of what may follow a lead byte: 0xe0 needs at least 0xa0, and 0xed
  // allows at most 0x9f.
  const follows = [0x41, 0x80, 0x9f, 0xa0, 0xbf, 0xc3];
  for (const a of leads)
    for (const b of follows)
      for (const c of follows) {
        // What stands behind the text must not complete it.
        for (const bytes of [[a], [a, b], [a, b, c], [a, b, c, 0x80]]) {
          buffer.fill(0x80).set(bytes);
          expect(readText(buffer, 0, bytes.length)).toBe(decoder.decode(Uint8Array.from(bytes)));
        }
      }
});

test('NUL bytes do not reach a text, long or short; lone surrogates are replaced', () => {
  expect(readText(Uint8Array.of(97, 0, 98), 0, 3)).toBe('ab');
  expect(readText(new Uint8Array(90).fill(97, 80), 0, 90)).toBe('a'.repeat(10));
  expect(readText(buffer, 0, writeText('a\ud800b', buffer, 0))).toBe('a\ufffdb');
});

test('a text that does not fit is refused, however it is written', () => {
  // The last text has only 4 UTF-16 units but takes 6 bytes, so its length alone would not show
  // that 5 are too few.
  for (const text of ['abcdef', 'x'.repeat(70), 'ab😀']) {
    expect(() => writeText(text, new Uint8Array(5), 0)).toThrow(RangeError);
  }
});
