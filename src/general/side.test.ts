/*
 * Checks smaller rules around generals: locks of places, links shared in the chat, star steps,
 * treasures, and skills that two use together. Each test gets a new kernel, new tables and a new
 * `GeneralModel`, so nothing that one test pushes or stores reaches the next. Some tests call
 * functions directly, while the one on skills sends server messages and reads the slots
 * afterwards.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../config/testing';
import { DeblockInfo } from '../core/deblocking/DeblockInfo';
import { Deblocking } from '../core/deblocking/Deblocking';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { S2cProtocol } from '../net/ids/s2c';
import { placeLocks } from '../shared/formation/openPlaces';
import { combLevelText, combSlots, sortCombinations } from './combSkills';
import { GeneralModel } from './GeneralModel';
import { reachedStar, treasureQuality } from './limitBreach';
import { NewGeneralInfo } from './NewGeneralInfo';
import { readSharedGeneral } from './sharedGeneral';

const kind = 100;
/**
 * Numbers the steps from 1: `steps(4, 5)` gives `{ 1: { star: 4 }, 2: { star: 5 } }`.
 */
const steps = (...stars: number[]) => Object.fromEntries(stars.map((star, index) => [index + 1, { star }]));
const pair = (id: number, skill: number, sortid = 0) => ({ id, Combination: [kind], skill: [skill], sortid });

let kernel: Kernel;
let model: GeneralModel;
beforeEach(() => {
  kernel = startKernel();
  setTables({
    AttrPowerConfig: { 2: { name: '攻击' } },
    petBiographyConfig: { [kind]: { name: '关羽', atttype: 1, quality: 5 } },
    petjiexianConfig: { [kind]: { 0: steps(5, 6, 8, 10), 1: steps(4, 5) } },
    petbaseConfig: {
      ...Object.fromEntries([1, 2, 3, 4, 5].map((place) => [`position${place}`, 10 + place])),
      unlocklv: [1, 5, 50],
      hejiWujiang: kind,
      hejiSkill: 25,
    },
    PetCombinationConfig: { 1: pair(1, 21), 2: pair(2, 22, 9), 3: pair(3, 23), 4: pair(4, 24) },
  });
  Object.assign(GG, { actorModel: { level: 10 }, UserBag: { AddListenerItem() {} } });
  model = GG.GeneralModel = new GeneralModel();
  for (const system of GG.AllModule) system.InitConfig();
});

// The functions entered here are the closed ones. 12 and 14 are open, so the first two places are
// free, and the closed 11, 13 and 15 move to the remaining three. The table names no functions for
// assistants, hence their zeros.
it('places open one after another, whichever of their functions is open', () => {
  for (const id of [11, 13, 15]) Deblocking.mData.set(id, new DeblockInfo({ id }));
  expect([placeLocks(false), placeLocks(true)]).toEqual([
    [0, 0, 11, 13, 15],
    [0, 0, 0, 0, 0],
  ]);
});

/**
 * `more` is spread last, so it can replace `attrs` and `power`.
 */
const share = (info: object, more: object = {}) => JSON.stringify({ info, attrs: [], power: 5, ...more });

// The first text fails in `JSON.parse`; the others parse but lead to no row. Letters count as 0
// before the lookup, so neither 'constructor' nor '100' finds anything, though kind 100 exists.
test.each([
  ['no text of ours', 'window.close()'],
  ['nothing', 'null'],
  ['no general', '{}'],
  ['a kind that does not exist', share({ mPetId: 7 })],
  ['a kind that is no number', share({ mPetId: 'constructor' })],
  ['a number in letters', share({ mPetId: '100' })],
])('a link of the chat with %s shows nothing', (_, text) => {
  expect(readSharedGeneral(text)).toBeUndefined();
});

