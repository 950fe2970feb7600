/** Pixels that the graphics card reads as they are, without unpacking them. */
export interface CompressedPixels {
  /** WebGL's number of the format. */
  readonly format: number;
  readonly width: number;
  readonly height: number;
  readonly data: Uint8Array;
}

export const ETC1 = 0x8d64;
export const PVRTC_4 = 0x8c00;
const PVRTC_2 = 0x8c01;
const PVRTC_4_ALPHA = 0x8c02;
const PVRTC_2_ALPHA = 0x8c03;

const IDENTIFIER = [0xab, 0x4b, 0x54, 0x58, 0x20, 0x31, 0x31, 0xbb, 0x0d, 0x0a, 0x1a, 0x0a];
const HEADER = 64;
const OWN_ORDER = 0x04030201;
const OTHER_ORDER = 0x01020304;

/** Bytes that a picture of this size takes. */
const sizes: ReadonlyMap<number, (width: number, height: number) => number> = new Map([
  [ETC1, (width, height) => Math.ceil(width / 4) * Math.ceil(height / 4) * 8],
  [PVRTC_4, sizeOf4Bits],
  [PVRTC_4_ALPHA, sizeOf4Bits],
  [PVRTC_2, sizeOf2Bits],
  [PVRTC_2_ALPHA, sizeOf2Bits],
]);

function sizeOf4Bits(width: number, height: number): number {
  return (Math.max(width, 8) * Math.max(height, 8)) / 2;
}

function sizeOf2Bits(width: number, height: number): number {
  return (Math.max(width, 16) * Math.max(height, 8)) / 4;
}

/** The picture of a KTX file, in its full size. Throws when the file is spoilt or holds something else. */
export function readKtx(bytes: Uint8Array): CompressedPixels {
  if (bytes.length < HEADER + 4 || IDENTIFIER.some((byte, at) => bytes[at] !== byte))
    throw new Error('ktx: no KTX file');
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const order = view.getUint32(12, true);
  if (order !== OWN_ORDER && order !== OTHER_ORDER) throw new Error('ktx: the byte order is unknown');
  const field = (at: number) => view.getUint32(at, order === OWN_ORDER);
  const [format, width, height, depth, layers, faces] = [28, 36, 40, 44, 48, 52].map(field) as [
    number,
    number,
    number,
    number,
    number,
    number,
  ];
  const sizeOf = sizes.get(format);
  if (!sizeOf) throw new Error(`ktx: nothing reads the format 0x${format.toString(16)}`);
  if (!width || !height || depth > 1 || layers > 1 || faces !== 1) throw new Error('ktx: this is no flat picture');
  // Notes of the tool that wrote the file lie between the header and the picture, which begins with its length.
  const start = HEADER + field(60) + 4;
  const size = sizeOf(width, height);
  if (start + size > bytes.length || field(start - 4) < size) throw new Error('ktx: the picture is cut off');
  return { format, width, height, data: bytes.subarray(start, start + size) };
}
