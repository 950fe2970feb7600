import { FuncNoticeConfig, FuncOpenConfig } from '../../sample/tables/functions';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { levelOf } from './character';
import { guildOf } from './guild';

/** Announcements of functions whose reward was taken. */
const taken = slice('notices', (): number[] => []);

const tell = (player: Player) => player.push('sc_gongnengyugao_reward', { rewards: taken(player) });

/** By the kind of the function's condition. */
const values: Record<number, (player: Player) => number> = {
  2: ({ actor }) => levelOf(actor),
  4: ({ server }) => server.openDay,
  6: (player) => guildOf(player).id,
};

function isOpen(player: Player, id: number): boolean {
  const { conditionkind = 0, conditionnum = 0 } = FuncOpenConfig[id] ?? {};
  return (values[conditionkind]?.(player) ?? 0) >= Math.max(1, Number(conditionnum));
}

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
