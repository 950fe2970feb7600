/** The package cannot be a real one, or has a fault where none is allowed. All of it is ignored. */
export class PackageError extends Error {}

export function refuse(message: string): never {
  throw new PackageError(message);
}

const told = new Set<string>();
let isStrict = false;

/** Reports a part that cannot be read, once on the console. Reading goes on without it. */
export function fault(message: string): undefined {
  if (isStrict) refuse(message);
  if (!told.has(message)) console.error(message);
  told.add(message);
}

/** A new package begins: the same faults are reported again. */
export function forgetFaults(): void {
  told.clear();
}

/** Throws for a package with any fault. */
export function strictly<T>(read: () => T): T {
  isStrict = true;
  try {
    return read();
  } finally {
    isStrict = false;
  }
}
