import type { Table } from '../../config/tables';

const cities = 11;
const noRoad = 9999;

interface Way {
  /** Steps. */
  des: number;
  /** The cities on the way, without the first one. */
  roads: readonly number[];
}

const numbers = Array.from({ length: cities }, (_, index) => index + 1);
const nowhere: Way = { des: noRoad, roads: [] };

let ways: Way[][] = [];

function directWay(from: number, to: number, nearby: readonly number[]): Way {
  if (from === to) return { des: 0, roads: [] };
  return nearby.includes(to) ? { des: 1, roads: [to] } : nowhere;
}

/** The shortest ways between the cities of the conquest. Roads lead one way only, unless both cities name each other. */
export const GcldConst = {
  /** The base, where nobody fights. */
  BASE: 1,
  numbers,

  /** Of equally short paths the first found is kept, so that client and server choose the same. */
  InitRoads(table: Table<{ nearby: readonly number[] }> | undefined): void {
    ways = [];
    for (const from of numbers) {
      ways[from] = [];
      for (const to of numbers) ways[from]![to] = directWay(from, to, table?.[from]?.nearby ?? []);
    }
    for (const over of numbers) {
      for (const from of numbers) {
        for (const to of numbers) {
          const [first, second] = [GcldConst.wayOf(from, over), GcldConst.wayOf(over, to)];
          const des = first.des + second.des;
          if (GcldConst.wayOf(from, to).des <= des) continue;
          ways[from]![to] = { des, roads: [...first.roads, ...second.roads] };
        }
      }
    }
  },

  wayOf: (from: number, to: number): Way => ways[from]?.[to] ?? nowhere,

  /** The cities on the way, the last one being the target; none where no road leads there. */
  GetRoads: (from: number, to: number): readonly number[] => GcldConst.wayOf(from, to).roads,
};
