/*
 * Checks how a general gains a star by using up others, from the automatic choice through the
 * player's own changes to the request to the server. Before each test the kernel, the tables and
 * the models are set up anew. `own` then fills the model's list, and the tests drive one
 * `StarUpChoice` and compare its costs, marks and refusals. Lists such as `[5, 4]` hold the ids
 * that `own` counts from 1, not kinds.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { JianMenGuanModel } from '../fb/event/JianMenGuanModel';
import { SiShuiGuanModel } from '../fb/pass/SiShuiGuanModel';
import { C2sProtocol } from '../net/ids/c2s';
import { GeneralModel } from './GeneralModel';
import { NewGeneralInfo } from './NewGeneralInfo';
import type { StarUpChoice } from './StarUpChoice';
import { canAnyGainStar, IsUpStar } from './starUp';

/** Two kinds of one camp, one of another, and one that is too good to be used up. */
const [rising, sameCamp, otherCamp, tooGood] = [1, 2, 3, 4];
/**
 * Slots are sorted by falling `type`, so the one for the same camp is filled before the one for
 * any camp, though it is listed second here. Expected `random` lists therefore begin with the camp
 * slot.
 */
const needs = {
  consumption: [{ type: 0, id: 4, count: 1 }],
  range: [
    { type: 0, id: 3, count: 1 },
    { type: 1, id: 3, count: 1 },
  ],
};

let kernel: Kernel;
let choice: StarUpChoice;
beforeEach(() => {
  kernel = startKernel();
  setTables({
    petBiographyConfig: {
      [rising]: { atttype: 1, quality: 3 },
      [sameCamp]: { atttype: 1, quality: 2 },
      [otherCamp]: { atttype: 2, quality: 2 },
      [tooGood]: { atttype: 1, quality: 4 },
    },
    HandBookStarConfig: { [rising]: { 4: needs, 5: { consumption: needs.consumption }, 6: {} } },
  });
  GG.GeneralModel = new GeneralModel();
  GG.JianMenGuanModel = new JianMenGuanModel();
  // `refusalOf` reads this model unguarded for '消耗', so the search for spare generals would throw
  // without it.
  GG.SiShuiGuanModel = new SiShuiGuanModel();
  choice = GG.GeneralModel.mCompoundModel.starUp;
});

type General = [kind: number, star: number, more?: Partial<NewGeneralInfo>];
const own = (...generals: General[]) =>
  generals.map(([mPetId, mstar, more], index) => {
    const general = Object.assign(new NewGeneralInfo(), { mPetDbid: index + 1, mPetId, mstar, ...more });
    // The model holds the very object that is returned, so a lock or star set on it later counts
    // there, too.
    GG.GeneralModel.mActGeneralList.set(general.mPetDbid, general);
    return general;
  });

test.each<[string, boolean, ...General[]]>([
  ['all that it needs is there', true, [rising, 4], [rising, 4], [sameCamp, 3], [otherCamp, 3]],
  ['one of its own kind is missing', false, [rising, 4], [sameCamp, 4], [sameCamp, 3], [sameCamp, 3]],
  ['one is of another camp', false, [rising, 4], [rising, 4], [otherCamp, 3], [otherCamp, 3]],
  ['one is too good to be used up', false, [rising, 4], [rising, 4], [sameCamp, 3], [tooGood, 3]],
  ['one has too many stars', false, [rising, 4], [rising, 4], [sameCamp, 3], [sameCamp, 4]],
  ['one is locked', false, [rising, 4], [rising, 4, { mLock: true }], [sameCamp, 3], [sameCamp, 3]],
])('a general can gain a star: %s', (_title, expected, ...generals) => {
  const [general] = own(...generals);
  expect([IsUpStar(general!), expected && canAnyGainStar()]).toEqual([expected, expected]);
  choice.begin(general);
  expect(choice.check()).toBe(expected ? undefined : '升星填充材料不足!');
});

