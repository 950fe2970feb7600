/*
 * Takes the developers' sign-in view through two openings, the first ended by a tap and the second
 * by Enter. Both share the key listeners, `done`, the address parameters and the storage, so the
 * second opening depends on what the first one stored.
 */
import { expect, test, vi } from 'vitest';
import { HostConfig } from '../core/host/HostConfig';
import { type KeyListener, launcher } from '../core/host/launcher';
import { startTestHost } from '../core/host/testLauncher';
import { storage } from '../engine/res/storage';
import { TestStage } from '../engine/testing';
import type { EditableText } from '../engine/ui/EditableText';
import { Label } from '../engine/ui/Label';
import { MainTestLogin } from './MainTestLogin';

test('signs in with the name of a test account, by a tap or by Enter, and remembers it', () => {
  startTestHost();
  // Takes the place of the page's keyboard, so its size shows whether the view has taken its
  // listener away again.
  const keys = new Set<KeyListener>();
  const { addKeyDown, removeKeyDown } = { addKeyDown: keys.add.bind(keys), removeKeyDown: keys.delete.bind(keys) };
  Object.assign(launcher(), { KeyboardUtils: { addKeyDown, removeKeyDown } });
  const stage = new TestStage();
  const done = vi.fn();
  const open = () => {
    const view = stage.show(MainTestLogin.GetLoginView(done)!);
    const [field, button] = view.children.filter((child) => child instanceof Label);
    return { view, field: field as EditableText, button: button! };
  };

  const first = open();
  first.field.typed('liubei');
  stage.tap(first.button);
  expect([done.mock.calls.length, first.view.parent, keys.size]).toEqual([1, null, 0]);
  expect([HostConfig.urlParam.get('token'), storage.getItem('account')]).toEqual(['liubei', 'liubei']);

  const second = open();
  expect(second.field.text).toBe('liubei');
  second.field.typed('');
  // Loops over a copy, since Enter removes the listener from the set. Key 65 must do nothing: if
  // it submitted too, `done` would reach 3 instead of 2.
  for (const listener of [...keys]) for (const keyCode of [65, 13]) listener(keyCode);
  expect([done.mock.calls.length, HostConfig.urlParam.get('token')]).toEqual([2, '']);
});
