/*
 * Tests that records become the expected bytes and come back from them, in both ways a
 * `RecordCodec` can work: by interpreting its plan, and by the code it compiles once it is used
 * often. Most tests run the same cases through the pair from `bothCodecs`, and the last one
 * compares the two ways on random records. Fixed rows pin down the layout of the bytes and what is
 * left of a damaged record. All encoding goes through one shared buffer, so results are copied out
 * of it before the next use.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bool, bools, define, dict, int, ints, list, one, text, texts } from '../schema';
import '../records';
import { forgetFaults, PackageError, strictly } from './errors';
import { decodeByPlan, encodeByPlan } from './interpreted';
import { RecordCodec, recordCodec } from './RecordCodec';
import { fromHex, toHex } from './testing';

// The number given to each member is its tag, which decides its place in the header. `test_sparse`
// has no tags 1, 2 and 4, so gaps must be written and skipped, and `test_tree` contains itself, so
// it can be nested to any depth.
define({
  test_sparse: { n: int(0), s: text(3), list: ints(5) },
  test_kinds: {
    id: int(0),
    open: bool(1),
    name: text(2),
    ids: ints(3),
    flags: bools(4),
    words: texts(5),
    pair: one('test_pair', 6),
    pairs: list('test_pair', 7),
    byKey: dict('test_pair', 'key', 8),
  },
  test_pair: { key: int(0), value: int(1) },
  test_tree: { children: list('test_tree', 0) },
});

afterEach(() => vi.restoreAllMocks());

const buffer = new Uint8Array(4096);
const view = new DataView(buffer.buffer);

function encode(codec: RecordCodec, record: object): string {
  // With leftovers other than zero in the buffer, a byte that the encoder fails to write shows up
  // as `ee`. Starting at 3 tests that positions count from `at` and need no alignment.
  buffer.fill(0xee);
  // The inner call runs first, as it is an argument: it fills the buffer and answers the end, and
  // only then is the part copied.
  return toHex(buffer.slice(3, codec.encode(record, buffer, view, 3)));
}

function decode(codec: RecordCodec, hex: string): object {
  const bytes = fromHex(hex);
  // The view starts at the beginning of the underlying buffer, so `fromHex` has to return an array
  // that does so too.
  return codec.decode(bytes, new DataView(bytes.buffer), 0, bytes.length, 0);
}

/** A codec as it is at first, and one whose code was made after much use. */
function bothCodecs(name: string): RecordCodec[] {
  // Made directly and not with `recordCodec`, whose codecs are shared: the counters of both start
  // at zero here.
  const warm = new RecordCodec(name);
  // More than the 40 calls after which the codec replaces its own `encode` and `decode`. Encoding
  // comes first because it writes the two zero bytes of an empty record, which `decode` then
  // reads.
  for (let i = 0; i < 50; i++) {
    warm.encode({}, buffer, view, 0);
    warm.decode(buffer, view, 0, 2, 0);
  }
  return [new RecordCodec(name), warm];
}

// A record starts with the count of its slots, two bytes each; then come the data blocks, each
// after a length of four bytes. A zero slot stands for the next block, another even one holds 2 ×
// value + 2, so session 1 is `04 00`, and an odd one skips tags. In the first `test_sparse` row
// `03 00` passes over tags 1 and 2, and `01 00` over tag 4. Lists of integers begin with the width
// of their elements: 2 ** 31 does not fit into four signed bytes, so -1 beside it takes eight as
// well.
test.each([
  ['Spackage', { type: 6 }, '01 00 00 00 04 00 00 00 06 00 00 00'],
  ['Spackage', { type: 6, session: 1 }, '02 00 00 00 04 00 04 00 00 00 06 00 00 00'],
  ['Spackage', { type: 0, session: 2 }, '02 00 02 00 00 00 04 00 00 00 02 00 00 00'],
  ['Spackage', { type: -1 }, '01 00 00 00 04 00 00 00 ff ff ff ff'],
  ['Spackage', { type: 2 ** 31 }, '01 00 00 00 08 00 00 00 00 00 00 80 00 00 00 00'],
  ['Spackage', { type: 2 ** 32 }, '01 00 00 00 08 00 00 00 00 00 00 00 01 00 00 00'],
  ['Spackage', { type: -(2 ** 31) - 1 }, '01 00 00 00 08 00 00 00 ff ff ff 7f ff ff ff ff'],
  ['Spackage', { type: 2 ** 53 - 1 }, '01 00 00 00 08 00 00 00 ff ff ff ff ff ff 1f 00'],
  ['Spackage', {}, '00 00'],
  [
    'test_sparse',
    { n: 2, s: 'ab', list: [1, -1] },
    '05 00 00 00 03 00 00 00 01 00 00 00 04 00 00 00 02 00 00 00 02 00 00 00 61 62 09 00 00 00 04 01 00 00 00 ff ff ff ff',
  ],
  [
    'test_sparse',
    { list: [-1, 2 ** 31] },
    '02 00 09 00 00 00 11 00 00 00 08 ff ff ff ff ff ff ff ff 00 00 00 80 00 00 00 00',
  ],
  ['test_sparse', { s: '' }, '02 00 05 00 00 00 00 00 00 00'],
  ['test_kinds', { open: true, flags: [true, false] }, '04 00 01 00 04 00 03 00 00 00 02 00 00 00 01 00'],
  ['test_kinds', { id: 0, open: false }, '02 00 02 00 02 00'],
  ['test_kinds', { words: ['a', ''] }, '02 00 09 00 00 00 09 00 00 00 01 00 00 00 61 00 00 00 00'],
  [
    'test_kinds',
    { pair: { key: 1 }, pairs: [{}, { value: 0 }] },
    '03 00 0b 00 00 00 00 00 04 00 00 00 01 00 04 00 10 00 00 00 02 00 00 00 00 00 06 00 00 00 02 00 01 00 02 00',
  ],
  ['cs_achievement_level_reward_response', { lvReward: [7] }, '02 00 05 00 00 00 05 00 00 00 04 07 00 00 00'],
  ['cs_maincity_entity_move_request', {}, '00 00'],
])('%s %o', (name, record, hex) => {
  for (const codec of bothCodecs(name)) {
    expect(encode(codec, record)).toBe(hex);
    expect(decode(codec, hex)).toEqual(record);
  }
});

