import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { browserLoader, LoadError } from './loader';

/** Answers with the status that the path names. "/cut" promises a hundred bytes and hangs up after three. */
const server = createServer(({ url }, response) => {
  if (url === '/cut') response.writeHead(200, { 'content-length': 100 }).write('abc', () => response.destroy());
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
