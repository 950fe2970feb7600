/*
 * Builds the tables of the growth systems for rides, halos, guards, weapons and formations, which
 * follow one pattern: looks, stars of looks, stages, skills and base settings. Looks come in two
 * sorts, those reached by stages and those activated with an item, and the latter share rowOf,
 * costOf and starsOf. Stages, skills and base settings come from helpers fed with the entry of the
 * system in growths. The pill table at the end numbers its rows pill + index, so the pill ids of
 * two systems must be at least as far apart as there are pillStages.
 */
import { describeGifts, givenToAll } from '../gifts';
import { baseOf, growths, pillStages, type Skill, skillLevels, skillsOf, stagesOf } from '../growths';
import { pictureOf } from '../items/row';
import * as looks from '../looks';
import type { Sample } from '../types';

/**
 * Taken from the rides, but rowOf, costOf and starsOf use it for all five systems, so the other
 * lists must keep the fields that rides have.
 */
type Look = (typeof looks.rides)[number];

/** What the rows of all growth systems have in common. */
const rowOf = ({ id, name, quality, icon, gifts }: Look) => ({
  id,
  name,
  quality,
  icon,
  additionDesc: `全队${describeGifts(gifts, 1, true)}`,
  attrpower: looks.strengthOf(quality),
  addition: givenToAll(gifts),
});
/**
 * One piece of the look's own item. Rides and formations store it under activation, the other
 * three under itemid.
 */
const costOf = ({ item }: Look) => [{ type: 1, id: item, count: 1 }];

/**
 * The outer key is the id of the look, the inner one the star, counted from 0 by the place in what
 * looks.starsOf returns.
 */
const starsOf = (list: readonly Look[]) =>
  Object.fromEntries(
    list.map((look) => [
      look.id,
      Object.fromEntries(
        looks.starsOf(look).map(({ attributes, cost }, star) => [star, { attrpowers: attributes, cost }]),
      ),
    ]),
  );

/**
 * Looks reached by stages have mode 2 and neither bonus nor price; those activated with an item
 * have mode 1 and both. The two lists need distinct ids, as the second spread would replace rows
 * of the first.
 */
export const RideBasicsConfig: Sample<'RideBasicsConfig'> = {
  ...Object.fromEntries(
    looks.stageRides.map(({ id, name, model, quality }) => [
      id,
      { id, mode: 2, mountsmod: looks.rideAvatar(id), name, icon: model, quality },
    ]),
  ),
  ...Object.fromEntries(
    looks.rides.map((look) => [
      look.id,
      { ...rowOf(look), mode: 1, mountsmod: looks.rideAvatar(look.id), activation: costOf(look) },
    ]),
  ),
};
/**
 * module plays the part here that mode plays for rides. combination is 0 for a stage halo up to
 * quality 3 and 1 from quality 4 on; halos activated with an item have 1 at any quality.
 */
export const HaloSkinConfig: Sample<'HaloSkinConfig'> = Object.fromEntries([
  // The first ones only lie on the ground.
  ...looks.stageHalos.map(({ id, name, model: pid, quality }) => [
    id,
    { id, skinid: id, module: 2, name, quality, pid, combination: Number(quality > 3) },
  ]),
  ...looks.halos.map((look) => [
    look.id,
    { ...rowOf(look), skinid: look.id, module: 1, pid: look.model, combination: 1, itemid: costOf(look) },
  ]),
]);
/**
 * Rows of stage guards have no icon, while those activated with an item get theirs through rowOf.
 */
export const GuardSkinConfig: Sample<'GuardSkinConfig'> = Object.fromEntries([
  ...looks.stageGuards.map(({ id, name, model: pid, quality }) => [id, { id, module: 2, name, quality, pid }]),
  ...looks.guards.map((look) => [look.id, { ...rowOf(look), module: 1, pid: look.model, itemid: costOf(look) }]),
]);
/**
 * Stage weapons show a sword hilt of their quality as icon instead of their model; the others keep
 * the icon from rowOf.
 */
export const WeaponGodSkinConfig: Sample<'WeaponGodSkinConfig'> = {
  ...Object.fromEntries(
    looks.stageWeapons.map(({ id, name, model: pid, quality }) => [
      id,
      { id, mode: 2, pid, name, icon: pictureOf('sword-hilt', quality), quality },
    ]),
  ),
  ...Object.fromEntries(
    looks.godWeapons.map((look) => [look.id, { ...rowOf(look), mode: 1, pid: look.model, itemid: costOf(look) }]),
  ),
};

