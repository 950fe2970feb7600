/** Numbers that depend on a name alone, so that a picture looks the same on every machine and every day. */
export class NameRandom {
  private _state = 2166136261;

  constructor(name: string) {
    for (let i = 0; i < name.length; i++) this._state = Math.imul(this._state ^ name.charCodeAt(i), 16777619);
    // The hash of names that differ in the last letter only is close: stir it once.
    this.next();
  }

  /** From 0 to below 1. */
  next(): number {
    this._state = (this._state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this._state ^ (this._state >>> 15), 1 | this._state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  between(low: number, high: number): number {
    return Math.round(low + this.next() * (high - low));
  }

  pick<T>(values: readonly T[]): T {
    return values[Math.floor(this.next() * values.length)]!;
  }
}
