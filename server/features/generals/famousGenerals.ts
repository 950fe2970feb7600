/*
 * Raises the records of famous generals with points that each record collects for itself. A record
 * has a level lv and points num; raise spends points for one level, then sends the new fame and
 * the player's strength. At login the client gets the records of all kinds that have one.
 */
import * as tables from '../../../sample/tables/famousGenerals';
import { petBiographyConfig } from '../../../sample/tables/generals';
import { costOf, isFull } from '../../../src/general_gear/record/recordRules';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { tellStrength } from '../strength';
import { fameOf, famousRecords, hasRecord, recordOf, setRecord, stateOf } from './ownRecords';

function raise(player: Player, id: number): void {
  if (!hasRecord(id)) player.refuse('该武将没有名将录');
  const record = recordOf(player, id);
  const state = stateOf(id, record);
  if (isFull(tables, state)) player.refuse('名将录已满级');
  // A state without a known cost counts as infinitely dear, so the next line refuses it.
  const cost = costOf(tables, state) ?? Number.POSITIVE_INFINITY;
  if (record.num < cost) player.refuse('名将值不足');
  // Points beyond the cost are kept: 35 points at a cost of 20 leave 15.
  setRecord(player, id, { lv: record.lv + 1, num: record.num - cost });
  // Fame is read after setRecord, so that it includes the new level.
  player.push('sc_mingjianglu_info', { prestige: fameOf(player.actor), infos: [] });
  tellStrength(player);
}

/** The record of famous generals, which cards of them activate and raise. */
export const famousGenerals: Feature = {
  requests: { cs_mingjianglu_up_lv: (player, { id = 0 }) => raise(player, id) },

  enter(player) {
    const infos = Object.keys(petBiographyConfig)
      .map(Number)
      .filter(hasRecord)
      .map((id) => ({ id, ...recordOf(player, id) }));
    player.push('sc_mingjianglu_info', { prestige: fameOf(player.actor), infos });
  },

  /** Some stand at the end, some can rise, some wait for a card. */
  veteran(player) {
    // Both lists have six entries and repeat together: the fourth kind gets level -1 with 10
    // points, the seventh starts again with level 10 and 35.
    const levels = [10, 4, 0, -1, 7, -1];
    const values = [35, 60, 0, 10, 20, 0];
    Object.keys(petBiographyConfig)
      .map(Number)
      .filter(hasRecord)
      .forEach((id, at) => {
        famousRecords(player)[id] = { lv: levels[at % levels.length]!, num: values[at % values.length]! };
      });
  },
};