/** A formation in windows, and below and above a player who fights. */
const clipsOf = (model: string) => ({ pid: model, scene: [`${model}_xia`, `${model}_shang`] });

/**
 * clipsOf sets pid and scene in both sorts, so a model named 'a' needs the clips 'a_xia' and
 * 'a_shang' as well. Stage formations take a talisman of their quality as icon.
 */
export const ArrayBasicsConfig: Sample<'ArrayBasicsConfig'> = Object.fromEntries([
  ...looks.stageFormations.map(({ id, name, model, quality }) => [
    id,
    { id, mode: 2, name, quality, icon: pictureOf('talisman', quality), ...clipsOf(model) },
  ]),
  ...looks.formations.map((look) => [
    look.id,
    { ...rowOf(look), mode: 1, ...clipsOf(look.model), activation: costOf(look) },
  ]),
]);

/**
 * Only looks activated with an item have star rows, here and in the four tables below; an id of a
 * stage look finds nothing in them.
 */
export const RideSkinLevelConfig: Sample<'RideSkinLevelConfig'> = starsOf(looks.rides);
export const HaloSkinLevelConfig: Sample<'HaloSkinLevelConfig'> = starsOf(looks.halos);
export const GuardSkinLevelConfig: Sample<'GuardSkinLevelConfig'> = starsOf(looks.guards);
export const WeaponGodSkinLevelConfig: Sample<'WeaponGodSkinLevelConfig'> = starsOf(looks.godWeapons);
export const ArrayLevelConfig: Sample<'ArrayLevelConfig'> = starsOf(looks.formations);

/**
 * The object names the fields in which stagesOf puts its results, because the tables call them
 * differently: attrpower2 and attrpower1 here, attrpowers and attrpower for guards. The ids are
 * passed in the order of the stages.
 */
export const RideLvproConfig: Sample<'RideLvproConfig'> = stagesOf(
  growths.ride,
  { beginning: 'attrpower2', step: 'attrpower1', look: 'skinid' },
  looks.stageRides.map(({ id }) => id),
  [9, 50],
);
/**
 * Each entry is id, name and icon. The ids are repeated by hand in the skilllist of
 * RideBaseConfig, so a new skill has to be entered in both.
 */
export const RideSkillConfig: Sample<'RideSkillConfig'> = skillsOf(growths.ride, [
  [1, '踏阵', 'ride_tazhen'],
  [2, '神骏', 'ride_shenjun'],
  [3, '铁蹄', 'ride_tieti'],
  [4, '奔雷', 'ride_benlei'],
]);
/**
 * baseOf is spread first, so a key written below it wins over one of the same name.
 */
export const RideBaseConfig: Sample<'RideBaseConfig'> = {
  ...baseOf(growths.ride),
  skilllist: [1, 2, 3, 4],
  equip: ['saddle_7', 'horse-head_7', 'horseshoe_7', 'armour_7'],
  bookid: [1, 2, 3],
};

/**
 * Kept in a constant because the weapon table also needs a name in each stage, which is added
 * below.
 */
const weaponStages = stagesOf(
  growths.weapon,
  { beginning: 'attrpowere', step: 'attrpower', look: 'skinid' },
  looks.stageWeapons.map(({ id }) => id),
  [14, 10],
);
/**
 * Stages are read from 1 and paired with stage weapons by place. Stages beyond the last weapon are
 * dropped, and a weapon without a stage would get a row with nothing but its name, since spreading
 * undefined adds nothing.
 */
export const WeaponGodProgressConfig: Sample<'WeaponGodProgressConfig'> = Object.fromEntries(
  looks.stageWeapons.map(({ name }, index) => [index + 1, { ...weaponStages[index + 1], name }]),
);
/**
 * Ids start at 11 here, not at 1 as in the other systems, and the skilllist below must match them.
 */
export const WeaponGodSkillConfig: Sample<'WeaponGodSkillConfig'> = skillsOf(growths.weapon, [
  [11, '淬锋', 'weapon_cuifeng'],
  [12, '护主', 'weapon_huzhu'],
  [13, '格挡', 'weapon_gedang'],
  [14, '剑啸', 'weapon_jianxiao'],
]);
export const WeaponGodBaseConfig: Sample<'WeaponGodBaseConfig'> = {
  ...baseOf(growths.weapon),
  headid: 214001,
  skilllist: [11, 12, 13, 14],
  equip: ['sword-hilt_7', 'necklace_7', 'scabbard_7', 'rune-stone_7'],
};

