// (f) Deferred events and timers: `node f-events.mjs [module] [--chromium] [--json]`. The optional module exports either or both:
//   bus() -> { on(name, fn), off(name, fn), post(name, value), flush() }   // post only notes; flush calls the listeners, in order
//   clock() -> { after(ms, fn) -> id, every(ms, fn) -> id, cancel(id), tick(now) }   // tick(now in ms, from 0) calls what is due

import { EventEmitter } from 'eventemitter3';
import TinyQueue from 'tinyqueue';
import { main, note, race, random } from './bench.mjs';

// What a developer otherwise writes: eventemitter3 behind a list; a heap (tinyqueue) of timers; a list of timers looked through each frame.
function emitterBus() {
  const e = new EventEmitter();
  let list = [];
  return {
    on: (n, f) => e.on(n, f),
    off: (n, f) => e.off(n, f),
    post(n, v) {
      list.push(n, v);
    },
    flush() {
      const l = list;
      list = [];
      for (let i = 0; i < l.length; i += 2) e.emit(l[i], l[i + 1]);
    },
  };
}
function heapClock() {
  const q = new TinyQueue([], (a, b) => a.at - b.at),
    live = new Map();
  let t = 0,
    id = 0;
  const add = (ms, fn, every) => {
    const x = { id: ++id, at: t + ms, fn, every };
    live.set(x.id, x);
    q.push(x);
    return x.id;
  };
  return {
    after: (ms, fn) => add(ms, fn, 0),
    every: (ms, fn) => add(ms, fn, ms),
    cancel: (i) => live.delete(i),
    tick(now) {
      t = now;
      while (q.length && q.peek().at <= now) {
        const x = q.pop();
        if (!live.has(x.id)) continue;
        if (x.every) {
          x.at += x.every;
          q.push(x);
        } else live.delete(x.id);
        x.fn();
      }
    },
  };
}
function listClock() {
  const live = new Map();
  let t = 0,
    id = 0;
  const add = (ms, fn, every) => {
    live.set(++id, { at: t + ms, fn, every });
    return id;
  };
  return {
    after: (ms, fn) => add(ms, fn, 0),
    every: (ms, fn) => add(ms, fn, ms),
    cancel: (i) => live.delete(i),
    tick(now) {
      t = now;
      for (const [i, x] of live)
        if (x.at <= now) {
          if (x.every) x.at += x.every;
          else live.delete(i);
          x.fn();
        }
    },
  };
}
const r = random(5),
  delays = Int32Array.from({ length: 5000 }, () => 1000 + r() * 59000);

export async function run(other) {
  let n = 0;
  const hit = (v) => {
    n += v;
  };
  // 1000 events of 200 names with 3 listeners each.
  const names = Array.from({ length: 200 }, (_, i) => `event.${i}`),
    order = Array.from({ length: 1000 }, () => (r() * 200) | 0);
  const fill = (b) => {
    for (const x of names)
      for (let i = 0; i < 3; i++)
        b.on(x, (v) => {
          n += v + i;
        });
    return b;
  };
  const peer = fill(emitterBus()),
    mine = other?.bus && fill(other.bus()),
    direct = fill(new EventEmitter()),
    target = new EventTarget();
  for (const x of names)
    for (let i = 0; i < 3; i++)
      target.addEventListener(x, (e) => {
        n += e.detail + i;
      });
  const fns = names.map(() => [
    hit,
    (v) => {
      n += v + 1;
    },
    (v) => {
      n += v + 2;
    },
  ]);
  const go = (b) => () => {
    for (let i = 0; i < 1000; i++) b.post(names[order[i]], i);
    b.flush();
    return n;
  };
  for (const b of [peer, mine])
    if (b) {
      n = 0;
      go(b)();
      if (n !== 1501500) throw Error(`bus: wrong count ${n}`);
    }
  await race('1000 events posted and delivered to 3 listeners each', {
    'eventemitter3 behind a list': go(peer),
    yours: mine && go(mine),
    'eventemitter3, at once': () => {
      for (let i = 0; i < 1000; i++) direct.emit(names[order[i]], i);
      return n;
    },
    'EventTarget, at once': () => {
      for (let i = 0; i < 1000; i++) target.dispatchEvent(new CustomEvent(names[order[i]], { detail: i }));
      return n;
    },
    'limit: the calls alone': () => {
      for (let i = 0; i < 1000; i++) {
        const l = fns[order[i]];
        for (let k = 0; k < 3; k++) l[k](i);
      }
      return n;
    },
  });

  const clocks = { 'tinyqueue heap': heapClock, yours: other?.clock, 'list looked through': listClock };
  const each = (make) => Object.fromEntries(Object.entries(clocks).map(([k, c]) => [k, c && make(c)]));
  for (const [k, c] of Object.entries(clocks))
    if (c) {
      // must fire on time, in order, and not after cancel
      const q = c(),
        seen = [];
      q.after(50, () => seen.push('a'));
      const x = q.after(20, () => seen.push('b'));
      q.every(30, () => seen.push('c'));
      q.after(10, () => seen.push('d'));
      q.cancel(x);
      for (let t = 10; t <= 100; t += 10) q.tick(t);
      if (seen.join('') !== 'dcacc') throw Error(`${k}: fired ${seen.join('')}, not dcacc`);
    }
  await race('5000 timers of 1 to 60 s set, then cancelled', {
    'setTimeout, clearTimeout': () => {
      const a = [];
      for (const d of delays) a.push(setTimeout(hit, d, 1));
      for (const i of a) clearTimeout(i);
    },
    ...each((c) => {
      const q = c();
      let t = 0;
      return () => {
        const a = [];
        for (const d of delays) a.push(q.after(d, hit));
        for (const i of a) q.cancel(i);
        q.tick((t += 1e5));
      };
    }),
  });
  await race(
    'one second (60 frames) with 5000 repeating timers alive',
    each((c) => {
      const q = c();
      let t = 0;
      for (const d of delays)
        q.every(d, () => {
          n++;
        });
      return () => {
        for (let i = 0; i < 60; i++) q.tick((t += 1000 / 60));
      };
    }),
  );
  await race('5000 timers due at once', {
    setTimeout: () =>
      new Promise((done) => {
        let k = 0;
        for (let i = 0; i < 5000; i++)
          setTimeout(() => {
            if (++k === 5000) done();
          }, 1);
      }),
    ...each((c) => {
      const q = c();
      let t = 0;
      return () => {
        for (let i = 0; i < 5000; i++)
          q.after(1, () => {
            n++;
          });
        q.tick((t += 2));
      };
    }),
  });
  note('setTimeout includes the wait of 1 ms');
}
main(import.meta.url, run);
