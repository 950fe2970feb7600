const utf8 = new TextDecoder();
/** Up to this many bytes a text is quicker read by hand than by the decoder. */
const SHORT_TEXT = 96;

/**
 * Reads the FlatBuffers format in place. Positions are bytes from the start of the buffer; reading outside of it
 * throws a RangeError.
 */
export class FlatReader {
  private readonly _view: DataView;

  constructor(readonly bytes: Uint8Array) {
    this._view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  }

  int(at: number): number {
    return this._view.getInt32(at, true);
  }

  short(at: number): number {
    return this._view.getInt16(at, true);
  }

  float(at: number): number {
    return this._view.getFloat32(at, true);
  }

  /** A 64-bit whole number as a double: exact up to 2^53. */
  long(at: number): number {
    return this._view.getInt32(at + 4, true) * 0x100000000 + this._view.getUint32(at, true);
  }

  /** Where the offset stored at a position leads. */
  follow(at: number): number {
    return at + this._view.getUint32(at, true);
  }

  /** Distance of a field from its table's position, or 0 when the table does not store it. */
  field(table: number, slot: number): number {
    const shape = table - this._view.getInt32(table, true);
    return slot < this._view.getUint16(shape, true) ? this._view.getUint16(shape + slot, true) : 0;
  }

  /** The text whose offset is stored at a position. */
  text(at: number): string {
    const length = this.follow(at);
    const start = length + 4;
    const end = start + this._view.getUint32(length, true);
    if (end > this.bytes.length) throw new RangeError('flat: a text is cut off');
    return end - start > SHORT_TEXT ? utf8.decode(this.bytes.subarray(start, end)) : this._shortText(start, end);
  }

  private _shortText(start: number, end: number): string {
    const bytes = this.bytes;
    let text = '';
    for (let at = start; at < end; ) {
      const first = bytes[at++];
      if (first < 0x80) text += String.fromCharCode(first);
      else if (first >= 0xe0 && first < 0xf0 && at + 1 < end) {
        text += String.fromCharCode(((first & 15) << 12) | ((bytes[at++] & 63) << 6) | (bytes[at++] & 63));
      } else return utf8.decode(bytes.subarray(start, end));
    }
    return text;
  }
}