/** Names and pictures of skills; the levels of the others have their own. */
const namesOf = (skills: readonly Skill[]) => ({
  skillid: skills.map(([id]) => id),
  names: skills.map(([, name]) => name),
  icons: skills.map(([, , icon]) => icon),
});

/**
 * Shared by the skill table and the base table, so that ids, names and icons cannot drift apart.
 */
const guardSkills: readonly Skill[] = [
  [1, '护主', 'guard_huzhu'],
  [2, '灵愈', 'guard_lingyu'],
  [3, '铁羽', 'guard_tieyu'],
  [4, '涅槃', 'guard_niepan'],
];
export const GuardAttrsConfig: Sample<'GuardAttrsConfig'> = stagesOf(
  growths.guard,
  { beginning: 'attrpowers', step: 'attrpower', look: 'pid' },
  looks.stageGuards.map(({ id }) => id),
  [10, 50],
);
export const GuardSkillConfig: Sample<'GuardSkillConfig'> = skillsOf(growths.guard, guardSkills);
/**
 * Splits the skills into three arrays of equal length and order: index 0 of each belongs to the
 * first skill. Guards and halos store them under different keys, hence the neutral names.
 */
const ofGuards = namesOf(guardSkills);
export const GuardBaseConfig: Sample<'GuardBaseConfig'> = {
  ...baseOf(growths.guard),
  headid: 213001,
  skillid: ofGuards.skillid,
  skillname: ofGuards.names,
  skillicon: ofGuards.icons,
  equip: ['feather_7', 'bird-claw_7', 'heavy-collar_7', 'ringing-bell_7'],
};

const haloSkills: readonly Skill[] = [
  [1, '聚芒', 'halo_jumang'],
  [2, '沐光', 'halo_muguang'],
  [3, '光壁', 'halo_guangbi'],
  [4, '炽耀', 'halo_chiyao'],
];
export const HaloAttrsConfig: Sample<'HaloAttrsConfig'> = stagesOf(
  growths.halo,
  { beginning: 'attrpowers', step: 'attrpower', look: 'skinid' },
  looks.stageHalos.map(({ id }) => id),
  [8, 50],
);
export const HaloSkillConfig: Sample<'HaloSkillConfig'> = skillsOf(growths.halo, haloSkills);
const ofHalos = namesOf(haloSkills);
/**
 * maxlevel follows the number of stage halos, so adding a halo raises the limit by itself.
 */
export const HaloBaseConfig: Sample<'HaloBaseConfig'> = {
  ...baseOf(growths.halo),
  headid: 212001,
  skillid: ofHalos.skillid,
  haloname: ofHalos.names,
  haloicon: ofHalos.icons,
  equip: ['crystal-ball_7', 'ring_7', 'jade_7', 'talisman_7'],
  maxlevel: looks.stageHalos.length,
  maxskill: skillLevels,
};

export const ArrayLvproConfig: Sample<'ArrayLvproConfig'> = stagesOf(
  growths.formation,
  { beginning: 'attrpower2', step: 'attrpower1', look: 'skinid' },
  looks.stageFormations.map(({ id }) => id),
  [12, 50],
);
export const ArraySkillConfig: Sample<'ArraySkillConfig'> = skillsOf(growths.formation, [
  [1, '奇正', 'formation_qizheng'],
  [2, '合围', 'formation_hewei'],
  [3, '固守', 'formation_gushou'],
  [4, '破军', 'formation_pojun'],
]);
/**
 * As with rides, skilllist repeats the ids given to ArraySkillConfig just above.
 */
export const ArrayBaseConfig: Sample<'ArrayBaseConfig'> = {
  ...baseOf(growths.formation),
  skilllist: [1, 2, 3, 4],
  equip: ['tattered-banner_7', 'drum_7', 'compass_7', 'treasure-map_7'],
};

/** What the player is asked before he uses a pill: before its stage, in it and after it. */
export const ChosendanConfig: Sample<'ChosendanConfig'> = Object.fromEntries(
  Object.values(growths).flatMap(({ name, pill, pillType: type, step }) =>
    pillStages.map((level, index) => [
      pill + index,
      {
        id: pill + index,
        type,
        level,
        value: [{ type: 1, id: step, count: 5 * level }],
        tips1: `${name}尚未达到%d阶，现在使用也只提升一阶，是否使用？`,
        tips2: `是否使用直升丹，将${name}提升一阶？`,
        tips3: `${name}已超过%d阶，使用后只能获得%d个进阶材料，是否使用？`,
      },
    ]),
  ),
);
