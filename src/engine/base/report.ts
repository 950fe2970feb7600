/** Where errors go that one callback raised and that must not stop the others. */
export type ErrorReporter = (error: unknown, where: string) => void;

let reporter: ErrorReporter = (error, where) => console.error(`[${where}]`, error);

export function setErrorReporter(next: ErrorReporter): ErrorReporter {
  const previous = reporter;
  reporter = next;
  return previous;
}

export function reportError(error: unknown, where: string): void {
  reporter(error, where);
}
