import { launcher } from '../core/host/launcher';
import { clock } from '../engine/time/clock';

/** Milliseconds without progress after which it must be the line. */
const PATIENCE = 20_000;

let alarm = 0;

/** Files are requested until they come: whoever waits for them long learns that he need do nothing. */
function show(isCount: boolean, text: string, total: number, part: number, weight: number): void {
  const tell = (words: string) => launcher().Main.UpdateLoadingUI(isCount, words, total, part, weight);
  clock.cancel(alarm);
  tell(text);
  if (total < 1) alarm = clock.after(PATIENCE, () => tell('断线重连中'));
}

/** The name of a step; `total` is how far start-up has come with it. */
export function showStep(text: string, total: number, weight = 5000): void {
  show(false, text, total, 1, weight);
}

/** How much of a step is loaded. */
export function showCount(text: string, loaded: number, total: number): void {
  show(true, text, 0.8, total ? loaded / total : 1, 200);
}
