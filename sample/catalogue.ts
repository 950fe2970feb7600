import { fontNames, fontUrl } from './fonts';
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

/** Lists what the client can load by name. Pictures need no entry: an unknown name is asked for as a URL. */
export const catalogue = {
  groups: [
    { name: 'preload', keys: archiveNames.join(',') },
    { name: 'preloadnext', keys: '' },
  ],
  resources: [
    ...archiveNames.map((name) => ({ name, type: 'bin', url: archiveUrls[name] })),
    ...Object.entries(tracks).map(([name, url]) => ({ name, type: 'sound', url })),
    ...fontNames.map((name) => ({ name: `${name}_fnt`, type: 'font', url: fontUrl(name) })),
  ],
};