test('null, undefined and empty arrays are written like absent members', () => {
  for (const codec of bothCodecs('test_kinds')) {
    const record = {
      id: null,
      name: undefined,
      ids: [],
      flags: [],
      words: [],
      pairs: [],
      byKey: new Map(),
      open: false,
    };
    // `open` has tag 1, so the missing `id` before it must still be written as a gap.
    expect(encode(codec, record)).toBe(encode(codec, { open: false }));
  }
});

test('a dictionary travels as a list and comes back by its key, the later record winning', () => {
  const records = [
    { key: 7, value: 1 },
    { key: 9, value: 2 },
    { key: 7, value: 3 },
  ];
  for (const codec of bothCodecs('test_kinds')) {
    // The keys here are the positions 0, 1 and 2. They are not sent: the decoder builds new keys
    // from the member `key`, so the first and third record meet at 7.
    const byKey = new Map(records.entries());
    expect(decode(codec, encode(codec, { byKey }))).toEqual({
      byKey: new Map([
        [7, records[2]],
        [9, records[1]],
      ]),
    });
  }
});

test('a member that the layout lacks is skipped with its data, the next ones are read', () => {
  for (const codec of bothCodecs('test_sparse')) {
    // The four slots are tags 0 to 3. Tag 1 has a block of three bytes, `aa bb cc`, which must be
    // passed over by its length or the text of tag 3 would start in the wrong place. Tag 2 holds
    // its value in the slot and has no block.
    const unknown = '04 00 04 00 00 00 04 00 00 00 03 00 00 00 aa bb cc 01 00 00 00 7a';
    expect(decode(codec, unknown)).toEqual({ n: 1, s: 'z' });
  }
});

// Each row has a title, the type, the bytes, the messages and what can still be read. An integer
// or boolean of the wrong size becomes 0 or false, and its length still leads to the next block:
// after the 3 bytes of `type`, `session` is read as 7. A text without a block is left out, and a
// list keeps the elements before the fault.
test.each<[string, string, string, string[], object]>([
  ['a header cut off', 'Spackage', '05', ['invalid decode header.'], {}],
  ['more slots than bytes', 'Spackage', 'ff ff 0e 00 04', ['invalid decode header.'], { type: 6 }],
  ['a block longer than the record', 'test_sparse', '02 00 05 00 00 00 09 00 00 00 61', ['invalid pos.'], { s: 'a' }],
  ['a block without length', 'Spackage', '02 00 04 00 00 00 04 00', ['invalid pos.'], { type: 1 }],
  [
    'an integer of 3 bytes',
    'Spackage',
    '02 00 00 00 00 00 03 00 00 00 06 00 00 04 00 00 00 07 00 00 00',
    ['read invalid integer size (3)'],
    { type: 0, session: 7 },
  ],
  [
    'a boolean among the data',
    'test_kinds',
    '03 00 01 00 00 00 00 00 01 00 00 00 01 01 00 00 00 61',
    ['read invalid boolean.'],
    { open: false, name: 'a' },
  ],
  ['a text in the header', 'test_sparse', '03 00 04 00 03 00 04 00', ['invalid array value.'], { n: 1 }],
  ['integers of width 2', 'test_sparse', '02 00 09 00 00 00 03 00 00 00 02 01 00', ['error intlen(2)'], {}],
  [
    'half an integer',
    'test_sparse',
    '02 00 09 00 00 00 07 00 00 00 04 05 00 00 00 01 00',
    ['error array size(6)@sizeof(Uint32)'],
    { list: [5] },
  ],
  [
    'half a long',
    'test_sparse',
    '02 00 09 00 00 00 05 00 00 00 08 01 00 00 00',
    ['error array size(4)@sizeof(Uint64)'],
    { list: [] },
  ],
  [
    'an element without length',
    'test_tree',
    '01 00 00 00 08 00 00 00 02 00 00 00 00 00 01 00',
    ['error array size.'],
    { children: [{}] },
  ],
  [
    'an element beyond its list',
    'test_tree',
    '01 00 00 00 06 00 00 00 03 00 00 00 00 00 00 00',
    ['error array object.'],
    { children: [{}] },
  ],
])('%s is told and does not spoil the rest', (_, name, hex, messages, record) => {
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const codec of bothCodecs(name)) {
    // Reset for each codec, so that the compiled one has to tell the fault itself and cannot pass
    // on the messages of the first.
    forgetFaults();
    written.mockClear();
    expect(decode(codec, hex)).toEqual(record);
    expect(written.mock.calls).toEqual(messages.map((message) => [message]));
    // Within `strictly` the first fault is thrown, where it was written to the console before.
    expect(() => strictly(() => decode(codec, hex))).toThrow(new PackageError(messages[0]));
  }
});

