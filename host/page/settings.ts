/** What the page remembers between visits. A browser may refuse to keep anything: then the defaults hold. */
export function recall<T>(key: string, fallback: T): T {
  try {
    return (JSON.parse(localStorage.getItem(`host.${key}`) ?? 'null') as T | null) ?? fallback;
  } catch {
    return fallback;
  }
}

export function remember(key: string, value: unknown): void {
  try {
    localStorage.setItem(`host.${key}`, JSON.stringify(value));
  } catch {
    // Private windows may have no storage.
  }
}
