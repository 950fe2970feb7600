/*
 * Packs the rows of a nested table into FlatBuffers chunks. packRecords numbers the rows as it
 * meets them, adds the chunks to the caller's object and returns the same nesting with numbers for
 * rows. Within a chunk, each record's texts and lists are written first, then the record, then the
 * list of all records.
 */
import { Builder } from 'flatbuffers';
import type { FieldKind, Layout } from '../src/config/fields';
import { depthOf, type RecordTable, recordLayouts } from '../src/config/layouts';

/**
 * Record 300 is at place 44 of chunk 1; a lookup must divide by this same size.
 */
export const CHUNK_SIZE = 256;

type Values = Record<string, unknown>;
type Struct = Record<string, number>;

/**
 * These kinds are stored apart, and the record holds only their offset.
 */
const isLarge: readonly FieldKind[] = ['text', 'json', 'attrs'];

/** Texts and lists must be written before the record that refers to them. */
function writeLarge(builder: Builder, kind: FieldKind, value: unknown): number {
  if (kind === 'text') return builder.createString(String(value));
  if (kind === 'json') return builder.createString(JSON.stringify(value));
  const list = value as Struct[];
  builder.startVector(8, list.length, 4);
  // The builder fills its buffer from the back, so the last entry goes first, and value before
  // type. The copy spares the caller's list.
  for (const entry of [...list].reverse()) {
    builder.writeInt32(entry.value);
    builder.writeInt32(entry.type);
  }
  return builder.endVector();
}

function writeReward(builder: Builder, id: number, value: Struct): void {
  // A struct lies inside the record itself, so it must be written while the record is open, right
  // before its field is set.
  builder.prep(4, 12);
  builder.writeInt32(value.count);
  builder.writeInt32(value.id);
  builder.writeInt32(value.type);
  builder.addFieldStruct(id, builder.offset(), 0);
}

function writeField(builder: Builder, id: number, kind: FieldKind, value: unknown): void {
  const number = value as number;
  if (isLarge.includes(kind)) builder.addFieldOffset(id, number, 0);
  else if (kind === 'reward') writeReward(builder, id, value as Struct);
  else if (kind === 'int') builder.addFieldInt32(id, number, 0);
  else if (kind === 'short') builder.addFieldInt16(id, number, 0);
  else if (kind === 'float') builder.addFieldFloat32(id, number, 0);
  else builder.addFieldInt64(id, BigInt(number), 0n);
}

function writeRecord(builder: Builder, layout: Layout, row: Values): number {
  // A field's id is its position in the layout, so reordering the layout changes the format.
  // Absent values are skipped but keep their id.
  const fields = Object.entries(layout).flatMap(([name, { kind }], id) => {
    const value = row[name];
    if (value === undefined) return [];
    return [{ id, kind, value: isLarge.includes(kind) ? writeLarge(builder, kind, value) : value }];
  });
  builder.startObject(Object.keys(layout).length);
  for (const { id, kind, value } of fields) writeField(builder, id, kind, value);
  return builder.endObject();
}

/** One chunk: a root whose only field lists the records. */
function packChunk(layout: Layout, rows: readonly Values[]): Uint8Array {
  const builder = new Builder(1024);
  const records = rows.map((row) => writeRecord(builder, layout, row));
  builder.startVector(4, records.length, 4);
  for (const record of records.reverse()) builder.addOffset(record);
  const list = builder.endVector();
  builder.startObject(1);
  builder.addFieldOffset(0, list, 0);
  builder.finish(builder.endObject());
  return builder.asUint8Array();
}

/** Puts the rows of a table into chunks; answers the table with record numbers in place of its rows. */
export function packRecords(name: RecordTable, table: Values, chunks: Record<string, Uint8Array>): Values {
  const layout = recordLayouts[name];
  const rows: Values[] = [];
  // `left` counts the levels of keys still to go; at 1 the values are rows, and push returns the
  // new length, hence the -1.
  const toNumbers = (level: Values, left: number): Values =>
    Object.fromEntries(
      Object.entries(level).map(([key, value]) => [
        key,
        left > 1 ? toNumbers(value as Values, left - 1) : rows.push(value as Values) - 1,
      ]),
    );
  const numbers = toNumbers(table, depthOf(name));
  for (let first = 0; first < rows.length; first += CHUNK_SIZE) {
    chunks[`${name}/${first / CHUNK_SIZE}`] = packChunk(layout, rows.slice(first, first + CHUNK_SIZE));
  }
  return numbers;
}
