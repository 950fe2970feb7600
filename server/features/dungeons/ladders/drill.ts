/*
 * Runs a ladder of levels that stay open after they are cleared, and pays for victories, sweeps
 * and star rewards. Lasting progress sits in the slice `drill`, and what is used up in a day in
 * `drillToday`. A challenge only checks and starts the battle; progress moves in its `end`
 * callback, and only on a victory. A sweep pays at once and then reports the new state with
 * `tellDrill`.
 */
import { foesOf, groundOf, drill as ladder, specialOf } from '../../../../sample/dungeons/ladders';
import { TreasureMapConfig } from '../../../../sample/tables/ladders';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { coins, give } from '../../../goods/trade';
import { refuseLocked } from '../../functions';
import { claim } from './claim';
import { drill, drillToday } from './progress';

/** For whoever fights again where he has had everything today. */
const practice = [coins(500)];

const rewardsTaken = (player: Player) => drill(player).claimed.map((no) => ({ no, reward: 1 }));

export function tellDrill(player: Player): void {
  const { top } = drill(player);
  const { sweeps, done } = drillToday(player);
  const data = Array.from({ length: top }, (_, at) => ({
    fubenNo: at + 1,
    todayNum: Number(done.includes(at + 1)),
    star: 1,
  }));
  player.push('sc_fuben_treasuremap_info', { data, sweepcnt: sweeps, starReward: rewardsTaken(player) });
}

/** Once for the first victory, and once a day. */
function spoilsOf(player: Player, level: number): RewardEntry[] {
  const { firstAward = [], everydayaward = [] } = TreasureMapConfig[level]!;
  const { done } = drillToday(player);
  // With top 0 and nothing done, level 1 gives both lists. Fought again the same day it gives
  // neither, so the practice coins take their place.
  const rewards = [...(level > drill(player).top ? firstAward : []), ...(done.includes(level) ? [] : everydayaward)];
  return rewards.length ? rewards : practice;
}

export function challengeDrill(player: Player, level: number): void {
  refuseLocked(player, ladder.function);
  refuseFighters(player);
  const own = drill(player);
  const row = TreasureMapConfig[level] ?? player.refuse('没有这一关');
  // With top 3, levels 1 to 4 may be fought and 5 is refused, so no level is skipped.
  if (level > own.top + 1) player.refuse('需通关前一关');
  enterDungeon(player, {
    type: FightType.TreasureMap,
    instance: row.fbId,
    scene: groundOf(ladder, level),
    foes: [{ monsters: foesOf(ladder, level), power: row.zhanli }],
    special: specialOf(ladder, level),
    end(_, isWin) {
      // The spoils must be worked out before `top` and `done` change, or a first victory would
      // look like a repeat and bring only practice coins.
      const rewards = isWin ? spoilsOf(player, level) : [];
      if (isWin) {
        // Winning an old level again must not lower the top.
        own.top = Math.max(own.top, level);
        const { done } = drillToday(player);
        if (!done.includes(level)) done.push(level);
      }
      tellDrill(player);
      return { rewards };
    },
  });
}

/** What the last level that was cleared gives each day, without a battle. */
export function sweepDrill(player: Player): { ret: boolean; rewards: RewardEntry[] } {
  const today = drillToday(player);
  // With top 0 no row is found, so the list is empty and the sweep is refused below.
  const rewards = [...(TreasureMapConfig[drill(player).top]?.everydayaward ?? [])];
  if (!rewards.length) player.refuse('尚未通关，无法扫荡');
  if (today.sweeps < 1) player.refuse('扫荡次数不足');
  give(player, rewards);
  today.sweeps--;
  tellDrill(player);
  player.push('sc_material_challenge_data', { data: rewards });
  return { ret: true, rewards };
}

/** The sand table, on which old battles are fought again. */
export const drillLevels: Feature = {
  requests: {
    cs_fuben_star_reward(player, { mapNo = 0 }) {
      claim(player, drill(player), mapNo, TreasureMapConfig[mapNo]?.specialaward);
      player.push('sc_fuben_treasuremap_star_reward', { starReward: rewardsTaken(player) });
    },
  },

  enter: tellDrill,
  newDay: tellDrill,

  veteran(player) {
    Object.assign(drill(player), { top: 12, claimed: [5] });
  },
};
