/*
 * Builds JavaScript source from a plan and compiles it into one decode or one encode function. The
 * fragments fit together through shared variable names: `data` is the place reached among the data
 * blocks, `at` the start of a block's contents, `value` a header field, and a number at the end of
 * a name is the member's index in the plan. Decoding has a short path for records with all members
 * and a loop over the tags for the rest. Encoding writes complete records itself and hands others
 * to `encodeByPlan`.
 */
import * as blocks from './blocks';
import { fault } from './errors';
import { encodeByPlan } from './interpreted';
import type { Member, Plan } from './plan';
import type { Decode, Encode } from './RecordCodec';
import { readText } from './text';

/**
 * Code made for one layout. It does what `interpreted.ts` does, several times as fast, since each member has
 * instructions of its own. Only numbers and quoted names of the layout get into the code.
 */

const helpers = { ...blocks, fault, encodeByPlan, readText };

/** Compiles a function; `functions` are what it calls, `type0`, `type1` and so on the codecs of its members. */
function build<F>(plan: Plan, functions: string[], parameters: string, body: string): F {
  // The index in the plan, not the tag, ties a codec to its name `type0`, `type1` and so on.
  // Members that hold no records leave an undefined entry, which keeps the others in place.
  const types = plan.members.map((member) => member.type);
  const source = `'use strict';
const { ${Object.keys(helpers).join(', ')} } = helpers;
const [${types.map((_, i) => `type${i}`).join(', ')}] = types;
${functions.join('\n')}
return (${parameters}) => {
${body}
};`;
  // Code made with `Function` sees globals but nothing of this module, so everything it calls is
  // passed in. The outer function runs once; the arrow function that it returns keeps these
  // values.
  return new Function('helpers', 'plan', 'types', source)(helpers, plan, types) as F;
}

/**
 * Makes a string literal of a name, so that a quote or backslash in it cannot end the literal
 * early.
 */
const quote = JSON.stringify;

/** A loop for each list, so that its call of the element's codec is always the same one. */
const listReader = (i: number) => `function readList${i}(bytes, view, from, to, depth) {
  const values = [];
  while (from < to) {
    const end = endOfElement(view, from, to, LEAST_RECORD);
    if (end === from) break;
    values.push(type${i}.decode(bytes, view, from + 4, end, depth));
    from = end;
  }
  return values;
}`;

/**
 * Expressions that read a block's contents from `at` up to `data`. Records inside get `depth + 1`,
 * which is what lets `endOfHeader` stop endless nesting.
 */
const readers: Record<Member['kind'], (i: number, member: Member) => string> = {
  int: () => 'data - at === 4 ? view.getInt32(at, true) : readInt(view, at, data)',
  bool: () => 'readBool()',
  text: () => 'readText(bytes, at, data)',
  ints: () => 'readInts(view, at, data)',
  bools: () => 'readBools(bytes, at, data)',
  texts: () => 'readTexts(bytes, view, at, data)',
  one: (i) => `type${i}.decode(bytes, view, at, data, depth + 1)`,
  list: (i) => `readList${i}(bytes, view, at, data, depth + 1)`,
  // Only the kind `list` gets a loop of its own, so this calls the shared `readList`. Of records
  // with the same key, the last one stays in the map.
  dict: (i, member) => `toDict(${quote(member.key)}, readList(type${i}, bytes, view, at, data, depth + 1))`,
};

function readMember(member: Member, i: number): string {
  // A field that is not zero holds the value itself: 2 means 0 or false, 4 means 1 or true, and 12
  // gives the integer 5.
  const inSlot = member.kind === 'int' ? '(value >> 1) - 1' : member.kind === 'bool' ? 'value !== 2' : undefined;
  // When even the length of a block is cut off, `data` stops at the record's end and `at` lies
  // beyond it; the member is then undefined.
  const inBlock = `at > data ? undefined : ${readers[member.kind](i, member)}`;
  return `value !== 0 ? ${inSlot ?? `fault('invalid array value.')`} : ${inBlock}`;
}

/**
 * `at` must be set first, from the old `data`, where the block's length stands. Afterwards `data`
 * is the end of this block and so the start of the next.
 */
const findBlock = 'if (value === 0) { at = data + 4; data = endOfBlock(view, data, to); }';

/** Most records arrive whole. These are made in one step, which is quicker than member by member. */
function readWhole({ members, slots }: Plan): string {
  // Each gap between tags adds a slot, so the two numbers agree only if the tags run from 0
  // without gaps. Then field i belongs to member i. Tags 0, 1 and 3 need 4 slots and get no short
  // path.
  if (members.length === 0 || members.length !== slots) return '';
  const values = members.map((_, i) => `slot${i} = view.getUint16(from + ${2 + 2 * i}, true)`);
  const reads = members.map(
    (member, i) => `value = slot${i}; ${findBlock}
    const member${i} = ${readMember(member, i)};`,
  );
  // An odd field skips tags, so a single one among them sends the record to the loop. Up to that
  // test `data` has not moved, and the loop can start from the same place.
  return `if (data - from === ${2 + 2 * slots}) {
  const ${values.join(', ')};
  if (((${members.map((_, i) => `slot${i}`).join(' | ')}) & 1) === 0) {
    ${reads.join('\n    ')}
    return { ${members.map((member, i) => `${quote(member.name)}: member${i}`).join(', ')} };
  }
}`;
}

