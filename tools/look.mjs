// `npm run look MailWin [tab] ["level 60"]`: saves pictures of windows and tells what is wrong. See tools/look/main.ts.

import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { findBrowser } from './browser.mjs';
import { buildPart, outFolder } from './build.mjs';
import { installPackages } from './install.mjs';

installPackages();
process.env.CHROMIUM = findBrowser() ?? process.exit(1);
try {
  // Of the developers' page: there classes keep their names.
  await Promise.all([buildPart('client', true), buildPart('look')]);
} catch (error) {
  console.error(String(error.message ?? error));
  process.exit(1);
}
await import(pathToFileURL(join(outFolder('look'), 'main.js')));
