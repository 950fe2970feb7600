import { TextureSource } from '../display/texture';
import { clock } from '../time/clock';
import { LONGEST_SIGN, useUpDeadLines } from './deadLines';

/** Why a request failed. After a final answer (there is no such file) asking again is of no use. */
export class LoadError extends Error {
  constructor(
    readonly url: string,
    reason: string,
    readonly isFinal: boolean,
  ) {
    super(`${url}: ${reason}`);
  }
}

/** Brings the bytes of a URL and turns picture files into pixels. Tests put their own in its place. */
export interface Loader {
  /** The buffer behind the bytes is theirs alone. */
  bytes(url: string): Promise<Uint8Array<ArrayBuffer>>;
  picture(url: string): Promise<TextureSource>;
}

/** Most 4xx answers are final; 408 and 429 only ask to wait. */
const isRefusal = (status: number): boolean => status >= 400 && status < 500 && status !== 408 && status !== 429;

/** After so many errors in a row a server is not asked for the file any more. */
const MOST_TROUBLES = 6;
const troubles = new Map<string, number>();

/** Whether an error that the server answered with is worth no further request. */
function isHopeless(url: string, status: number): boolean {
  const count = (troubles.get(url) ?? 0) + 1;
  troubles.set(url, count);
  return isRefusal(status) || count >= MOST_TROUBLES;
}

/** Addresses of corrupt files. The browser may have cached them, so the next request bypasses its cache. */
const spoilt = new Set<string>();

/** The error for a file that cannot be read: worth one more request, but not two. */
export function unreadable(url: string): LoadError {
  const isFinal = spoilt.has(url);
  spoilt.add(url);
  return new LoadError(url, 'cannot be read', isFinal);
}

/** Milliseconds without a word after which a request is given up: until the server answers, and within the file. */
const LONGEST_WAIT = 8000;
const LONGEST_PAUSE = 15000;

/** Under way: loads that are given up together wait for it together. */
let clearing: Promise<void> | undefined;

async function clearLines(url: string): Promise<void> {
  const control = new AbortController();
  const alarm = clock.after(LONGEST_SIGN, () => control.abort());
  await useUpDeadLines(url, control.signal);
  clock.cancel(alarm);
  clearing = undefined;
}

/** A line that died without closing would keep the request, and the place that it takes, for minutes. */
async function request(url: string): Promise<{ response: Response; file: Blob }> {
  const control = new AbortController();
  const giveUp = () => control.abort('the line is silent');
  let alarm = clock.after(LONGEST_WAIT, giveUp);
  const hear = () => {
    clock.cancel(alarm);
    alarm = clock.after(LONGEST_PAUSE, giveUp);
  };
  try {
    const cache = spoilt.has(url) ? 'reload' : 'default';
    const response = await fetch(url, { cache, signal: control.signal });
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      parts.push(part.value);
      hear();
    }
    return { response, file: new Blob(parts, { type: response.headers.get('content-type') ?? '' }) };
  } catch (error) {
    if (control.signal.aborted) await (clearing ??= clearLines(url));
    throw new LoadError(url, String(error), false);
  } finally {
    clock.cancel(alarm);
  }
}

/**
 * A connection that breaks in the middle of a file counts as a temporary failure. When it breaks within the headers,
 * browsers report an empty file.
 */
async function fetchFile(url: string): Promise<Blob> {
  const { response, file } = await request(url);
  if (!response.ok) throw new LoadError(url, String(response.status), isHopeless(url, response.status));
  troubles.delete(url);
  if (file.size) return file;
  spoilt.add(url);
  throw new LoadError(url, 'empty', false);
}

/** Browsers read vector pictures only through an image element. */
async function readVector(file: Blob): Promise<ImageBitmap> {
  const url = URL.createObjectURL(file);
  try {
    const image = new Image();
    image.src = url;
    await image.decode();
    return await createImageBitmap(image, { premultiplyAlpha: 'premultiply' });
  } finally {
    URL.revokeObjectURL(url);
  }
}

const readPicture = (file: Blob): Promise<ImageBitmap> =>
  file.type.includes('svg') ? readVector(file) : createImageBitmap(file, { premultiplyAlpha: 'premultiply' });

export const browserLoader: Loader = {
  async bytes(url) {
    return new Uint8Array(await (await fetchFile(url)).arrayBuffer());
  },

  async picture(url) {
    const pixels = await readPicture(await fetchFile(url)).catch(() => {
      throw unreadable(url);
    });
    return new TextureSource(pixels, pixels.width, pixels.height);
  },
};
