import { fontNames, fontUrl } from './fonts';
import { mainPictures, mainSheetUrl } from './mainSheet';
import { tracks } from './sounds';

/** Archives that the client must have before it can start, by their resource names. */
export const archiveUrls = {
  config1_json: 'config/config1.zip',
  config2_json: 'config/config2.zip',
  config_bzz: 'config/config.zip',
  dragonbones_json: 'config/dragonbones.zip',
  mc_json: 'config/mc.zip',
  sheet_json: 'config/sheet.zip',
  map: 'config/map.zip',
};

export type ArchiveName = keyof typeof archiveUrls;

const archiveNames = Object.keys(archiveUrls) as ArchiveName[];

/** Pictures of the first screens that are too large for a sheet. */
const largePictures = ['tyzy_Bg1', 'ui_cj_map', 'ui_cj_0', 'ui_cj_1'];

/** The sheet that `sample/mainSheet.ts` describes, under the name by which the client keeps it for good. */
const mainSheet = 'zjm_json';

/** Lists what the client can load by name. Other pictures need no entry: an unknown name is asked for as a URL. */
export const catalogue = {
  groups: [
    { name: 'preload', keys: archiveNames.join(',') },
    { name: 'preloadnext', keys: [mainSheet, ...largePictures].join(',') },
  ],
  resources: [
    { name: mainSheet, type: 'sheet', url: `${mainSheetUrl}.json`, subkeys: mainPictures.join(',') },
    ...largePictures.map((name) => ({ name, type: 'image', url: name })),
    ...archiveNames.map((name) => ({ name, type: 'bin', url: archiveUrls[name] })),
    ...Object.entries(tracks).map(([name, url]) => ({ name, type: 'sound', url })),
    ...fontNames.map((name) => ({ name: `${name}_fnt`, type: 'font', url: fontUrl(name) })),
  ],
};
