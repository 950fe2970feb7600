/*
 * Checks what the attribute, exchange and skill pages are given to show, without opening a page.
 * The config table set up before each test has one row for each reason to show, hide or group an
 * attribute. Models from elsewhere are replaced on `GG` by stubs with just the methods that the
 * tested functions call.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { pieceOf } from '../../sample/equipment';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { S2cProtocol } from '../net/ids/s2c';
import { gainsOfGenerals, groupAttributes } from './attributeGroups';
import { hasBetterForSale } from './equipmentExchange';
import { describeSkill, skillEntries } from './skillEntries';
import { startActor, type TestActor } from './testing';

let game: TestActor;
beforeEach(() => {
  game = startActor({
    ...sampleTables,
    AttrPowerConfig: {
      1: { openShow: 1, group: 2, power: 9 },
      2: { openShow: 1, group: 1, power: 9 },
      3: { openShow: 1, group: 2 },
      4: { openShow: 3, group: 1 },
      5: { openShow: -1, group: 1 },
      6: { openShow: 0, group: 1 },
      7: { openShow: 1 },
      8: { openShow: 1, group: 102 },
      9: { openShow: 1, group: 101 },
      10: { openShow: 1, group: 102 },
      11: { openShow: 1, group: 301 },
      12: { openShow: 1, group: 202 },
    },
  });
});

test('the attributes that the day shows stand in their lists', () => {
  // On day 2 row 4, which opens on day 3, stays hidden, as do rows 5 and 6 with no positive day
  // and row 7 without a group.
  GameServer.serverOpenDay = 2;
  const gains = { GetAdditionAttr: () => [{ type: 1, value: 5 }] };
  const none = { GetAdditionAttr: () => [] };
  const formation = {
    GetRestraintAttrs: () => [
      { type: 1, value: 2, field: 1 },
      { type: 1, value: 9, field: 0 },
    ],
  };
  Object.assign(GG, {
    RideModel: gains,
    GuardModel: none,
    RoleGodSoldierModel: none,
    ghModel: gains,
    NewZhenFaModel: none,
  });
  Object.assign(GG, { GeneralModel: { ...formation, generalExtraInfo: { GetAllTeamYokeAdditionAttr: () => [] } } });
  // Type 1 sums to 12: 2 from the formation, whose entry with field 0 is left out, and 5 from each
  // of two supporters. It is listed under both `basic` and `generals`, while type 12 has no value
  // of its own.
  expect(groupAttributes(gainsOfGenerals())).toEqual({
    basic: [[2], [1, 3]],
    special: [[9, 8], [10]],
    weapon: [[11]],
    generals: [{ type: 1, value: 12 }, { type: 12 }],
  });
});

// The 40 and 39 fragments sit on either side of the price, once the trade-in value of the worn
// piece is added.
test.each([
  ['nothing worn', 0, 999, 99, false],
  ['enough fragments', pieceOf(2, 0), 40, 99, true],
  ['too few, although the worn piece counts', pieceOf(2, 0), 39, 99, false],
  ['too low a level', pieceOf(2, 0), 40, 14, false],
  ['the best already', pieceOf(6, 0), 9999, 99, false],
])('the exchange has a better piece: %s', (_, worn, fragments, level, expected) => {
  game.logIn({ level });
  Object.assign(GG, { ShopManage: { getBuyItemNums: () => fragments } });
  expect(hasBetterForSale(worn)).toBe(expected);
});

test('skills are listed after the normal attack, whose blows count together', () => {
  game.logIn({ level: 5 });
  game.server.push(S2cProtocol.sub_roles, { roleList: { skillDatas: [1, 2] } });
  const entries = skillEntries(0, GG.RoleSkillData.skillArray);
  // Level 5 hides nothing: skills that open at 10, 25 and 40 are listed too. Only two levels were
  // sent, and the skills beyond them show level 1.
  expect(entries.map(({ skillId, skillLv, openlevel }) => [skillId, skillLv, openlevel])).toEqual([
    [undefined, 1, undefined],
    [11, 2, 1],
    [12, 1, 10],
    [13, 1, 25],
    [31, 1, 40],
  ]);
  expect(describeSkill(entries[0]!)).toMatch(/T:400%.*T:68\|/);
  // For the unknown id 99 the placeholders `a` and `b` stay in the text.
  expect(describeSkill({ ...entries[1]!, skillId: 99 })).toMatch(/T:a%.*T:b\|/);
});
