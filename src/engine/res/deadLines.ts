/** To one server. */
const LINES_OF_A_BROWSER = 6;

/** Milliseconds for a living line to answer a small request. */
export const LONGEST_SIGN = 1000;

/**
 * After a break all lines to a server may be dead without having closed, and the browser would hand them out one by one
 * to the next requests. These small ones use them up: each takes a line, and closes it when `end` aborts.
 */
export async function useUpDeadLines(url: string, end: AbortSignal): Promise<void> {
  const ask = () => fetch(url, { method: 'HEAD', cache: 'no-store', signal: end });
  await Promise.allSettled(Array.from({ length: LINES_OF_A_BROWSER }, ask));
}
