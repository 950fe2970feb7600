/** Numbers from 0 to below 1 that come in the same order for the same seed. */
export function seededRandom(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

let seeded: (() => number) | undefined;

/** The source of random numbers; only what is merely seen may use another. */
export function random(): number {
  return seeded ? seeded() : Math.random();
}

/** Makes random numbers repeatable, for replays of battles and for tests. Without a seed they are random again. */
export function seedRandom(seed: number | undefined): void {
  seeded = seed === undefined ? undefined : seededRandom(seed);
}
