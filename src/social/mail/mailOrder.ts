import type { MailData } from './MailModel';

type State = Pick<MailData, 'type' | 'receive' | 'times'>;

/** Unread mails come first, then those with gifts that wait; of each kind the newest first. */
export function byUrgency(one: State, other: State): number {
  const waiting = one.type ? one.receive - other.receive : 0;
  return one.type - other.type || waiting || other.times - one.times;
}
