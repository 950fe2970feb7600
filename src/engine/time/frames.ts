import { clock } from './clock';

/** Browsers draw no frames of a hidden page; the game goes on at this pace, so that nothing piles up. */
const HIDDEN_PACE = 1000;

/** Drives the clock by the browser's animation frames and real time. Answers how to stop. */
export function driveClock(afterTick: () => void): () => void {
  const start = performance.now() - clock.now;
  const tick = () => {
    clock.tick(performance.now() - start);
    afterTick();
  };
  let request = 0;
  const frame = () => {
    request = requestAnimationFrame(frame);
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
