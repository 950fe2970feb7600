/** The package is like none that a server sends, or one that has to be whole is not. Nothing of it counts. */
export class PackageError extends Error {}

export function refuse(message: string): never {
  throw new PackageError(message);
}

const told = new Set<string>();
let isStrict = false;

/** Something in the package makes no sense. It goes to the console once, and reading goes on without it. */
export function fault(message: string): undefined {
  if (isStrict) refuse(message);
  if (!told.has(message)) console.error(message);
  told.add(message);
}

/** What is told from now on belongs to another package. */
export function forgetFaults(): void {
  told.clear();
}

/** Refuses a package with any fault. */
export function strictly<T>(read: () => T): T {
  isStrict = true;
  try {
    return read();
  } finally {
    isStrict = false;
  }
}
