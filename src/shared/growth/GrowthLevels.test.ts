import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { ItemType } from '../../items/constants/itemKinds';
import { ItemData } from '../items/ItemData';
import { GrowthLevels, type GrowthState } from './GrowthLevels';

const price = [{ type: 1, id: 9, count: 2 }];
/** A piece for the second slot. */
const piece = (handle: number, configID: number, level = 1) =>
  Object.assign(new ItemData(), { handle, configID, itemConfig: { subType: 1, level } });

const stages = { 1: { cost: price }, 2: { cost: price }, 3: {} };
const skills = { 7: [{ cost: price }, {}], 8: [{ cost: price }, {}] };
/**
 * Skill 7 opens at stage 1 and skill 8 at stage 3. The cases below stay under stage 3, so the
 * first slot alone decides them.
 */
const base = { skilllist: [7, 8], openskilllv: [1, 3], attreitemid: 9, useupperlimit: 5 };

beforeEach(() => {
  startKernel();
  // Item 52 has twice the attribute of 51 and so scores higher. Item 50 is left out on purpose, as
  // the piece without attributes.
  setTables({
    AttrPowerConfig: { 2: { power: 100 } },
    CharacterConfig: { 51: { attrs: [{ type: 2, value: 10 }] }, 52: { attrs: [{ type: 2, value: 20 }] } },
  });
});

function levels(state: GrowthState, bag: ItemData[] = [], more: object = {}): GrowthLevels {
  // The bag holds 2 of whatever is asked for, just the count in `price`, and returns its whole
  // list unfiltered.
  Object.assign(GG, { UserBag: { GetCount: () => 2, getItemListByItemType: () => bag } });
  // `more` is spread last, so a case can add a rule or replace one.
  const growth = new GrowthLevels(() => ({ stages, skills, base, pieces: ItemType.RIDE, ...more }));
  growth.take(state);
  return growth;
}

test('a step costs something up to the last stage', () => {
  expect([1, 2, 3].map((stage) => levels({ stage }).cost)).toEqual([price, price, undefined]);
});

test.each<[string, GrowthState, object, boolean]>([
  ['open, with a next level', { stage: 1, skills: [1, 0] }, {}, true],
  ['at its last level', { stage: 1, skills: [2, 0] }, {}, false],
  ['of a later stage', { stage: 2, skills: [2, 1] }, {}, false],
  ['not learned yet', { stage: 1, skills: [0, 0] }, {}, false],
  ['not learned yet, which the player does', { stage: 1, skills: [0, 0] }, { learnsSkills: true }, true],
  ['at the level that the system ends with', { stage: 1, skills: [1, 0] }, { lastSkillLevel: 1 }, false],
])('a skill %s', (_title, state, more, canRise) => {
  // At level 0 there is no row to take a price from, so the skill cannot rise; `learnsSkills`
  // takes the first row's price instead.
  expect(levels(state, [], more).canRaiseAnySkill()).toBe(canRise);
});

test.each<[string, number, ItemData[], object, number | undefined]>([
  ['the best one that fits', 0, [piece(1, 51), piece(2, 52), piece(3, 52, 2)], {}, 2],
  ['one without attributes, where there is none', 0, [piece(1, 50)], {}, 1],
  ['none without attributes, where power counts', 0, [piece(1, 50)], { wantsPower: true }, undefined],
  ['none that is as good as the worn one', 52, [piece(1, 52)], {}, undefined],
  ['none in place of one that nobody knows', 50, [piece(1, 52)], {}, undefined],
])('the bag offers %s', (_title, worn, bag, more, handle) => {
  const growth = levels({ stage: 1, pieces: [0, worn] }, bag, more);
  // All pieces are for slot 1, so slot 0 must stay without an offer. Handle 3 drops out because
  // its level 2 is above stage 1.
  expect([growth.betterPiece(0)?.handle, growth.betterPiece(1)?.handle]).toEqual([undefined, handle]);
});

test('elixirs help up to their number', () => {
  // The bag has elixirs in both cases, so only the limit of 5 decides.
  expect([levels({ elixirs: 4 }).canUseElixir(), levels({ elixirs: 5 }).canUseElixir()]).toEqual([true, false]);
});
