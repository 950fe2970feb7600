// (a) Binary messages: `node a-codec.mjs [module] [--chromium] [--json]`. The optional module exports
//   open(schema) -> { encode(type, value) -> Uint8Array, decode(type, bytes) -> object,   // the whole way: layout and packing
//                     pack?(bytes) -> Uint8Array, unpack?(bytes) -> Uint8Array }          // zero-packing in groups of 8 alone
// where schema is {Type: {field: [tag, kind]}}, kind being int32, int64, bool, string or a Type, '[]' after it for an array.
// Numbers come back as numbers (all are below 2^53). decode must give back what encode was given, defaults included.

import * as msgpack from '@msgpack/msgpack';
import { Message } from 'capnp-es';
import { Packr } from 'msgpackr';
import protobuf from 'protobufjs/minimal.js';
import { main, note, race, random } from './bench.mjs';
import pb from './gen/messages.js'; // pbjs -t static-module of gen/messages.proto

protobuf.util.Long = null;
protobuf.configure(); // int64 as plain numbers: the quicker way

export const schema = {
  Reply: { session: [1, 'int32'], code: [2, 'int32'], text: [3, 'string'] },
  Pair: { key: [1, 'int32'], value: [2, 'int32'] },
  Role: {
    id: [1, 'int64'],
    name: [2, 'string'],
    guild: [3, 'string'],
    stats: [4, 'int32[]'],
    attrs: [5, 'Pair[]'],
    power: [6, 'int64'],
    gold: [7, 'int64'],
    online: [8, 'bool'],
  },
  Item: {
    id: [1, 'int64'],
    kind: [2, 'int32'],
    count: [3, 'int32'],
    level: [4, 'int32'],
    locked: [5, 'bool'],
    stats: [6, 'int32[]'],
    attrs: [7, 'Pair[]'],
    maker: [8, 'string'],
  },
  Bag: { items: [1, 'Item[]'], size: [2, 'int32'] },
};
const rnd = random(7),
  int = (n) => 1 + ((rnd() * n) | 0),
  text = (n) => Array.from({ length: n }, () => String.fromCharCode(0x4e00 + int(2000))).join('');
const pairs = (n) => Array.from({ length: n }, () => ({ key: int(200), value: int(50000) })),
  ints = (n) => Array.from({ length: n }, () => int(9999));
export const samples = {
  Reply: { session: 4711, code: 200, text: 'ok' },
  Role: {
    id: 2 ** 45 + 77,
    name: text(6),
    guild: text(5),
    stats: ints(30),
    attrs: pairs(20),
    power: 2 ** 36 + 5,
    gold: 2 ** 33 + 1,
    online: true,
  },
  Bag: {
    items: Array.from({ length: 300 }, (_, i) => ({
      id: 2 ** 44 + i,
      kind: int(9000),
      count: int(99),
      level: int(120),
      locked: i % 3 === 0,
      stats: ints(4),
      attrs: pairs(3),
      maker: i % 4 ? '' : text(4),
    })),
    size: 300,
  },
};
// The floor of decoding: making the same objects with nothing to read.
const copiers = {};
for (const [type, fields] of Object.entries(schema))
  copiers[type] = new Function(
    'c',
    'v',
    `return {${Object.entries(fields).map(
      ([f, [, k]]) =>
        `${f}:${schema[k.replace('[]', '')] ? (k.endsWith('[]') ? `v.${f}.map(x=>c.${k.slice(0, -2)}(c,x))` : `c.${k}(c,v.${f})`) : k.endsWith('[]') ? `v.${f}.slice()` : `v.${f}`}`,
    )}}`,
  );

const same = (a, b) =>
  a === b || (typeof a === 'object' && typeof b === 'object' && Object.keys(a).every((k) => same(a[k], b[k])));
const utf8 = new TextEncoder(),
  text8 = new TextDecoder(),
  fast = new Packr({ useRecords: false });

export async function run(other) {
  const yours = other?.open(schema);
  for (const [type, v] of Object.entries(samples)) {
    const P = pb[type],
      bp = new Uint8Array(P.encode(v).finish()),
      bm = msgpack.encode(v),
      bf = new Uint8Array(fast.pack(v)),
      bj = utf8.encode(JSON.stringify(v)),
      by = yours?.encode(type, v).slice();
    if (!same(v, P.decode(bp))) throw Error(`protobufjs: not the same ${type}`);
    if (yours && !same(v, yours.decode(type, by))) throw Error(`yours: not the same ${type}`);
    await race(`decode ${type}`, {
      'protobufjs static': () => P.decode(bp),
      yours: yours && (() => yours.decode(type, by)),
      '@msgpack/msgpack': () => msgpack.decode(bm),
      msgpackr: () => fast.unpack(bf),
      'TextDecoder + JSON.parse': () => JSON.parse(text8.decode(bj)),
      'floor: same objects, nothing read': () => copiers[type](copiers, v),
    });
    await race(`encode ${type}`, {
      'protobufjs static': () => P.encode(v).finish(),
      yours: yours && (() => yours.encode(type, v)),
      '@msgpack/msgpack': () => msgpack.encode(v),
      msgpackr: () => fast.pack(v),
      'JSON.stringify + TextEncoder': () => utf8.encode(JSON.stringify(v)),
      'floor: copy of the bytes': () => bp.slice(),
    });
    note(`bytes: protobufjs ${bp.length}, msgpack ${bm.length}, JSON ${bj.length}${by ? `, yours ${by.length}` : ''}`);
  }
  // Packing alone, on 64 KB of small 32-bit integers (about half the bytes are zero).
  const raw = new Uint8Array(
    Int32Array.from({ length: 16384 }, () => (rnd() < 0.3 ? 0 : int(rnd() < 0.8 ? 250 : 60000))).buffer,
  );
  const m = new Message(raw.buffer.slice(0), false, true),
    packed = m.toPackedArrayBuffer(),
    mine = yours?.pack?.(raw).slice();
  if (mine && !same(raw, yours.unpack(mine).slice(0, raw.length))) throw Error('yours: unpack(pack(x)) is not x');
  await race('pack 64 KB', {
    'capnp-es': () => m.toPackedArrayBuffer(),
    yours: mine && (() => yours.pack(raw)),
    'floor: copy of the bytes': () => raw.slice(),
  });
  await race('unpack 64 KB', {
    'capnp-es': () => new Message(packed, true),
    yours: mine && (() => yours.unpack(mine)),
    'floor: copy of the bytes': () => raw.slice(),
  });
  note(`bytes: raw ${raw.length}, capnp-es ${packed.byteLength}${mine ? `, yours ${mine.length}` : ''}`);
}
main(import.meta.url, run);
