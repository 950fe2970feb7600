import { sampleTables } from './allTables';
import { type Files, packTables, packZip, toJson } from './archives';
import { type ArchiveName, archiveUrls, catalogue } from './catalogue';
import { describeFightFont } from './fightFont';
import { findBundle } from './figureFiles';
import { describeFont, fontNames, fontUrl } from './fonts';
import { describeMainSheet, mainSheetUrl } from './mainSheet';
import { describeMap, mapNames } from './maps';
import { findSound } from './sounds';

export { sampleTables };

function once<T>(make: () => T): () => T {
  let made: { value: T } | undefined;
  return () => (made ??= { value: make() }).value;
}

const tableFiles = once(() => packTables(sampleTables));

const archives: Record<ArchiveName, () => Files> = {
  config1_json: () => tableFiles().config1,
  config2_json: () => tableFiles().config2,
  config_bzz: () => tableFiles().chunks,
  // Figures come one by one, when they are asked for.
  dragonbones_json: () => ({}),
  mc_json: () => ({}),
  sheet_json: () => ({}),
  map: () => Object.fromEntries(mapNames.map((name) => [`map/${name}/mdata.txt`, toJson(describeMap(name))])),
};

const files = new Map<string, () => Uint8Array>([
  ['resource/default.res.json', once(() => toJson(catalogue))],
  ['resource/default.thm.json', once(() => toJson({ skins: {} }))],
]);
for (const [name, url] of Object.entries(archiveUrls)) {
  files.set(
    `resource/${url}`,
    once(() => packZip(archives[name as ArchiveName]())),
  );
}

files.set(
  `resource/${mainSheetUrl}.json`,
  once(() => toJson(describeMainSheet())),
);
files.set(
  'resource/assets/image/font/fight.json',
  once(() => toJson(describeFightFont())),
);
for (const name of fontNames) files.set(`resource/${fontUrl(name)}`, () => toJson(describeFont(name)));

/**
 * What the resource server would answer for a URL under "resource/" that is no picture; nothing when there is no such
 * file. Each file is made when it is first asked for.
 */
export function sampleFile(url: string): Uint8Array | undefined {
  return files.get(url)?.() ?? findBundle(url) ?? findSound(url);
}
