import type { Browser } from 'playwright-core';
import { afterAll } from 'vitest';
import { launchBrowser } from './launchBrowser';

/** Milliseconds. A busy machine draws a few pictures a second. */
export const patience = 120_000;

let running: Promise<Browser> | undefined;

/** The one browser of a test file. */
export function getBrowser(): Promise<Browser> {
  running ??= launchBrowser();
  return running;
}

afterAll(async () => {
  await (await running)?.close();
});
