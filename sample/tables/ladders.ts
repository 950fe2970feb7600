/*
 * Builds the tables of the climbing dungeons: the sand table, the passes and two towers. All of
 * them run over the same floors and ask the shared ladder helpers for demands, specials and
 * leaders, so this module adds mainly rewards. Those grow with the floor, while turn rotates the
 * goods and big adds an extra prize on milestone floors. The two towers share their builders and
 * differ in the ladder, the goods and the best rank prize passed in.
 */
import { bookInk, bookNotes, bookPage } from '../books';
import {
  bookTower,
  bookTrial,
  demandOf,
  drill,
  floors,
  heaven,
  isMilestone,
  jobTower,
  type Ladder,
  leaderOf,
  skipPowerOf,
  specialOf,
} from '../dungeons/ladders';
import { coins, ingots, item, lessons } from '../entries';
import type { Sample } from '../types';

/** Rewards that come in turns from floor to floor. */
const turn = <Thing>(things: readonly Thing[], floor: number): Thing => things[(floor - 1) % things.length]!;

/**
 * The floor must be a multiple of 5, since turn would look up a fractional index and yield
 * undefined otherwise. Floor 5 gives 50 ingots and item 200014, floor 10 gives 80 and 1001001, and
 * floor 20 starts the round again.
 */
const big = (floor: number) => [ingots(20 + 6 * floor), item(turn([200014, 1001001, 1001010], floor / 5))];

// The sand table

const materials = [200001, 200002, 1001002, 200003, 200006];

/**
 * The daily award is half the first one in coins and material, without ingots. Floor 7 is on page
 * 2 and first gives 17 ingots, 9600 coins and 4 of item 200002, then 4800 coins and 2 of that item
 * each day.
 */
export const TreasureMapConfig: Sample<'TreasureMapConfig'> = Object.fromEntries(
  floors.map((id) => [
    id,
    {
      id,
      page: Math.ceil(id / 5),
      fbId: drill.instance + id,
      firstAward: [ingots(10 + id), coins(4000 + 800 * id), item(turn(materials, id), 4)],
      everydayaward: [coins(2000 + 400 * id), item(turn(materials, id), 2)],
      zhanli: demandOf(drill, id),
      specattr: specialOf(drill, id),
      ...(isMilestone(id) && { specialaward: big(id), targettext: `通关第${id / 5}章`, zhangjieNum: id }),
    },
  ]),
);

// The passes

export const HeavenFbConfig: Sample<'HeavenFbConfig'> = Object.fromEntries(
  floors.map((id) => [
    id,
    {
      id,
      fbId: heaven.instance + id,
      bossId: leaderOf(heaven, id),
      firstAward: [lessons(1500 + 300 * id), coins(4000 + 900 * id), item(1001002, 2)],
      zhanli: demandOf(heaven, id),
      specattr: specialOf(heaven, id),
      ...(isMilestone(id) && { extrareward: big(id), extrareward1: big(id) }),
    },
  ]),
);

export const HeavenFbBaseConfig: Sample<'HeavenFbBaseConfig'> = { time: 3 };

/**
 * Amounts grow with the wheel, so the last ingots prize is 88, 176 or 264. Item 200014 is the
 * exception and stays single on each wheel.
 */
const prizes = (wheel: number) => [
  ingots(30 * wheel),
  item(200001, 10 * wheel),
  coins(10_000 * wheel),
  item(1001002, 4 * wheel),
  item(200014),
  item(200002, 6 * wheel),
  lessons(4000 * wheel),
  item(1001001, wheel),
  ingots(88 * wheel),
  item(4101, wheel),
];

export const HeavenfbRewardConfig: Sample<'HeavenfbRewardConfig'> = Object.fromEntries(
  [1, 2, 3].map((wheel) => [wheel, { text: prizes(wheel) }]),
);

// The towers

const towerFloors = (tower: Ladder, prize: readonly number[]): Sample<'tttLevelConfig'> =>
  Object.fromEntries(
    floors.map((id) => [
      id,
      {
        id,
        Award1: [item(turn(prize, id), 2 + Math.floor(id / 5)), coins(5000 + 1000 * id)],
        Award2: [coins(5000)],
        jbutton: skipPowerOf(tower, id),
        attr: specialOf(tower, id),
        ...(isMilestone(id) && { Award3: big(id) }),
      },
    ]),
  );

/**
 * Each band gets 50 ingots less than the one above, so best must exceed 250 for the sixth to get
 * any. With 400 the prizes run from 400 ingots and 120,000 coins down to 150 and 20,000.
 */
const bands = (best: number): Sample<'tttRankTargetConfig'> =>
  Object.fromEntries(
    [
      [1, 1],
      [2, 2],
      [3, 3],
      [4, 10],
      [11, 50],
      [51, 100],
    ].map(([rankBegin, rankEnd], index) => [
      index + 1,
      {
        rankBegin: rankBegin!,
        rankEnd: rankEnd!,
        rankReward: [ingots(best - 50 * index), coins(20_000 * (6 - index))],
      },
    ]),
  );

export const tttConfig: Sample<'tttConfig'> = { openid: bookTower.function, experienceDunshu: bookTrial };
export const zztConfig: Sample<'zztConfig'> = { openid: jobTower.function };
/**
 * The goods repeat every three floors: floor 7 gives bookPage again, 3 of them, with 12,000 coins.
 */
export const tttLevelConfig = towerFloors(bookTower, [bookPage, bookNotes, bookInk]);
export const zztLevelConfig = towerFloors(jobTower, [200004, 200005, 2110]);
export const tttRankTargetConfig = bands(400);
export const zztRankTargetConfig = bands(500);

/** Books that can be tried out, each with its skill. */
export const activity8Config: Sample<'activity8Config'> = {
  1: { id: 1, star: 3, dsSkill: 32 },
  2: { id: 2, star: 4, dsSkill: 33 },
};
