import { Deblocking } from '../core/deblocking/Deblocking';
import { GG } from '../core/registry/GG';

const places = [0, 1, 2, 3, 4];

/** How many places of the battle line, or of the assistants, can be taken. They open one after another. */
export function openPlaces(isForAssistants: boolean): number {
  const first = isForAssistants ? 6 : 1;
  const functions = places.map((place) => GG.Config.petbaseConfig?.[`position${first + place}`]);
  return functions.filter((id) => id !== undefined && Deblocking.Check(id, true)).length;
}
