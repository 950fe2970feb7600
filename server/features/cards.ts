/*
 * Changes the name or the sex of a role: the wish is checked, paid for, stored in the actor and
 * then shown. Both answers carry a result, where 0 means done and another number says why not,
 * while a missing card for the sex is refused outright. How often a player was renamed is stored,
 * as the price depends on it.
 */
import { RoleBaseConfig } from '../../sample/tables/levels';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { itemCount, removeItem } from '../goods/bag';
import { pay } from '../goods/trade';
import { isTaken } from './login';
import { checkName } from './names';
import { showLook } from './showLook';

const [nameCard, sexCard] = [8051, 8052];
const wrongSex = 4;

function needCard(player: Player, card: number): void {
  if (!itemCount(player, card)) player.refuse('道具不足');
}

const renamed = slice('renamed', () => ({ times: 0 }));

const tellRenamed = (player: Player) => player.push('sc_rename_count', { count: renamed(player).times });

/** The first new name is free. From then on each takes a card, or ingots of those who have none. */
function payForName(player: Player): void {
  if (!renamed(player).times) return;
  if (itemCount(player, nameCard)) removeItem(player, nameCard, 1);
  else pay(player, [{ type: 0, ...RoleBaseConfig.changenamecost }]);
}

/** What a role can change about itself. */
export const cards: Feature = {
  requests: {
    cs_change_player_name(player, { name = '' }) {
      const result = checkName(name, isTaken(player));
      if (!result) {
        // Has to run before times is raised: at 0 it takes nothing, from 1 on a card or ingots.
        payForName(player);
        player.actor.name = name;
        renamed(player).times++;
        tellRenamed(player);
        showLook(player);
      }
      player.push('sc_rename_result', { result, name });
    },
    cs_change_player_sex(player, { sex = 0 }) {
      // Whoever has no card hears of that first, even if his choice is wrong. The card is used up
      // only when the change succeeds.
      needCard(player, sexCard);
      // Only 0 and 1 are accepted, and only the one that the role does not have: a role of sex 1
      // that asks for 1 gets result 4.
      const result = (sex === 0 || sex === 1) && sex !== player.actor.sex ? 0 : wrongSex;
      if (!result) {
        removeItem(player, sexCard, 1);
        player.actor.sex = sex;
        showLook(player);
      }
      player.push('sc_resex_result', { result, sex });
    },
  },

  enter: tellRenamed,
};
