import type { Texture } from '../display/texture';
import { nameOfFile, type ResourceItem } from './Catalogue';
import type { ProcessorHost } from './processors';

/** The picture that belongs to a description: the catalogue's own entry for that file, else the file beside it. */
function findImage(host: ProcessorHost, description: ResourceItem, file: string): ResourceItem {
  const listed = host.find(nameOfFile(file));
  if (listed) return listed;
  const url = description.url.slice(0, description.url.lastIndexOf('/') + 1) + file;
  return { name: url, url, root: description.root, type: 'image' };
}

/** Loads the picture that belongs to a description. Fails when there is none. */
export async function loadSheetImage(
  host: ProcessorHost,
  description: ResourceItem,
  file: string,
): Promise<{ image: ResourceItem; texture: Texture | null }> {
  const image = findImage(host, description, file);
  const texture = ((await host.load(image)) as Texture | undefined) ?? null;
  if (!texture) host.remove(image);
  return { image, texture };
}
