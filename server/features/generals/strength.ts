import { traits } from '../../../sample/generals/bonds';
import { givenToAll } from '../../../sample/gifts';
import {
  HandBookEvolutionConfig,
  HandBookStarConfig,
  PetCrystalConfig,
  PotentialConfig,
  petBiographyConfig,
  petbaseConfig,
  petLvproConfig,
  petRelationAttrConfig,
  petRelationConfig,
  skillHurtEvolutionConfig,
} from '../../../sample/tables/generals';
import { rowsOf, rowsUpTo } from '../../../src/config/tables';
import { type Attribute, AttributeData } from '../../../src/core/attr/AttributeData';
import { lineupBonus } from '../../../src/general/lineupBonus';
import type { BonusAttribute } from '../../../src/general/tables';
import { yokeGifts, yokeStars } from '../../../src/general/yokeRules';
import { sum } from '../../../src/shared/growth/attributeSums';
import type { Actor } from '../../game/World';
import { attributesOfDivineWeapon } from '../divineWeapons/own';
import { attributesOfPlaceGear } from '../placeGear/own';
import { scoreOf } from '../score';
import { attributesOfPlace } from '../stars/own';
import { army, type General, lineOf } from './army';
import { collected } from './collected';
import { attributesOfRecords, attributesOfStars } from './ownRecords';
import { attributesOfGems } from './wornGems';

export const qualityOf = ({ petid }: General): number => petBiographyConfig[petid]?.quality ?? 1;
export const campOf = ({ petid }: General): number => petBiographyConfig[petid]?.atttype ?? 0;

/** By stars, level and stage. */
function growthOf(general: General): Attribute[] {
  const { petid, star, level, steps } = general;
  const quality = qualityOf(general);
  return sum(
    HandBookStarConfig[petid]?.[star]?.attristage,
    petLvproConfig[quality]?.[level - 1]?.attr,
    HandBookEvolutionConfig[quality]?.[steps]?.upgradepower,
  );
}

const talentsOf = (general: General): Attribute[] =>
  rowsUpTo(HandBookEvolutionConfig[qualityOf(general)], general.steps).flatMap((row) => row.unlocktalent ?? []);

export function skillPowerOf(general: General): number {
  const levels = skillLevelsOf(general);
  const rows = skillHurtEvolutionConfig[general.petid] ?? [];
  return levels.reduce((power, level, skill) => power + (rows[level - 1]?.growpower?.[skill] ?? 0), 0);
}

/** From 1, in the order of his skills. */
export const skillLevelsOf = (general: General): readonly number[] =>
  HandBookEvolutionConfig[qualityOf(general)]?.[general.steps]?.skillLv ?? [];

/** Of the general alone, without what he wears. */
export const powerOf = (general: General): number =>
  scoreOf([...growthOf(general), ...talentsOf(general)]) + skillPowerOf(general);

function attributesOfPotential(actor: Actor, general: General): Attribute[] {
  const level = army({ actor }).potential[general.dbid] ?? 0;
  return rowsUpTo(PotentialConfig[qualityOf(general)], level).flatMap(({ attr }) => attr ?? []);
}

/** All generals of a kind share its crystal. */
function attributesOfCrystal(actor: Actor, general: General): Attribute[] {
  const row = PetCrystalConfig[qualityOf(general)];
  if (!row || !collected({ actor }).crystals.includes(general.petid)) return [];
  const share = AttributeData.AttrXCoefficient(growthOf(general), (row.atter1 ?? 0) / 100, true);
  return [...share, ...(row.atter ?? [])];
}

/** Everything that makes a general stronger by himself, on his place of the formation. */
export const attributesInPlace = (
  actor: Actor,
  general: General,
  place: number,
  records = attributesOfRecords(actor),
): Attribute[] => [
  ...growthOf(general),
  ...talentsOf(general),
  ...attributesOfPotential(actor, general),
  ...attributesOfCrystal(actor, general),
  ...attributesOfStars(general.petid, general.star),
  ...attributesOfGems(actor, general.dbid),
  ...attributesOfPlace(actor, place),
  ...attributesOfPlaceGear(actor, place, campOf(general)),
  ...attributesOfDivineWeapon(actor, general.petid),
  ...records,
];

/** What generals give each other, and to the player: by their groups, by the camps of the line and by their traits. */
export function giftsOfGenerals(actor: Actor): BonusAttribute[] {
  const camps = lineOf(actor).map(campOf);
  const { owned } = army({ actor });
  const best: Record<number, number> = {};
  for (const { petid, star } of owned) best[petid] = Math.max(star, best[petid] ?? 0);
  return [
    ...rowsOf(petRelationConfig).flatMap((yoke) => {
      const stars = yokeStars(yoke, yoke.team?.flatMap((kind) => best[kind] ?? []) ?? []);
      return stars.ofTwo ? yokeGifts(petRelationAttrConfig[yoke.id] ?? {}, stars) : [];
    }),
    ...(petbaseConfig[`lineup${lineupBonus(camps) + 1}`] ?? []),
    ...camps.flatMap((camp) => givenToAll(traits[camp - 1]?.gifts ?? [])),
  ];
}
