import { bossOf, fieldOf, soldiersOf } from '../campaign';
import { coins, ingots, item, lessons } from '../entries';
import type { Sample } from '../types';

type Reward = ReturnType<typeof item>;

interface Dungeon {
  id: number;
  /** 1 for what growth systems take, 2 for materials; the flood stands alone. */
  type: number;
  name: string;
  /** The player's level from which on it is open. */
  level: number;
  /** What its easiest difficulty brings. */
  reward: readonly Reward[];
  /** The stage of the campaign whose map it uses. */
  land: number;
}

const dungeon = (...[id, name, level, land, ...reward]: [number, string, number, number, ...Reward[]]): Dungeon => ({
  id,
  type: id > 2000 ? 0 : id > 100 ? 2 : 1,
  name,
  level,
  land,
  reward,
});

export const FLOOD = 2001;

/** In the order of their lists. */
export const dungeons: readonly Dungeon[] = [
  dungeon(1, '坐骑', 15, 5, item(200003, 4), coins(5000)),
  dungeon(2, '光环', 15, 10, item(200006, 4), coins(5000)),
  dungeon(3, '守护', 22, 2, item(2144, 4), coins(5000)),
  dungeon(4, '神兵', 26, 3, item(200004, 4), coins(5000)),
  dungeon(5, '阵法', 30, 9, item(200005, 4), coins(5000)),
  dungeon(101, '铜钱', 15, 1, coins(30_000)),
  dungeon(102, '精炼石', 16, 4, item(200002, 8)),
  dungeon(103, '练兵', 17, 3, lessons(3000)),
  dungeon(104, '突破丹', 20, 7, item(1001002, 4)),
  dungeon(105, '强化石', 24, 8, item(200001, 12)),
  dungeon(106, '宝石', 28, 10, item(4101, 1), item(1002001, 8), item(1002002, 3), item(1002003, 2)),
  dungeon(107, '星辰沙', 34, 9, item(1001057, 6)),
  dungeon(FLOOD, '水淹七军', 18, 6, item(1001001, 1), item(200014, 1), coins(20_000)),
];

/** What a player needs for each difficulty: a beginner for the first, someone after months for the last but one. */
export const powers = [8000, 12_000, 18_000, 29_000, 49_000, 86_000, 150_000, 265_000];

/** So many times the first difficulty's rewards. */
export const factorOf = (difficulty: number): number => difficulty ** 1.2;

/** Each difficulty has its own leader. */
export const leaderOf = ({ id }: Dungeon, difficulty: number): number => bossOf(((3 * id + 7 * difficulty) % 30) + 1);

export const foesOf = (dungeon: Dungeon, difficulty: number): number[] => [
  leaderOf(dungeon, difficulty),
  ...soldiersOf(dungeon.land).slice(0, 2),
];

export const groundOf = ({ land }: Dungeon): number => fieldOf(land);

// Their battles

export const instanceOf = ({ id }: { id: number }): number => 3000 + id;
export const experience = { instance: 5300, waves: 10, pause: 3, ground: fieldOf(2) };
export const hunt = { instance: 5400, ground: fieldOf(5) };

/** Bosses for one player alone, by the stage of the campaign on whose land they wait. */
export const personalBosses = [1, 4, 8, 12, 16, 20, 24, 28].map((stage, index) => ({
  id: index + 1,
  stage,
  instance: 5501 + index,
  boss: bossOf(stage),
  ground: fieldOf(stage),
  level: 10 + 8 * index,
  power: powers[index]!,
  reward: [item(200011, 1 + index), item(200018, 1), ingots(10 + 5 * index)],
}));

export const battles: Sample<'InstanceConfig'> = Object.fromEntries([
  ...dungeons.map((one) => [instanceOf(one), { name: one.type ? `${one.name}副本` : one.name }]),
  [experience.instance, { name: '经验副本' }],
  [hunt.instance, { name: '秘境寻宝' }],
  ...personalBosses.map(({ instance }) => [instance, { name: '个人首领' }]),
]);
