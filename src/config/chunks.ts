import { FlatReader } from '../engine/res/flat';
import { openZip, type ZipEntries } from '../engine/res/zip';
import { slotOf } from './fields';

/** Anything that can be read from a position in a buffer. */
export interface Bindable {
  __init(position: number, buffer: FlatReader): unknown;
}

const RECORDS_SLOT = slotOf(0);
/** An empty record, read in place of one whose chunk is missing. */
const emptyRecord = new FlatReader(new Uint8Array([4, 0, 4, 0, 4, 0, 0, 0]));
const EMPTY_RECORD_AT = 4;

/** The root of a chunk: a list of up to 256 records. */
export class Config_Arr implements Bindable {
  bb!: FlatReader;
  bb_pos = 0;
  private _list = 0;
  private _length = 0;

  static getRoot(buffer: FlatReader): Config_Arr {
    return new Config_Arr().__init(buffer.follow(0), buffer);
  }

  __init(position: number, buffer: FlatReader): this {
    this.bb_pos = position;
    this.bb = buffer;
    const offset = buffer.field(position, RECORDS_SLOT);
    const list = offset && buffer.follow(position + offset);
    this._length = offset && buffer.int(list);
    this._list = list + 4;
    return this;
  }

  /** Binds the record to its position in the list. Undefined when the chunk has no such entry. */
  get<T extends Bindable>(index: number, record: T): T | undefined {
    if (index >= this._length) return undefined;
    record.__init(this.bb.follow(this._list + 4 * index), this.bb);
    return record;
  }
}

/** The archive of record chunks. A chunk is unpacked when the first of its records is read, and then kept. */
export const ConfigZlibMgr = {
  zip: new Map() as ZipEntries,
  Z_DATA: new Map<string, Config_Arr>(),
  /** Rows are mostly read in sequence, so the last chunk is checked first. */
  _last: undefined as Config_Arr | undefined,
  _lastTable: '',
  _lastChunk: 0,

  Init(archive: Uint8Array): void {
    this.zip = openZip(archive);
    this.Z_DATA = new Map();
    this._last = undefined;
    this._lastTable = '';
  },

  /** Binds a record to its data. If that is missing, it is reported, and the record reads as empty. */
  Set(table: string, recordNumber: number, record: Bindable): void {
    const root = this._find(table, recordNumber >> 8);
    if (root?.get(recordNumber & 255, record)) return;
    console.error(`config: record ${recordNumber} of ${table} is missing`);
    record.__init(EMPTY_RECORD_AT, emptyRecord);
  },

  _find(table: string, chunk: number): Config_Arr | undefined {
    if (this._lastTable === table && this._lastChunk === chunk) return this._last;
    const name = `${table}/${chunk}`;
    this._lastTable = table;
    this._lastChunk = chunk;
    return (this._last = this.Z_DATA.get(name) ?? this._unpack(name));
  },

  _unpack(name: string): Config_Arr | undefined {
    const member = this.zip.get(name);
    if (!member) return undefined;
    const root = Config_Arr.getRoot(new FlatReader(member.bytes()));
    this.Z_DATA.set(name, root);
    this.zip.delete(name);
    return root;
  },
};
