/*
 * Checks the role's values, forging, gems, skills and skill descriptions against small tables with
 * round numbers. Before each test a game is started, the account is logged in and sub_roles brings
 * the role, without which role() has nothing to return. Pushes then drive the changes, and told
 * collects the forge, gem and skill messages with their payloads.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { ForgeType } from '../items/constants/ForgeType';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { RoleConst } from './RoleConst';
import { startActor, type TestActor } from './testing';

const { BOOST, GEM } = ForgeType;
const tables = {
  AttrPowerConfig: { 1: { power: 10 }, 2: { power: 20 } },
  GemConfig: { 51: { level: 1, attrs: [{ type: 2, value: 50 }] }, 52: { level: 2, attrs: [{ type: 2, value: 100 }] } },
  ItemConfig: { 51: { id: 51, subType: 1 }, 52: { id: 52, subType: 2 } },
  EnhanceAttrConfig: {
    1: { posId: 0, level: 3, attr: [{ type: 1, value: 100 }] },
    2: { posId: 1, level: 3, attr: [{ type: 1, value: 200 }] },
    3: { posId: 3, level: 5, attr: [{ type: 1, value: 9000 }] },
  },
  EnhanceSuitConfig: { 0: { level: 0, attrs: [{ type: 1, value: 10 }] } },
};

let game: TestActor;
let told: [string, unknown][];

const role = () => GG.SubRoles.GetRoleData()!;
/**
 * A slot that gems does not reach gets gem 51; an empty list stays empty, as ?? replaces only a
 * missing one.
 */
const slots = (levels: number[], gems: number[][] = []) =>
  levels.map((strengthen, slot) => ({ strengthen, gem: gems[slot] ?? [51], item: { id: 0 } }));

beforeEach(() => {
  game = startActor({ ...sampleTables, ...tables });
  told = [];
  for (const name of ['FORGE_EFFMID', 'FORGE_EFF', 'GEM_EFF', 'PETSKILL_UP_DATE', 'PETSKILL_ALLUP'] as const) {
    GG.MessageCenter.addListener(MessageDef[name], (value?: unknown) => told.push([name, value]), told);
  }
  game.logIn({ level: 5, sex: 1, actorname: '貂蝉', gold: 10000 });
  game.server.push(S2cProtocol.sub_roles, {
    roleList: { skillDatas: [1, 1, 1], attributeData: [0, 1000, 50], equipsData: slots([3, 3, 0, 5]) },
  });
  game.advance(50);
});

test('takes its values from the server and the account', () => {
  expect(role()).toMatchObject({ sex: 1, entityName: '貂蝉', skillLevels: [1, 1, 1] });
  expect(role().getRolePower()).toBe(330);
  game.server.push(S2cProtocol.sub_role_att_change, { attributeData: [], power: 77 });
  // The role's power is reckoned from its attributes, here none, while the account keeps the 77
  // that was sent.
  expect([role().getRolePower(), GG.actorModel.power]).toEqual([0, 77]);
  // Nothing is pushed here: the role reads its sex from the account.
  GG.actorModel.sex = 0;
  expect(role().sex).toBe(0);
});

test('forging tells of the slots that rose', () => {
  // The attributes 100 and 200 and the suit's 10 make 310, and 310 * 10 / 100 = 31. The 9000 of
  // slot 3 is not in this sum.
  expect([role().GetMinEquipIndexAndLevel(BOOST), role().getForgeTotalPower(BOOST)]).toEqual([[2, 0], 31]);
  // Only slot 3 rises, from 5 to 6, so FORGE_EFF names 3.
  game.server.push(S2cProtocol.sc_equip_forge, { forgeType: BOOST, forgeLevel: [3, 3, 0, 6] });
  game.advance(50);
  expect(told).toEqual([
    ['FORGE_EFFMID', undefined],
    ['FORGE_EFF', 3],
  ]);
});

