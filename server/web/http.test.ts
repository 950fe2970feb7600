/*
 * Runs the listener behind a real HTTP server and questions it with `fetch`. `serve` gives each
 * test its own server with two files and no endpoints, and closes it when the test ends.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, it, onTestFinished, vi } from 'vitest';
import { createListener } from './http';

async function serve(report = vi.fn()): Promise<string> {
  const files = new Map([
    ['main.js', { type: 'text/javascript', body: 'a'.repeat(2000) }],
    // Nothing can be made of this one.
    ['broken', { type: 'text/plain', body: undefined as unknown as string }],
  ]);
  const server = createServer(createListener(files, {}, report));
  // Port 0 lets the system pick a free one, which `address()` can tell only once the server
  // listens.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  onTestFinished(() => void server.close());
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
}

it('packs texts for whoever can unpack them', async () => {
  const url = `${await serve()}/main.js`;
  for (const encoding of ['gzip', 'identity']) {
    const response = await fetch(url, { headers: { 'accept-encoding': encoding } });
    expect(response.headers.get('content-encoding')).toBe(encoding === 'gzip' ? 'gzip' : null);
    // `fetch` unpacks gzip by itself, so both rounds must yield all 2000 characters.
    expect(await response.text()).toHaveLength(2000);
  }
});

it('lives on after an answer that failed, and says so', async () => {
  const report = vi.fn();
  const url = await serve(report);
  // Reading the length of the missing body throws before any header is written, so a 500 can still
  // be sent.
  expect((await fetch(`${url}/broken`)).status).toBe(500);
  expect(report).toHaveBeenCalledOnce();
  expect((await fetch(`${url}/main.js`)).status).toBe(200);
});
