import { FashionSkinConfig, FashionSkinprogressConfig } from '../../sample/tables/fashions';
import * as growth from '../../sample/tables/growth';
import { TitleConf } from '../../sample/tables/titles';
import { RoleShowType } from '../../src/battle/constants/things';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { Cost } from '../../src/core/checks/Checker';
import type { Addition, SkinRow, SkinStarRow, SkinStars } from '../../src/role_growth/tables';
import { slice } from '../game/Player';
import type { Actor } from '../game/World';

const { ArrayBasicsConfig, ArrayLevelConfig, GuardSkinConfig, GuardSkinLevelConfig, HaloSkinConfig } = growth;
const { HaloSkinLevelConfig, RideBasicsConfig, RideSkinLevelConfig, WeaponGodSkinConfig, WeaponGodSkinLevelConfig } =
  growth;

interface SkinTables {
  rowOf(id: number, sex: number): SkinRow | undefined;
  stars: SkinStars;
  show: RoleShowType;
}

/** What a player can look like, kind by kind. */
const kinds = {
  ride: { rowOf: (id) => RideBasicsConfig[id], stars: RideSkinLevelConfig, show: RoleShowType.Ride },
  halo: { rowOf: (id) => HaloSkinConfig[id], stars: HaloSkinLevelConfig, show: RoleShowType.Halo },
  guard: { rowOf: (id) => GuardSkinConfig[id], stars: GuardSkinLevelConfig, show: RoleShowType.Guard },
  weapon: { rowOf: (id) => WeaponGodSkinConfig[id], stars: WeaponGodSkinLevelConfig, show: RoleShowType.God },
  formation: { rowOf: (id) => ArrayBasicsConfig[id], stars: ArrayLevelConfig, show: RoleShowType.Formation },
  fashion: {
    rowOf: (id, sex) => FashionSkinConfig[id]?.[sex],
    stars: FashionSkinprogressConfig,
    show: RoleShowType.Fashion,
  },
} satisfies Record<string, SkinTables>;

export type SkinKind = keyof typeof kinds;

/** The skins of one kind. */
export interface Skins {
  worn: number;
  /** Stars of each activated skin. */
  stars: Record<number, number>;
}

/** Everybody begins on a horse and with a title. */
export const wardrobe = slice('wardrobe', () => ({
  ride: { worn: 1001, stars: {} } as Skins,
  halo: { worn: 0, stars: {} } as Skins,
  guard: { worn: 0, stars: {} } as Skins,
  weapon: { worn: 0, stars: {} } as Skins,
  formation: { worn: 0, stars: {} } as Skins,
  fashion: { worn: 0, stars: {} } as Skins,
  title: 0,
  /** With the server second at which each ends; 0 for never. */
  titles: [{ titleid: 1001, titleEndTime: 0 }],
}));

const rowOf = (kind: SkinKind, id: number, sex: number): SkinRow | undefined => kinds[kind].rowOf(id, sex);

export const activationCost = (kind: SkinKind, id: number, sex: number): Cost | undefined => {
  const row = rowOf(kind, id, sex);
  return (row?.activation ?? row?.itemid)?.[0];
};

const starOf = (kind: SkinKind, id: number, star: number): SkinStarRow | undefined => kinds[kind].stars[id]?.[star];

export const starCost = (kind: SkinKind, id: number, star: number): Cost | undefined =>
  starOf(kind, id, star)?.cost?.[0];

/** What the skins of one kind add to the player's attributes. */
export function attributesOfSkins(actor: Actor, kind: SkinKind): Attribute[] {
  return Object.entries(wardrobe({ actor })[kind].stars).flatMap(([id, star]) => {
    const { attrpowers, attrs = [] } = starOf(kind, Number(id), star) ?? {};
    return [...(rowOf(kind, Number(id), actor.sex)?.attrpower ?? []), ...(attrpowers ?? attrs)];
  });
}

/** What they give to everybody in the field: once, and once more for each star. */
export const giftsOfSkins = (actor: Actor, kind: SkinKind): Addition[] =>
  Object.entries(wardrobe({ actor })[kind].stars).flatMap(([id, star]) =>
    (rowOf(kind, Number(id), actor.sex)?.addition ?? []).map((gift) => ({
      ...gift,
      value: gift.value * (star + 1),
    })),
  );

/** What fashions and titles add. */
export function attributesOfLooks(actor: Actor): Attribute[] {
  const { titles } = wardrobe({ actor });
  return [
    ...attributesOfSkins(actor, 'fashion'),
    ...titles.flatMap(({ titleid }) => TitleConf[titleid]?.attrpower ?? []),
  ];
}

/** How others see the player. What he wears goes by `RoleShowType`. */
export function lookOf(actor: Actor) {
  const own = wardrobe({ actor });
  const shows: number[] = Array(RoleShowType.Formation + 1).fill(0);
  for (const kind of Object.keys(kinds) as SkinKind[]) shows[kinds[kind].show] = own[kind].worn;
  shows[RoleShowType.Title] = own.title;
  return { sex: actor.sex, name: actor.name, shows };
}