test('records nested without end are refused before the stack is full', () => {
  let tree: object = {};
  // Built from the inside out. Each level adds 12 bytes, so 150 of them take 1802 and fit into the
  // buffer: the error comes from the depth and not from lack of room.
  for (let i = 0; i < 150; i++) tree = { children: [tree] };
  for (const codec of bothCodecs('test_tree')) {
    expect(() => decode(codec, encode(codec, tree))).toThrow('nested too deeply');
  }
});

test('made code and plan agree on every byte, whole, cut and spoilt', () => {
  const random = (below: number) => Math.floor(Math.random() * below);
  const some = <T>(make: () => T) => Array.from({ length: random(4) }, make);
  // Mixes numbers that fit into four bytes with some that need eight, so lists of either width
  // occur.
  const anyInt = () => [0, 1, -1, random(1000), -random(2 ** 31), 2 ** 40 + random(99), -(2 ** 50)][random(7)];
  const anyText = () => ['', 'Ann', '赵云', 'é', '😀x', 'y'.repeat(60)][random(6)];
  const anyPair = () => ({ key: anyInt(), value: anyInt() });
  const members = {
    id: anyInt,
    open: () => random(2) === 1,
    name: anyText,
    // Starts with one element for certain: an empty list is written like an absent one and would
    // not come back equal to the record.
    ids: () => [anyInt(), ...some(anyInt)],
    flags: () => [true, ...some(() => false)],
    words: () => [anyText(), ...some(anyText)],
    pair: anyPair,
    pairs: () => [anyPair(), ...some(anyPair)],
    // The key must match the member `key` of the record, from which the decoder makes it again.
    byKey: () => new Map([[5, { key: 5 }]]),
  };
  const codec = bothCodecs('test_kinds')[1];
  const plan = recordCodec('test_kinds').plan;
  const written = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The number of messages belongs to the result: both ways must complain equally often, even
  // where they return the same record.
  const outcome = (read: () => object) => {
    forgetFaults();
    written.mockClear();
    return [read(), written.mock.calls.length];
  };
  for (let round = 0; round < 4000; round++) {
    // Odd rounds take all members; even ones drop each with a chance of one in three, which makes
    // gaps in the header.
    const chosen = Object.entries(members).filter(() => round % 2 || random(3));
    const record = Object.fromEntries(chosen.map(([name, make]) => [name, make()]));
    const hex = encode(codec, record);
    // Writes over the same place in the buffer, which is possible because `hex` is already a
    // separate string.
    const end = encodeByPlan(plan, record, buffer, view, 3);
    expect(toHex(buffer.slice(3, end))).toBe(hex);
    const bytes = buffer.slice(3, end);
    const bytesView = new DataView(bytes.buffer);
    // Reads up to `to` in both ways. The bytes after it are still in the array, so a reader that
    // ran past the end would find data there and give itself away.
    const compare = (to: number) => {
      const made = outcome(() => codec.decode(bytes, bytesView, 0, to, 0));
      expect(made).toEqual(outcome(() => decodeByPlan(plan, bytes, bytesView, 0, to, 0)));
      return made;
    };
    expect(compare(bytes.length)).toEqual([record, 0]);
    // The cut comes before the spoilt byte, since that one changes `bytes` for good. From here on
    // the record may come out damaged; what counts is that both ways damage it alike.
    compare(random(bytes.length));
    bytes[random(bytes.length)] = random(256);
    compare(bytes.length);
  }
});
