/*
 * Lets a player fight a VIP boss in a dungeon, and notes the win when the battle ends. A challenge
 * passes all checks, then stakes the price, then enters. Wins lie in a daily slice, so the bosses
 * are open again on a new day, when the whole list is sent once more.
 */
import { vipBosses as bosses, vipFunction } from '../../../sample/dungeons/bosses';
import { bossAs } from '../../../sample/generals/list';
import { FightType } from '../../../src/battle/constants/FightType';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import { stake } from '../../battle/spoils';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { levelOf, vipOf } from '../character';
import { refuseLocked } from '../functions';

/** Wins of today, by boss. */
const wins = dailySlice('vipBosses', (): Record<number, number> => ({}), nothingOwed);

const countOf = (player: Player, id: number) => ({ id, count: wins(player)[id] ?? 0 });

function tellAll(player: Player): void {
  player.push('sc_vipboss_base_list', { bossInfos: bosses.map(({ id }) => countOf(player, id)) });
}

/** Bosses for VIP players: each can be beaten once a day. */
export const vipBosses: Feature = {
  requests: {
    cs_vipboss_list: tellAll,

    cs_vipboss_challenge(player, { id = 0 }) {
      const boss = bosses.find((one) => one.id === id);
      if (!boss) return player.refuse('没有这个首领');
      refuseFighters(player);
      refuseLocked(player, vipFunction);
      const { level, vip, price, general, power, instance, ground, spoils } = boss;
      if (levelOf(player.actor) < level || vipOf(player.actor) < vip) player.refuse(`${level}级VIP${vip}可挑战`);
      // Only a win is noted, so whoever loses may try again on the same day.
      if (wins(player)[id]) player.refuse('每日0点刷新');
      // Has to stay behind the checks, so that a refused player stakes nothing.
      stake(player, [price]);
      enterDungeon(player, {
        type: FightType.VipBoss,
        instance,
        scene: ground,
        foes: [{ monsters: [bossAs(general)], power, level }],
        end(_, isWin) {
          // Noted before the push, which reads the count: a first win is told as 1, a defeat as 0
          // and without rewards.
          if (isWin) wins(player)[id] = 1;
          player.push('sc_vipboss_update_one', { bossInfo: countOf(player, id) });
          return { rewards: isWin ? spoils : [] };
        },
      });
    },
  },

  enter: tellAll,
  newDay: tellAll,
};
