import { TextureSource } from '../display/texture';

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

/** Addresses of corrupt files. The browser may have cached them, so the next request bypasses its cache. */
const spoilt = new Set<string>();

/** The error for a file that cannot be read: worth one more request, but not two. */
export function unreadable(url: string): LoadError {
  const isFinal = spoilt.has(url);
  spoilt.add(url);
  return new LoadError(url, 'cannot be read', isFinal);
}

/**
 * A connection that breaks in the middle of a file counts as a temporary failure. When it breaks within the headers,
 * browsers report an empty file.
 */
async function fetchFile(url: string): Promise<Blob> {
  const tellBreak = (error: unknown) => {
    throw new LoadError(url, String(error), false);
  };
  const response = await fetch(url, { cache: spoilt.has(url) ? 'reload' : 'default' }).catch(tellBreak);
  if (!response.ok) throw new LoadError(url, String(response.status), isRefusal(response.status));
  const file = await response.blob().catch(tellBreak);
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
