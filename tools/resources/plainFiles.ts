import { catalogue } from '../../sample/catalogue';
import { mainPictures } from '../../sample/mainSheet';
import { findResource } from '../../server/web/resources';
import { nameOfFile } from '../../src/engine/res/Catalogue';
import { resourceNames } from './names';

const root = 'resource/';

/** Pictures of windows are asked for by their bare names. */
const folderOf = (name: string): string => (name.includes('/') ? '' : `${root}assets/ui/`);

const isPicture = (name: string): boolean => /\.(png|jpg)$|^[^./]+$/.test(name);

/**
 * The sample's resources as any server of plain files can give them: by path, each made when it is first needed. The
 * pictures are SVG, though the client asks for PNG; there the catalogue says which file is meant.
 */
export function plainFiles(): Map<string, () => string | Uint8Array> {
  const files = new Map<string, () => string | Uint8Array>();
  const pictures: typeof catalogue.resources = [];
  const addPicture = (name: string, address = name) => {
    const path = `${folderOf(address)}${address.replace(/\.\w+$/, '')}.svg`;
    pictures.push({ name, type: 'image', url: path.slice(root.length) });
    files.set(path, () => findResource(address)!.body);
  };
  // What lies on a sheet needs no file of its own.
  for (const name of new Set(resourceNames().filter((name) => !mainPictures.includes(name)))) {
    if (isPicture(name)) addPicture(name);
    else files.set(name, () => findResource(name)!.body);
  }
  const others = catalogue.resources.filter(({ type }) => type !== 'image');
  for (const { type, url } of others) {
    // The picture of a font or a sheet is found by the name of its file.
    const file = url.replace(/\.json$/, '.png');
    if (type === 'font' || type === 'sheet') addPicture(nameOfFile(file), root + file);
  }
  files.set(`${root}default.res.json`, () => JSON.stringify({ ...catalogue, resources: [...others, ...pictures] }));
  return files;
}