it('a star that takes nobody but his own kind can neither be had nor asked for', () => {
  // Row 5 has `consumption` but no `range`. The second general would fit as material, yet
  // `canRise` answers false before it fills a slot.
  const [general] = own([rising, 5], [rising, 4]);
  choice.begin(general);
  expect([canAnyGainStar(), choice.check()]).toEqual([false, '当前武将不可升星!']);
});

it('the player changes the choice, and may spend the better ones himself', () => {
  const [general, same, good, other, second, oneMore] = own(
    [rising, 4],
    [rising, 4],
    [tooGood, 3],
    [otherCamp, 3],
    [sameCamp, 3],
    [rising, 4],
  );
  choice.begin(general);
  // Id 3 has the right camp and star, but his quality 4 is above 3, so the automatic choice passes
  // over him and takes 5 for the camp and 4 for the open slot.
  expect(choice.costs).toEqual({ normal: [2], random: [5, 4] });
  expect([choice.add(good!), choice.add(same!)]).toEqual(['材料已满足!', undefined]);
  choice.remove(second!.mPetDbid);
  // With 4 stars he fits only the slot for his own kind, which id 2 still holds; the place that 5
  // left asks for 3 stars.
  expect(choice.add(oneMore!)).toBe('不满足填充的材料条件!');
  expect([choice.add(other!), choice.add(good!), choice.costs.random]).toEqual([undefined, undefined, [3, 4]]);
  choice.begin(Object.assign(general!, { mstar: 6 }));
  expect([choice.check(), choice.costs.random]).toEqual(['升星已满级!', []]);
});

it('taps choose who rises and whom he uses up, and the list shows who can be tapped', () => {
  const generals = own(
    [rising, 4],
    [rising, 4],
    [sameCamp, 3],
    [sameCamp, 3],
    [otherCamp, 3],
    [sameCamp, 4],
    [rising, 4, { mLock: true }],
    [sameCamp, 3],
    [sameCamp, 6],
  );
  // Id 8 now stands in battle. He may still rise, so he is `open` at first, but he cannot be used
  // up, so he is `closed` once there is a target.
  GG.GeneralModel.mBattleList = [8];
  const [general, same, , fourth] = generals;
  const marks = () => generals.map((one) => choice.markOf(one)).join(' ');
  expect([choice.choose(generals[8]!), marks()]).toEqual([
    '当前武将不可升星!',
    'open open open open open open closed open open',
  ]);
  choice.choose(general!);
  expect(marks()).toBe('target chosen chosen chosen fitting closed closed closed closed');
  // A tap on a chosen general takes him out again, which empties `normal`.
  expect([choice.choose(same!), choice.choose(generals[5]!), choice.costs.normal]).toEqual([
    undefined,
    '不满足填充的材料条件!',
    [],
  ]);
  choice.choose(fourth!);
  expect([choice.choose(generals[4]!), choice.costs.random, choice.spendsTheBest]).toEqual([undefined, [3, 5], false]);
  choice.choose(general!);
  expect([choice.target, choice.costs]).toEqual([undefined, { normal: [], random: [] }]);
});

it('nobody is used up who was locked or placed since he was chosen', () => {
  const [general, same] = own([rising, 4], [rising, 4], [sameCamp, 3], [otherCamp, 3]);
  choice.begin(general);
  // Read before the lock and the placing, so that `SendGeneralStar` is tried with a choice that no
  // longer holds.
  const { normal, random } = choice.costs;
  same!.mLock = true;
  GG.GeneralModel.mBattleList = [3];
  expect([choice.check(), choice.costs]).toEqual(['升星填充材料不足!', { normal: [], random: [4] }]);
  GG.GeneralModel.mCompoundModel.SendGeneralStar(1, normal, random);
  expect([kernel.server.requests(C2sProtocol.cs_pet_UpStar), kernel.toasts]).toEqual([[], ['升星填充材料不足!']]);
});
