import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Player } from '../../game/Player';
import { sendMail } from './box';

/** Sends what somebody has reached in time and not taken, if there is anything. `what` names it to him. */
export function sendRest(
  { server, actor }: Pick<Player, 'actor' | 'server'>,
  what: string,
  reached: readonly { reward?: readonly RewardEntry[] | undefined }[],
  title = `${what}补发`,
): void {
  const rewards = reached.flatMap(({ reward = [] }) => reward);
  if (rewards.length) sendMail(server, actor, { title, text: `您有${what}尚未领取，现补发给您，请查收。`, rewards });
}
