/*
 * Builds battles from the sample tables for tests, from single fighters up to two full teams.
 * `sampleBattle` hands `TestBattle` the tables and a skeleton lookup, `general` and `monster` make
 * plain fighter data, and `sampleTeams` joins them. Skeletons are cached for the whole module, so
 * its battles share them.
 */
import { ThingCamp } from '../src/battle/constants/things';
import type { FightEntity } from '../src/battle/records/fighterData';
import { own, TestBattle, type TestBattleOptions } from '../src/battle/testing';
import type { SkeletonFile } from '../src/engine/armature/format';
import { sampleTables } from './build';
import { figureFiles } from './figures';

const skeletons = new Map<string, SkeletonFile>();

function skeletonOf(res: string): SkeletonFile {
  let known = skeletons.get(res);
  if (!known) skeletons.set(res, (known = figureFiles(res).skeleton));
  return known;
}

/** A battle for tests, with the fighters of the sample tables. */
export const sampleBattle = (options: Partial<TestBattleOptions> = {}): TestBattle =>
  new TestBattle({ tables: sampleTables, skeletonOf, ...options });

const skillsOf = (ids: readonly number[]) => ids.map((id) => ({ id }));

/** One of the player's own generals. */
export const general = (handler: number, x: number, y: number, more: FightEntity = {}): FightEntity => ({
  handler,
  playerid: own,
  type: 1,
  cfgid: 1101,
  camp: ThingCamp.Blue,
  x,
  y,
  attrs: [1000, 1000, 60],
  skills: skillsOf([1, 2, 3, 11, 12, 13]),
  ...more,
});

export const monster = (handler: number, x: number, y: number, more: FightEntity = {}): FightEntity => ({
  handler,
  type: 2,
  monid: 1001,
  camp: ThingCamp.Red,
  x,
  y,
  attrs: [1000, 1000, 40],
  skills: skillsOf([1]),
  ...more,
});

/** Two teams face each other and fight by themselves. */
export function sampleTeams(seed: number, perSide: number, life = 4000): TestBattle {
  const battle = sampleBattle({ seed });
  for (let index = 0; index < perSide; index++) {
    // Five fighters fill a column and the next column stands 80 further back: index 6 gives y 150
    // and away 80, so x is 220 for the general and 1280 for the monster.
    const y = 60 + (index % 5) * 90;
    const away = Math.floor(index / 5) * 80;
    // A function, so that each fighter gets an array of its own instead of sharing one.
    const attrs = () => [life, life, 60];
    // Handlers count from 101 and from 201, so they stay distinct up to 100 fighters per side.
    battle.add(general(101 + index, 300 - away, y, { cfgid: 1101 + (index % 3), attrs: attrs() }));
    battle.add(monster(201 + index, 1200 + away, y, { monid: 1001 + (index % 3), attrs: attrs() }));
  }
  battle.fightAlone();
  return battle;
}
