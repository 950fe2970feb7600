import { identityOf } from '../../engine/base/identity';

const byAge = (a: object, b: object): number => identityOf(a) - identityOf(b);

/** A set of objects whose list comes in the order in which they were made. */
export class HashObjectTable<T extends object> {
  private readonly _store = new Set<T>();
  private _list: T[] = [];
  private _isStale = false;

  get length(): number {
    return this._store.size;
  }

  /** Answers false for an object that is in the set already. */
  push(object: T): boolean {
    if (this._store.has(object)) return false;
    this._store.add(object);
    this._isStale = true;
    return true;
  }

  del(object: T): boolean {
    if (!this._store.delete(object)) return false;
    this._isStale = true;
    return true;
  }

  has(object: T): boolean {
    return this._store.has(object);
  }

  /** The shared list, always the same object: it catches up with changes only here. */
  getArray(): T[] {
    if (this._isStale) {
      this._isStale = false;
      this._list.length = 0;
      for (const object of this._store) this._list.push(object);
      this._list.sort(byAge);
    }
    return this._list;
  }

  /** The shared list too. */
  getList(): T[] {
    return this.getArray();
  }

  filter(test: (object: T) => boolean): T[] {
    return this.getArray().filter(test);
  }

  /** A list handed out earlier keeps its entries. */
  clear(): void {
    this._store.clear();
    this._list = [];
    this._isStale = false;
  }
}