test('gems go into their sockets; a slot without any is the next to fill', () => {
  const gems = [[51], [51, 52], [], [52], [52], [], [52]];
  role().parser({ equipsData: slots([1, 1, 1, 1, 1, 1, 1], gems) });
  // Slots 2 and 5 are both empty and 5 is chosen, so the lowest index does not decide.
  expect(role().GetMinEquipIndexAndLevel(GEM)).toEqual([5, 0]);
  // The levels 1 + 3 + 2 + 2 + 2 make 10. The values add up to 500, and 500 * 20 / 100 = 100.
  expect([role().getAllGemLv(), role().getForgeTotalPower(GEM)]).toEqual([10, 100]);
  // Type 2 takes gem 52 out of slot 1; type 1 puts it into slots 0 and 2. Its subType 2 leads to
  // index 1, and a free socket reads 0.
  game.server.push(S2cProtocol.sc_gem_forge, { result: 52, sort: 1, type: 2 });
  game.server.push(S2cProtocol.sc_gem_forge, { result: 52, sort: 0, type: 1 });
  game.server.push(S2cProtocol.sc_gem_forge, { result: 52, sort: 2, type: 1 });
  expect([0, 1, 2].map((slot) => role().equipsData[slot]!.gem)).toEqual([
    [51, 52],
    [51, 0],
    [0, 52],
  ]);
  game.server.push(S2cProtocol.sc_gem_onekey, { result: [52, 52], sort: 0 });
  game.advance(50);
  expect(told).toEqual([['GEM_EFF', 0]]);
});

test('skills are raised one by one and all at once', () => {
  // A corrupt index: creating a list of that length would freeze the client.
  game.server.push(S2cProtocol.sc_skill_upgrade_result, { index: 2 ** 31, level: 2 });
  GG.RoleSkillData._SendUpSkill_One(0);
  expect(game.server.requests(C2sProtocol.cs_skill_upgrade)).toEqual([{ index: 0 }]);
  // The reply counts skills from 1, the request from 0: index 1 raises skill 0.
  game.server.push(S2cProtocol.sc_skill_upgrade_result, { index: 1, level: 2 });
  expect([role().skillLevels, GG.RoleSkillData.SkillRed]).toEqual([[2, 1, 1], true]);
  game.server.push(S2cProtocol.sc_skill_all_upgrade_result, { level: [2, 5, 5] });
  GG.actorModel.gold = 0;
  // The levels equal the stored ones, so the list of raised skills is empty and no further toast
  // appears.
  game.server.push(S2cProtocol.sc_skill_all_upgrade_result, { level: [2, 5, 5] });
  game.advance(50);
  expect(told).toEqual([
    ['PETSKILL_UP_DATE', 0],
    ['PETSKILL_ALLUP', [undefined, true, true]],
    ['PETSKILL_ALLUP', []],
  ]);
  expect(game.toasts).toEqual(['恭喜，升级成功', '恭喜，一键升级成功']);
});

test('describes skills by two numbers', () => {
  game = startActor({
    ...sampleTables,
    SkillsExeConfig: {
      11: { args: { id: [1], a: 1.5, b: 10 } },
      12: { args: { id: [1], a: 0, b: 1 } },
      13: { args: { id: [1], a: 1.15, b: 0 } },
    },
    playerBiographyConfig: { 0: { quality: 2, segment: [0, 2] } },
    playerSkillsupdate: { 2: [{ damage: 3 }, { damage: 7 }] },
  });
  expect(RoleConst.GetRoleSkillArgs(0, 11, 2, 2, 0)).toEqual([150, 24]);
  // A last argument of 2 doubles both numbers of the line above.
  expect(RoleConst.GetRoleSkillArgs(0, 11, 2, 2, 2)).toEqual([300, 48]);
  expect(RoleConst.GetRoleSkillArgs(0, 12, 1, 1, 0)).toBeUndefined();
  // In floating point 1.15 * 100 falls just below 115, so cutting off the fraction would give 114.
  expect(RoleConst.GetRoleSkillArgs(0, 13, 1, 0, 0)).toEqual([115, 0]);
});
