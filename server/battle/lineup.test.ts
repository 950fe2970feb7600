/*
 * Checks that what a player owns reaches his fighters through `team`, that skills hit as hard as
 * their texts say, and that wounds last from one battle to the next. One veteran is set up for all
 * tests and must stay as he is: `withMore` changes a copy, and `might` turns a team into a flat
 * list of numbers that can be compared place by place.
 */
import { beforeAll, expect, test } from 'vitest';
import { sampleTables } from '../../sample/allTables';
import { playerBiographyConfig } from '../../sample/tables/fighters';
import { SkillsConfig } from '../../sample/tables/skills';
import { RoleConst } from '../../src/actor/RoleConst';
import { ThingCamp } from '../../src/battle/constants/things';
import { setTables } from '../../src/config/testing';
import { army, leading } from '../features/generals/army';
import { gear, powerOf } from '../features/strength';
import type { Actor } from '../game/World';
import { createTestServer, TestClient } from '../testing';
import { lifeLeft, team } from './lineup';
import { type Stroke, strokeOf } from './rules';

let veteran: Actor;

beforeAll(() => {
  const client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  client.command('veteran');
  veteran = client.server.findPlayer('tester')!.actor;
});

/** What battles know of each of his fighters: his attributes, and what all his skills do together. */
const might = (actor: Actor): number[] =>
  team(actor, ThingCamp.Blue, [{ x: 0, y: 0 }], 0).flatMap(({ attrs = [], skills = [], strokes }) => {
    // A fighter's own stroke for a skill counts before the general one. Without this, whatever
    // improves only his own strokes would not show.
    const blows = skills.map(({ id = 0 }) => strokes?.[id] ?? strokeOf(id));
    const sumOf = (read: (blow: Stroke) => number) => blows.reduce((sum, blow) => sum + read(blow), 0);
    // Skills are summed up, not listed, so each fighter adds three numbers after his attributes
    // however many skills he has, and a new skill does not shift the places of those who follow.
    return [...attrs, sumOf(({ factor }) => factor), sumOf(({ plus }) => plus), sumOf(({ buffs }) => buffs.length)];
  });

/** The same player with one thing more: `path` leads to a number or a list among what is saved of him. */
function withMore(path: string, more: number): Actor {
  // The copy is deep, since the steps below write into nested objects that the veteran would
  // otherwise share.
  const slices = structuredClone(veteran.slices);
  const steps = path.split('.');
  const last = steps.pop()!;
  let owner = slices as Record<string, unknown>;
  // Steps that are missing are created on the way, so a path may lead to something he does not own
  // yet.
  for (const step of steps) owner = (owner[step] ??= {}) as Record<string, unknown>;
  const before = owner[last];
  if (Array.isArray(before)) before.push(more);
  else owner[last] = Number(before ?? 0) + more;
  // A missing number counts as 0: with `more` as 1 it becomes 1, while a 4 becomes 5.
  return { ...veteran, slices };
}

