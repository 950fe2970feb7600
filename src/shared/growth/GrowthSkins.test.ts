/*
 * Runs GrowthSkins against three small rows and a bag whose contents the tests set through held.
 * The first test takes one skin from activation to its last star. The second replaces the whole
 * state twice and looks at what counts.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { GrowthSkins } from './GrowthSkins';

const cost = (count: number) => [{ type: 1, id: 9, count }];
const attack = (value: number) => [{ type: 2, value }];

let held = 0;
let skins: GrowthSkins;
beforeEach(() => {
  startKernel();
  held = 0;
  setTables({ AttrPowerConfig: { 2: { power: 100 } } });
  Object.assign(GG, { UserBag: { GetCount: () => held } });
  const rows = {
    1: {
      mode: 1,
      activation: cost(1),
      attrpower: attack(10),
      additionDesc: '[2.5]',
      addition: [
        { field: 1, type: 2, value: 3 },
        { field: 2, type: 2, value: 100 },
      ],
    },
    2: { module: 1, itemid: cost(2), attrpower: attack(20) },
    3: { mode: 2, attrpower: attack(40) },
  };
  const stars = { 1: { 0: { cost: cost(3) }, 1: { cost: cost(9), attrpowers: attack(5) } } };
  skins = new GrowthSkins(() => ({ rows, stars }));
});

test('a skin is activated, then raised star by star to the last one', () => {
  const state = () => [skins.canActivate(1), skins.canRise(1), skins.isAtTop(1), skins.powerOf(1), skins.bonusText(1)];
  expect(state()).toEqual([false, false, false, 10, '2.5']);
  held = 3;
  expect(state()).toEqual([true, false, false, 10, '2.5']);
  // Once owned, the skin costs the 3 of star 0 instead of its activation, which the bag just
  // covers.
  expect([skins.add(1), skins.add(1)]).toEqual([true, false]);
  expect(state()).toEqual([false, true, false, 10, '2.5']);
  skins.setStar({ skinId: 1, star: 1 });
  // Far more than the 9 of star 1, so only the missing row for star 2 can stop the rise.
  held = 100;
  expect(state()).toEqual([false, false, true, 15, '5']);
  // Field 1 gives 3, once and again for the one star: 3 * 2 = 6. Field 2 is left out.
  expect(skins.additions()).toEqual([{ type: 2, value: 6 }]);
});

test('stages are no skins to activate, but count for the power', () => {
  skins.reset([{ skinId: 3, star: 0 }]);
  skins.reset([{ skinId: 2, star: 4 }], [2, 3]);
  // Skin 3 has mode 2, so it is not counted as owned, yet its 40 joins the 20 of skin 2.
  expect([skins.listed, skins.ownedCount, skins.totalPower()]).toEqual([[1, 2], 1, 60]);
  expect([skins.starOf(2), skins.isAtTop(2), skins.isAtTop(3)]).toEqual([4, false, false]);
});
