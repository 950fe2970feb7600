const restartAfter = 10_000;

/** Ids that do not repeat, and places for what drops. */
export class RandomUtil {
  private static _count = 0;
  private static _start: number | undefined;

  /** A number unique within the run: the second, then a counter. */
  static randomID(): number {
    const second = Math.floor(Date.now() / 1000);
    if (RandomUtil._start === undefined || second - RandomUtil._start > restartAfter) {
      RandomUtil._start = second;
      RandomUtil._count = 0;
    }
    return Number(`${second}${1000 + ++RandomUtil._count}`);
  }

  /** So many places on a grid around a point, row by row. */
  static getSites(count: number): { x: number; y: number }[] {
    const side = Math.ceil(Math.sqrt(count));
    const shift = side > 2 ? 1 : 0;
    return Array.from({ length: count }, (_, i) => ({ x: (i % side) - shift, y: Math.floor(i / side) - shift }));
  }
}
