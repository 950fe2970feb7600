const none: readonly never[] = [];

/**
 * Things in the order in which they came. The list is never changed but replaced, so whoever walks it may add and
 * remove things meanwhile and still meets everyone who was there at the beginning.
 */
export class ThingSet<T extends object> {
  private readonly _members = new Set<T>();
  private _list: readonly T[] | undefined = none;

  get list(): readonly T[] {
    return (this._list ??= [...this._members]);
  }

  get length(): number {
    return this._members.size;
  }

  has(thing: T): boolean {
    return this._members.has(thing);
  }

  /** Answers false for one that is there already. */
  add(thing: T): boolean {
    if (this._members.has(thing)) return false;
    this._members.add(thing);
    this._list = undefined;
    return true;
  }

  delete(thing: T): boolean {
    if (!this._members.delete(thing)) return false;
    this._list = undefined;
    return true;
  }

  clear(): void {
    this._members.clear();
    this._list = none;
  }
}
