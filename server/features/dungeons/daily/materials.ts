/*
 * Handles dungeons that are fought once at each difficulty and can be swept afterwards. Fights and
 * sweeps pass the same check, which either refuses or returns the price of this use, and they
 * share one count for the day. A fight pays out and counts when the battle ends, a sweep at once.
 * Each change of the counts is followed by a message to the client.
 */
import { dungeons, FLOOD, foesOf, groundOf, instanceOf } from '../../../../sample/dungeons/daily';
import {
  MaterialFbConfig,
  MaterialFbconsumeConfig,
  MaterialFbSweepConfig,
  MaterialFbTypeConfig,
} from '../../../../sample/tables/dailyDungeons';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { GuideIndexDef } from '../../../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import { stake } from '../../../battle/spoils';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { exchange } from '../../../goods/trade';
import { levelOf, vipOf } from '../../character';
import { noteDeed } from '../../deeds';
import { refuseLocked } from '../../functions';
import { powerOf } from '../../strength';
import { passed, tellCounts, uses } from './counts';

const [challenge, sweep] = [1, 2];
/** Quests lead to the halo dungeon, and to any for materials. */
const [haloDungeon, materials] = [2, 2];

/** By kind of dungeon, the function that it belongs to. */
const functions: Readonly<Record<number, number>> = { 0: 2102, 1: 35, 2: 2131 };

/** Whatever keeps the player from it; otherwise what this use takes. */
function check(player: Player, fbid: number, isSweep: boolean, difficulty: number): readonly RewardEntry[] {
  const row = MaterialFbTypeConfig[fbid];
  // Infinity stands for a missing row, be it the dungeon or the difficulty.
  const { power = Infinity } = MaterialFbConfig[fbid]?.[difficulty] ?? {};
  if (!row || power === Infinity) return player.refuse('没有这个副本');
  refuseFighters(player);
  refuseLocked(player, functions[row.type] ?? 0);
  if (levelOf(player.actor) < row.open.lv) player.refuse(`主角达到${row.open.lv}级开启`);
  const done = passed(player)[fbid] ?? 0;
  if (isSweep && difficulty > done) player.refuse('尚未通关，无法扫荡');
  // With difficulty 2 passed, only 3 can be fought: 4 asks for the one before, and 2 is referred
  // to the sweep.
  if (!isSweep && difficulty !== done + 1) player.refuse(difficulty > done ? '需通关前一难度' : '已通关，可直接扫荡');
  if (!isSweep && powerOf(player.actor) < power) player.refuse('战力不足');
  const used = uses(player)[fbid] ?? 0;
  const extra = MaterialFbSweepConfig[vipOf(player.actor)]?.SweepTimes ?? 0;
  if (used >= row.challenges + extra) player.refuse('挑战次数不足');
  const prices = Object.values(MaterialFbconsumeConfig);
  // used is also the position of the next price: after two uses the third row applies, and beyond
  // the table the last one. Entries with a count of 0 are dropped, so a free use returns an empty
  // list.
  return (prices[used] ?? prices.at(-1))?.consume.filter(({ count }) => count) ?? [];
}

const countUse = (day: ReturnType<typeof uses>, fbid: number): void => {
  day[fbid] = (day[fbid] ?? 0) + 1;
};

function fight(player: Player, fbid: number, difficulty: number): void {
  const costs = check(player, fbid, false, difficulty);
  const dungeon = dungeons.find(({ id }) => id === fbid)!;
  const { power, dailyAward } = MaterialFbConfig[fbid]![difficulty]!;
  stake(player, costs);
  // Fetched before the battle, so the use counts on the day it began.
  const day = uses(player);
  enterDungeon(player, {
    type: fbid === FLOOD ? FightType.Syqj : FightType.Material,
    instance: instanceOf(dungeon),
    scene: groundOf(dungeon),
    foes: [{ monsters: foesOf(dungeon, difficulty), power }],
    end(_, isWin) {
      // A defeat counts as a use too.
      countUse(day, fbid);
      if (fbid === haloDungeon) noteDeed(player, GuideIndexDef.GUIDE_330001);
      if (dungeon.type === materials) noteDeed(player, GuideIndexDef.GUIDE_180002);
      // The check admits just the next difficulty, so this cannot lower what was reached.
      if (isWin) passed(player)[fbid] = difficulty;
      tellCounts(player);
      return { rewards: isWin ? [...dailyAward] : [] };
    },
  });
}

/** Dungeons for materials: a battle for each difficulty, and what it brings again each day. */
export const materialDungeons: Feature = {
  requests: {
    cs_material_challenge(player, { type, fbid = 0, fbindex = 0 }) {
      // The check inside comes before the lookups, which rely on existing rows. A type that is
      // neither of the two does nothing.
      if (type === challenge) fight(player, fbid, fbindex);
      if (type !== sweep) return;
      const costs = check(player, fbid, true, fbindex);
      exchange(player, costs, MaterialFbConfig[fbid]![fbindex]!.dailyAward);
      countUse(uses(player), fbid);
      tellCounts(player);
    },
  },

  enter: tellCounts,
  newDay: tellCounts,

  veteran(player) {
    dungeons.forEach(({ id }, at) => {
      // Keeps progress that is already there. 0 leaves a dungeon unpassed, and the pattern repeats
      // after seven.
      passed(player)[id] ??= [6, 4, 0, 7, 2, 3, 5][at % 7]!;
    });
  },

  commands: {
    /** As if a dungeon had been used so often today. */
    used(player, fbid = 1, count = 2) {
      // Replaces the count instead of adding to it; with the default 2, the next use takes the
      // third price.
      uses(player)[fbid] = count;
      tellCounts(player);
    },
  },
};
