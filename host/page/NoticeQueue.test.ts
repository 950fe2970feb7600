/*
 * Puts a recorder in the place of the screen, so that notices and callbacks end up in one list, in
 * the order in which they happen.
 */
import { expect, it } from 'vitest';
import { NoticeQueue } from './NoticeQueue';

it('shows notices one by one, an equal one once, and lets a reload wait until all were read', () => {
  const seen: string[] = [];
  const queue = new NoticeQueue((text) => seen.push(text));
  queue.whenRead(() => seen.push('at once'));
  // Even an empty text waits until it is confirmed.
  queue.add('');
  queue.add('full');
  queue.add('full');
  queue.whenRead(() => seen.push('reload'));
  expect(seen).toEqual(['at once', '']);
  queue.confirm();
  expect(seen).toEqual(['at once', '', 'full']);
  queue.confirm();
  expect(seen).toEqual(['at once', '', 'full', 'reload']);
});
