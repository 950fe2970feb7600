import type { RewardEntry } from '../../../src/core/helpers/Util';
import { isMoney } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { sumUp } from '../../goods/trade';

export interface Letter {
  /** Both are markup: names in them go through `escapeMarkup`. */
  title: string;
  text: string;
  rewards?: readonly RewardEntry[];
}

export interface Mail extends Required<Letter> {
  handle: number;
  /** Server seconds. */
  sentAt: number;
  isRead: boolean;
  /** Also when there was nothing to take. */
  isTaken: boolean;
}

/** The newest first. */
export const mailbox = slice('mail', () => ({ lastHandle: 0, mails: [] as Mail[] }));

export const headerOf = ({ handle, title, sentAt: times, isRead, isTaken, rewards }: Mail) => ({
  handle,
  title,
  times,
  type: Number(isRead),
  receive: Number(isTaken),
  isMoney: rewards.every(({ type, id }) => isMoney(type, id)),
});

/** Also reaches somebody who is away: he finds it when he comes back. */
export function sendMail(server: GameServer, actor: Actor, { title, text, rewards = [] }: Letter): void {
  // Bots need no mail.
  if (!actor.account) return;
  const own = mailbox({ actor });
  const goods = sumUp(rewards);
  const state = { isRead: false, isTaken: !goods.length };
  const mail: Mail = { handle: ++own.lastHandle, title, text, rewards: goods, sentAt: server.time, ...state };
  own.mails.unshift(mail);
  const player = server.playerOf(actor);
  player?.push('sc_mail_add_info', { mailData: headerOf(mail) });
}
