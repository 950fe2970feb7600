/** The page around the game may answer more than once: only its first answer counts. */
export function once<Args extends unknown[]>(answer: (...args: Args) => void): (...args: Args) => void {
  let isAnswered = false;
  return (...args) => {
    if (isAnswered) return;
    isAnswered = true;
    answer(...args);
  };
}
