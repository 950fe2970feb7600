/*
 * Checks the stored command history: its order, its limit and what it makes of broken data.
 */
import { beforeEach, expect, test } from 'vitest';
import { LocalStorageUtil } from '../../core/host/LocalStorageUtil';
import { GmHistory } from './gmHistory';

beforeEach(() => LocalStorageUtil.setItem(LocalStorageUtil.GM, '[]'));

test('commands come back, the newest first, and are not kept twice or for ever', () => {
  const history = new GmHistory();
  for (const command of ['a', 'b', 'b', '', 'c']) history.add(command);
  // The list is c, b, a by now. The fourth step finds nothing and leaves the position at a, so one
  // step nearer gives b.
  expect([history.step(1), history.step(1), history.step(1), history.step(1), history.step(-1)]).toEqual([
    'c',
    'b',
    'a',
    undefined,
    'b',
  ]);
  for (let index = 0; index < 40; index++) history.add(`${index}`);
  expect([history.list.length, history.list[0]]).toEqual([30, '39']);
});

// Text that cannot be parsed must not throw.
test('what is not a list counts as none', () => {
  LocalStorageUtil.setItem(LocalStorageUtil.GM, '{oops');
  expect(new GmHistory().list).toEqual([]);
});
