/*
 * Holds the packer to exact bytes in both directions: each raw string must give the packed string
 * beside it, and that must unpack to the raw bytes again. The other tests pass a byte count, cut
 * the stream short, or ask for too much. They share one packer, so its buffers carry over from
 * case to case.
 */
import { expect, test, vi } from 'vitest';
import { forgetFaults } from './errors';
import { SprotoPack } from './SprotoPack';
import { fromHex, toHex } from './testing';

const packer = new SprotoPack();
const hex = (byte: string, count: number) => Array(count).fill(byte).join(' ');

// In the first case the group 01 00 00 00 04 00 00 00 has bytes 0 and 4 set, which gives the mask
// 0x11 and then 01 04. The last four bytes are filled up to a group of their own: mask 01, then
// 06.
test.each([
  ['01 00 00 00 04 00 00 00 06 00 00 00', '11 01 04 01 06'],
  ['02 00 00 00 04 00 04 00 00 00 05 00 00 00 01 00 04 00', '51 02 04 04 44 05 01 01 04'],
  ['00 00 00 00 00 00 00 00', '00'],
  ['00 00 00 00 00 00 00 00 00 01', '00 02 01'],
  // A run takes in a group with one zero, but not one with six.
  [
    '01 02 03 04 05 06 07 08 01 02 03 00 05 06 07 08 09 00 00 00 00 00 00 03',
    'ff 01 01 02 03 04 05 06 07 08 01 02 03 00 05 06 07 08 81 09 03',
  ],
  // The same group begins no run.
  ['01 02 03 00 05 06 07 08', 'f7 01 02 03 05 06 07 08'],
  [hex('07', 9), `ff 00 ${hex('07', 8)} 01 07`],
  [hex('01', 20), `ff 01 ${hex('01', 16)} 0f ${hex('01', 4)}`],
  [hex('ff', 2056), `ff ff ${hex('ff', 2048)} ff 00 ${hex('ff', 8)}`],
  [hex('01', 2050), `ff ff ${hex('01', 2048)} 03 01 01`],
  [hex('01', 2047), `ff ff ${hex('01', 2047)} 00`],
  // After a full run, a group with one zero stands alone again.
  [`${hex('01', 2048)} ${hex('02', 7)}`, `ff ff ${hex('01', 2048)} 7f ${hex('02', 7)}`],
])('%.30s packs to %.30s and back', (raw, packed) => {
  const bytes = fromHex(raw);
  expect(toHex(packer.Pack(bytes))).toBe(packed);
  const unpacked = packer.Unpack(fromHex(packed));
  // Unpacking yields whole groups, so 12 bytes come back as 16 and the surplus has to be zeros.
  expect(unpacked.length).toBe(Math.ceil(bytes.length / 8) * 8);
  expect(toHex(unpacked.subarray(0, bytes.length))).toBe(raw);
  expect(unpacked.subarray(bytes.length).every((byte) => byte === 0)).toBe(true);
});

test('packs and unpacks only as many bytes as asked', () => {
  expect(toHex(packer.Pack(fromHex('05 06 07'), 1))).toBe('01 05');
  expect(toHex(packer.Unpack(fromHex('01 05 01 06'), 2))).toBe('05 00 00 00 00 00 00 00');
});

// In the first case, ff 01 promises two groups, 16 bytes, but only ten follow; these are kept and
// filled up to 16. In the third, the mask 11 asks for two bytes and finds one, so the other counts
// as zero.
test.each([
  ['ff 01 01 02 03 04 05 06 07 08 09 0a', '01 02 03 04 05 06 07 08 09 0a 00 00 00 00 00 00'],
  ['01 05 ff', '05 00 00 00 00 00 00 00'],
  ['11 05', '05 00 00 00 00 00 00 00'],
  ['80', '00 00 00 00 00 00 00 00'],
])('unpacks what there is of the cut stream %s', (packed, raw) => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  // A message is reported once until this call, so without it the later cases would see nothing on
  // the console.
  forgetFaults();
  // Old contents of the buffer must not be taken for the missing bytes.
  packer.Unpack(fromHex(`ff 04 ${hex('09', 40)}`));
  // The nines behind the stream lie beyond the count and must not be read either.
  expect(toHex(packer.Unpack(fromHex(`${packed} ${hex('09', 40)}`), fromHex(packed).length))).toBe(raw);
  expect(written).toHaveBeenCalledExactlyOnceWith('invalid unpack stream.');
  written.mockRestore();
});

// Each zero byte is the mask of an empty group, so 3 MiB would become 24 MiB, above the limit of
// 16 MiB. The packer must still work after the refusal.
test('refuses to unpack more than a package can hold', () => {
  expect(() => packer.Unpack(new Uint8Array(3 * 1024 * 1024))).toThrow('larger');
  expect(toHex(packer.Unpack(fromHex('01 05')))).toBe('05 00 00 00 00 00 00 00');
});