test.each([
  ['his level', 'character.level', 1],
  ['equipment', 'gear.worn.0.id', 100],
  ['strengthening it', 'forging.strengthen.0', 1],
  ['refining it', 'forging.refine.0', 1],
  ['a soul of deity equipment', 'deities.0.soul', 1],
  ['an own skill', 'gear.skills.1', 1],
  ['a title', 'wardrobe.titles.0.titleid', 1],
  ['a fashion', 'wardrobe.fashion.stars.1', 1],
  ['the soul of his mount', 'growths.ride.stage', 1],
  ['the soul of his halo', 'growths.halo.stage', 2],
  ['the soul of his guard', 'growths.guard.stage', 2],
  ['the soul of his god soldier', 'growths.weapon.stage', 2],
  ['the soul of his formation', 'growths.formation.stage', 2],
  ['a mount for the whole team', 'wardrobe.ride.stars.5', 1],
  ['a light for the whole team', 'wardrobe.halo.stars.3', 10],
  ['a weapon of ice', 'wardrobe.weapon.stars.2', 1],
  ['the awakening of a bagua card', 'bagua.cards.1.awakeData.0.level', 1],
  ['refining a book', 'books.owned.2.refineLv', 1],
  ['the star of a soul', 'souls.owned.3.starLv', 1],
  ['the grade of a holy sword', 'swords.owned.1.grade.level', 1],
  ['the level of a profession', 'professions.taken.2.level', 4],
  ['the last talent of a profession', 'professions.taken.2.talents.209', 1],
  ['a famous general', 'famousRecords.1102.lv', 1],
  ['the handbook', 'handbook.stars.101', 1],
  ['a medal', 'dailyPlay.medal.level', 1],
  ['an office', 'office.rank', 1],
  ['a skill of the guild', 'guildSkills.0', 1],
  ['a skill of two that is awake', 'jointSkills.awake', 26],
  ['the level of a general', 'generals.owned.144.level', 1],
  ['the star of a general', 'generals.owned.144.star', 1],
  ['the stage of a general', 'generals.owned.144.steps', 1],
  ['the potential of a general', 'generals.potential.100145', 1],
  ['a crystal', 'generalCollection.crystals', 1503],
  ['a gem of a general', 'generalGems.100145.0.attrs.strengthen', 1],
  ['a divine weapon', 'divineWeapons.1107.XL.level', 1],
  ['the star on a place', 'stars.places.0.stars.0.level', 1],
  ['the equipment of a place', 'placeGear.0.equipment.0.attrs.strengthen', 1],
  ['gilding it', 'placeGear.0.equipment.0.attrs.goldenInfo.level', 1],
  ['an assistant', 'generals.owned.123.level', 1],
  ['the stars of an assistant', 'stars.places.5.stars.0.level', 1],
  ['the equipment of an assistant', 'placeGear.5.equipment.0.attrs.strengthen', 1],
])('%s makes his fighters stronger, as his power tells', (_, path, more) => {
  const actor = withMore(path, more);
  const [before, after] = [might(veteran), might(actor)];
  // Collects place, old and new value of whatever has fallen, so that a failure shows where. A
  // fighter who is new at the end of the list has no old value, and comparing with undefined is
  // false, so he does not count as a loss.
  expect(after.flatMap((value, at) => (value < before[at]! ? [[at, before[at], value]] : []))).toEqual([]);
  // That nothing has fallen would also hold if the change had no effect at all.
  expect(after).not.toEqual(before);
  expect(powerOf(actor)).toBeGreaterThan(powerOf(veteran));
});

test.each([
  ['the lesser star of both generals', 'generals.known.1103.star', 1],
  ['treasures that break the limits of a general', 'placeGear.3.treasures.0.id', 100],
])('skills follow %s', (_, path, more) => {
  // Only a difference is asked for here, neither that each value holds or rises nor that his power
  // does.
  expect(might(withMore(path, more))).not.toEqual(might(veteran));
});

test('skills do what their pages say', () => {
  setTables(sampleTables);
  const { skills } = gear({ actor: veteran });
  const row = playerBiographyConfig[veteran.sex]!;
  const [role] = team(veteran, ThingCamp.Blue, [{ x: 0, y: 0 }], 0);
  for (const [at, id] of row.skill.entries()) {
    const { factor, plus } = role!.strokes![id]!;
    // The row lists these skills from 0, but their levels and growth are read one place further:
    // the first skill takes entry 1 of both.
    const told = RoleConst.GetRoleSkillArgs(veteran.sex, id, skills[at + 1]!, row.growhurt[at + 1]!, at + 1);
    expect([100 * factor, Math.floor(plus)]).toEqual(told);
  }
  // Others have a text of their own for each level.
  const texts = Object.entries(SkillsConfig).flatMap(([id, { desc = '' }]) => {
    // Takes the first percentage marked T after the word for attack: "攻击力T:150%" gives 150, which
    // a factor of 1.5 must match.
    const percent = /攻击力.*?T:(\d+)%/.exec(desc)?.[1];
    return percent ? [[Number(id), Number(percent)] as const] : [];
  });
  // Keeps the next check from passing on an empty list, should the pattern no longer fit the
  // texts.
  expect(texts.length).toBeGreaterThan(100);
  expect(texts.filter(([id, percent]) => Math.abs(100 * strokeOf(id).factor - percent) > 0.01)).toEqual([]);
});

test('a general takes the field as wounded as he has left the last one, so that no battle heals him', () => {
  const { dbid } = army({ actor: veteran }).owned[0]!;
  const percent = Array.from({ length: 100 }, (_, at) => at + 1);
  const left = percent.map((life) => {
    // With `isAlone` the player stays out of the team; his own full life would otherwise count in
    // the share that is left.
    const wounded = leading(veteran, { line: [dbid], assistants: [], life: { [dbid]: life }, isAlone: true });
    // `team` rounds life down, so the share can fall just below the percentage: 33% of 1050 is
    // 346, or 32.95%, and rounding up gives 33 again. This works as long as one point of life is
    // no more than one percent.
    return Math.ceil(lifeLeft(team(wounded, ThingCamp.Blue, [{ x: 0, y: 0 }], 0)));
  });
  expect(left).toEqual(percent);
});
