import type { GameServer } from '../../game/GameServer';
import { sumUp } from '../../goods/trade';
import { collect } from '../mail/rest';
import type { Run } from './calendar';
import { stateOf } from './own';
import { award } from './prizes';

/** What players could still have taken in an activity's last second comes by itself. */
export function payRest(server: GameServer, run: Run): void {
  // Rewards are numbered like the rows, and 0 is a gift beside them.
  const numbers = Array.from({ length: (run.sample.rows ?? []).flat().length + 1 }, (_, index1) => index1);
  const claims = { cs_get_activity_reward: numbers.map((index1) => ({ id: run.id, index1 })) };
  for (const actor of server.world.saved.actors) {
    if (actor.createdAt >= run.endTime || !stateOf(actor, run)) continue;
    award(server, actor.id, run.id, sumUp(collect({ server, actor }, run.endTime - 1, claims)));
  }
}
