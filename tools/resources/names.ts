/*
 * Gathers the names of the files and pictures that the sample needs, without making any of them.
 * Names come from three sources: values in the sample's tables, quoted words in the client's
 * sources, and short lists written out here. The lists for folders are worked out once, while the
 * module loads; `resourceNames` then turns names into paths and joins them with those of maps,
 * clips and sounds. A name may come out twice, so whoever takes the list has to drop repeats.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sampleTables } from '../../sample/allTables';
import { catalogue } from '../../sample/catalogue';
import { findPlan, mapNames } from '../../sample/maps';
import { isDrawn, pictureNames } from '../../sample/pictures/find';
import { ResDataPath as paths } from '../../src/assets/ResDataPath';

/** All that stands under a key, anywhere in these tables; without tables, all texts that there are. */
function textsIn(tables: readonly string[] = Object.keys(sampleTables), wanted?: string): string[] {
  const found = new Set<string>();
  // `isWanted` is handed down, so all that lies below a matching key counts, at any depth. With
  // the key `icon`, { icon: [3, 0, 'a'] } gives "3" and "a": numbers become text, while zero and
  // empty texts are left out.
  const visit = (value: unknown, isWanted: boolean) => {
    if (value && typeof value === 'object') {
      for (const [name, inner] of Object.entries(value)) visit(inner, isWanted || name === wanted);
    } else if (value && isWanted && (wanted || typeof value === 'string')) found.add(String(value));
  };
  // Without a key everything is wanted from the start, but then only texts are taken, not numbers.
  for (const table of tables) visit(sampleTables[table], !wanted);
  return [...found];
}

const column = (key: string, ...tables: string[]): string[] => textsIn(tables, key);

