import { GuideFightConfig } from '../../sample/tables/fighting';
import { holdRewards } from '../battle/spoils';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

const entries = slice('entries', () => ({ isNew: true }));

const isDue = (player: Player) => player.server.options.firstBattle && entries(player).isNew;

/** A feature of its own, since clients need this push before all others. */
export const firstBattleNotice: Feature = {
  enter(player) {
    if (isDue(player)) player.push('first_register');
  },
};

/** The first battle runs on the player's client alone. Its reward waits like that of any other battle. */
export const firstBattle: Feature = {
  enter(player) {
    if (isDue(player)) holdRewards(player, GuideFightConfig.reward);
    entries(player).isNew = false;
  },
};
