import { clock } from './clock';

/** Milliseconds between the frames of a hidden page. */
const HIDDEN_PACE = 16;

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
    // Frames come slightly early or late: one that is nearly due counts.
    if (now < due - 4) return;
    due = Math.max(due + 1000 / rateOf(), now);
    tick();
  };
  const drawn = (now: number) => {
    request = requestAnimationFrame(drawn);
    frame(now);
  };
  const stopHidden = whileHidden(() => frame(performance.now()));
  clock.useSource(() => performance.now() - start);
  request = requestAnimationFrame(drawn);
  return () => {
    cancelAnimationFrame(request);
    stopHidden();
    clock.useSource(undefined);
  };
}

/** Browsers draw no frames of a hidden page and slow its timers down, but not those of a worker: battles go on. */
function whileHidden(frame: () => void): () => void {
  const source = URL.createObjectURL(new Blob([`setInterval(() => postMessage(0), ${HIDDEN_PACE})`]));
  let worker: Worker | undefined;
  const follow = () => {
    worker?.terminate();
    worker = document.hidden ? new Worker(source) : undefined;
    worker?.addEventListener('message', frame);
  };
  document.addEventListener('visibilitychange', follow);
  follow();
  return () => {
    document.removeEventListener('visibilitychange', follow);
    worker?.terminate();
    URL.revokeObjectURL(source);
  };
}
