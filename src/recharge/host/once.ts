/** The page around the game may call back more than once: only the first call counts. */
export function once<Args extends unknown[]>(answer: (...args: Args) => void): (...args: Args) => void {
  let isAnswered = false;
  return (...args) => {
    if (isAnswered) return;
    isAnswered = true;
    answer(...args);
  };
}
