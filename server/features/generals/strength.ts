import { AttrPowerConfig } from '../../../sample/tables/attributes';
import {
  HandBookEvolutionConfig,
  HandBookStarConfig,
  PetCrystalConfig,
  PotentialConfig,
  petBiographyConfig,
  petbaseConfig,
  petLvproConfig,
  skillHurtEvolutionConfig,
} from '../../../sample/tables/generals';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { lineupBonus } from '../../../src/general/lineupBonus';
import type { Actor } from '../../game/World';
import { attributesOfDivineWeapon, powerOfWeapon } from '../divineWeapons/own';
import { attributesOfPlaceGear, powerOfPlaceGear } from '../placeGear/own';
import { attributesOfPlace, powerOfPlace } from '../stars/own';
import { army, type General } from './army';
import { collected } from './collected';
import { attributesOfRecords, attributesOfStars } from './ownRecords';
import { attributesOfGems, powerOfGems } from './wornGems';

const [Life, Attack, Defence, MoreLife] = [1, 2, 3, 8];
const basics = [Life, Attack, Defence] as const;
type Strength = readonly [life: number, attack: number, defence: number];

export const qualityOf = ({ petid }: General): number => petBiographyConfig[petid]?.quality ?? 1;
export const campOf = ({ petid }: General): number => petBiographyConfig[petid]?.atttype ?? 0;

function sum(lists: readonly (readonly Attribute[] | undefined)[]): Strength {
  const all = lists.flatMap((list) => list ?? []);
  const of = (kind: number) => all.reduce((total, { type, value }) => (type === kind ? total + value : total), 0);
  return [of(Life), of(Attack), of(Defence)];
}

/** By stars, level and stage. */
function growthOf(general: General) {
  const { petid, star, level, steps } = general;
  const quality = qualityOf(general);
  return [
    HandBookStarConfig[petid]?.[star]?.attristage,
    petLvproConfig[quality]?.[level - 1]?.attr,
    HandBookEvolutionConfig[quality]?.[steps]?.upgradepower,
  ];
}

/** Life, attack and defence by stars, level, stage and potential, and what is worn. */
export function strengthOf(general: General, potential = 0, worn: readonly Attribute[] = []): Strength {
  const quality = qualityOf(general);
  const stages = Object.entries(HandBookEvolutionConfig[quality] ?? {});
  const talents = stages.map(([stage, row]) => (Number(stage) <= general.steps ? row?.unlocktalent : undefined));
  const levels = potential ? Object.values(PotentialConfig[quality] ?? {}).slice(0, potential + 1) : [];
  return sum([...growthOf(general), ...talents, ...levels.map((row) => row?.attr), worn]);
}

const scoreOf = (strength: Strength): number =>
  Math.floor(
    basics.reduce((score, type, place) => score + strength[place]! * (AttrPowerConfig[type]?.power ?? 0), 0) / 100,
  );

function skillPowerOf(general: General): number {
  const levels = HandBookEvolutionConfig[qualityOf(general)]?.[general.steps]?.skillLv ?? [];
  const rows = skillHurtEvolutionConfig[general.petid] ?? [];
  return levels.reduce((power, level, skill) => power + (rows[level - 1]?.growpower?.[skill] ?? 0), 0);
}

/** Of the general alone, without what he wears. */
export const powerOf = (general: General): number => scoreOf(strengthOf(general)) + skillPowerOf(general);

function crystalPowerOf(general: General): number {
  const rate = (PetCrystalConfig[qualityOf(general)]?.atter1 ?? 0) / 100;
  const [life, attack, defence] = sum(growthOf(general));
  return scoreOf([Math.floor(life * rate), Math.floor(attack * rate), Math.floor(defence * rate)]);
}

/** With everything that he wears or that his place in the formation gives. */
export function powerInPlace(actor: Actor, general: General): number {
  const { line, assistants } = army({ actor });
  const place = [...line, ...assistants].indexOf(general.dbid);
  const worn = powerOfGems(actor, general.dbid) + powerOfPlace(actor, place) + powerOfPlaceGear(actor, place);
  const crystal = collected({ actor }).crystals.includes(general.petid) ? crystalPowerOf(general) : 0;
  return powerOf(general) + powerOfWeapon(actor, general.petid) + worn + crystal;
}

/** What the generals of the formation add to the player's power; potential does not count. */
export function powerOfGenerals(actor: Actor): number {
  const { owned, line, assistants } = army({ actor });
  const placed = owned.filter(({ dbid }) => line.includes(dbid) || assistants.includes(dbid));
  const ofRecords = scoreOf(sum([attributesOfRecords(actor)]));
  return placed.reduce((power, general) => power + powerInPlace(actor, general) + ofRecords, 0);
}

export interface Fighter {
  general: General;
  strength: Strength;
  /** All that he wears, with what is neither life nor attack nor defence. */
  worn: readonly Attribute[];
}

/** Each assistant lends this part of his strength to everybody in the line. */
const assistance = 0.05;

/** Who takes the field, in the order of the line, with what his comrades give him. */
export function battleLine(actor: Actor): Fighter[] {
  const { owned, line, assistants, potential } = army({ actor });
  const on = (places: readonly number[]) => places.flatMap((id) => owned.find(({ dbid }) => dbid === id) ?? []);
  const fighters = on(line);
  const places = [...line, ...assistants];
  const ofRecords = attributesOfRecords(actor);
  const wornBy = (general: General) => {
    const place = places.indexOf(general.dbid);
    return [
      ...attributesOfGems(actor, general.dbid),
      ...attributesOfPlace(actor, place),
      ...attributesOfPlaceGear(actor, place, campOf(general)),
      ...attributesOfDivineWeapon(actor, general.petid),
      ...ofRecords,
      ...attributesOfStars(general.petid, general.star),
    ];
  };
  const ownOf = (general: General) => strengthOf(general, potential[general.dbid], wornBy(general));
  const help = on(assistants).map(ownOf);
  const bonuses = petbaseConfig[`lineup${lineupBonus(fighters.map(campOf)) + 1}`] ?? [];
  return fighters.map((general) => {
    const own = ownOf(general);
    const worn = wornBy(general);
    const [life, attack, defence] = basics.map((_, kind) => {
      const shares = [bonuses.find(({ type }) => type === MoreLife + kind), ...worn];
      const rate = shares.reduce((sum, share) => (share?.type === MoreLife + kind ? sum + share.value : sum), 0);
      const lent = help.reduce((total, strength) => total + assistance * strength[kind]!, 0);
      return Math.round((own[kind]! + lent) * (1 + rate / 10_000));
    });
    return { general, strength: [life!, attack!, defence!], worn };
  });
}
