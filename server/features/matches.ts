import type { Sproto } from '../../src/net/schema';
import { rivalWith } from '../battle/rivals';
import type { Player } from '../game/Player';
import type { Actor } from '../game/World';
import { lineOf } from './generals/army';
import { powerOf } from './strength';

type Side = Sproto['kfarena_match_info'];

const [servers, opponents] = [7, 40];
/** No opponent is weaker than a beginner. */
const [step, leastSteps] = [500, 8];

/** The server that a bot pretends to come from. */
export const serverOf = (rival: Actor): number => 1 + (rival.id % servers);

/** A bot with that share of the player's power, or a little more. The ids of each arena's bots begin at `first`. */
export function findOpponent(player: Player, share: number, first: number): Actor {
  const power = (share + 0.1 * Math.random()) * powerOf(player.actor);
  return rivalWith(
    step * Math.max(leastSteps, Math.round(power / step)),
    first + Math.floor(opponents * Math.random()),
  );
}

function sideOf(actor: Actor, serverid: number): Side {
  const { id, name, sex, job } = actor;
  const list = lineOf(actor).map(({ petid: id, star, level, dbid }) => ({ id, star, level, dbid }));
  return { dbid: id, name, power: powerOf(actor), sex, job, serverid, list };
}

export const sidesOf = ({ actor, serverId }: Player, enemy: Actor): { owner: Side; enemy: Side } => ({
  owner: sideOf(actor, serverId),
  enemy: sideOf(enemy, serverOf(enemy)),
});
