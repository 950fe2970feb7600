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

const MISSING = [404, 410];

async function fetchFile(url: string): Promise<Response> {
  const response = await fetch(url).catch((error) => {
    throw new LoadError(url, String(error), false);
  });
  if (!response.ok) throw new LoadError(url, String(response.status), MISSING.includes(response.status));
  return response;
}

export const browserLoader: Loader = {
  async bytes(url) {
    return new Uint8Array(await (await fetchFile(url)).arrayBuffer());
  },

  async picture(url) {
    const file = await (await fetchFile(url)).blob();
    const pixels = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' }).catch(() => {
      throw new LoadError(url, 'not a picture', true);
    });
    return new TextureSource(pixels, pixels.width, pixels.height);
  },
};
