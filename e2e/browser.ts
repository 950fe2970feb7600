import { type Browser, chromium } from 'playwright-core';
import { afterAll } from 'vitest';

let running: Promise<Browser> | undefined;

/** The one browser of a test file. CHROMIUM names it; `npm test` finds one by itself. */
export function getBrowser(): Promise<Browser> {
  running ??= chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium',
    // Drawing without a graphics card; and a container's root may not open a sandbox.
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
    ],
  });
  return running;
}

afterAll(async () => {
  await (await running)?.close();
});
