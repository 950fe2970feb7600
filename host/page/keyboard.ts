/*
 * Passes the key codes of the window's events to listeners, each called with its owner as this.
 * Key down and key up keep separate lists.
 */
import type { KeyboardUtils, KeyListener } from '../../src/core/host/launcher';

interface Entry {
  listener: KeyListener;
  owner: unknown;
}

function listen(type: 'keydown' | 'keyup') {
  let entries: Entry[] = [];
  window.addEventListener(type, (event) => {
    for (const { listener, owner } of entries) listener.call(owner, event.keyCode);
  });
  const remove = (listener: KeyListener, owner?: unknown) => {
    // Makes a new array, so a listener may remove itself while an event still runs through the old
    // one.
    entries = entries.filter((entry) => entry.listener !== listener || entry.owner !== owner);
  };
  const add = (listener: KeyListener, owner?: unknown) => {
    // Adding the same pair again moves it to the end instead of calling it twice.
    remove(listener, owner);
    entries = [...entries, { listener, owner }];
  };
  return { add, remove };
}

const down = listen('keydown');
const up = listen('keyup');

export const keyboard: KeyboardUtils = {
  addKeyDown: down.add,
  addKeyUp: up.add,
  removeKeyDown: down.remove,
  removeKeyUp: up.remove,
};
