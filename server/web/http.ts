import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import { galleryPage } from './gallery';
import { type Answer, findResource } from './resources';

/** Answers a request of the page by the launcher's part of the address; an `Error` is told to the player. */
export type Endpoint = (body: unknown, request: IncomingMessage) => unknown;

const maxBody = 1 << 16;

/** Cached compressed answers, for the page's own files. */
const packed = new WeakMap<Answer, Buffer>();
/** Bytes below which compressing gains nothing. */
const leastPacked = 1000;

function pack(answer: Answer): Buffer {
  const known = packed.get(answer) ?? gzipSync(answer.body);
  packed.set(answer, known);
  return known;
}

/** Texts travel packed, vector pictures among them: slow connections need a quarter of the time. */
function send(response: ServerResponse, status: number, answer: Answer, cache = 'no-cache'): void {
  const { type, body } = answer;
  const isPacked =
    body.length >= leastPacked &&
    /^text|json|svg/.test(type) &&
    /\bgzip\b/.test(String(response.req.headers['accept-encoding']));
  const content = isPacked ? pack(answer) : body;
  response.writeHead(status, {
    // Must be the first header: if the connection breaks within the headers, browsers would otherwise cache an empty
    // file.
    'Content-Length': Buffer.byteLength(content),
    'Content-Type': type,
    'Cache-Control': cache,
    'X-Content-Type-Options': 'nosniff',
    // Pages of other addresses may use the resources.
    'Access-Control-Allow-Origin': '*',
    ...(isPacked && { 'Content-Encoding': 'gzip' }),
    Vary: 'Accept-Encoding',
  });
  response.end(content);
}

const sendJson = (response: ServerResponse, status: number, value: unknown) =>
  send(response, status, { type: 'application/json', body: JSON.stringify(value ?? {}) });

async function readBody(request: IncomingMessage): Promise<unknown> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size > maxBody) throw new Error('too long');
    parts.push(part);
  }
  const text = Buffer.concat(parts).toString();
  return text.startsWith('{') ? JSON.parse(text) : text;
}

async function runEndpoint(endpoint: Endpoint, request: IncomingMessage, response: ServerResponse): Promise<void> {
  try {
    sendJson(response, 200, await endpoint(await readBody(request), request));
  } catch (error) {
    sendJson(response, 400, { error: (error as Error).message });
  }
}

/** An answer that never ends: when it breaks, a page in development knows that the server restarts. */
function stayConnected(response: ServerResponse): void {
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' });
  response.write('retry: 100\n\n');
}

/** The page, everything under "resource/" with or without versions, and the launcher's own questions. */
export function createListener(
  files: Map<string, Answer>,
  endpoints: Record<string, Endpoint>,
  report: (error: unknown) => void,
): RequestListener {
  const answer: RequestListener = (request, response) => {
    let path: string;
    try {
      path = decodeURIComponent(new URL(request.url ?? '/', 'http://page').pathname).slice(1) || 'index.html';
    } catch {
      return send(response, 400, { type: 'text/plain', body: 'bad address' });
    }
    const endpoint = Object.hasOwn(endpoints, path) ? endpoints[path] : undefined;
    if (endpoint) return void runEndpoint(endpoint, request, response);
    const file = files.get(path);
    // Names in "assets/" carry a hash of their content.
    if (file) return send(response, 200, file, path.startsWith('assets/') ? 'max-age=31536000, immutable' : undefined);
    if (path === 'live') return stayConnected(response);
    if (path === 'gallery') return send(response, 200, { type: 'text/html; charset=utf-8', body: galleryPage() });
    const isVersioned = /^\d+\//.test(path);
    const resource = isVersioned || path.startsWith('resource/') ? findResource(path) : undefined;
    if (resource) return send(response, 200, resource, isVersioned ? 'max-age=31536000, immutable' : undefined);
    return send(response, 404, { type: 'text/plain', body: 'not found' });
  };
  return (request, response) => {
    try {
      answer(request, response);
    } catch (error) {
      report(error);
      send(response, 500, { type: 'text/plain', body: 'server error' });
    }
  };
}
