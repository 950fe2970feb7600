import { inflateSync } from 'fflate';

/** Larger than any real member: a corrupt size must not make us reserve gigabytes. */
const LARGEST_MEMBER = 1 << 28;
const END_RECORD = 0x06054b50;
const DIRECTORY_RECORD = 0x02014b50;
const LOCAL_RECORD = 0x04034b50;
const END_SIZE = 22;
const DIRECTORY_SIZE = 46;
const LOCAL_SIZE = 30;

const utf8 = new TextDecoder();

/** One file of an archive. Nothing is unpacked before it is asked for, and nothing of it is kept. */
export class ZipMember {
  constructor(
    readonly name: string,
    readonly size: number,
    private readonly _packed: Uint8Array,
    private readonly _isDeflated: boolean,
  ) {}

  bytes(): Uint8Array<ArrayBuffer> {
    if (!this._isDeflated) return this._packed.slice();
    const out = new Uint8Array(this.size);
    const data = inflateSync(this._packed, { out });
    if (data.length !== this.size) throw new Error(`zip: "${this.name}" has not the size it should have`);
    return out;
  }

  text(): string {
    return utf8.decode(this._isDeflated ? this.bytes() : this._packed);
  }
}

/** The files of an archive by name, in archive order. Whoever is done with a member may delete it. */
export type ZipEntries = Map<string, ZipMember>;

function findEnd(bytes: Uint8Array, view: DataView): number {
  const first = Math.max(0, bytes.length - END_SIZE - 0xffff);
  for (let at = bytes.length - END_SIZE; at >= first; at--) {
    if (bytes[at] === 0x50 && view.getUint32(at, true) === END_RECORD) return at;
  }
  throw new Error('zip: this is no archive');
}

function readName(bytes: Uint8Array, from: number, to: number): string {
  let name = '';
  for (let at = from; at < to; at++) {
    if (bytes[at] > 127) return utf8.decode(bytes.subarray(from, to));
    name += String.fromCharCode(bytes[at]);
  }
  return name;
}

function readMember(bytes: Uint8Array, view: DataView, at: number, name: string): ZipMember {
  const method = view.getUint16(at + 10, true);
  const packedSize = view.getUint32(at + 20, true);
  const size = view.getUint32(at + 24, true);
  const local = view.getUint32(at + 42, true);
  if (method !== 0 && method !== 8) throw new Error(`zip: "${name}" is packed in an unknown way (${method})`);
  if (view.getUint32(local, true) !== LOCAL_RECORD) throw new Error(`zip: "${name}" is not where it should be`);
  const start = local + LOCAL_SIZE + view.getUint16(local + 26, true) + view.getUint16(local + 28, true);
  const isDeflated = method === 8;
  const isWhole = start + packedSize <= bytes.length && size <= LARGEST_MEMBER && (isDeflated || size === packedSize);
  if (!isWhole) throw new Error(`zip: "${name}" is cut off`);
  return new ZipMember(name, size, bytes.subarray(start, start + packedSize), isDeflated);
}

/** Lists an archive without unpacking anything. Folders are left out. Throws when the bytes are no sound archive. */
export function openZip(bytes: Uint8Array): ZipEntries {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const end = findEnd(bytes, view);
  const entries: ZipEntries = new Map();
  let at = view.getUint32(end + 16, true);
  for (let left = view.getUint16(end + 10, true); left > 0; left--) {
    if (view.getUint32(at, true) !== DIRECTORY_RECORD) throw new Error('zip: the list of files is spoilt');
    const nameEnd = at + DIRECTORY_SIZE + view.getUint16(at + 28, true);
    const name = readName(bytes, at + DIRECTORY_SIZE, nameEnd);
    if (!name.endsWith('/')) entries.set(name, readMember(bytes, view, at, name));
    at = nameEnd + view.getUint16(at + 30, true) + view.getUint16(at + 32, true);
  }
  return entries;
}

/** Whether all files are there. What is in them shows only when they are unpacked. */
export function isArchive(bytes: Uint8Array): boolean {
  try {
    openZip(bytes);
    return true;
  } catch {
    return false;
  }
}
