import { FlatReader } from '../engine/res/flat';
import { openZip, type ZipEntries } from '../engine/res/zip';
import { slotOf } from './fields';

/** What a chunk binds: anything that reads itself from a place in a buffer. */
export interface Bindable {
  __init(position: number, buffer: FlatReader): unknown;
}

const RECORDS_SLOT = slotOf(0);
/** A record without any field: what a record reads whose chunk is missing. */
const emptyRecord = new FlatReader(new Uint8Array([4, 0, 4, 0, 4, 0, 0, 0]));
const EMPTY_RECORD_AT = 4;

/** The root of a chunk: a list of up to 256 records. */
export class Config_Arr implements Bindable {
  bb!: FlatReader;
  bb_pos = 0;

  static getRoot(buffer: FlatReader): Config_Arr {
    return new Config_Arr().__init(buffer.follow(0), buffer);
  }

  __init(position: number, buffer: FlatReader): this {
    this.bb_pos = position;
    this.bb = buffer;
    return this;
  }

  /** Binds the record to its place in the list; gives nothing when the chunk holds no list or no such place. */
  get<T extends Bindable>(index: number, record: T): T | undefined {
    const offset = this.bb.field(this.bb_pos, RECORDS_SLOT);
    if (!offset) return undefined;
    const list = this.bb.follow(this.bb_pos + offset);
    if (index >= this.bb.int(list)) return undefined;
    record.__init(this.bb.follow(list + 4 + 4 * index), this.bb);
    return record;
  }
}

/** The archive of record chunks. A chunk is unpacked when the first of its records is read, and then kept. */
export const ConfigZlibMgr = {
  zip: new Map() as ZipEntries,
  Z_DATA: new Map<string, Config_Arr>(),

  Init(archive: Uint8Array): void {
    this.zip = openZip(archive);
    this.Z_DATA = new Map();
  },

  /** Binds a record to its data. One whose data is missing is reported and reads as if it stored no field. */
  Set(table: string, recordNumber: number, record: Bindable): void {
    const name = `${table}/${recordNumber >> 8}`;
    const root = this.Z_DATA.get(name) ?? this._unpack(name);
    if (root?.get(recordNumber & 255, record)) return;
    console.error(`config: record ${recordNumber} of ${table} is missing`);
    record.__init(EMPTY_RECORD_AT, emptyRecord);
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
