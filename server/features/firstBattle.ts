import { GuideFightConfig } from '../../sample/tables/fighting';
import { holdRewards } from '../battle/hall';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

const entries = slice('entries', () => ({ isNew: true }));

const isDue = (player: Player) => player.server.options.firstBattle && entries(player).isNew;

/** The client has to know before it shows anything else. */
export const firstBattleNotice: Feature = {
  enter(player) {
    if (isDue(player)) player.push('first_register');
  },
};

/** A new player fights once against his own client, and takes his reward like that of any other battle. */
export const firstBattle: Feature = {
  enter(player) {
    if (isDue(player)) holdRewards(player, GuideFightConfig.reward);
    entries(player).isNew = false;
  },
};
