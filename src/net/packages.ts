import './records';
import { endOfBlock, endOfHeader } from './codec/blocks';
import { forgetFaults, PackageError, strictly } from './codec/errors';
import { findRecordCodec, recordCodec } from './codec/RecordCodec';
import { SprotoPack } from './codec/SprotoPack';
import { SprotoTypeSize } from './codec/SprotoTypeSize';

/**
 * One package: a header that names the message and the request's session, then the body, packed together. Client and
 * server use the same functions: a request or push carries its type, a reply only the session of its request.
 */
export interface PackageHeader {
  type?: number;
  session?: number;
}

const { ENCODE_MAX_SIZE: MAX_SIZE } = SprotoTypeSize;

const headers = recordCodec('Spackage');
const packer = new SprotoPack();
const unpacker = new SprotoPack();
let bytes = new Uint8Array(16384);
let view = new DataView(bytes.buffer);

function writeRecords(header: PackageHeader, bodyType: string | undefined, body: object | null | undefined): number {
  const end = headers.encode(header, bytes, view, 0);
  const codec = body && bodyType ? findRecordCodec(bodyType) : undefined;
  return codec && body ? codec.encode(body, bytes, view, end) : end;
}

/** The packed package, in bytes of its own. Without a body or a type for it, it is the header alone. */
export function writePackage(header: PackageHeader, bodyType?: string, body?: object | null): Uint8Array {
  for (;;) {
    try {
      const end = writeRecords(header, bodyType, body);
      const whole = (end + 7) & ~7;
      if (whole > bytes.length) throw new RangeError('No room for the last group');
      for (let at = end; at < whole; at++) bytes[at] = 0;
      return packer.packGroups(bytes, view, whole);
    } catch (error) {
      if (!(error instanceof RangeError)) throw error;
      if (bytes.length >= MAX_SIZE) throw new PackageError(`object is too large (>${MAX_SIZE})`);
      bytes = new Uint8Array(4 * bytes.length);
      view = new DataView(bytes.buffer);
    }
  }
}

export interface OpenPackage extends Readonly<PackageHeader> {
  /** Reads the body as a record of the named type. Only possible until the next package is opened. */
  read(type: string): object | undefined;
}

/**
 * Unpacks a package and reads its header. Parts that cannot be read are reported on the console and left out; a package
 * beyond all limits throws a PackageError, here or when its body is read.
 */
export function openPackage(packed: Uint8Array): OpenPackage {
  forgetFaults();
  const length = unpacker.unpackShared(packed);
  const { unpacked, view } = unpacker;
  const { type, session }: PackageHeader = headers.decode(unpacked, view, 0, length, 0);
  const start = endOfRecord(view, length);
  return { type, session, read: (name) => findRecordCodec(name)?.decode(unpacked, view, start, length, 0) };
}

export interface ReceivedPackage extends PackageHeader {
  body?: object;
}

/** Reads a whole package, its body as the record type that the header calls for. Any fault throws a PackageError. */
export function readPackage(
  packed: Uint8Array,
  bodyType: (header: PackageHeader) => string | undefined,
): ReceivedPackage {
  return strictly(() => {
    const { type, session, read } = openPackage(packed);
    const name = bodyType({ type, session });
    return { type, session, body: name === undefined ? undefined : read(name) };
  });
}

/** The end of the record at the beginning: behind the last of its data blocks. */
function endOfRecord(view: DataView, length: number): number {
  const header = endOfHeader(view, 0, length, 0);
  let end = header;
  for (let slot = 2; slot < header; slot += 2) {
    if (view.getUint16(slot, true) === 0) end = endOfBlock(view, end, length);
  }
  return end;
}
