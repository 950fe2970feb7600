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

/** A refusal is final, unless the server only asks for patience. */
const isRefusal = (status: number): boolean => status >= 400 && status < 500 && status !== 408 && status !== 429;

/** The line may also break in the middle of a file: that passes like any other failure of the line. */
async function fetchFile<T>(url: string, read: (response: Response) => Promise<T>): Promise<T> {
  const tellBreak = (error: unknown) => {
    throw new LoadError(url, String(error), false);
  };
  const response = await fetch(url).catch(tellBreak);
  if (!response.ok) throw new LoadError(url, String(response.status), isRefusal(response.status));
  return read(response).catch(tellBreak);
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
    return new Uint8Array(await fetchFile(url, (response) => response.arrayBuffer()));
  },

  async picture(url) {
    const file = await fetchFile(url, (response) => response.blob());
    const pixels = await readPicture(file).catch(() => {
      throw new LoadError(url, 'not a picture', true);
    });
    return new TextureSource(pixels, pixels.width, pixels.height);
  },
};
