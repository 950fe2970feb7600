import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { itemCount, removeItem } from '../goods/bag';
import { isTaken } from './login';
import { checkName } from './names';

const [nameCard, sexCard] = [8051, 8052];
const wrongSex = 4;

function needCard(player: Player, card: number): void {
  if (!itemCount(player, card)) player.refuse('道具不足');
}

/** What a role can change about itself, each for a card. */
export const cards: Feature = {
  requests: {
    cs_change_player_name(player, { name = '' }) {
      needCard(player, nameCard);
      const result = checkName(name, isTaken(player));
      if (!result) {
        removeItem(player, nameCard, 1);
        player.actor.name = name;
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
};
