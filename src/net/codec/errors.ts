/** The bytes of a package make no sense. Whoever handles the package logs the message and drops it. */
export class PackageError extends Error {}

export function broken(message: string): never {
  throw new PackageError(message);
}
