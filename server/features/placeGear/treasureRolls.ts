/*
 * Rolls attributes, skills and camps of treasures from the tables and hands back plain results;
 * storing and reporting them is left to the caller. identified makes the whole roll of a new
 * treasure, while rollValues and rollSkills also serve a recast or a raise, with types, count or
 * known skills given.
 */
import { ItemConfig } from '../../../sample/tables/items';
import * as tables from '../../../sample/tables/treasures';
import { baowuAtterConfig, baowuBaseConfig } from '../../../sample/tables/treasures';
import { treasureSkills, treasures } from '../../../sample/treasures';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { campOf } from '../../../src/general_gear/treasure/treasureRules';
import type { Sproto } from '../../../src/net/schema';

/** What chance makes of treasures. */

type Rolled = Sproto['other_data_type02'];

export const qualityOf = ({ id }: { id: number }): number => ItemConfig[id]?.quality ?? 0;

/**
 * Both ends can come up, hence the + 1: between(1, 5) gives 1 to 5.
 */
const between = (lowest: number, highest: number) => lowest + Math.floor(Math.random() * (highest - lowest + 1));

/** So many different ones, in any order. */
function draw<T>(all: readonly T[], count: number): T[] {
  // Works on a copy, since splice takes out what was drawn so that it can't come twice.
  const left = [...all];
  return Array.from({ length: Math.min(count, all.length) }, () => left.splice(between(0, left.length - 1), 1)[0]!);
}

/** By quality, from 1. */
const attributesOf = [1, 2, 2, 3, 4];
/**
 * The first entry is quality 1, which has no skills; quality 5 draws from levels 2 and 3 only.
 */
const levelsOf = [[], [1], [1, 2], [1, 2, 3], [2, 3]];
const finest = 3;

const ofLevels = (levels: readonly number[]) => treasureSkills.filter(({ level }) => levels.includes(level));

/** Those for which players can wish. */
export const finestSkills = ofLevels([finest]).map(({ id }) => id);

const kindOf = (skill: number) => treasureSkills.find(({ id }) => id === skill)?.kind;

/** No two of a kind, and none of those that the treasure has. */
export function rollSkills(
  quality: number,
  count = baowuBaseConfig.skillNumber[quality - 1] ?? 0,
  known: readonly number[] = [],
): number[] {
  const possible = ofLevels(levelsOf[quality - 1] ?? []);
  // Kinds are drawn before skills, so a kind with more levels is no likelier. If fewer kinds are
  // left than count, the result is shorter.
  const kinds = [...new Set(possible.map(({ kind }) => kind))].filter((kind) => !known.map(kindOf).includes(kind));
  return draw(kinds, count).map(
    (kind) =>
      draw(
        possible.filter((skill) => skill.kind === kind),
        1,
      )[0]!.id,
  );
}

/** The better way never brings the two lowest tiers. */
export function rollValues(quality: number, types: readonly number[], isFine = false) {
  // One tier holds for all attributes of the roll: 3 to 5 if fine, else 1 to 5.
  const tier = between(isFine ? finest : 1, 5);
  const ranges = baowuAtterConfig[quality]?.[tier]?.atter1 ?? [];
  const attrs = types.map((type): Attribute => {
    const [lowest, highest] = ranges.find((range) => range.type === type)?.value ?? [0, 0];
    return { type, value: between(lowest, highest) };
  });
  return { tier, attrs };
}

/** A treasure that has a camp at all has that of its origin. */
const campChance = 0.5;

export function identified(id: number): Rolled {
  const quality = qualityOf({ id });
  const types = (baowuAtterConfig[quality]?.[1]?.atter1 ?? []).map(({ type }) => type);
  const { tier, attrs } = rollValues(quality, draw(types, attributesOf[quality - 1] ?? 0));
  const origin = treasures.find((treasure) => treasure.id === id)?.camp ?? 0;
  // A camp of 0 stands for none. It results half of the time, and also if the tables have no camp
  // for this quality and origin.
  const campId = campOf(tables, quality, origin) && Math.random() < campChance ? origin : 0;
  return { quality, attrs, attrQuality: tier, skillIds: rollSkills(quality), campId };
}
