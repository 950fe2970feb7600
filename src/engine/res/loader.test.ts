import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { clock } from '../time/clock';
import { browserLoader, LoadError, unreadable } from './loader';
import { settle } from './testing';

/**
 * Answers with the status that the path names. "/cut" promises a hundred bytes and hangs up after three, "/empty" has
 * something to give only to who asks past the cache.
 */
const server = createServer(({ url, headers }, response) => {
  if (url === '/empty') response.end(headers['cache-control'] === 'no-cache' ? 'abc' : '');
  else if (url === '/cut') response.writeHead(200, { 'content-length': 100 }).write('abc', () => response.destroy());
  else response.writeHead(Number(url?.slice(1))).end('abc');
});
let root: string;

beforeAll(async () => {
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  root = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => void server.close());

test('brings the bytes of a file', async () => {
  expect([...(await browserLoader.bytes(`${root}/200`))]).toEqual([97, 98, 99]);
});

test.each([
  ['there is no such file', '/404', true],
  ['the server asks for patience', '/429', false],
  ['the server is in trouble', '/503', false],
  ['the line breaks in the middle of the file', '/cut', false],
])('%s (%s): is that final? %s', async (_, path, isFinal) => {
  for (const load of [browserLoader.bytes, browserLoader.picture]) {
    const error = await load(root + path).catch((reason) => reason);
    expect(error).toBeInstanceOf(LoadError);
    expect(error.isFinal).toBe(isFinal);
  }
});

test('a server that answers with nothing but errors is not asked for ever', async () => {
  const answers: boolean[] = [];
  for (let turn = 0; turn < 6; turn++)
    await browserLoader.bytes(`${root}/500`).catch(({ isFinal }) => answers.push(isFinal));
  expect(answers).toEqual([false, false, false, false, false, true]);
});

test('a silent line is given up, a slow one is not', async () => {
  let body: ReadableStreamDefaultController<Uint8Array>;
  const stream = new ReadableStream<Uint8Array>({ start: (controller) => void (body = controller) });
  const fetching = vi.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    const { signal } = options!;
    if (url === 'silent') return new Promise((_, fail) => signal!.addEventListener('abort', fail));
    signal!.addEventListener('abort', () => body.error('aborted'));
    return new Response(stream);
  });
  const ends: string[] = [];
  const load = (url: string) => browserLoader.bytes(url).catch(({ isFinal }) => ends.push(`${url} ${isFinal}`));
  const pass = async (seconds: number) => {
    clock.advance(seconds * 1000);
    await settle();
  };
  load('slow');
  for (let part = 0; part < 5; part++) {
    body!.enqueue(new Uint8Array(1));
    await settle();
    await pass(7);
  }
  load('silent');
  await pass(7);
  expect(ends).toEqual([]);
  await pass(9);
  expect(ends.sort()).toEqual(['silent false', 'slow false']);
  fetching.mockRestore();
});

test('after a silent line the others to that server are tried, too, and those that are dead given up', async () => {
  const ends: string[] = [];
  const fetching = vi.spyOn(globalThis, 'fetch').mockImplementation((_, { method = 'GET', signal } = {}) => {
    return new Promise((_, fail) => {
      signal!.addEventListener('abort', () => {
        ends.push(method);
        fail(new Error('aborted'));
      });
    });
  });
  const loads = ['a', 'b'].map((url) => browserLoader.bytes(url).catch(({ url }) => ends.push(url)));
  for (const seconds of [8, 1]) {
    clock.advance(seconds * 1000);
    await settle();
  }
  await Promise.all(loads);
  expect(ends.join(' ')).toBe('GET GET HEAD HEAD HEAD HEAD HEAD HEAD a b');
  fetching.mockRestore();
});

test('an empty file is a broken line, and is asked for again past the cache', async () => {
  const load = () => browserLoader.bytes(`${root}/empty`);
  expect(await load().catch((reason) => reason)).toMatchObject({ isFinal: false });
  expect(await load()).toHaveLength(3);
});

test('a file that makes no sense is worth a second request and no third', () => {
  expect([unreadable('a').isFinal, unreadable('b').isFinal, unreadable('a').isFinal]).toEqual([false, false, true]);
});
