/*
 * Builds one HTML page that shows the sample pictures in groups, each group under its own heading.
 * The lists of names are put together once, when the module loads; `galleryPage` only turns them
 * into addresses below "resource/", and the browser then fetches the pictures from the server that
 * sent the page.
 */
import { sampleTables } from '../../sample/allTables';
import { foes } from '../../sample/campaign';
import { peopleNames } from '../../sample/figures/people';
import { mapNames } from '../../sample/maps';
import { pictureNames } from '../../sample/pictures/find';

type Rows = Readonly<Record<string, { icon?: string }>>;

/**
 * A missing table gives an empty list instead of an error. Rows without an icon drop out because
 * `flatMap` flattens their `[]` away, and the set keeps one entry for an icon that several rows
 * share.
 */
const iconsOf = (table: string): string[] => [
  ...new Set(Object.values((sampleTables[table] ?? {}) as Rows).flatMap(({ icon }) => icon ?? [])),
];
const some = ['guanyu', 'zhugeliang', 'diaochan', 'lvbu', 'xuchu'];
const numbers = ['1', '2', '3', '4', '5', '6', '7', '8'];

/** Folders whose pictures are told by the tables, or by their names. */
const folders: Record<string, readonly string[]> = {
  'image/item_single': iconsOf('ItemConfig'),
  'image/skill': iconsOf('SkillsConfig'),
  'image/general': [...peopleNames, ...new Set(foes.map(({ figure }) => figure))],
  'image/generalHandbook': some,
  'image/tujian': some,
  'image/generaldraw': some,
  'image/newMainCity': numbers,
  'movie/mapElements/statics': numbers,
};

const credits =
  'Symbols: <a href="https://game-icons.net">game-icons.net</a> by Lorc, Delapouite and contributors, ' +
  '<a href="https://creativecommons.org/licenses/by/3.0/">CC BY 3.0</a>, coloured and outlined.';

export function galleryPage(): string {
  // Loaded lazily, a picture is requested only when it comes near the visible part, so opening the
  // page does not ask for all of them at once.
  const picture = (url: string) => `<img loading="lazy" title="${url}" src="/${url}">`;
  const section = (title: string, urls: string[]) => `<h2>${title}</h2>${urls.map(picture).join('')}`;
  // Each `*` in a listed name becomes 1: "a_*_*" is asked for as "a_1_1".
  const sections = [
    ...pictureNames.map(([file, names]) =>
      section(
        file,
        names.map((name) => `resource/${name.replaceAll('*', '1')}`),
      ),
    ),
    ...Object.entries(folders).map(([folder, names]) =>
      section(
        folder,
        names.map((name) => `resource/assets/${folder}/${name}.png`),
      ),
    ),
    section(
      'map',
      mapNames.map((name) => `resource/assets/map/${name}/small.png`),
    ),
  ];
  return (
    '<!doctype html><meta charset="utf-8"><title>Pictures</title><style>body{background:#6d5a48;color:#f6ead0;' +
    'font:14px sans-serif}a{color:inherit}img{margin:4px;vertical-align:top;max-height:160px;max-width:360px}' +
    `h2{font-size:14px;margin:8px 4px}</style>${credits}${sections.join('')}`
  );
}
