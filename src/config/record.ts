import type { FlatReader } from '../engine/res/flat';
import { type Bindable, ConfigZlibMgr } from './chunks';
import { type Field, type FieldKind, type Layout, type RecordOf, slotOf } from './fields';
import { Attrs, Reward } from './structs';

/**
 * Where a record lies. Every record class keeps its place in an object of this one class: reading the place through
 * the records themselves, whose classes differ, is several times slower.
 */
class RecordPlace implements Bindable {
  bb: FlatReader | undefined = undefined;
  bb_pos = 0;

  constructor(
    public table: string | undefined,
    public recordNumber: number | undefined,
  ) {}

  __init(position: number, buffer: FlatReader): void {
    this.bb_pos = position;
    this.bb = buffer;
  }

  bind(): FlatReader {
    ConfigZlibMgr.Set(this.table!, this.recordNumber!, this);
    this.table = this.recordNumber = undefined;
    return this.bb!;
  }

  offset(slot: number): number {
    return (this.bb ?? this.bind()).field(this.bb_pos, slot);
  }

  int(slot: number): number {
    const bb = this.bb ?? this.bind();
    const offset = bb.field(this.bb_pos, slot);
    return offset ? bb.int(this.bb_pos + offset) : 0;
  }

  short(slot: number): number {
    const offset = this.offset(slot);
    return offset ? this.bb!.short(this.bb_pos + offset) : 0;
  }

  float(slot: number): number {
    const offset = this.offset(slot);
    return offset ? this.bb!.float(this.bb_pos + offset) : 0;
  }

  long(slot: number): number {
    const offset = this.offset(slot);
    return offset ? this.bb!.long(this.bb_pos + offset) : 0;
  }

  text(slot: number): string | undefined {
    const offset = this.offset(slot);
    return offset ? this.bb!.text(this.bb_pos + offset) : undefined;
  }

  /** Parsed anew at every read: the reader may keep or change what it gets. */
  json(slot: number): unknown {
    const source = this.text(slot);
    return source ? JSON.parse(source) : undefined;
  }

  reward(slot: number, view = new Reward()): Reward | undefined {
    const offset = this.offset(slot);
    return offset ? view.__init(this.bb_pos + offset, this.bb!) : undefined;
  }

  length(slot: number): number {
    const offset = this.offset(slot);
    return offset ? this.bb!.int(this.bb!.follow(this.bb_pos + offset)) : 0;
  }

  attrs(slot: number, index: number, view = new Attrs()): Attrs | undefined {
    const offset = this.offset(slot);
    return offset ? view.__init(this.bb!.follow(this.bb_pos + offset) + 4 + Attrs.SIZE * index, this.bb!) : undefined;
  }
}

/**
 * A row whose fields are read straight from its chunk. It finds its chunk when the first field is read, so a row that
 * is only looked up costs nothing.
 */
export class ConfigBase implements Bindable {
  readonly _place: RecordPlace;

  constructor(table: string, recordNumber: number) {
    this._place = new RecordPlace(table, recordNumber);
  }

  /** The table and the number of the record, until it is bound. */
  get __zrule(): string | undefined {
    return this._place.table;
  }

  get __id(): number | undefined {
    return this._place.recordNumber;
  }

  get bb(): FlatReader | undefined {
    return this._place.bb;
  }

  get bb_pos(): number {
    return this._place.bb_pos;
  }

  __init(position: number, buffer: FlatReader): this {
    this._place.__init(position, buffer);
    return this;
  }

  Init(): void {
    if (!this.bb) this._place.bind();
  }

  /** Distance of a field from the start of the record, or 0 when the record does not store it. */
  InitOffset(slot: number): number {
    return this._place.offset(slot);
  }

  /** Reads a list once and keeps it as the record's own member. */
  ToArr<T>(name: string, element: (index: number) => T, length: () => number): readonly T[] {
    const list = Array.from({ length: length.call(this) }, (_, index) => element.call(this, index));
    return this._keep(name, list);
  }

  /** Reads a field once and keeps the result as the record's own member. */
  ToObject<T>(name: string, read: () => T): T {
    return this._keep(name, read.call(this));
  }

  private _keep<T>(name: string, value: T): T {
    Object.defineProperty(this, name, { value, enumerable: true });
    return value;
  }
}

type Getter = (this: ConfigBase) => unknown;
type Define = (record: Record<string, unknown>, name: string, slot: number) => void;

const getter =
  (make: (slot: number) => Getter): Define =>
  (record, name, slot) =>
    Object.defineProperty(record, name, { get: make(slot), configurable: true });

/** What a field adds to the records of its table, by the way it is stored. */
const define: Record<FieldKind, Define> = {
  int: getter(
    (slot) =>
      function () {
        return this._place.int(slot);
      },
  ),
  short: getter(
    (slot) =>
      function () {
        return this._place.short(slot);
      },
  ),
  float: getter(
    (slot) =>
      function () {
        return this._place.float(slot);
      },
  ),
  long: getter(
    (slot) =>
      function () {
        return this._place.long(slot);
      },
  ),
  text: getter(
    (slot) =>
      function () {
        return this._place.text(slot);
      },
  ),
  json: getter(
    (slot) =>
      function () {
        return this._place.json(slot);
      },
  ),

  /** `x`, kept after the first read, and `_x`, which makes a view or moves the given one. */
  reward(record, name, slot) {
    const read = function (this: ConfigBase, view?: Reward) {
      return this._place.reward(slot, view);
    };
    record[`_${name}`] = read;
    getter(
      () =>
        function () {
          return this.ToObject(name, read);
        },
    )(record, name, slot);
  },

  /** `x`, kept after the first read, `_x` for one element and `xLength`. */
  attrs(record, name, slot) {
    const element = function (this: ConfigBase, index: number, view?: Attrs) {
      return this._place.attrs(slot, index, view);
    };
    const length = function (this: ConfigBase) {
      return this._place.length(slot);
    };
    record[`_${name}`] = element;
    record[`${name}Length`] = length;
    getter(
      () =>
        function () {
          return this.ToArr(name, element, length);
        },
    )(record, name, slot);
  },
};

/** What `define` adds to a field's own name. */
type Extras<L extends Layout> = {
  [Name in keyof L & string as L[Name] extends Field<'reward', unknown> ? `_${Name}` : never]: (
    view?: Reward,
  ) => Reward | undefined;
} & {
  [Name in keyof L & string as L[Name] extends Field<'attrs', unknown> ? `_${Name}` : never]: (
    index: number,
    view?: Attrs,
  ) => Attrs | undefined;
} & {
  [Name in keyof L & string as L[Name] extends Field<'attrs', unknown> ? `${Name}Length` : never]: () => number;
};

export type RecordClass<L extends Layout> = new (
  table: string,
  recordNumber: number,
) => ConfigBase & RecordOf<L> & Extras<L>;

/** Makes the class of a table's records from its layout. */
export function recordOf<L extends Layout>(layout: L): RecordClass<L> {
  // Not a `class`: a chain of constructors would cost more than reading the record.
  function ConfigRecord(this: { _place: RecordPlace }, table: string, recordNumber: number) {
    this._place = new RecordPlace(table, recordNumber);
  }
  ConfigRecord.prototype = Object.create(ConfigBase.prototype);
  for (const [id, [name, field]] of Object.entries(layout).entries()) {
    define[field.kind](ConfigRecord.prototype, name, slotOf(id));
  }
  return ConfigRecord as unknown as RecordClass<L>;
}
