/** Sorts lists of records in place. Entries with equal values keep their order. */
export class SortTools {
  static sortMap<T>(list: T[] | null | undefined, field: keyof T & string, isAscending = true): void {
    if (list) SortTools.sortMap1(list, isAscending, field);
  }

  /** By the number at the end of a path of one to three fields. Other paths change nothing. */
  static sortMap1<T>(list: T[], isAscending = true, ...path: string[]): void {
    if (!path.length || path.length > 3) return;
    const sign = isAscending ? 1 : -1;
    list.sort((a, b) => sign * (numberAt(a, path) - numberAt(b, path)));
  }

  /** By a field of any kind that can be compared. */
  static sortArray<T>(list: T[], field: keyof T & string, isAscending = true): void {
    const sign = isAscending ? 1 : -1;
    list.sort((a, b) => (a[field] > b[field] ? sign : a[field] < b[field] ? -sign : 0));
  }
}

function numberAt(entry: unknown, path: readonly string[]): number {
  let value = entry;
  for (const field of path) value = (value as Record<string, unknown>)[field];
  return Number(value);
}
