/*
 * Changes who fights and who assists. Both requests build the complete new list first, let
 * checkFormation judge it together with the other list, and store it only then, so a refusal
 * leaves the army as it was. Afterwards the player's strength is told anew.
 */
import { FuncOpenConfig } from '../../../sample/tables/functions';
import { petbaseConfig } from '../../../sample/tables/generals';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { levelOf } from '../character';
import { tellStrength } from '../strength';
import { army, findGeneral } from './army';

const places = [0, 1, 2, 3, 4];

/** Places open one after another: so many are open by now. */
function countOpen(player: Player, first: number): number {
  // The line asks for first = 1 and reads position1 to position5; the assistants ask for 6 and
  // read position6 to position10. A place without a row needs no level and counts as open.
  const functions = places.map((place) => FuncOpenConfig[petbaseConfig[`position${first + place}`] ?? 0]);
  return functions.filter((row) => (row?.conditionnum ?? 0) <= levelOf(player.actor)).length;
}

/** Whoever stands in the formation is owned, the only one of his kind there, and on an open place. */
export function checkFormation(player: Player, line: readonly number[], assistants: readonly number[]): void {
  const ids = [...line, ...assistants].filter(Boolean);
  // Ids of 0 are gone by now, as findGeneral would refuse them. One general named twice also
  // yields the same kind twice and is refused below.
  const kinds = ids.map((id) => findGeneral(player, id).petid);
  if (new Set(kinds).size < kinds.length) player.refuse('不能上阵相同武将！');
  // The count serves as a border, which requires that levels rise from place to place. With 3 open
  // places, only the fourth and fifth must be empty.
  const isClosed = (list: readonly number[], first: number) => list.slice(countOpen(player, first)).some(Boolean);
  if (isClosed(line, 1) || isClosed(assistants, 6)) player.refuse('未开启');
}

/** Who takes the field, and who assists. */
export const formation: Feature = {
  requests: {
    cs_pet_outbound(player, { first = 0, second = 0, third = 0, then4 = 0, then5 = 0 }) {
      const own = army(player);
      const line = [first, second, third, then4, then5];
      checkFormation(player, line, own.assistants);
      own.line = line;
      player.push('sc_pet_outbound_info', { outbound: line });
      tellStrength(player);
    },
    cs_pet_fate_outbound(player, { id = 0, pos = 0 }) {
      const own = army(player);
      // The client counts places from 1, so pos 1 is index 0 and a missing pos is refused.
      if (!places.includes(pos - 1)) player.refuse('未开启');
      // An id of 0 empties the place. An assistant who should move must first leave his old place,
      // or he would be there twice.
      const assistants = own.assistants.map((other, place) => (place === pos - 1 ? id : other));
      checkFormation(player, own.line, assistants);
      own.assistants = assistants;
      tellStrength(player);
      return { ret: true };
    },
  },
};
