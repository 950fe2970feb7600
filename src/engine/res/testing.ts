import { TextureSource } from '../display/texture';
import { LoadError, type Loader } from './loader';
import { resources } from './ResourceManager';

const utf8 = new TextEncoder();

/** Serves files from memory. A picture is its size, as "width x height". It logs every request. */
export class MemoryLoader implements Loader {
  readonly requests: string[] = [];
  /** How often a URL fails for a temporary reason before it succeeds. */
  readonly failures = new Map<string, number>();

  constructor(
    readonly files: Record<string, Uint8Array | string> = {},
    /** Called for paths that are not among the files. */
    private readonly _findMore: (url: string) => Uint8Array | undefined = () => undefined,
  ) {}

  async bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    this.requests.push(url);
    const failures = this.failures.get(url) ?? 0;
    this.failures.set(url, failures - 1);
    if (failures > 0) throw new LoadError(url, 'the line is down', false);
    const file = Object.hasOwn(this.files, url) ? this.files[url] : this._findMore(url);
    if (file === undefined) throw new LoadError(url, '404', true);
    return typeof file === 'string' ? utf8.encode(file) : file.slice();
  }

  async picture(url: string): Promise<TextureSource> {
    const [width, height] = new TextDecoder()
      .decode(await this.bytes(url))
      .split('x')
      .map(Number);
    return new TextureSource(undefined, width, height);
  }
}

/** Lets the client's resource manager start anew, with these files only. */
export function serveFiles(files: Record<string, Uint8Array | string>): MemoryLoader {
  const loader = new MemoryLoader(files);
  resources.reset(loader);
  return loader;
}

/** Lets all pending promises settle. */
export async function settle(): Promise<void> {
  for (let i = 0; i < 50; i++) await Promise.resolve();
}

interface KtxFile {
  format: number;
  width: number;
  height: number;
  data: Uint8Array;
  /** Bytes that the maker of the file left before the picture. */
  notes?: number;
  isLittle?: boolean;
}

/** A KTX file with one picture. */
export function makeKtx({ format, width, height, data, notes = 0, isLittle = true }: KtxFile): Uint8Array {
  const bytes = new Uint8Array(68 + notes + data.length);
  const view = new DataView(bytes.buffer);
  bytes.set([0xab, 0x4b, 0x54, 0x58, 0x20, 0x31, 0x31, 0xbb, 0x0d, 0x0a, 0x1a, 0x0a]);
  const fields = [0x04030201, 0, 1, 0, format, 0x1907, width, height, 0, 0, 1, 1, notes];
  for (const [index, value] of fields.entries()) view.setUint32(12 + 4 * index, value, isLittle);
  view.setUint32(64 + notes, data.length, isLittle);
  bytes.set(data, 68 + notes);
  return bytes;
}