/** Every name that stands in quotes in the client's sources; "*" is what it adds while it runs. */
function quotedNames(): string[] {
  // The path is relative, so this has to run from the root of the project.
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.ts$/.test(file),
  );
  const text = files.map((file) => readFileSync(join('src', file), 'utf8')).join('\n');
  // The closing quote must match the opening one, and a dot, slash or space within rules a word
  // out. Double quotes are not looked for.
  const quoted = text.matchAll(/(['`])((?:[\w-]|\$\{[^}`]*\})+)\1/g);
  // A template such as `ui_x_${n}b` is kept as `ui_x_*b`.
  return [...new Set(Array.from(quoted, ([, , name]) => name!.replace(/\$\{[^}]*\}/g, '*')))];
}

/** What mostly takes the place of "*". */
const endings = ['', ...Array.from({ length: 14 }, (_, number) => String(number))];

/** Names that the client puts together from words. */
const composed = [
  ...['qunxiong', 'shenguo', 'shuguo', 'weiguo', 'wuguo'].flatMap((camp) => [
    `ui_wj_gja_${camp}`,
    `ui_wj_gja_${camp}02`,
  ]),
  ...['fs', 'hongs', 'hs', 'lls', 'zvs'].flatMap((color) => [`ui_wjlb_txk${color}2`, `ui_wjlb_txk${color}3`]),
  ...['t_3', 't2_3', 't3_5'].map((lineup) => `ui_wjzrxk_${lineup}ge`),
  ...endings.slice(1, 11).map((slot) => paths.GetEquipDefaultGreyIcon(Number(slot))),
  'eff_ui_shuiwen01_1',
  ...['diyiji', 'dierji', 'disanji'].map((chest) => `eff_ui_guaji_${chest}_tx`),
];

/** Pictures of windows have no folder. */
function windowPictures(names: readonly string[]): string[] {
  // Each name with a "*" is tried with all 15 endings, the empty one and 0 to 13, and `isDrawn`
  // then sifts them. Where a name has several stars, all get the same ending.
  const ruled = pictureNames.flatMap(([, ofFile]) => ofFile);
  return [...ruled, ...names]
    .filter((name) => /^[a-z_][\w-]*_[\w*-]*$/i.test(name))
    .flatMap((name) => (name.includes('*') ? endings.map((ending) => name.replaceAll('*', ending)) : [name]))
    .filter(isDrawn);
}

function filesOfMap(name: string): string[] {
  const { columns, rows, pictures = {}, more } = findPlan(name)!;
  const files = Object.keys(pictures).map((file) => paths.GetMapImagePath(name, `${file}.png`));
  // A picture covers 8 by 8 cells, and a rest gets one of its own: 20 columns need three pictures,
  // as 16 is still less than 20.
  for (let row = 0; row * 8 < rows; row++) {
    for (let at = 0; at * 8 < columns; at++) files.push(paths.GetMapPath(name, at, row, Boolean(more?.isJpg)));
  }
  return [paths.GetMapThumbnailPath(name), ...files];
}

/** The painted main city. */
const cityFiles = [
  paths.GetMapThumbnailPath('map20002'),
  ...[0, 1, 2, 3].flatMap((row) => [0, 1].map((at) => paths.GetMapPath('map20002', at, row, false))),
];

/**
 * These lists are shared: `figures` and `generals` name pictures in `folders`, and `resourceNames`
 * and `clips` build further paths from them.
 */
const figures = column('res', 'ActionDesConfig');
const generals = column('icon', 'petBiographyConfig');
const players = figures.filter((name) => name.includes('zhujue'));
const skins = ['ArrayBasicsConfig', 'FashionSkinConfig', 'GuardSkinConfig', 'HaloSkinConfig', 'WeaponGodSkinConfig'];
const growths = ['ArrayBaseConfig', 'GuardBaseConfig', 'HaloBaseConfig', 'RideBaseConfig', 'WeaponGodBaseConfig'];
const growthSkills = ['ArraySkillConfig', 'RideSkillConfig', 'WeaponGodSkillConfig'];

/**
 * Keys are folders below `image/`, values are names without an ending; `resourceNames` adds the
 * `.png`.
 */
const folders: Readonly<Record<string, readonly string[]>> = {
  chenghao_image: column('name', 'TitleConf'),
  font: ['fight'],
  general: figures,
  generalHandbook: generals,
  generaldraw: generals,
  gnyl: column('pid', 'FuncNoticeConfig'),
  item_single: [...column('icon', 'ItemConfig', 'baguapaiTypeConfig'), ...column('equip', ...growths)],
  newMainCity: column('model', 'NewMainCityConfig').flatMap((name) => [name, `${name}_s`]),
  rideIcon: column('icon', 'RideBasicsConfig', ...skins),
  showSkill: column('showImg', 'SkillsConfig'),
  skill: [
    ...column('icon', 'SkillsConfig', 'EffectsConfig', 'GuildCommonSkillConfig').flatMap((name) => [name, `${name}_s`]),
    ...column('skill', 'PetCombinationConfig'),
    ...column('skillitem', ...growthSkills),
    ...column('skillicon', 'GuardBaseConfig'),
    ...column('haloicon', 'HaloBaseConfig'),
  ],
  tujian: column('pic', 'tujianListConfig'),
};

/** What stands on maps without moving. */
const standing = ['map_tianjiangbaoxiang', ...['icon1', 'icon3'].flatMap((key) => column(key, 'nanmanCityConfig'))];

/**
 * Answers paths without an ending, as each clip needs both a `.json` and a `.png`. Names with a
 * "*" fail the first filter, so a clip whose name is put together at run time must stand in a
 * table or in `composed`. Weapons are paired with every light: 2 generals and 3 lights give 6
 * paths.
 */
function clips(names: readonly string[]): string[] {
  return [
    ...names.filter((name) => /^(eff|jingyan)_[\w-]+$/.test(name)).map(paths.GetUIEffePath),
    ...['hejidonghua1', 'hejidonghua2', 'shanping1', 'shanping2', 'zhandouzhong'].map(
      (name) => `${paths.ROOT_MOVIE}ui/${name}`,
    ),
    ...endings.slice(1, 6).map(paths.GetCircle),
    ...['map_tianjiangbaoxiang', ...column('res', 'GuildConfig')].map(paths.GetMapDymEle),
    ...column('scene', 'ArrayBasicsConfig').map(paths.GetFormationEft),
    ...column('pid', 'GuardSkinConfig').map(paths.GetGuard),
    ...column('pid', 'HaloSkinConfig').map(paths.GetHalo),
    ...generals.flatMap((name) =>
      column('light', 'weaponShowConfig').map((light) => paths.GetWeaponEffect(name, light)),
    ),
    ...players.flatMap((name) =>
      column('pid', 'WeaponGodSkinConfig').map((light) => paths.GetWeaponEffect(name, light)),
    ),
  ];
}

/** What the client can ask for while the sample is played: told by its tables, its pictures, and the names in the sources. */
export function resourceNames(): string[] {
  // One pool serves both windows and clips; each picks out its own by the form of the name.
  const names = [...quotedNames(), ...textsIn(), ...composed];
  return [
    'resource/default.thm.json',
    `${paths.GetFightFnt()}.json`,
    ...catalogue.resources.map(({ name, type, url }) => (type === 'image' ? name : `resource/${url}`)),
    ...windowPictures(names),
    ...Object.entries(folders).flatMap(([folder, files]) =>
      files.map((file) => `${paths.ROOT}image/${folder}/${file}.png`),
    ),
    ...mapNames.flatMap(filesOfMap),
    ...cityFiles,
    ...standing.map(paths.GetMapStcEle),
    paths.GetShadow(),
    paths.GetShadowByUI(),
    ...figures.flatMap((name) => [paths.GetDragonBonesZip(name), paths.GetDragonBonesPng(name)]),
    ...clips(names).flatMap((clip) => [`${clip}.json`, `${clip}.png`]),
    ...column('soundEft', 'ActionDesConfig').map(paths.GetFightSoundEffect),
    ...['esc', 'paging'].map(paths.GetUiSoundEffect),
  ];
}
