import { GuideBaseConfig, VipGuideConfig } from '../../sample/tables/guides';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';

const first = slice('newcomer', () => ({ isWelcomed: false, guides: [] as number[] }));

const { givegold, givebyuan, givesilver, giveweapon } = GuideBaseConfig;

const tellGuides = (player: Player) => player.push('sc_common_guide_info', { guidelist: first(player).guides });

/** What a player sees once: the welcome with its gifts, and the guides that he went through. */
export const newcomers: Feature = {
  requests: {
    cs_welcome_confirm(player) {
      const own = first(player);
      if (own.isWelcomed) return;
      give(player, [givegold, givebyuan, givesilver, giveweapon]);
      own.isWelcomed = true;
    },
    sc_common_guide_finish(player, { guideid = 0 }) {
      const { guides } = first(player);
      if (!guides.includes(guideid)) guides.push(guideid);
      tellGuides(player);
    },
  },

  enter(player) {
    if (player.server.options.firstBattle && !first(player).isWelcomed) player.push('sc_welcome');
    tellGuides(player);
  },

  veteran(player) {
    first(player).guides = Object.keys(VipGuideConfig).map(Number);
  },
};
