import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Player } from '../../game/Player';
import { sendMail } from './box';

/** What somebody has reached in an event that is over, and not taken. */
export function sendRest(
  { server, actor }: Player,
  reached: readonly { reward?: readonly RewardEntry[] | undefined }[],
): void {
  const rewards = reached.flatMap(({ reward = [] }) => reward);
  const text = '活动已结束，您有已达成的奖励尚未领取，现补发给您，请查收。';
  if (rewards.length) sendMail(server, actor, { title: '活动奖励补发', text, rewards });
}
