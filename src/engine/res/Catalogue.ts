/** A thing that can be loaded. The same object stands for it as long as the catalogue knows it. */
export interface ResourceItem {
  readonly name: string;
  /** Address below `root`. */
  readonly url: string;
  readonly root: string;
  readonly type: string;
  /** Names of the parts that can be asked for on their own, such as the pictures of a sheet. */
  readonly subkeys?: readonly string[];
}

/** A list of names, as text with commas between them or as it is. */
type NameList = string | readonly string[];

/** What a catalogue file holds. */
export interface CatalogueFile {
  groups?: { name: string; keys: NameList }[];
  resources?: { name: string; type: string; url: string; subkeys?: NameList }[];
}

const typesByEnding: Record<string, string> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  gif: 'image',
  json: 'json',
  txt: 'text',
  xml: 'text',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  fnt: 'font',
};

function listNames(names: NameList | undefined): readonly string[] {
  return typeof names === 'string' ? names.split(',').filter(Boolean) : (names ?? []);
}

/** The type that a file's ending stands for. */
export function typeOfUrl(url: string): string {
  const ending = /\.(\w+)(\?.*)?$/.exec(url)?.[1].toLowerCase() ?? '';
  return Object.hasOwn(typesByEnding, ending) ? typesByEnding[ending] : 'bin';
}

/** Names under which the catalogue lists files: the file's own name, its dots replaced. */
export function nameOfFile(file: string): string {
  return file.slice(file.lastIndexOf('/') + 1).replaceAll('.', '_');
}

export class Catalogue {
  private readonly _items = new Map<string, ResourceItem>();
  private readonly _groups = new Map<string, readonly string[]>();
  /** From the name of a part to the item that holds it. */
  private readonly _holders = new Map<string, ResourceItem>();

  merge(file: CatalogueFile, root: string): void {
    for (const { name, type, url, subkeys } of file.resources ?? []) {
      this.add({ name, type, url, root, subkeys: listNames(subkeys) });
    }
    for (const { name, keys } of file.groups ?? []) this._groups.set(name, listNames(keys));
  }

  /** If the name is taken, the existing item stays and is returned. */
  add(item: ResourceItem): ResourceItem {
    const known = this._items.get(item.name);
    if (known) return known;
    this._items.set(item.name, item);
    for (const part of item.subkeys ?? []) this._holders.set(part, item);
    return item;
  }

  get(name: string): ResourceItem | undefined {
    return this._items.get(name);
  }

  /** The item that a name, the name of a part or "item#part" leads to, and the part. */
  find(name: string): { item: ResourceItem; part: string } | undefined {
    const item = this._items.get(name);
    if (item) return { item, part: '' };
    const [holderName, part] = (this.aliasOf(name) ?? name).split('#');
    const holder = part ? this._items.get(holderName) : undefined;
    return holder && { item: holder, part };
  }

  /** A part's full name: "item#part". */
  aliasOf(part: string): string | undefined {
    const holder = this._holders.get(part);
    return holder && `${holder.name}#${part}`;
  }

  /** A group may list resources, parts of them, and other groups. False if it exists and must not be replaced. */
  defineGroup(name: string, keys: readonly string[], replaces = false): boolean {
    if (this._groups.has(name) && !replaces) return false;
    this._groups.set(name, [...keys]);
    return true;
  }

  groupKeys(name: string): readonly string[] | undefined {
    return this._groups.get(name);
  }

  /** Every item of a group once, without unknown names. */
  groupItems(name: string): ResourceItem[] {
    const items = new Set<ResourceItem>();
    const seen = new Set<string>();
    const collect = (group: string) => {
      if (seen.has(group)) return;
      seen.add(group);
      for (const key of this._groups.get(group) ?? []) {
        const found = this.find(key);
        if (found) items.add(found.item);
        else collect(key);
      }
    };
    collect(name);
    return [...items];
  }
}
