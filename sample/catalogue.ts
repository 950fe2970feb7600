import { pictures } from '../src/engine/ui/theme';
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

/** Pictures of the first screens and the frames of all windows, which would show bare texts for a moment. */
const firstPictures = [
  ...Object.values(pictures),
  'tyzy_Bg1',
  'ui_tyzy_hd',
  'ui_window_top',
  'ui_window_bottom',
  'ui_dialog_bg',
  'ui_dialog_title',
  'ui_btn_return',
  'ui_xian_hui',
  'ui_btn_help',
  'ui_tyzy_jiahao',
  'tyzy_huobi1',
  'tyzy_huobi3',
  'tyzy_huobi8',
  'ui_zd_shizhong',
  'ui_zd_touxiangquan',
  'ui_zjm_icon_js',
  'ui_zjm_icon_wj',
  'ui_zjm_icon_bz',
  'ui_zjm_icon_zq',
  'ui_zjm_icon_lm',
  'ui_zjm_icon_bb',
  'ui_zjm_icon_zc2',
  'ui_zjm_toudi',
  'ui_zjm_txk',
  'ui_cj_map',
  'ui_cj_0',
  'ui_cj_1',
];

/** Lists what the client can load by name. Other pictures need no entry: an unknown name is asked for as a URL. */
export const catalogue = {
  groups: [
    { name: 'preload', keys: archiveNames.join(',') },
    { name: 'preloadnext', keys: firstPictures.join(',') },
  ],
  resources: [
    ...firstPictures.map((name) => ({ name, type: 'image', url: name })),
    ...archiveNames.map((name) => ({ name, type: 'bin', url: archiveUrls[name] })),
    ...Object.entries(tracks).map(([name, url]) => ({ name, type: 'sound', url })),
    ...fontNames.map((name) => ({ name: `${name}_fnt`, type: 'font', url: fontUrl(name) })),
  ],
};
