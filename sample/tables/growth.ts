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
  1: { mode: 2, mountsmod: looks.rideAvatar(1), name: '乌骓', icon: 'horse_1', quality: 2 },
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
export const WeaponGodSkinConfig: Sample<'WeaponGodSkinConfig'> = Object.fromEntries(
  looks.godWeapons.map((look) => [look.id, { ...rowOf(look), mode: 1, pid: look.model, itemid: costOf(look) }]),
);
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

export const GuardBaseConfig: Sample<'GuardBaseConfig'> = { headid: 213001 };
export const HaloBaseConfig: Sample<'HaloBaseConfig'> = { headid: 212001 };
export const WeaponGodBaseConfig: Sample<'WeaponGodBaseConfig'> = { headid: 214001 };
