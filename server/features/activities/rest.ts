import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { Player, Refusal } from '../../game/Player';
import type { Actor } from '../../game/World';
import { sumUp } from '../../goods/trade';
import type { Run } from './calendar';
import { OwnActivity, stateOf } from './own';
import { award } from './prizes';

/** Collects what could be taken. */
class Rest extends OwnActivity {
  readonly rewards: RewardEntry[] = [];

  override exchange(_costs: readonly RewardEntry[], rewards: readonly RewardEntry[], times = 1): void {
    this.rewards.push(...sumUp(rewards, times));
  }

  claim(index1: number): void {
    try {
      this.run.kind.reward?.(this, { index1 });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
}

const nobody = { send() {}, close() {} };

const playerOf = (server: GameServer, actor: Actor): Player =>
  server.playerOf(actor) ?? Object.assign(new Player(server, nobody), { actor, serverId: actor.serverId });

/** What players have reached and not taken by the end comes by itself. */
export function payRest(server: GameServer, run: Run): void {
  for (const actor of server.world.saved.actors) {
    if (actor.createdAt >= run.endTime || !stateOf(actor, run)) continue;
    const rest = new Rest(playerOf(server, actor), run);
    if (!rest.isUnlocked) continue;
    for (const at of rest.rows.keys()) rest.claim(at + 1);
    award(server, actor.id, run.id, sumUp(rest.rewards));
  }
}
