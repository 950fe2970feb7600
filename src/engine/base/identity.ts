/**
 * Small unique numbers for objects and functions, all drawn from one rising counter,
 * so that an object made later always has the higher number.
 */
let lastIdentity = 0;
const given = new WeakMap<object, number>();

export function nextIdentity(): number {
  return ++lastIdentity;
}

/** The number of an engine object, or one given to any other object or function on first use. Nothing has 0. */
export function identityOf(target: object | null | undefined): number {
  if (!target) return 0;
  const own = (target as { hashCode?: unknown }).hashCode;
  if (typeof own === 'number') return own;
  let identity = given.get(target);
  if (identity === undefined) given.set(target, (identity = nextIdentity()));
  return identity;
}

/** Base of everything in the engine that is used as a key. */
export class HashObject {
  readonly hashCode: number = nextIdentity();
}
