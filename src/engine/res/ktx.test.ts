import { expect, it } from 'vitest';
import { ETC1, PVRTC_4, readKtx } from './ktx';
import { makeKtx } from './testing';

it.each([
  ['ETC1', ETC1, 5, 9, 48],
  ['PVRTC', PVRTC_4, 4, 16, 64],
  ['PVRTC with two bits and alpha', 0x8c03, 32, 8, 64],
])('reads %s in either byte order, past the notes of its maker and before its smaller copies', (_, format, ...rest) => {
  const [width, height, size] = rest;
  const data = Uint8Array.from({ length: size }, (_, at) => at);
  for (const isLittle of [true, false]) {
    const file = makeKtx({ format, width, height, data, notes: 12, isLittle });
    const padded = new Uint8Array([9, ...file, 1, 2, 3]).subarray(1);
    expect(readKtx(padded)).toEqual({ format, width, height, data });
  }
});

it('refuses what is no such picture instead of giving wrong pixels', () => {
  const good = { format: ETC1, width: 8, height: 8, data: new Uint8Array(32) };
  const file = makeKtx(good);
  const changed = (at: number, value: number) => {
    const copy = file.slice();
    new DataView(copy.buffer).setUint32(at, value, true);
    return copy;
  };
  const cases: [Uint8Array, string][] = [
    [new Uint8Array(), 'no KTX file'],
    [changed(0, 0x474e5089), 'no KTX file'],
    [changed(12, 7), 'byte order'],
    [changed(28, 0x1908), '0x1908'],
    [changed(36, 0), 'no flat picture'],
    [changed(52, 6), 'no flat picture'],
    [changed(40, 0xffffffff), 'cut off'],
    [changed(60, 0xfffffff0), 'cut off'],
    [changed(64, 4), 'cut off'],
    [file.subarray(0, -1), 'cut off'],
  ];
  for (const [bytes, message] of cases) expect(() => readKtx(bytes)).toThrow(message);
});
