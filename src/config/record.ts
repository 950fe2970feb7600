import type { FlatReader } from '../engine/res/flat';
import { type Bindable, ConfigZlibMgr } from './chunks';
import { type Field, type FieldKind, type Layout, type RecordOf, slotOf } from './fields';
import { Attrs, Reward } from './structs';

/**
 * A row whose fields are read straight from its chunk. It finds its chunk when the first field is read, so a row that
 * is only looked up costs nothing.
 */
export class ConfigBase implements Bindable {
  bb: FlatReader | undefined = undefined;
  bb_pos = 0;

  constructor(
    public __zrule: string | undefined,
    public __id: number | undefined,
  ) {}

  __init(position: number, buffer: FlatReader): this {
    this.bb_pos = position;
    this.bb = buffer;
    return this;
  }

  Init(): void {
    if (this.bb) return;
    ConfigZlibMgr.Set(this.__zrule!, this.__id!, this);
    this.__zrule = this.__id = undefined;
  }

  /** Distance of a field from the start of the record, or 0 when the record does not store it. */
  InitOffset(slot: number): number {
    if (!this.bb) this.Init();
    return this.bb!.field(this.bb_pos, slot);
  }

  /** Reads a list once and keeps it as the record's own member. */
  ToArr<T>(name: string, element: (index: number) => T, length: () => number): readonly T[] {
    return this._keep(
      name,
      Array.from({ length: length.call(this) }, (_, index) => element.call(this, index)),
    );
  }

  /** Reads a field once and keeps the result as the record's own member. */
  ToObject<T>(name: string, read: () => T): T {
    return this._keep(name, read.call(this));
  }

  /** The view of one attribute of the list in a slot; nothing when the record does not store the list. */
  protected _attrsAt(slot: number, index: number, view = new Attrs()): Attrs | undefined {
    const offset = this.InitOffset(slot);
    if (!offset) return undefined;
    return view.__init(this.bb!.follow(this.bb_pos + offset) + 4 + Attrs.SIZE * index, this.bb!);
  }

  protected _listLength(slot: number): number {
    const offset = this.InitOffset(slot);
    return offset ? this.bb!.int(this.bb!.follow(this.bb_pos + offset)) : 0;
  }

  protected _rewardAt(slot: number, view = new Reward()): Reward | undefined {
    const offset = this.InitOffset(slot);
    return offset ? view.__init(this.bb_pos + offset, this.bb!) : undefined;
  }

  private _keep<T>(name: string, value: T): T {
    Object.defineProperty(this, name, { value, enumerable: true });
    return value;
  }
}

type Getter = (this: ConfigBase) => unknown;

/** The getter of a field by the way it is stored. Lists and structs have readers of their own in their class. */
const getters: Record<Exclude<FieldKind, 'attrs' | 'reward'>, (slot: number) => Getter> = {
  int: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      return offset ? this.bb!.int(this.bb_pos + offset) : 0;
    },
  short: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      return offset ? this.bb!.short(this.bb_pos + offset) : 0;
    },
  float: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      return offset ? this.bb!.float(this.bb_pos + offset) : 0;
    },
  long: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      return offset ? this.bb!.long(this.bb_pos + offset) : 0;
    },
  text: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      return offset ? this.bb!.text(this.bb_pos + offset) : undefined;
    },
  // Parsed anew at every read: the reader may keep or change what it gets.
  json: (slot) =>
    function () {
      const offset = this.InitOffset(slot);
      const source = offset ? this.bb!.text(this.bb_pos + offset) : '';
      return source ? JSON.parse(source) : undefined;
    },
};

/** The fields that need no more than their layout; the others are written out in the record's class. */
type PlainFields<L extends Layout> = {
  [Name in keyof L as L[Name] extends Field<'attrs' | 'reward', unknown> ? never : Name]: L[Name];
};

export type RecordClass<T> = new (table: string, recordNumber: number) => ConfigBase & T;

/** Makes the base class of a table's records from its layout. */
export function recordOf<L extends Layout>(layout: L): RecordClass<RecordOf<PlainFields<L>>> {
  class LayoutRecord extends ConfigBase {}
  for (const [id, [name, field]] of Object.entries(layout).entries()) {
    if (field.kind === 'attrs' || field.kind === 'reward') continue;
    Object.defineProperty(LayoutRecord.prototype, name, { get: getters[field.kind](slotOf(id)), configurable: true });
  }
  return LayoutRecord as unknown as RecordClass<RecordOf<PlainFields<L>>>;
}
