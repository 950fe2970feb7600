import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { GeneralModel } from './GeneralModel';
import { NewGeneralInfo } from './NewGeneralInfo';
import { IsUpStar } from './starUp';

/** Two kinds of one camp, one of another, and one that is too good to be used up. */
const [rising, sameCamp, otherCamp, tooGood] = [1, 2, 3, 4];
const needs = { consumption: [{ type: 0, id: 4, count: 1 }], range: [{ type: 1, id: 3, count: 2 }] };

beforeEach(() => {
  startKernel();
  setTables({
    petBiographyConfig: {
      [rising]: { atttype: 1, quality: 3 },
      [sameCamp]: { atttype: 1, quality: 2 },
      [otherCamp]: { atttype: 2, quality: 2 },
      [tooGood]: { atttype: 1, quality: 4 },
    },
    HandBookStarConfig: { [rising]: { 4: needs, 5: { consumption: needs.consumption } } },
  });
  GG.GeneralModel = new GeneralModel();
});

type General = [kind: number, star: number, more?: Partial<NewGeneralInfo>];
const own = (...generals: General[]) =>
  generals.map(([mPetId, mstar, more], index) => {
    const general = Object.assign(new NewGeneralInfo(), { mPetDbid: index + 1, mPetId, mstar, ...more });
    GG.GeneralModel.mActGeneralList.set(general.mPetDbid, general);
    return general;
  });

test.each<[string, boolean, ...General[]]>([
  ['all that it needs is there', true, [rising, 4], [rising, 4], [sameCamp, 3], [sameCamp, 3]],
  ['one of its own kind is missing', false, [rising, 4], [sameCamp, 4], [sameCamp, 3], [sameCamp, 3]],
  ['one is of another camp', false, [rising, 4], [rising, 4], [sameCamp, 3], [otherCamp, 3]],
  ['one is too good to be used up', false, [rising, 4], [rising, 4], [sameCamp, 3], [tooGood, 3]],
  ['one is locked', false, [rising, 4], [rising, 4, { mLock: true }], [sameCamp, 3], [sameCamp, 3]],
  ['the last star takes no more', false, [rising, 5], [rising, 4]],
])('a general can gain a star: %s', (_title, expected, ...generals) => {
  expect(IsUpStar(own(...generals)[0]!)).toBe(expected);
});

test('those in the formation are not used up', () => {
  const [general] = own([rising, 4], [rising, 4], [sameCamp, 3], [sameCamp, 3]);
  GG.GeneralModel.mBattleList = [2];
  expect(IsUpStar(general!)).toBe(false);
});
