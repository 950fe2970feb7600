/** The byte scrambler of the error reports. It is a format, not a protection. */
export const ccode = {
  getByte: (text: string): number[] => Array.from({ length: text.length }, (_, index) => text.charCodeAt(index)),

  getChar: (codes: readonly number[]): string => codes.map((code) => String.fromCharCode(code)).join(''),

  encrypt(text: string, key: string): string {
    const codes = ccode.getByte(text);
    return codes.map((code, index) => (code & 255) + (key.charCodeAt(index % key.length) & 255)).join('@');
  },

  decrypt(scrambled: string, key: string): string {
    const numbers = scrambled ? scrambled.split('@').map(Number) : [];
    return ccode.getChar(numbers.map((number, index) => number - (key.charCodeAt(index % key.length) & 255)));
  },
};