// The name comes from the table. A level in letters and a negative stage become 0, while a skill
// level that is missing or implausible keeps the 1 it had before.
it('of a shared general only numbers are believed', () => {
  const info = {
    mPetId: kind,
    mName: '<a>',
    mstar: 6,
    mLevel: '9',
    mSteps: -1,
    skillLevelArry: [4, '|C:0&T:x|', 1e99],
  };
  // A known type with a bad value stays with value 0; type 99, which has no row, and null are
  // dropped.
  const attrs = [{ type: 2, value: 30 }, { type: 2, value: '<b>' }, { type: 99, value: 1 }, null];
  const shown = readSharedGeneral(share(info, { attrs, power: { toString: 1 } }))!;
  const { mName, mstar, mLevel, mSteps, skillLevelArry } = shown.info;
  expect([mName, mstar, mLevel, mSteps, skillLevelArry]).toEqual(['关羽', 6, 0, 0, [4, 1, 1, 1, 1]]);
  expect([shown.power, shown.attrs]).toEqual([
    0,
    [
      { type: 2, value: 30 },
      { type: 2, value: 0 },
    ],
  ]);
});

// Only the steps 5, 6, 8 and 10 of row 0 count here: 4 stars reach none of them, although row 1
// has a step at 4.
test.each([
  [4, 0],
  [7, 6],
  [20, 10],
])('with %i stars a general has reached the step of %i', (star, step) => {
  expect(reachedStar(NewGeneralInfo.parse({ petid: kind, star }))).toBe(step);
});

it('only treasures of his own camp break the limit of a general', () => {
  const worn = [
    { camp: 2, quality: 5 },
    { camp: 1, quality: 4 },
  ];
  // Place 6 is the second assistant, 5 + 1, where general 7 stands. Quality 5 belongs to camp 2
  // and is passed over, so 4 remains. General 8 stands nowhere and gets 0.
  Object.assign(GG, { HeroTreasureModel: { GetHeroTreaData: (place: number) => (place === 6 ? worn : undefined) } });
  model.mSZAssistBattleList = [0, 7];
  const qualityOf = (dbid: number) => treasureQuality(NewGeneralInfo.parse({ petid: kind, dbid }));
  expect([qualityOf(7), qualityOf(8)]).toEqual([4, 0]);
});

/**
 * An empty slot has id 0 and therefore star 0; a filled one has 3 stars.
 */
const slots = (...ids: number[]) => ids.map((id, index) => ({ pos: index + 1, id, star: id && 3 }));
const inSlots = () =>
  combSlots().map(({ skillId, isTrial, isLocked }) => (isLocked ? 'locked' : isTrial ? `try ${skillId}` : skillId));

// At level 10 the slots for levels 1 and 5 are open and that for 50 is locked. The trial shows
// skill 25 only once kind 100 has been owned.
it('skills of two: a first slot that is empty offers one to be tried', () => {
  const push = (...ids: number[]) =>
    kernel.server.push(S2cProtocol.sc_pet_init_combine_skill, { combineList: [{ id: 23 }], outbound: slots(...ids) });
  push(0, 22, 0);
  expect(inSlots()).toEqual(['try 0', 22, 'locked']);
  kernel.server.push(S2cProtocol.sc_pet_active_rewards, { rewards: [{ id: kind }] });
  expect(inSlots()).toEqual(['try 25', 22, 'locked']);
  // Skill 22 is in a slot and 23 is awake, so their rows 2 and 3 come before 1 and 4.
  const order = sortCombinations(Object.values(GG.Config.PetCombinationConfig!) as never);
  expect(order.map(({ id }) => id)).toEqual([2, 3, 1, 4]);
  // With the first slot filled, the empty second one stays 0: it offers no trial.
  push(21, 0, 0);
  expect(inSlots()).toEqual([21, 0, 'locked']);
});

// Both numbers are multiplied by the 2 segments: 1.25 gives 250.0% and 30 gives 60. A parameter of
// 0 leaves its letter in the text.
test.each([
  [{ a: 1.25, b: 30 }, '伤害250.0%，附加60点'],
  [{ a: 0.5, b: 0 }, '伤害100.0%，附加b点'],
])('the numbers %o of a skill stand in its description', (parameter, text) => {
  expect(combLevelText({ level: 1, txt: '伤害a%，附加b点', parameter, segment: 2 })).toBe(text);
});
