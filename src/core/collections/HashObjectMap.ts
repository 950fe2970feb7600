import type { MapKey } from './HashMap';
import { HashObjectTable } from './HashObjectTable';

/** A set of objects that may each carry a key of the caller's. */
export class HashObjectMap<T extends object> extends HashObjectTable<T> {
  private readonly _keys = new Map<T, string>();

  /** 0 and an empty text count as no key. */
  override push(object: T, key?: MapKey): boolean {
    if (!super.push(object)) return false;
    if (key) this._keys.set(object, String(key));
    return true;
  }

  override del(object: T): boolean {
    this._keys.delete(object);
    return super.del(object);
  }

  /** Whether an object with this key is in the set. */
  hasKey(key: MapKey): boolean {
    const name = String(key);
    for (const held of this._keys.values()) if (held === name) return true;
    return false;
  }

  override clear(): void {
    super.clear();
    this._keys.clear();
  }
}
