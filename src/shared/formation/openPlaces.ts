import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';

const places = [0, 1, 2, 3, 4];

/**
 * By place of the battle line, or of the assistants: 0 when it can be taken, else the function that still locks it.
 * Places open one after another, whichever of the functions opened first.
 */
export function placeLocks(isForAssistants: boolean): number[] {
  const first = isForAssistants ? 6 : 1;
  const functions = places.map((place) => GG.Config.petbaseConfig?.[`position${first + place}`] ?? 0);
  const locks = functions.filter((id) => !Deblocking.Check(id, true));
  return [...places.slice(locks.length).map(() => 0), ...locks];
}
