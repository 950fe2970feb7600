import type { Attrs, Reward } from './structs';

/** How the fields of a binary record are stored. The type parameter is what readers get. */
export interface Field<Kind extends FieldKind, Value> {
  readonly kind: Kind;
  /** Only for the compiler: there is never a value here. */
  readonly value?: Value;
}

export type FieldKind = 'int' | 'short' | 'float' | 'long' | 'text' | 'json' | 'reward' | 'attrs';

export const int: Field<'int', number> = { kind: 'int' };
export const short: Field<'short', number> = { kind: 'short' };
export const float: Field<'float', number> = { kind: 'float' };
export const long: Field<'long', number> = { kind: 'long' };
export const text: Field<'text', string | undefined> = { kind: 'text' };
export const reward: Field<'reward', Reward | undefined> = { kind: 'reward' };
export const attrs: Field<'attrs', readonly Attrs[]> = { kind: 'attrs' };
export const json = <Value = unknown>(): Field<'json', Value | undefined> => ({ kind: 'json' });

/** The fields of a record in stored order: the position of a field is its id. */
export type Layout = Readonly<Record<string, Field<FieldKind, unknown>>>;

/** What a record of a layout looks like to its readers. */
export type RecordOf<L extends Layout> = {
  readonly [Name in keyof L]: L[Name] extends Field<FieldKind, infer Value> ? Value : never;
};

/** Where field number `id` is looked up in a record's field table. */
export const slotOf = (id: number): number => 4 + 2 * id;
