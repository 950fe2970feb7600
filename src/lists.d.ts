/** What iOS 15 has of a later standard than the rest of its scripts: `lib` in tsconfig.json leaves that one out. */
interface ReadonlyArray<T> {
  findLast<S extends T>(test: (value: T, index: number, list: readonly T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, list: readonly T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, list: readonly T[]) => unknown): number;
}

interface Array<T> {
  findLast<S extends T>(test: (value: T, index: number, list: T[]) => value is S): S | undefined;
  findLast(test: (value: T, index: number, list: T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, list: T[]) => unknown): number;
}
