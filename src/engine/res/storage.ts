const memory = new Map<string, string>();

function browserStorage(): Storage | undefined {
  try {
    return typeof window === 'undefined' ? undefined : window.localStorage;
  } catch {
    // Where storage is forbidden, even reading the property throws.
    return undefined;
  }
}

/**
 * Texts that stay on the device. Where the browser keeps none, or has no room, they last as long as the page. It never
 * throws.
 */
export const storage = {
  /** Null for a key that was never written. */
  getItem(key: string): string | null {
    const held = memory.get(key);
    if (held !== undefined) return held;
    try {
      return browserStorage()?.getItem(key) ?? null;
    } catch {
      return null;
    }
  },

  /** Answers whether the text will outlast the page. */
  setItem(key: string, text: string): boolean {
    try {
      const kept = browserStorage();
      kept?.setItem(key, text);
      if (kept) {
        memory.delete(key);
        return true;
      }
    } catch {
      // Full or forbidden: kept in memory below.
    }
    memory.set(key, text);
    return false;
  },
};
