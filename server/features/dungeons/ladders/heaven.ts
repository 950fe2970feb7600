/*
 * Leads the player up a ladder one floor at a time, and lets him turn a wheel of prizes once for
 * each floor passed. All state is in the slice `heaven`: the top floor, the rewards claimed, and
 * the draws. A battle is started for the floor above the top, and its `end` callback moves the top
 * up, which in turn allows one more draw.
 */
import { foesOf, groundOf, heaven as ladder, lastFloor, specialOf } from '../../../../sample/dungeons/ladders';
import { HeavenFbConfig, HeavenfbRewardConfig } from '../../../../sample/tables/ladders';
import { FightType } from '../../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { anyOf } from '../../../goods/luck';
import { give } from '../../../goods/trade';
import { refuseLocked } from '../../functions';
import { claim } from './claim';
import { heaven } from './progress';

const sectors = 10;

export function tellHeaven(player: Player): void {
  const { top: layer, claimed: rewardNo, draws: totalDrawCount, drawn: drawItemIndex } = heaven(player);
  player.push('sc_fuben_heavenFb_info', { layer, totalDrawCount, drawItemIndex, rewardNo });
}

export function challengeHeaven(player: Player): void {
  refuseLocked(player, ladder.function);
  refuseFighters(player);
  const own = heaven(player);
  const floor = own.top + 1;
  if (floor > lastFloor) player.refuse('已通关全部关卡');
  const { firstAward, zhanli: power } = HeavenFbConfig[floor]!;
  enterDungeon(player, {
    type: FightType.HeavenFb,
    instance: ladder.instance + floor,
    scene: groundOf(ladder, floor),
    foes: [{ monsters: foesOf(ladder, floor), power }],
    special: specialOf(ladder, floor),
    end(_, isWin) {
      if (isWin) own.top = floor;
      tellHeaven(player);
      return { rewards: isWin ? [...firstAward] : [] };
    },
  });
}

/** One of the sectors that are left on the wheel. With the tenth draw the next wheel comes. */
export function drawPrize(player: Player): { ret: boolean; index: number; rewards: RewardEntry[] } {
  const own = heaven(player);
  // Draws 0 to 9 use wheel 1 and 10 to 19 use wheel 2; 13 draws give floor(1.3) + 1 = 2.
  const wheel = HeavenfbRewardConfig[Math.floor(own.draws / sectors) + 1];
  if (!wheel) return player.refuse('没有奖励了');
  // With 10 floors passed and 10 draws made, nothing is left until the next floor falls.
  if (own.draws >= own.top) player.refuse('次数不足');
  // Sectors count from 1, as the client gets them, hence the `index - 1` on reading the prize.
  const left = wheel.text.map((_, at) => at + 1).filter((sector) => !own.drawn.includes(sector));
  const index = anyOf(left);
  const rewards = [wheel.text[index - 1]!];
  give(player, rewards);
  own.draws++;
  // This relies on the count raised just above: the tenth draw makes 10 % 10 = 0 and empties the
  // list for the next wheel.
  own.drawn = own.draws % sectors ? [...own.drawn, index] : [];
  tellHeaven(player);
  return { ret: true, index, rewards };
}

/** Passes with the generals who hold them. */
export const heavenFloors: Feature = {
  requests: {
    cs_fuben_heaven_reward(player, { fubenNo = 0 }) {
      const own = heaven(player);
      claim(player, own, fubenNo, HeavenFbConfig[fubenNo]?.extrareward);
      player.push('sc_fuben_heavenFb_reward', { rewardNo: own.claimed });
    },
  },

  enter: tellHeaven,

  veteran(player) {
    // The values must fit together: 13 draws mean three sectors gone from the second wheel.
    Object.assign(heaven(player), { top: 18, claimed: [5], draws: 13, drawn: [2, 5, 9] });
  },
};
