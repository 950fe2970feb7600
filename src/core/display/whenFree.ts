import { clock } from '../../engine/time/clock';

/** Whether the player looks at nothing that should not be covered. */
let isFree = (): boolean => true;

export function setFreeTest(test: () => boolean): void {
  isFree = test;
}

const waiting: (() => void)[] = [];

/**
 * For windows that open by themselves, such as offers: at once, or when the battle, the result or the popup at which
 * the player looks has gone. If several wait, each is seen alone. `open` asks whether there is still something to show.
 */
export function whenFree(open: () => void): void {
  waiting.push(open);
  openWaiting();
}

function openWaiting(): void {
  while (waiting.length && isFree()) waiting.shift()!();
  if (waiting.length) clock.addFrame(openWaiting);
  else clock.removeFrame(openWaiting);
}
