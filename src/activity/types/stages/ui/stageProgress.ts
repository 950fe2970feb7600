const half = 5;
const step = 25;

/** How far a bar beneath five stages reaches, in percent: from the first to the fifth, or from the sixth on. */
export function stageProgress(passed: number, isFirstHalf: boolean): number {
  const steps = isFirstHalf ? Math.min(half, passed) - 1 : passed - half - 1;
  return Math.max(0, Math.min(100, step * steps));
}
