import { part } from './phase';

/** Overall progress when the present stage began, and its end. */
let from = 0;
let to = 0;
/** What is surely done, and where the bar goes. */
let done = 0;
let shown = 0;

const percent = (share: number): number => Math.floor(Math.min(1, share) * 100);

/**
 * The launcher's loading screen: a step's name moves the bar slowly to the step's end, a live count moves it exactly.
 * The number tells how much of everything is done, so it never falls.
 */
export function updateLoading(isCount: boolean, text: string, total: number, loaded: number, weight: number): void {
  if (total !== to) {
    from = to;
    to = total;
  }
  // With the last step, the entrance, everything is loaded.
  const before = to < 1 ? from : to;
  const reached = isCount ? from + (to - from) * loaded : before;
  done = Math.max(done, reached);
  shown = Math.max(shown, isCount ? reached : to);
  part('loading-text').textContent = `${text} ${percent(done)}%`;
  const { style } = part('loading-bar');
  style.transitionDuration = `${weight}ms`;
  style.width = `${percent(shown)}%`;
}
