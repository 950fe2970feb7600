import { part } from './phase';

const bar = part('loading-bar');
const label = part('loading-text');
/** Overall progress when the present stage began, and its end. */
let from = 0;
let to = 0;
let shown = 0;

/** The launcher's loading screen: a step's name moves the bar slowly to the step's end, a live count moves it exactly. */
export function updateLoading(isCount: boolean, text: string, total: number, done: number, weight: number): void {
  if (total !== to) {
    from = to;
    to = total;
  }
  label.textContent = isCount ? `${text} ${Math.floor(done * 100)}%` : text;
  shown = Math.max(shown, isCount ? from + (to - from) * done : to);
  bar.style.transitionDuration = `${weight}ms`;
  bar.style.width = `${Math.min(1, shown) * 100}%`;
}
