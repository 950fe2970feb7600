import { fault, refuse } from './errors';

/** Limit for an unpacked package: about a hundred times the largest that the server sends. */
const MAX_UNPACKED = 16 * 1024 * 1024;
const BLOCK_SIZE = 65536;

/**
 * Takes the zeros out of a package. Each group of 8 bytes becomes a byte that tells which of them are not zero, and
 * those bytes. A run of full groups becomes 0xFF, the number of further groups, and the groups as they are.
 */
export class SprotoPack {
  /**
   * Packages are cut from a larger block, since a buffer for each would cost more than the packing. A part that was
   * handed out is never written to again.
   */
  private _block = new Uint8Array(0);
  private _used = 0;

  /** What was last unpacked, as bytes, as a view and as words. */
  unpacked = new Uint8Array(1024);
  view = new DataView(this.unpacked.buffer);
  private _words = new Int32Array(this.unpacked.buffer);

  /** The packed form of the first `count` bytes, or of all. */
  Pack(bytes: Uint8Array, count = 0): Uint8Array {
    const length = count || bytes.length;
    const whole = new Uint8Array((length + 7) & ~7);
    whole.set(bytes.subarray(0, length));
    return this.packGroups(whole, new DataView(whole.buffer), whole.length);
  }

  /** The unpacked form of the first `count` bytes, or of all; zeros fill up its last group. */
  Unpack(bytes: Uint8Array, count = 0): Uint8Array {
    const length = this.unpackShared(count ? bytes.subarray(0, count) : bytes);
    return this.unpacked.slice(0, length);
  }

  /** Packs whole groups from the beginning of a buffer that is given both as bytes and as a view. */
  packGroups(bytes: Uint8Array, view: DataView, length: number): Uint8Array {
    const most = length + 2 * Math.ceil(length / 2048) + 16;
    if (this._block.length - this._used < most) {
      this._block = new Uint8Array(Math.max(most, BLOCK_SIZE));
      this._used = 0;
    }
    const output = this._block;
    let end = this._used;
    let start = 0;
    // Counting at an even pace lets the browser optimise the inner loop; it stops only at a full group.
    while (start < length) {
      let at = start;
      for (; at < length; at += 8) {
        const low = view.getInt32(at, true);
        const high = view.getInt32(at + 4, true);
        let next = end + 1;
        let mask = 0;
        if (low !== 0) {
          if (low & 0xff) {
            output[next++] = low;
            mask = 1;
          }
          if (low & 0xff00) {
            output[next++] = low >> 8;
            mask |= 2;
          }
          if (low & 0xff0000) {
            output[next++] = low >> 16;
            mask |= 4;
          }
          if (low >>> 24) {
            output[next++] = low >>> 24;
            mask |= 8;
          }
        }
        if (high !== 0) {
          if (high & 0xff) {
            output[next++] = high;
            mask |= 16;
          }
          if (high & 0xff00) {
            output[next++] = high >> 8;
            mask |= 32;
          }
          if (high & 0xff0000) {
            output[next++] = high >> 16;
            mask |= 64;
          }
          if (high >>> 24) {
            output[next++] = high >>> 24;
            mask |= 128;
          }
        }
        output[end] = mask;
        if (mask === 255) break;
        end = next;
      }
      if (at >= length) break;
      start = writeRun(bytes, at, length, output, end);
      end += 2 + start - at;
    }
    const packed = output.subarray(this._used, end);
    this._used = end;
    return packed;
  }

  /** Unpacks to the beginning of `unpacked`, valid until the next call, and answers the length. */
  unpackShared(bytes: Uint8Array): number {
    const length = bytes.length;
    this._reserve(Math.min(8 * length, MAX_UNPACKED));
    const output = this.unpacked;
    const words = this._words;
    let at = 0;
    let word = 0;
    while (at < length) {
      const mask = bytes[at++];
      if (mask === 255) {
        const size = 8 * (bytes[at++] + 1);
        if (!(at + size <= length)) {
          word += copyRest(bytes, at, output, 4 * word) / 4;
          at = Infinity;
          break;
        }
        copyBytes(bytes, at, at + size, output, 4 * word);
        at += size;
        word += size / 4;
        continue;
      }
      let low = 0;
      let high = 0;
      if (mask & 15) {
        if (mask & 1) low = bytes[at++];
        if (mask & 2) low |= bytes[at++] << 8;
        if (mask & 4) low |= bytes[at++] << 16;
        if (mask & 8) low |= bytes[at++] << 24;
      }
      if (mask & 240) {
        if (mask & 16) high = bytes[at++];
        if (mask & 32) high |= bytes[at++] << 8;
        if (mask & 64) high |= bytes[at++] << 16;
        if (mask & 128) high |= bytes[at++] << 24;
      }
      words[word] = low;
      words[word + 1] = high;
      word += 2;
    }
    if (at > length) fault('invalid unpack stream.');
    if (4 * word > output.length) refuse(`The unpacked package is larger than ${MAX_UNPACKED}.`);
    return 4 * word;
  }

  private _reserve(length: number): void {
    if (this.unpacked.length >= length) return;
    this.unpacked = new Uint8Array((Math.max(length, 2 * this.unpacked.length) + 7) & ~7);
    this._words = new Int32Array(this.unpacked.buffer);
    this.view = new DataView(this.unpacked.buffer);
  }
}

/** Writes the run that begins with a full group and answers where it ends in the input. */
function writeRun(bytes: Uint8Array, from: number, length: number, output: Uint8Array, at: number): number {
  const end = endOfRun(bytes, from, length);
  output[at + 1] = (end - from) / 8 - 1;
  copyBytes(bytes, from, end, output, at + 2);
  return end;
}

/** A run takes in groups with one or two zeros too, and at most 256 groups. */
function endOfRun(bytes: Uint8Array, from: number, length: number): number {
  const last = Math.min(length, from + 2048);
  for (let at = from + 8; at < last; at += 8) {
    let zeros = 0;
    for (let i = at; i < at + 8; i++) if (bytes[i] === 0) zeros++;
    if (zeros > 2) return at;
  }
  return last;
}

function copyBytes(from: Uint8Array, start: number, end: number, to: Uint8Array, at: number): void {
  if (end - start > 64 && at + end - start <= to.length) to.set(from.subarray(start, end), at);
  else while (start < end) to[at++] = from[start++];
}

/** Copies what there is of a run that was cut off, filled up to whole groups, and answers its length. */
function copyRest(from: Uint8Array, start: number, to: Uint8Array, at: number): number {
  const length = Math.max(0, from.length - start);
  const whole = (length + 7) & ~7;
  to.fill(0, at, at + whole);
  copyBytes(from, start, start + length, to, at);
  return whole;
}
