import type { Browser } from 'playwright-core';
import { afterAll } from 'vitest';
import { launchBrowser } from './launchBrowser';

let running: Promise<Browser> | undefined;

/** The one browser of a test file. */
export function getBrowser(): Promise<Browser> {
  running ??= launchBrowser();
  return running;
}

afterAll(async () => {
  await (await running)?.close();
});
