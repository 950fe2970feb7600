import type { ZipEntries } from '../engine/res/zip';
import type { ConfigTables } from './tables';

export class GameGlobalConfigDef {}

/** Tables have no prototype, so that an id from outside such as "constructor" finds no row. */
function withoutPrototype(value: unknown): unknown {
  if (value && typeof value === 'object' && !Array.isArray(value)) Object.setPrototypeOf(value, null);
  return value;
}

/**
 * The tables of the game by name. Each is a member of the store under its own name, and is parsed when it is first
 * read.
 */
export class ConfigDef extends GameGlobalConfigDef {
  /** Entries that are not parsed yet. */
  private readonly _zipCache: ZipEntries = new Map();
  private readonly _tables = new Map<string, unknown>();
  private readonly _declared = new Set<string>();

  /** Fills the store; entries of the second archive take the place of those of the first. */
  setData(first: ZipEntries, secondNames: readonly string[], second: ZipEntries): void {
    for (const [name, entry] of first) this._zipCache.set(name, entry);
    for (const name of secondNames) this._zipCache.set(name, second.get(name)!);
  }

  /** Makes a name readable. */
  settingName(name: string): void {
    if (this._declared.has(name)) return;
    this._declared.add(name);
    Object.defineProperty(this, name, {
      get: () => this._read(name),
      set: (value: unknown) => this._tables.set(name, value),
    });
  }

  /** Parses the entry of a name; an entry may hold companion tables beside its own. */
  settingValue(name: string): unknown {
    const entry = this._zipCache.get(name);
    if (!entry) {
      console.log(`not find config ${name}`);
      return undefined;
    }
    const text = entry.text();
    this._zipCache.delete(name);
    const parsed = this._parseEntry(name, text);
    for (const key of Object.keys(parsed)) this._tables.set(key, withoutPrototype(parsed[key]));
    return Object.hasOwn(parsed, name) ? parsed[name] : undefined;
  }

  parseJson(text: string): Record<string, unknown> {
    return JSON.parse(text);
  }

  /** A table whose name is put together at run time; nothing when there is none of that name. */
  getTable(name: string): unknown {
    return this._declared.has(name) ? this._read(name) : undefined;
  }

  /** For readers that copied a table into a structure of their own. */
  removeTable(name: keyof ConfigTables): void {
    this._zipCache.delete(name);
    this._tables.delete(name);
  }

  private _read(name: string): unknown {
    return this._tables.get(name) || this.settingValue(name);
  }

  private _parseEntry(name: string, text: string): Record<string, unknown> {
    try {
      return this.parseJson(text);
    } catch (cause) {
      throw new Error(`config: ${name} cannot be read`, { cause });
    }
  }
}

/** What the rest of the client sees: the store with every table as a typed member. */
export type ConfigStore = ConfigDef & ConfigTables;
