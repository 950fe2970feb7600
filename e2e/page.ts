import { resolve } from 'node:path';
import type { ConsoleMessage, Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { findResource } from '../server/web/resources';
import { getBrowser, patience } from './browser';

async function bundle(folder: string): Promise<Map<string, string | Uint8Array>> {
  const settings = { root: resolve('e2e', folder), configFile: false, logLevel: 'error' } as const;
  const output = (await build({ ...settings, build: { write: false, target: 'es2022' } })) as Rolldown.RolldownOutput;
  return new Map(output.output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]));
}

/** Calls that the graphics card refused are only warnings to the browser. */
const isFault = (message: ConsoleMessage) => message.type() === 'error' || /WebGL.*INVALID/.test(message.text());

/** Opens the page of a folder here, once it says that it is ready. What goes wrong on it joins the errors. */
export async function openPage(folder: string, errors: string[]): Promise<Page> {
  const files = await bundle(folder);
  const page = await (await getBrowser()).newPage({ viewport: { width: 720, height: 1280 }, hasTouch: true });
  page.setDefaultTimeout(patience);
  page.on('console', (message) => isFault(message) && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  await page.route(`http://${folder}/**`, (route) => {
    const { pathname } = new URL(route.request().url());
    const contentType = pathname.endsWith('.js') ? 'text/javascript' : 'text/html';
    const body = files.get(pathname === '/' ? '/index.html' : pathname);
    if (body) return route.fulfill({ body: Buffer.from(body), contentType });
    const resource = pathname === '/favicon.ico' ? undefined : findResource(decodeURIComponent(pathname.slice(1)));
    if (!resource) return route.fulfill({ status: 204 });
    return route.fulfill({ body: Buffer.from(resource.body), contentType: resource.type });
  });
  await page.goto(`http://${folder}/`);
  await page.waitForSelector('body[data-phase=ready]');
  await page.screenshot({ path: `test-results/${folder}.png` });
  return page;
}
