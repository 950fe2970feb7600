import { FuncNoticeConfig } from '../../sample/tables/functions';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { isOpen } from './functions';

/** Announcements of functions whose reward was taken. */
const taken = slice('notices', (): number[] => []);

const tell = (player: Player) => player.push('sc_gongnengyugao_reward', { rewards: taken(player) });

export const notices: Feature = {
  requests: {
    cs_get_gongnengyugao_reward(player, { index = 0 }) {
      const notice = FuncNoticeConfig[index];
      const own = taken(player);
      if (!notice || own.includes(index) || !isOpen(player, notice.id)) return { index: 0 };
      give(player, notice.reward);
      own.push(index);
      player.afterReply(() => tell(player));
      return { index };
    },
  },

  enter: tell,
};
