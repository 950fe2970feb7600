import type { Player } from '../game/Player';
import { showLookOnMaps } from './activityMaps';
import { showLookInCity } from './city';

/** To be called whenever the player looks different, so that others see it. */
export function showLook(player: Player): void {
  showLookInCity(player);
  showLookOnMaps(player);
}
