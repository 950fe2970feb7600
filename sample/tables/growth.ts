import { baseOf, growths, pillStages, skillsOf, stagesOf } from '../growths';
import * as looks from '../looks';
import type { Sample } from '../types';

type Look = (typeof looks.rides)[number];

/** What the rows of all growth systems have in common. */
const rowOf = ({ id, name, quality, icon, bonus }: Look) => ({
  id,
  name,
  quality,
  icon,
  additionDesc: bonus,
  attrpower: looks.strengthOf(quality),
  addition: [{ field: 1, type: 16, value: 50 * quality }],
});
const costOf = ({ item }: Look) => [{ type: 1, id: item, count: 1 }];

const starsOf = (list: readonly Look[]) =>
  Object.fromEntries(
    list.map((look) => [
      look.id,
      Object.fromEntries(
        looks.starsOf(look).map(({ attributes, cost }, star) => [star, { attrpowers: attributes, cost }]),
      ),
    ]),
  );

export const RideBasicsConfig: Sample<'RideBasicsConfig'> = {
  ...Object.fromEntries(
    looks.stageRides.map(({ id, name, icon, quality }) => [
      id,
      { id, mode: 2, mountsmod: looks.rideAvatar(id), name, icon, quality },
    ]),
  ),
  ...Object.fromEntries(
    looks.rides.map((look) => [
      look.id,
      { ...rowOf(look), mode: 1, mountsmod: looks.rideAvatar(look.id), activation: costOf(look) },
    ]),
  ),
};
export const HaloSkinConfig: Sample<'HaloSkinConfig'> = Object.fromEntries(
  looks.halos.map((look) => [
    look.id,
    { ...rowOf(look), skinid: look.id, module: 1, pid: look.model, combination: 1, itemid: costOf(look) },
  ]),
);
export const GuardSkinConfig: Sample<'GuardSkinConfig'> = Object.fromEntries(
  looks.guards.map((look) => [look.id, { ...rowOf(look), module: 1, pid: look.model, itemid: costOf(look) }]),
);
export const WeaponGodSkinConfig: Sample<'WeaponGodSkinConfig'> = {
  ...Object.fromEntries(
    looks.stageWeapons.map(({ id, name, icon, quality, model }) => [
      id,
      { id, mode: 2, pid: model, name, icon, quality },
    ]),
  ),
  ...Object.fromEntries(
    looks.godWeapons.map((look) => [look.id, { ...rowOf(look), mode: 1, pid: look.model, itemid: costOf(look) }]),
  ),
};
export const ArrayBasicsConfig: Sample<'ArrayBasicsConfig'> = Object.fromEntries(
  looks.formations.map((look) => [
    look.id,
    {
      ...rowOf(look),
      mode: 1,
      pid: look.model,
      scene: [`${look.model}_xia`, `${look.model}_shang`],
      activation: costOf(look),
    },
  ]),
);

export const RideSkinLevelConfig: Sample<'RideSkinLevelConfig'> = starsOf(looks.rides);
export const HaloSkinLevelConfig: Sample<'HaloSkinLevelConfig'> = starsOf(looks.halos);
export const GuardSkinLevelConfig: Sample<'GuardSkinLevelConfig'> = starsOf(looks.guards);
export const WeaponGodSkinLevelConfig: Sample<'WeaponGodSkinLevelConfig'> = starsOf(looks.godWeapons);
export const ArrayLevelConfig: Sample<'ArrayLevelConfig'> = starsOf(looks.formations);

export const RideLvproConfig: Sample<'RideLvproConfig'> = stagesOf(
  growths.ride,
  { beginning: 'attrpower2', step: 'attrpower1', look: 'skinid' },
  looks.stageRides.map(({ id }) => id),
  (level) => `上阵武将攻击提升|C:0x58bc58&T:${level / 2}%|`,
);
export const RideSkillConfig: Sample<'RideSkillConfig'> = skillsOf(growths.ride, [
  [1, '踏阵', 'ride_tazhen'],
  [2, '神骏', 'ride_shenjun'],
  [3, '铁蹄', 'ride_tieti'],
  [4, '奔雷', 'ride_benlei'],
]);
export const RideBaseConfig: Sample<'RideBaseConfig'> = {
  ...baseOf(growths.ride),
  skilllist: [1, 2, 3, 4],
  equip: ['saddle_7', 'horse-head_7', 'horseshoe_7', 'armour_7'],
  bookid: [1, 2, 3],
};

const weaponStages = stagesOf(
  growths.weapon,
  { beginning: 'attrpowere', step: 'attrpower', look: 'skinid' },
  looks.stageWeapons.map(({ id }) => id),
  (level) => `上阵武将必杀提升|C:0x58bc58&T:${level / 2}%|`,
);
export const WeaponGodProgressConfig: Sample<'WeaponGodProgressConfig'> = Object.fromEntries(
  looks.stageWeapons.map(({ name }, index) => [index + 1, { ...weaponStages[index + 1], name }]),
);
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

export const GuardBaseConfig: Sample<'GuardBaseConfig'> = { headid: 213001 };
export const HaloBaseConfig: Sample<'HaloBaseConfig'> = { headid: 212001 };
