import { fault, refuse } from './errors';
import type { RecordCodec } from './RecordCodec';
import { SprotoTypeSize } from './SprotoTypeSize';
import { readText, writeText } from './text';

/**
 * The contents of a member's data block, by kind. Readers get the block's bounds and never look beyond them; where
 * something makes no sense they tell it and answer what does. Writers answer where their bytes end, and throw a
 * RangeError without enough room.
 */

const { SIZEOF_HEADER, SIZEOF_FIELD, SIZEOF_LENGTH } = SprotoTypeSize;
const HIGH = 2 ** 32;
/** Most levels of records inside records: more than any message needs, and few enough for the stack. */
const MAX_DEPTH = 100;

/** Where the header of a record ends and its data blocks begin. */
export function endOfHeader(view: DataView, from: number, to: number, depth: number): number {
  if (depth > MAX_DEPTH) refuse('The records are nested too deeply.');
  const end = to - from < SIZEOF_HEADER ? Infinity : from + SIZEOF_HEADER + SIZEOF_FIELD * view.getUint16(from, true);
  if (end <= to) return end;
  fault('invalid decode header.');
  return from + ((to - from) & ~1);
}

/** A block whose end is missing ends with its record. */
export function endOfBlock(view: DataView, from: number, to: number): number {
  const end = to - from < SIZEOF_LENGTH ? Infinity : from + SIZEOF_LENGTH + view.getUint32(from, true);
  if (end <= to) return end;
  fault('invalid pos.');
  return to;
}

export function readInt(view: DataView, from: number, to: number): number {
  if (to - from === 4) return view.getInt32(from, true);
  if (to - from === 8) return view.getInt32(from + 4, true) * HIGH + view.getUint32(from, true);
  fault(`read invalid integer size (${to - from})`);
  return 0;
}

/** Booleans have their place in the header. */
export function readBool(): boolean {
  fault('read invalid boolean.');
  return false;
}

/** Whole numbers of 32 bits take 4 bytes, all others 8. */
export function writeInt(view: DataView, at: number, value: number): number {
  if (value === (value | 0)) {
    view.setUint32(at, 4, true);
    view.setInt32(at + 4, value, true);
    return at + 8;
  }
  view.setUint32(at, 8, true);
  writeLong(view, at + 4, value);
  return at + 12;
}

function writeLong(view: DataView, at: number, value: number): void {
  const whole = Math.trunc(value);
  const high = Math.floor(whole / HIGH);
  view.setUint32(at, whole - high * HIGH, true);
  view.setInt32(at + 4, high, true);
}

export function readInts(view: DataView, from: number, to: number): number[] | undefined {
  const values: number[] = [];
  if (from === to) return values;
  const width = view.getUint8(from++);
  if (width !== 4 && width !== 8) return fault(`error intlen(${width})`);
  const size = to - from;
  if (size % width) fault(`error array size(${size})@sizeof(Uint${8 * width})`);
  const last = to - width;
  if (width === 4) for (; from <= last; from += 4) values.push(view.getInt32(from, true));
  else for (; from <= last; from += 8) values.push(view.getInt32(from + 4, true) * HIGH + view.getUint32(from, true));
  return values;
}

/** All elements have the same width: 8 bytes as soon as one needs them. */
export function writeInts(view: DataView, at: number, values: readonly number[]): number {
  let width = 4;
  for (let i = 0; i < values.length; i++) if (values[i] !== (values[i] | 0)) width = 8;
  view.setUint32(at, 1 + width * values.length, true);
  view.setUint8(at + 4, width);
  at += 5;
  for (let i = 0; i < values.length; i++, at += width) {
    if (width === 4) view.setInt32(at, values[i], true);
    else writeLong(view, at, values[i]);
  }
  return at;
}

export function readBools(bytes: Uint8Array, from: number, to: number): boolean[] {
  const values: boolean[] = [];
  for (; from < to; from++) values.push(bytes[from] !== 0);
  return values;
}

export function writeBools(view: DataView, at: number, values: readonly boolean[]): number {
  view.setUint32(at, values.length, true);
  at += 4;
  for (const value of values) view.setUint8(at++, value ? 1 : 0);
  return at;
}

/** The end of an element that begins with its length and takes `least` bytes more; its beginning when there is none. */
export function endOfElement(view: DataView, from: number, to: number, least: number): number {
  let end = to - from < 4 ? from : from + 4 + view.getUint32(from, true);
  if (end > to) {
    fault('error array object.');
    end = to;
  }
  if (end - from >= 4 + least) return end;
  fault('error array size.');
  return from;
}

/** What the shortest record takes. */
export const LEAST_RECORD = 2;

export function readTexts(bytes: Uint8Array, view: DataView, from: number, to: number): string[] {
  const values: string[] = [];
  while (from < to) {
    const end = endOfElement(view, from, to, 0);
    if (end === from) break;
    values.push(readText(bytes, from + 4, end));
    from = end;
  }
  return values;
}

export function writeTextBlock(bytes: Uint8Array, view: DataView, at: number, value: string): number {
  const end = writeText(value, bytes, at + 4);
  view.setUint32(at, end - at - 4, true);
  return end;
}

export function writeTexts(bytes: Uint8Array, view: DataView, at: number, values: readonly string[]): number {
  let end = at + 4;
  for (const value of values) end = writeTextBlock(bytes, view, end, value);
  view.setUint32(at, end - at - 4, true);
  return end;
}

export function readList(
  type: RecordCodec,
  bytes: Uint8Array,
  view: DataView,
  from: number,
  to: number,
  depth: number,
): object[] {
  const values: object[] = [];
  while (from < to) {
    const end = endOfElement(view, from, to, LEAST_RECORD);
    if (end === from) break;
    values.push(type.decode(bytes, view, from + 4, end, depth));
    from = end;
  }
  return values;
}

export function writeOne(type: RecordCodec, bytes: Uint8Array, view: DataView, at: number, value: object): number {
  const end = type.encode(value, bytes, view, at + 4);
  view.setUint32(at, end - at - 4, true);
  return end;
}

export function writeList(
  type: RecordCodec,
  bytes: Uint8Array,
  view: DataView,
  at: number,
  values: readonly object[],
): number {
  let end = at + 4;
  for (let i = 0; i < values.length; i++) end = writeOne(type, bytes, view, end, values[i]);
  view.setUint32(at, end - at - 4, true);
  return end;
}

export function toDict(key: string, records: readonly object[]): Map<unknown, object> {
  return new Map(records.map((record) => [(record as Record<string, unknown>)[key], record]));
}
