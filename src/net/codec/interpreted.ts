/*
 * Decodes and encodes one record by walking through its plan at run time. A record is a count,
 * that many header fields of 2 bytes, and then data blocks in the order of the fields that are 0.
 * Both directions therefore keep one position in the header and one among the blocks. An odd field
 * skips tags, and any other even field holds a small value itself. Records inside go through the
 * codec of their member, not straight back into these functions.
 */
import * as blocks from './blocks';
import { fault } from './errors';
import type { Member, Plan } from './plan';
import { readText } from './text';

type Values = Record<string, unknown>;

/** Reads the record that lies between two positions, guided by its layout. */
export function decodeByPlan(
  plan: Plan,
  bytes: Uint8Array,
  view: DataView,
  from: number,
  to: number,
  depth: number,
): object {
  let data = blocks.endOfHeader(view, from, to, depth);
  const record: Values = {};
  let tag = -1;
  // `end` is taken once, because `data` moves on with every block.
  for (let slot = from + 2, end = data; slot < end; slot += 2) {
    const value = view.getUint16(slot, true);
    tag++;
    // The field 5 skips three tags: one by the step above and two here.
    if (value & 1) {
      tag += value >> 1;
      continue;
    }
    const member = plan.byTag.get(tag);
    if (value !== 0) {
      if (member) record[member.name] = inSlot(member, (value >> 1) - 1);
      continue;
    }
    // The block is passed even if the tag is unknown; otherwise the next member would read the
    // wrong one.
    const start = data + 4;
    data = blocks.endOfBlock(view, data, to);
    // In a truncated record even the length of a block may be missing.
    if (member && start <= data) record[member.name] = inBlock(member, bytes, view, start, data, depth);
  }
  return record;
}

/**
 * The other kinds need a block, so a value in the header is reported and the member becomes
 * undefined.
 */
function inSlot(member: Member, value: number): number | boolean | undefined {
  if (member.kind === 'int') return value;
  if (member.kind === 'bool') return value !== 0;
  return fault('invalid array value.');
}

function inBlock(member: Member, bytes: Uint8Array, view: DataView, from: number, to: number, depth: number): unknown {
  switch (member.kind) {
    case 'int':
      return blocks.readInt(view, from, to);
    case 'bool':
      return blocks.readBool();
    case 'text':
      return readText(bytes, from, to);
    case 'ints':
      return blocks.readInts(view, from, to);
    case 'bools':
      return blocks.readBools(bytes, from, to);
    case 'texts':
      return blocks.readTexts(bytes, view, from, to);
    case 'one':
      return member.type!.decode(bytes, view, from, to, depth + 1);
    case 'list':
      return blocks.readList(member.type!, bytes, view, from, to, depth + 1);
    case 'dict':
      return blocks.toDict(member.key!, blocks.readList(member.type!, bytes, view, from, to, depth + 1));
  }
}

/** Writes a record and answers where it ends. Space for the largest header is reserved, and closed up afterwards. */
export function encodeByPlan(plan: Plan, record: object, bytes: Uint8Array, view: DataView, at: number): number {
  // How many fields are needed shows only at the end, so the blocks are first written behind the
  // largest possible header.
  const dataStart = at + 2 + 2 * plan.slots;
  let data = dataStart;
  let slot = at + 2;
  let expected = 0;
  // Gaps are counted from the tag before, which works only because the members are in ascending
  // order.
  for (const member of plan.members) {
    const value = (record as Values)[member.name];
    // What is left out here becomes part of the gap before the next member that is written.
    if (value === undefined || value === null || isEmpty(member, value)) continue;
    if (member.tag > expected) {
      // With tag 0 written and tag 4 next, `expected` is 1 and the field is 2 * 3 - 1 = 5, which
      // skips 1, 2 and 3.
      view.setUint16(slot, 2 * (member.tag - expected) - 1, true);
      slot += 2;
    }
    expected = member.tag + 1;
    const small = member.kind === 'bool' ? Number(Boolean(value)) : value;
    // Only 0 and 1 go into the header, as 2 and 4. Other integers get a block and the field 0.
    const fits = (member.kind === 'int' || member.kind === 'bool') && (small === 0 || small === 1);
    view.setUint16(slot, fits ? 2 * small + 2 : 0, true);
    slot += 2;
    if (!fits) data = writeBlock(member, value, bytes, view, data);
  }
  view.setUint16(at, (slot - at - 2) / 2, true);
  if (slot === dataStart) return data;
  // Blocks hold lengths but no positions, so they can be moved as they are. If two of four slots
  // were used, they move down by 4 bytes; `copyWithin` copes with the overlap.
  bytes.copyWithin(slot, dataStart, data);
  return data - (dataStart - slot);
}

/**
 * An empty text is not an array and is written, as a block of length 0.
 */
function isEmpty(member: Member, value: unknown): boolean {
  if (member.kind === 'dict') return (value as Map<unknown, object>).size === 0;
  return member.isArray && (value as unknown[]).length === 0;
}

function writeBlock(member: Member, value: unknown, bytes: Uint8Array, view: DataView, at: number): number {
  switch (member.kind) {
    case 'text':
      return blocks.writeTextBlock(bytes, view, at, value as string);
    case 'ints':
      return blocks.writeInts(view, at, value as number[]);
    case 'bools':
      return blocks.writeBools(view, at, value as boolean[]);
    case 'texts':
      return blocks.writeTexts(bytes, view, at, value as string[]);
    case 'one':
      return blocks.writeOne(member.type!, bytes, view, at, value as object);
    case 'list':
      return blocks.writeList(member.type!, bytes, view, at, value as object[]);
    case 'dict':
      return blocks.writeList(member.type!, bytes, view, at, [...(value as Map<unknown, object>).values()]);
    // Integers other than 0 and 1 end up here; a boolean has always found its place in the header.
    default:
      return blocks.writeInt(view, at, value as number);
  }
}
