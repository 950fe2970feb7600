// (b) Game tables: `node b-tables.mjs [module] [--chromium] [--json]`. The optional module exports
//   open(zip: Uint8Array) -> { table(name) -> rows }   // a zip of 300 files NAME.json, each an array of objects; read when asked for
//   sumRows(bytes, step) -> number   // FlatBuffers: a list of { id, level, cost, name }; three numbers and the name's length of every step-th

import { strFromU8, strToU8, unzipSync, zipSync } from 'fflate';
import * as fb from 'flatbuffers';
import { main, note, race, random } from './bench.mjs';

/**
 * One generator feeds all the data in turn: an extra draw anywhere changes every value drawn after
 * it.
 */
const r = random(9),
  int = (n) => (r() * n) | 0,
  word = (n) => Array.from({ length: n }, () => String.fromCharCode(0x4e00 + int(900))).join('');
export async function run(other) {
  const files = {};
  let size = 0;
  for (let i = 0; i < 300; i++) {
    // The sixth power makes most tables small and a few large: a draw of 0.5 gives 41 rows, 0.9
    // gives 1072, and the limit is 2009.
    const rows = Array.from({ length: (10 + 2000 * r() ** 6) | 0 }, (_, k) => ({
      id: i * 10000 + k,
      name: word(4),
      desc: word(20),
      kind: int(9),
      level: int(100),
      cost: [int(9), int(999)],
      rate: int(1e4) / 1e4,
      next: int(2) ? k + 1 : 0,
    }));
    files[`t${i}.json`] = strToU8(JSON.stringify(rows));
    size += files[`t${i}.json`].length;
  }
  const zip = zipSync(files),
    want = Array.from({ length: 30 }, (_, i) => `t${i * 10}`),
    text = want.map((n) => strFromU8(files[`${n}.json`])),
    td = new TextDecoder();
  const plain = want.map((n) => files[`${n}.json`]);
  // `text[2]` is `t20`, as the wanted tables go in tens. Comparing JSON text also demands the same
  // order of keys.
  if (other && JSON.stringify(other.open(zip).table('t20')) !== text[2]) throw Error('yours: not the same table');
  await race(
    'zip opened, 30 of 300 tables read',
    {
      'fflate unzipSync, JSON.parse of all': () => {
        const z = unzipSync(zip);
        for (const n in z) z[n] = JSON.parse(td.decode(z[n]));
        return z;
      },
      yours:
        other &&
        (() => {
          // Opens the zip in every call, so the cost of opening is part of the time.
          const o = other.open(zip);
          return want.map((n) => o.table(n));
        }),
      'fflate unzipSync filtered to the 30': () => {
        // The filter leaves the other 270 files compressed, unlike the first entry, which unpacks
        // and parses all.
        const s = new Set(want.map((n) => `${n}.json`)),
          z = unzipSync(zip, { filter: (f) => s.has(f.name) });
        return want.map((n) => JSON.parse(td.decode(z[`${n}.json`])));
      },
      'limit: JSON.parse of the 30, not zipped': () => plain.map((b) => JSON.parse(td.decode(b))),
    },
    { rounds: 15, slice: 30 },
  );
  note(`${(size / 1e6).toFixed(1)} MB of JSON, ${(zip.length / 1e6).toFixed(1)} MB zipped`);
  // FlatBuffers: three numbers and a name out of 5000 rows, against the same rows as objects.
  const B = new fb.Builder(1 << 20),
    rows = Array.from({ length: 5000 }, (_, k) => ({ id: k, level: int(100), cost: int(999), name: word(4) }));
  // The name is written before `startObject`, because a FlatBuffers builder cannot write a string
  // inside an open table.
  const offs = rows.map((o) => {
    const n = B.createString(o.name);
    B.startObject(4);
    // A value equal to the default 0 is not stored, as with the id of row 0; the reader has to
    // supply it.
    B.addFieldInt32(0, o.id, 0);
    B.addFieldInt32(1, o.level, 0);
    B.addFieldInt32(2, o.cost, 0);
    B.addFieldOffset(3, n, 0);
    return B.endObject();
  });
  B.startVector(4, 5000, 4);
  // The builder fills its buffer from the back, so the rows are added last to first to stand in
  // order.
  for (const o of offs.toReversed()) B.addOffset(o);
  const v = B.endVector();
  B.startObject(1);
  B.addFieldOffset(0, v, 0);
  B.finish(B.endObject());
  const bytes = B.asUint8Array().slice(),
    json = strToU8(JSON.stringify(rows));
  const short = (b, p) => {
    // a short string read by hand instead of by TextDecoder
    p += b.readInt32(p);
    const a = b.bytes();
    let i = p + 4,
      s = '';
    const e = i + b.readInt32(p);
    while (i < e) {
      // Takes UTF-8 of one to three bytes, enough for these names: E4 B8 80 becomes 0x4e00. Each
      // continuation byte moves `i` on, so the order of the reads matters.
      const c = a[i++];
      s += String.fromCharCode(
        c < 128
          ? c
          : c < 224
            ? ((c & 31) << 6) | (a[i++] & 63)
            : ((c & 15) << 12) | ((a[i++] & 63) << 6) | (a[i++] & 63),
      );
    }
    return s;
  };
  // Adds up the chosen rows straight from the bytes, building no row objects. `str` decides how a
  // name is read, so both ways share the same walk.
  const flat = (bytes, names, step, str = (b, p) => b.__string(p)) => {
    // what flatc's accessors do
    const b = new fb.ByteBuffer(bytes),
      root = b.readInt32(0),
      at = b.__vector(root + b.__offset(root, 4));
    let n = 0;
    const i32 = (p, f) => {
      // Field offsets are 4 plus twice the slot, hence 4, 6, 8 and 10. An answer of 0 means the
      // field was left out, so its value is the default.
      const o = b.__offset(p, f);
      return o ? b.readInt32(p + o) : 0;
    };
    // A step of 100 visits rows 0, 100 and so on to 4900, 50 in all.
    for (let k = 0; k < 5000; k += step) {
      const p = b.__indirect(at + k * 4);
      n += i32(p, 4) + i32(p, 6) + i32(p, 8);
      if (names) n += str(b, p + b.__offset(p, 10)).length;
    }
    return n;
  };
  // The same sum over plain objects: the expected answer for the checks below and the floor for
  // the times.
  const objs = (rows, names, step) => {
    let n = 0;
    for (let k = 0; k < 5000; k += step) {
      const o = rows[k];
      n += o.id + o.level + o.cost;
      if (names) n += o.name.length;
    }
    return n;
  };
  // Every row is compared before anything is timed, so a reader that skips or misreads data stops
  // the measure.
  if (flat(bytes, true, 1) !== objs(rows, true, 1) || flat(bytes, true, 1, short) !== objs(rows, true, 1))
    throw Error('flatbuffers: not the same');
  if (other && other.sumRows(bytes, 1) !== objs(rows, true, 1)) throw Error('yours: not the same rows');
  await race('5000 rows received, 50 of them read', {
    flatbuffers: () => flat(bytes, true, 100),
    yours: other && (() => other.sumRows(bytes, 100)),
    'JSON.parse': () => objs(JSON.parse(td.decode(json)), true, 100),
  });
  await race('5000 rows received, all read', {
    flatbuffers: () => flat(bytes, true, 1),
    yours: other && (() => other.sumRows(bytes, 1)),
    'flatbuffers, short strings read by hand': () => flat(bytes, true, 1, short),
    'flatbuffers, numbers only': () => flat(bytes, false, 1),
    'JSON.parse': () => objs(JSON.parse(td.decode(json)), true, 1),
    'limit: objects already there': () => objs(rows, true, 1),
  });
}
main(import.meta.url, run);
