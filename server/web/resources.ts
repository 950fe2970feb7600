/*
 * Turns an address into the body and type of an answer. `findResource` first strips the versions,
 * then tries the sample files, then descriptions of movie clips, and at last draws an SVG,
 * whatever picture extension was asked for. Drawn pictures are kept under the stripped address, so
 * all versions of one share an entry.
 */
import { sampleFile } from '../../sample/build';
import { figurePicture } from '../../sample/figureFiles';
import { clipFiles } from '../../sample/figures';
import { drawPicture, drawSheet, type Member } from '../../sample/pictures/picture';

export interface Answer {
  type: string;
  body: Uint8Array | string;
}

/** Takes the versions out of an address: "7/resource/a/b_19_7.png" is "resource/a/b.png". */
export function withoutVersions(path: string): string {
  // The leading number must return as the last part of the name: in
  // "12/resource/a_1/b_2_19_12.json" it is 12, so "_19_12" goes and "b_2.json" remains. An address
  // without a leading number stays as it is, even if its name ends alike.
  const version = /^(\d+)\/(.*)$/.exec(path);
  return version ? version[2]!.replace(new RegExp(`_[^_./]+_${version[1]}(?=\\.|$)`), '') : path;
}

const readJson = (bytes: Uint8Array): unknown => JSON.parse(new TextDecoder().decode(bytes));

interface Rect {
  x: number;
  y: number;
  w?: number;
  h?: number;
  width?: number;
  height?: number;
}

interface SheetDescription {
  frames?: Record<string, Rect>;
  SubTexture?: (Rect & { name: string })[];
}

const toMember = (name: string, { x, y, w, h, width, height }: Rect): Member => ({
  name,
  x,
  y,
  w: w ?? width ?? 0,
  h: h ?? height ?? 0,
});

/** What the description beside a sheet says about its members. */
function findMembers(url: string): Member[] | undefined {
  const file = sampleFile(url.replace(/\.\w+$/, '.json'));
  if (!file) return undefined;
  // A `SubTexture` list wins over `frames`. With neither, the result is undefined and the address
  // is drawn as a single picture, not as a sheet.
  const { frames, SubTexture: parts } = readJson(file) as SheetDescription;
  if (parts) return parts.map((part) => toMember(part.name, part));
  return frames && Object.entries(frames).map(([name, frame]) => toMember(name, frame));
}

const types: Record<string, string> = { json: 'application/json', txt: 'text/plain', mp3: 'audio/mpeg' };

/** Pictures that were asked for lately: players ask for the same ones. */
const drawn = new Map<string, string>();
const MOST_DRAWN = 1000;

function drawOnce(url: string): string {
  let picture = drawn.get(url);
  if (picture !== undefined) return picture;
  const members = findMembers(url);
  picture = figurePicture(url) ?? (members ? drawSheet(url, members) : drawPicture(url));
  // A map lists its keys in the order they were added, so the first is the one drawn longest ago;
  // a hit does not renew its place. Dropping it before adding keeps the map at 1000 entries or
  // fewer.
  const [oldest] = drawn.keys();
  if (drawn.size >= MOST_DRAWN) drawn.delete(oldest!);
  drawn.set(url, picture);
  return picture;
}

/** Whatever the client asks for below "resource/", or a picture by its bare name. */
export function findResource(path: string): Answer | undefined {
  const url = withoutVersions(path);
  const extension = /\.(\w+)$/.exec(url)?.[1] ?? '';
  const body = sampleFile(url);
  if (body) return { type: types[extension] ?? 'application/octet-stream', body };
  // Reached only when no sample file has this address. The clip is looked up without the five
  // characters of ".json".
  if (/\/movie\/.*\.json$/.test(url))
    return { type: types['json']!, body: JSON.stringify(clipFiles(url.slice(0, -5)).description) };
  // An address without an extension passes and is drawn, since pictures may be asked for by bare
  // name; "unknown.zip" ends here.
  if (extension && !/^(png|jpe?g|webp)$/.test(extension)) return undefined;
  return { type: 'image/svg+xml', body: drawOnce(url) };
}