export function compileDecode(plan: Plan): Decode {
  const functions = plan.members.map((member, i) => (member.kind === 'list' ? listReader(i) : ''));
  const cases = plan.members.map(
    (member, i) => `case ${member.tag}: record[${quote(member.name)}] = ${readMember(member, i)}; break;`,
  );
  // `end` keeps the end of the header, since `data` moves on with every block. A block is passed
  // before the switch, so one with an unknown tag is skipped and the next is still found.
  return build(
    plan,
    functions,
    'bytes, view, from, to, depth',
    `let data = endOfHeader(view, from, to, depth), at = 0, value = 0, tag = -1;
${readWhole(plan)}
const record = {};
for (let slot = from + 2, end = data; slot < end; slot += 2) {
  value = view.getUint16(slot, true);
  tag++;
  if (value & 1) { tag += value >> 1; continue; }
  ${findBlock}
  switch (tag) {
    ${cases.join('\n    ')}
  }
}
return record;`,
  );
}

/**
 * A record's length is known only once it is encoded, so 4 bytes are left free before each one and
 * filled in afterwards. The length of the whole list also counts these 4 bytes.
 */
const listWriter = (i: number) => `function writeList${i}(bytes, view, at, values) {
  let end = at + 4;
  for (let k = 0; k < values.length; k++) {
    const start = end + 4;
    end = type${i}.encode(values[k], bytes, view, start);
    view.setUint32(start - 4, end - start, true);
  }
  view.setUint32(at, end - at - 4, true);
  return end;
}`;

const writers: Record<Member['kind'], (i: number, value: string) => string> = {
  int: (_, value) => `writeInt(view, data, ${value})`,
  bool: (_, value) => `writeInt(view, data, ${value})`,
  text: (_, value) => `writeTextBlock(bytes, view, data, ${value})`,
  ints: (_, value) => `writeInts(view, data, ${value})`,
  bools: (_, value) => `writeBools(view, data, ${value})`,
  texts: (_, value) => `writeTexts(bytes, view, data, ${value})`,
  one: (i, value) => `writeOne(type${i}, bytes, view, data, ${value})`,
  list: (i, value) => `writeList${i}(bytes, view, data, ${value})`,
  // `writeList` goes by index, so the map's values are spread into an array first.
  dict: (i, value) => `writeList(type${i}, bytes, view, data, [...${value}.values()])`,
};

/**
 * Sets the member's header field and moves `data` past its block, if it has one. The integer 1
 * becomes the field 4 without a block; 7 becomes the field 0 and a block of 8 bytes, the length 4
 * and the number.
 */
function writeMember(member: Member, i: number): string {
  const value = `member${i}`;
  if (member.kind === 'bool') return `const slot${i} = ${value} ? 4 : 2;`;
  if (member.kind !== 'int') return `const slot${i} = 0; data = ${writers[member.kind](i, value)};`;
  return `let slot${i} = 0;
if (${value} === 0 || ${value} === 1) slot${i} = 2 * ${value} + 2;
else if (${value} === (${value} | 0)) {
  view.setInt32(data, 4, true);
  view.setInt32(data + 4, ${value}, true);
  data += 8;
} else data = writeInt(view, data, ${value});`;
}

/**
 * An empty list or map counts as missing, because it must be left out of the encoding, and that
 * changes the header.
 */
function isPresent(member: Member, i: number): string {
  const size = member.kind === 'dict' ? 'size' : member.isArray ? 'length' : undefined;
  return `member${i} !== undefined && member${i} !== null${size ? ` && member${i}.${size} !== 0` : ''}`;
}

/** For whole records, whose header is known beforehand; the others go by the plan. */
export function compileEncode(plan: Plan): Encode {
  const { members, slots } = plan;
  const byPlan = 'return encodeByPlan(plan, record, bytes, view, from);';
  // The code below writes no fields that skip tags, so layouts with gaps go by the plan. Without
  // members its condition would have nothing between the parentheses and would not compile.
  if (members.length === 0 || members.length !== slots) return build(plan, [], 'record, bytes, view, from', byPlan);
  const slotWrites = members.map((_, i) => `view.setUint16(from + ${2 + 2 * i}, slot${i}, true);`);
  // Presence is tested before anything is written, so `encodeByPlan` can start afresh at `from`.
  // With three members the blocks begin 8 bytes on: 2 for the count and 2 for each field. The
  // fields come last, when all slots are known.
  return build(
    plan,
    members.map((member, i) => (member.kind === 'list' ? listWriter(i) : '')),
    'record, bytes, view, from',
    `${members.map((member, i) => `const member${i} = record[${quote(member.name)}];`).join('\n')}
if (!(${members.map(isPresent).join(' && ')})) ${byPlan}
let data = from + ${2 + 2 * slots};
${members.map(writeMember).join('\n')}
view.setUint16(from, ${slots}, true);
${slotWrites.join('\n')}
return data;`,
  );
}
