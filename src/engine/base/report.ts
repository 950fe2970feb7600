/** Where errors go that one callback raised and that must not stop the others. */
export type ErrorReporter = (error: unknown, where: string) => void;

let reporter: ErrorReporter = (error, where) => console.error(`[${where}]`, error);

export function setErrorReporter(next: ErrorReporter): ErrorReporter {
  const previous = reporter;
  reporter = next;
  return previous;
}

/** Never throws, so that whoever walks a list of callbacks gets to its end. */
export function reportError(error: unknown, where: string): void {
  try {
    reporter(error, where);
  } catch (failure) {
    console.error(`[${where}]`, error, failure);
  }
}
