import { type Browser, chromium } from 'playwright-core';

/** CHROMIUM names the browser; `npm test` and `npm run look` find one by themselves. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium',
    // Drawing without a graphics card.
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  });
