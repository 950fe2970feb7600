export type MapKey = string | number;

/**
 * A map whose values can be walked as a list without building one each time. Keys are compared by their text, so
 * 5 and "5" are the same key; values keep the order in which their keys came.
 */
export class HashMap<V> {
  private _store = new Map<string, V>();
  private _list: V[] = [];
  private _isStale = false;

  get length(): number {
    return this._store.size;
  }

  /** Adds a new key. A key that is present keeps its value, and the answer is false. */
  push(key: MapKey, value: V): boolean {
    const name = String(key);
    if (this._store.get(name) != null) return false;
    this._store.set(name, value);
    this._isStale = true;
    return true;
  }

  /** Adds the key or replaces its value. */
  add(key: MapKey, value: V): void {
    const name = String(key);
    if (this._store.get(name) === value && value != null) return;
    this._store.set(name, value);
    this._isStale = true;
  }

  get(key: MapKey): V | undefined {
    return this._store.get(String(key));
  }

  del(key: MapKey): boolean {
    if (!this._store.delete(String(key))) return false;
    this._isStale = true;
    return true;
  }

  has(key: MapKey): boolean {
    return this._store.get(String(key)) != null;
  }

  /**
   * The shared list of values, always the same object: it catches up with changes only here, so whoever walks it may
   * add and remove entries meanwhile.
   */
  getArray(): V[] {
    if (this._isStale) {
      this._isStale = false;
      this._list.length = 0;
      for (const value of this._store.values()) this._list.push(value);
    }
    return this._list;
  }

  /** A list of the caller's own. */
  getList(): V[] {
    return this.getArray().slice();
  }

  /** A list handed out earlier keeps its entries. */
  clear(): void {
    this._store.clear();
    this._list = [];
    this._isStale = false;
  }
}
