/*
 * Starts practice fights against another player's fighter and counts them. A request passes the
 * checks, then opens a dungeon with the rival as the foe; its end callback raises both counts,
 * pushes them and returns the reward. The same push goes out on entering and on a new day.
 */
import { sparring as fight } from '../../sample/dungeons/sparring';
import { TournamentBaseConfig } from '../../sample/tables/sparring';
import { FightType } from '../../src/battle/constants/FightType';
import { enterDungeon } from '../battle/dungeon';
import { refuseFighters } from '../battle/hall';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import { coins } from '../goods/trade';
import { levelOf } from './character';
import { refuseLocked } from './functions';

/**
 * The daily count sets the limit, while the other slice keeps the total over all days.
 */
const today = dailySlice('sparring', () => ({ times: 0 }), nothingOwed);
const ever = slice('sparringEver', () => ({ times: 0 }));

const tell = (player: Player) =>
  player.push('sc_fuben_trial_info', { times: today(player).times, totalTimes: ever(player).times });

/** Practice against another player, who notices nothing of it. */
export const sparring: Feature = {
  requests: {
    cs_fuben_trial_challenge(player, { actid = 0 }) {
      refuseLocked(player, fight.function);
      refuseFighters(player);
      const rival = player.server.world.findActor(actid) ?? player.refuse('玩家不存在');
      if (rival === player.actor) player.refuse('不能与自己切磋');
      const own = today(player);
      if (own.times >= TournamentBaseConfig.frequency) player.refuse('今日切磋次数已用完');
      enterDungeon(player, {
        type: FightType.Decisive,
        instance: fight.instance,
        scene: fight.ground,
        foes: [rival],
        // Lost fights count too, but give no reward. A win against a rival of level 40 brings
        // 4,000 coins.
        end(_, isWin) {
          own.times++;
          ever(player).times++;
          tell(player);
          return { rewards: isWin ? [coins(100 * levelOf(rival))] : [] };
        },
      });
    },
  },

  enter: tell,
  newDay: tell,
};
