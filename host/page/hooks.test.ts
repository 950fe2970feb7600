/*
 * Plays the client: calls the hooks that setAnswer puts on the global object and compares what
 * comes back. One test takes hooks that answer through a callback after the call, the other a hook
 * that returns its answer. Both withdraw their hooks at the end, because the chosen answers are
 * shared by the whole module.
 */
import { expect, it } from 'vitest';
import { type HookAnswer, setAnswer } from './hooks';

const page = globalThis as unknown as Record<string, (...args: unknown[]) => unknown>;

it.each<[string, unknown[], Record<HookAnswer, unknown>]>([
  ['__INVITATION_FRIEND__', ['?'], { yes: [true], no: [false], never: undefined }],
  ['__SHARE_ACHIEN__', [{ title: '' }, '?'], { yes: [true], no: [false], never: undefined }],
  ['__CHECK_REAL_NAME_AUTH__', ['?'], { yes: [true, 20], no: [false, undefined], never: undefined }],
  [
    '__CheckMessageLct__',
    ['你好', '?'],
    { yes: [true, '你好', 'succ'], no: [false, '你好', '内容不合规'], never: undefined },
  ],
  ['__subscribeFunc__', ['?', '?'], { yes: ['first'], no: ['second'], never: undefined }],
])('%s answers later: yes, no or never', async (name, args, expected) => {
  for (const answer of ['yes', 'no', 'never'] as const) {
    setAnswer(name as '__SHARE__', answer);
    let heard: unknown;
    // With two callbacks the answer lies in which one is called, so its word is noted instead of
    // its arguments.
    const isPair = args.filter((arg) => arg === '?').length === 2;
    const callbacks = ['first', 'second'].map((word) => (...got: unknown[]) => {
      heard = isPair ? [word] : got;
    });
    // Each question mark in the table becomes the next callback.
    page[name](...args.map((arg) => (arg === '?' ? callbacks.shift() : arg)));
    expect(heard).toBeUndefined();
    // The hook's timer was set before this one, so it has run by the time the test goes on.
    await new Promise((resolve) => setTimeout(resolve, 1));
    expect(heard).toEqual(expected[answer]);
  }
  setAnswer(name as '__SHARE__', undefined);
  expect(page[name]).toBeUndefined();
});

it('answers questions within the call', () => {
  setAnswer('__GET_SDK_USER_ID__', 'yes');
  expect(page['__GET_SDK_USER_ID__']()).toBe(10001);
  setAnswer('__GET_SDK_USER_ID__', 'never');
  expect(page['__GET_SDK_USER_ID__']()).toBeUndefined();
  setAnswer('__GET_SDK_USER_ID__', undefined);
});
