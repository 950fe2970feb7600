import { TextureSource } from '../display/texture';
import { LoadError, type Loader } from './loader';
import { resources } from './ResourceManager';

const utf8 = new TextEncoder();

/** Serves files from memory. A picture is its size, as "width x height". Every request is written down. */
export class MemoryLoader implements Loader {
  readonly requests: string[] = [];
  /** How often a URL fails for a passing reason before it comes. */
  readonly failures = new Map<string, number>();

  constructor(
    readonly files: Record<string, Uint8Array | string> = {},
    /** Asked for what is not among the files. */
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

/** Lets everything happen that waits for promises only. */
export async function settle(): Promise<void> {
  for (let i = 0; i < 50; i++) await Promise.resolve();
}
