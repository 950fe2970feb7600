const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Flags of the server's status words, and texts as bytes. */
export class BitUtil {
  /** Bit 31 never reads as set. */
  static Has(word: number, bit: number): boolean {
    return (word & (1 << bit)) > 0;
  }

  /** The word with the bit set or cleared. */
  static Set(word: number, bit: number, isOn: boolean): number {
    return isOn ? word | (1 << bit) : word & ~(1 << bit);
  }

  /** A word with these bits set. */
  static Of(bits: readonly number[]): number {
    return bits.reduce((word, bit) => word | (1 << bit), 0);
  }

  static encodeUTF8(text: string): Uint8Array {
    return encoder.encode(text);
  }

  static UTF8ByteCount(text: string): number {
    let count = 0;
    for (const character of text) {
      const code = character.codePointAt(0)!;
      count += code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4;
    }
    return count;
  }

  /** Broken bytes become U+FFFD, zero bytes are left out. */
  static decodeUTF8(bytes: Uint8Array): string {
    return decoder.decode(bytes).replaceAll('\0', '');
  }
}
