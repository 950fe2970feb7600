import { RoleBaseConfig } from '../../sample/tables/levels';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { itemCount, removeItem } from '../goods/bag';
import { pay } from '../goods/trade';
import { isTaken } from './login';
import { checkName } from './names';

const [nameCard, sexCard] = [8051, 8052];
const wrongSex = 4;

function needCard(player: Player, card: number): void {
  if (!itemCount(player, card)) player.refuse('道具不足');
}

const renamed = slice('renamed', () => ({ times: 0 }));

const tellRenamed = (player: Player) => player.push('sc_rename_count', { count: renamed(player).times });

/** Whoever has no card may change his name once for nothing, and pays from then on. */
function payForName(player: Player): void {
  if (itemCount(player, nameCard)) removeItem(player, nameCard, 1);
  else if (renamed(player).times) pay(player, [{ type: 0, ...RoleBaseConfig.changenamecost }]);
}

/** What a role can change about itself, each for a card. */
export const cards: Feature = {
  requests: {
    cs_change_player_name(player, { name = '' }) {
      const result = checkName(name, isTaken(player));
      if (!result) {
        payForName(player);
        player.actor.name = name;
        renamed(player).times++;
        tellRenamed(player);
      }
      player.push('sc_rename_result', { result, name });
    },
    cs_change_player_sex(player, { sex = 0 }) {
      needCard(player, sexCard);
      const result = (sex === 0 || sex === 1) && sex !== player.actor.sex ? 0 : wrongSex;
      if (!result) {
        removeItem(player, sexCard, 1);
        player.actor.sex = sex;
      }
      player.push('sc_resex_result', { result, sex });
    },
  },

  enter: tellRenamed,
};
