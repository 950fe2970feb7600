/*
 * Joins the requests for equipment and treasures into one feature, sends a player who enters what
 * the places wear, and fills them for a veteran. The veteran's worn pieces are written straight
 * into the slots, past the checks of wearing.
 */
import { generalsGear } from '../../../sample/items/gear';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { nextHandle, putBack } from '../../goods/bag';
import { equipment } from './equipment';
import { pieceRecord, placeGear, treasureRecord } from './own';
import { giveTreasures, tellLuck, treasures } from './treasures';

function tellPlaces(player: Player): void {
  // The index in the list is the number of the place, and empty slots go out with id 0.
  const list = placeGear(player).map((place, id) => ({
    id,
    equip: place.equipment.map(pieceRecord),
    treasure: place.treasures.map(treasureRecord),
  }));
  player.push('sc_station_init', { list });
}

/** What the places of the formation wear, for whoever stands there. */
export const placesGear: Feature = {
  requests: { ...equipment, ...treasures },

  enter(player) {
    tellPlaces(player);
    tellLuck(player);
  },

  /** The best stands in front: whole suits first, then what was left of them. */
  veteran(player) {
    // Counts from 0, one below the quality. Place 2 gets 3 in slots 0, 1 and 3 but 2 in slot 2;
    // from place 5 on it stays 0.
    const tierOf = (place: number, slot: number) => Math.max(0, 5 - place - (slot === place ? 1 : 0));
    placeGear(player)
      .slice(0, 7)
      .forEach(({ equipment: pieces }, place) => {
        for (const slot of pieces.keys()) {
          // Places 5 and 6 get only their first two slots.
          if (place > 4 && slot > 1) continue;
          const { id, quality } = generalsGear[4 * tierOf(place, slot) + slot]!;
          // Strengthening falls from 24 on place 0, slot 0 to 7 on place 6, slot 1.
          const levels = { strengthen: 24 - 3 * place + (slot % 3), refine: 9 - place, refinexp: 20 + 10 * slot };
          const best = quality > 4 ? { star: slot, starexp: 20 * slot, shengjie: slot % 3 } : {};
          const camp = quality > 3 ? { zhenying: 1 + ((place + slot) % 4) } : {};
          const gilded = quality > 5 ? { goldenInfo: { level: 3, process: 4 } } : {};
          const attrs = { ...levels, ...best, ...camp, ...gilded };
          pieces[slot] = { handle: nextHandle(player), id, count: 1, attrs };
        }
      });
    // Pieces of the bag that were worn before.
    generalsGear.slice(8, 14).forEach(({ id }, at) => {
      const attrs = { strengthen: 5 + 2 * at, refine: 1 + (at % 3), refinexp: 10 * at };
      putBack(player, { handle: nextHandle(player), id, count: 1, attrs });
    });
    giveTreasures(player);
  },
};
