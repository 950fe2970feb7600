import { clock } from './clock';

/** Browsers draw no frames of a hidden page; the game goes on at this pace, so that nothing piles up. */
const HIDDEN_PACE = 1000;

/** Drives the clock by real time, with at most `rateOf()` frames a second. Answers how to stop. */
export function driveClock(rateOf: () => number, afterTick: () => void): () => void {
  const start = performance.now() - clock.now;
  const tick = () => {
    clock.tick(performance.now() - start);
    afterTick();
  };
  let request = 0;
  let due = 0;
  const frame = (now: number) => {
    request = requestAnimationFrame(frame);
    // Frames come slightly early or late: one that is nearly due counts.
    if (now < due - 4) return;
    due = Math.max(due + 1000 / rateOf(), now);
    tick();
  };
  const hidden = setInterval(() => document.hidden && tick(), HIDDEN_PACE);
  clock.useSource(() => performance.now() - start);
  request = requestAnimationFrame(frame);
  return () => {
    cancelAnimationFrame(request);
    clearInterval(hidden);
    clock.useSource(undefined);
  };
}
