import type { CompactRows } from '../src/config/compact';
import type { Field, FieldKind, Layout, RecordOf } from '../src/config/fields';
import type { RecordTable, recordLayouts } from '../src/config/layouts';
import type { ConfigTables } from '../src/config/tables';

/** The members of a struct as plain data. */
type Plain<Value> = Value extends readonly (infer Item)[]
  ? readonly Plain<Item>[]
  : Value extends { bb: unknown }
    ? Omit<Value, 'bb' | 'bb_pos' | '__init'>
    : Value;

type Row<L extends Layout> = {
  readonly [Name in keyof L]?: L[Name] extends Field<FieldKind, unknown> ? Plain<RecordOf<L>[Name]> : never;
};
type Rows<Name extends RecordTable> = Record<string, Row<(typeof recordLayouts)[Name]>>;

/**
 * How a table is written down here: rows with named fields, whatever form they are packed in.
 *
 *     export const ShopConfig: Sample<'ShopConfig'> = { 1: { name: '杂货' } };
 */
export type Sample<Name extends keyof ConfigTables> = Name extends 'ActionDesConfig'
  ? Record<string, Rows<Name>>
  : Name extends RecordTable
    ? Rows<Name>
    : Name extends keyof CompactRows
      ? Record<string, Partial<CompactRows[Name]>>
      : ConfigTables[Name];

export type SampleTables = Record<string, Record<string, unknown>>;
