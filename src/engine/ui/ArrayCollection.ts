import { EventDispatcher } from '../base/events';

/** What lists show: an `ArrayCollection`, or anything with the same three members that raises its events. */
// biome-ignore lint/suspicious/noExplicitAny: lists take entries of any kind
export interface Collection<T = any> extends EventDispatcher {
  readonly length: number;
  getItemAt(index: number): T | undefined;
  getItemIndex(item: T): number;
}

/** The event's data is a `CollectionChange`; without data, everything may have changed. */
export const COLLECTION_CHANGE = 'collectionChange';

export interface CollectionChange {
  kind: 'add' | 'remove' | 'replace';
  index: number;
}

/** A list of entries that tells of every change, so that the rows that show them can stay. */
// biome-ignore lint/suspicious/noExplicitAny: lists take entries of any kind
export class ArrayCollection<T = any> extends EventDispatcher implements Collection<T> {
  private _source: T[];

  /** The array stays the caller's own: after changing it there, call `refresh`. */
  constructor(source?: T[] | null) {
    super();
    this._source = source ?? [];
  }

  get source(): T[] {
    return this._source;
  }
  set source(value: T[] | null | undefined) {
    this._source = value ?? [];
    this.refresh();
  }

  get length(): number {
    return this._source.length;
  }

  getItemAt(index: number): T | undefined {
    return this._source[index];
  }

  getItemIndex(item: T): number {
    return this._source.indexOf(item);
  }

  addItem(item: T): void {
    this.addItemAt(item, this._source.length);
  }

  addItemAt(item: T, index: number): void {
    const at = Math.max(0, Math.min(index, this._source.length));
    this._source.splice(at, 0, item);
    this._tell('add', at);
  }

  removeItemAt(index: number): T | undefined {
    if (!(index in this._source)) return undefined;
    const [item] = this._source.splice(index, 1);
    this._tell('remove', index);
    return item;
  }

  replaceItemAt(item: T, index: number): T | undefined {
    if (!(index in this._source)) return undefined;
    const before = this._source[index];
    this._source[index] = item;
    this._tell('replace', index);
    return before;
  }

  removeAll(): void {
    this.source = [];
  }

  /**
   * Takes other entries one by one: what is too much goes, what is there is replaced, the rest is added. The array
   * that the collection was made from stays as it is.
   */
  replaceAll(items: readonly T[] | null | undefined): void {
    const next = items ? [...items] : [];
    this._source = [...this._source];
    while (this._source.length > next.length) this.removeItemAt(this._source.length - 1);
    next.forEach((item, index) => {
      if (index < this._source.length) this.replaceItemAt(item, index);
      else this.addItem(item);
    });
  }

  /** The array was sorted or changed from outside: every row shows its entry again. */
  refresh(): void {
    this.dispatchEventWith(COLLECTION_CHANGE);
  }

  private _tell(kind: CollectionChange['kind'], index: number): void {
    this.dispatchEventWith(COLLECTION_CHANGE, false, { kind, index } satisfies CollectionChange);
  }
}
