import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { RequestBody, RequestName } from '../../game/feature';
import { absent, Refusal } from '../../game/Player';
import type { Owner } from '../../game/terms';
import { lastSecondOf } from '../../game/times';
import { sendMail } from './box';

/** Requests that take what somebody has reached. Each is sent until it is refused. */
export type Claims = { readonly [Name in RequestName]?: readonly RequestBody<Name>[] };

/** A reward that could be taken without an end would be a fault. */
const mostTimes = 100;

/** Takes what somebody could have had for nothing at an earlier second, for a mail or the like. */
export function collect({ server, actor }: Owner, time: number, claims: Claims): RewardEntry[] {
  const gathered: RewardEntry[] = [];
  const player = Object.assign(absent(server.at(time), actor), { gathered });
  const take = (name: RequestName, body: object): boolean => {
    const before = gathered.length;
    try {
      player.server.run(player, name, body);
    } catch (error) {
      if (!(error instanceof Refusal)) server.options.report(error);
      return false;
    }
    return gathered.length > before;
  };
  for (const [name, bodies] of Object.entries(claims)) {
    for (const body of bodies)
      for (let times = 0; times < mostTimes && take(name as RequestName, body ?? {}); ) times++;
  }
  return gathered;
}

/** The same for each day since one of the server's, up to yesterday: cards are paid also for days without a visit. */
export function collectDays(owner: Owner, first: number, claims: Claims): RewardEntry[] {
  const { server } = owner;
  const days = Array.from({ length: Math.max(0, server.openDay - first) }, (_, at) => first + at);
  return days.flatMap((day) => collect(owner, lastSecondOf(server, day), claims));
}

/** Sends what somebody has reached in time and not taken, if there is anything. `what` names it to him. */
export function sendRest(
  { server, actor }: Owner,
  what: string,
  reached: readonly { reward?: readonly RewardEntry[] | undefined }[],
  title = `${what}补发`,
): void {
  const rewards = reached.flatMap(({ reward = [] }) => reward);
  if (rewards.length) sendMail(server, actor, { title, text: `您有${what}尚未领取，现补发给您，请查收。`, rewards });
}

/**
 * For terms that are over: what these requests would still have given in their last second comes by mail. Without a day
 * it is what they would give now.
 */
export const untaken =
  (what: string, claims: Claims) =>
  (owner: Owner, _last?: unknown, day?: number): void => {
    const { server } = owner;
    const time = day === undefined ? server.time : lastSecondOf(server, day);
    sendRest(owner, what, [{ reward: collect(owner, time, claims) }]);
  };

/** Bodies of requests for the rows of a table: `eachOf(Boxes, (id) => ({ id }))`. */
export const eachOf = <Body>(table: object, body: (id: number) => Body): Body[] =>
  Object.keys(table).map((id) => body(Number(id)));
