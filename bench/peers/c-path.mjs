// (c) Paths on a grid: `node c-path.mjs [module] [--chromium] [--json]`. The optional module exports
//   open(width, height, blocked: Uint8Array /* 1 = wall, row by row */) -> { find(x0, y0, x1, y1) -> [x0,y0, …, x1,y1], empty when there is no way }
// 8 directions, a diagonal step only where both cells beside it are free; cost 1 straight, √2 diagonal. `open` is not timed.

import EasyStar from 'easystarjs';
import createGraph from 'ngraph.graph';
import * as ngraph from 'ngraph.path';
import PF from 'pathfinding';
import { main, note, race, random } from './bench.mjs';

const W = 100,
  H = 60,
  D = [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
    [1, 1],
    [1, -1],
    [-1, 1],
    [-1, -1],
  ];
function field(kind) {
  const r = random(kind.length),
    b = new Uint8Array(W * H);
  if (kind === 'rocks') for (let i = 0; i < b.length; i++) b[i] = +(r() < 0.25);
  else
    for (let y = 0; y < H; y++)
      for (let x = 0; x < W; x++) {
        // rooms of 12 x 10 cells, each wall with a door of 2 cells
        if (x % 12 === 11) b[y * W + x] = +(y % 10 !== 4 && y % 10 !== 5);
        if (y % 10 === 9) b[y * W + x] = +(x % 12 !== (y * 7) % 9 && x % 12 !== ((y * 7) % 9) + 1);
      }
  if (kind === 'no way') for (let y = 0; y < H; y++) b[y * W + 83] = 1; // a closed wall
  return b;
}
// The limit: looking once at every cell that can be reached (flat arrays, a border of walls, no order and no costs).
const P = W + 2,
  S = [1, -1, P, -P],
  G = [P + 1, 1 - P, P - 1, -P - 1],
  seen = new Int32Array(P * (H + 2)),
  queue = new Int32Array(P * (H + 2));
let mark = 0;
function bordered(b) {
  const w = new Uint8Array(P * (H + 2)).fill(1);
  for (let y = 0; y < H; y++) w.set(b.subarray(y * W, y * W + W), (y + 1) * P + 1);
  return w;
}
function flood(w, x, y) {
  mark++;
  let n = 1;
  queue[0] = (y + 1) * P + x + 1;
  seen[queue[0]] = mark;
  for (let i = 0; i < n; i++) {
    const c = queue[i];
    for (let k = 0; k < 4; k++) {
      const q = c + S[k];
      if (!w[q] && seen[q] !== mark) {
        seen[q] = mark;
        queue[n++] = q;
      }
    }
    for (let k = 0; k < 4; k++) {
      const q = c + G[k];
      if (!w[q] && seen[q] !== mark && !w[c + S[k >> 1]] && !w[q - S[k >> 1]]) {
        seen[q] = mark;
        queue[n++] = q;
      }
    }
  }
  return n;
}
const cost = (p) => {
  let c = 0;
  for (let i = 2; i < p.length; i += 2) {
    const dx = Math.abs(p[i] - p[i - 2]),
      dy = Math.abs(p[i + 1] - p[i - 1]);
    c += Math.max(dx, dy) + (Math.SQRT2 - 1) * Math.min(dx, dy);
  }
  return c;
};

export async function run(other) {
  for (const kind of ['rooms', 'rocks', 'no way']) {
    const b = field(kind),
      free = (x, y) => x >= 0 && y >= 0 && x < W && y < H && !b[y * W + x],
      r = random(3);
    const matrix = Array.from({ length: H }, (_, y) => [...b.subarray(y * W, y * W + W)]);
    const es = new EasyStar.js();
    es.setGrid(matrix);
    es.setAcceptableTiles([0]);
    es.enableDiagonals();
    es.disableCornerCutting();
    es.enableSync();
    es.setIterationsPerCalculation(1e9);
    const grid = new PF.Grid(matrix),
      rule = { diagonalMovement: PF.DiagonalMovement.OnlyWhenNoObstacles },
      astar = new PF.AStarFinder(rule),
      jps = PF.JumpPointFinder(rule);
    const g = createGraph();
    for (let y = 0; y < H; y++)
      for (let x = 0; x < W; x++)
        if (free(x, y)) {
          g.addNode(y * W + x, { x, y });
          for (const [dx, dy] of D)
            if (free(x + dx, y + dy) && free(x + dx, y) && free(x, y + dy)) g.addLink(y * W + x, (y + dy) * W + x + dx);
        }
    const far = (a, b) => {
      const dx = Math.abs(a.data.x - b.data.x),
        dy = Math.abs(a.data.y - b.data.y);
      return Math.max(dx, dy) + (Math.SQRT2 - 1) * Math.min(dx, dy);
    };
    const ng = ngraph.aStar(g, { oriented: true, distance: far, heuristic: far }),
      mine = other?.open(W, H, b);
    const finders = {
      easystarjs: (x, y, u, v) => {
        let o = [];
        es.findPath(x, y, u, v, (p) => {
          o = p ? p.flatMap((c) => [c.x, c.y]) : [];
        });
        es.calculate();
        return o;
      },
      yours: mine && ((x, y, u, v) => mine.find(x, y, u, v)),
      'pathfinding A*': (x, y, u, v) => astar.findPath(x, y, u, v, grid.clone()).flat(),
      'pathfinding jump points': (x, y, u, v) => PF.Util.expandPath(jps.findPath(x, y, u, v, grid.clone())).flat(),
      'ngraph.path A*': (x, y, u, v) =>
        ng
          .find(y * W + x, v * W + u)
          .reverse()
          .flatMap((n) => [n.data.x, n.data.y]),
    };
    const trips = [];
    while (trips.length < 20) {
      // 20 trips of at least a third of the map
      const t = [(r() * W) | 0, (r() * H) | 0, (r() * W) | 0, (r() * H) | 0];
      if (kind === 'no way') {
        t[0] %= 80;
        t[2] = 86 + (t[2] % 12);
      }
      if (
        free(t[0], t[1]) &&
        free(t[2], t[3]) &&
        Math.abs(t[0] - t[2]) > 30 &&
        (kind === 'no way' || ng.find(t[1] * W + t[0], t[3] * W + t[2]).length)
      )
        trips.push(t);
    }
    const cases = {},
      sum = {};
    for (const [n, f] of Object.entries(finders))
      if (f) {
        sum[n] = 0;
        for (const t of trips) {
          const p = f(...t);
          sum[n] += cost(p);
          if (kind === 'no way' ? p.length : p[0] !== t[0] || p[1] !== t[1] || p.at(-2) !== t[2] || p.at(-1) !== t[3])
            throw Error(`${n}: wrong path for ${t}`);
          for (let i = 2; i < p.length; i += 2)
            if (!free(p[i], p[i + 1]) || !free(p[i], p[i - 1]) || !free(p[i - 2], p[i + 1]))
              throw Error(`${n}: through a wall at ${p[i]},${p[i + 1]}`);
        }
        cases[n] = () => {
          let o;
          for (const t of trips) o = f(...t);
          return o;
        };
      }
    const w = bordered(b);
    cases['limit: the whole map looked at once'] = () => {
      let o;
      for (const t of trips) o = flood(w, t[0], t[1]);
      return o;
    };
    await race(`20 paths, ${W} x ${H} cells, ${kind}`, cases, { rounds: 15, slice: 30 });
    if (kind !== 'no way')
      note(
        `length of all paths: ${Object.entries(sum)
          .map(([n, c]) => `${n} ${c.toFixed(1)}`)
          .join(', ')}`,
      );
  }
}
main(import.meta.url, run);
