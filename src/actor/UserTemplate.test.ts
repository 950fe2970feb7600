/*
 * Checks `UserTemplate` with a small growth line whose numbers can be added up by hand. The setup
 * starts a game, builds the line and lets listeners write events into `told`; the tests then push
 * server messages and compare totals, event order and requests. The line has to be built after
 * `startActor`, because its constructor registers it with `GG.SubRoles`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../sample/build';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { startActor, type TestActor } from './testing';
import { UserTemplate } from './UserTemplate';

const attack = (value: number) => [{ type: 2, value }];

class Mounts extends UserTemplate {
  protected override BaseConfig = {
    openskilllv: { 3: 1, 1: 1 },
    skilllist: [7, 8],
    attreitemid: 200003,
    attredata: attack(5),
    pictureid: [2],
  };
  protected override SkillConfig = { 7: [{ attrpower: attack(10) }, { attrpower: attack(20), cost: { id: 200001 } }] };
  /**
   * Ids below 1000 are the looks of levels; the 9999 would stand out in a total that counted them.
   */
  protected override SkinConfig = {
    1: { attrpower: [] },
    2: { attrpower: attack(9999), pid: 50001 },
    1000: { attrpower: attack(100), skinid: 2 },
    1001: { attrpower: attack(30), skinid: 1, pid: 50002 },
  };
  protected override AttrsConfig = { 1: { attrpower: attack(2) }, 2: { attrpower: attack(4) } };
  /**
   * Type 1 has no step in `AttrsConfig`, so `GetAttrByLv` drops it.
   */
  protected override ProgressConfig = {
    1: { attrpower: [...attack(10), { type: 1, value: 1 }] },
    2: { attrpower: attack(50) },
  };
  protected override mMsgDefUpdateExp = MessageDef.ROLE_RIDE_UPDATE_EXP as const;
  protected override mMsgDefUpdate = MessageDef.RIDE_ACTIVE as const;
}

let game: TestActor;
let line: Mounts;
let told: unknown[];

const push = (change: object) =>
  game.server.push(S2cProtocol.sc_template_update_data, { templateType: UserTemplate.TYPE_RIDE, ...change });

beforeEach(() => {
  game = startActor({ ...sampleTables, AttrPowerConfig: { 2: { power: 100 } } });
  line = new Mounts(UserTemplate.TYPE_RIDE);
  line.InitConfig();
  told = [];
  GG.MessageCenter.addListener(MessageDef.ROLE_RIDE_UPDATE_EXP, (isLevel) => told.push(isLevel), told);
  GG.MessageCenter.addListener(MessageDef.RIDE_ACTIVE, () => told.push('update'), told);
  GG.MessageCenter.addListener(line.GetRankUpdateMsg(), () => told.push('rank'), told);
  GG.MessageCenter.addListener(line.GetItemSkillUpdateMsg(), () => told.push('skill item'), told);
});

test('adds up level, steps, skills, pills and dresses', () => {
  // Creates the role, to which the init push then copies the worn dress.
  game.server.push(S2cProtocol.sub_roles, { roleList: {} });
  expect([line.mMaxLevel, line.LOCK_SKILLS, line.mSkills]).toEqual([2, [1, 3], [0, 0]]);
  game.server.push(S2cProtocol.sc_template_init_data, {
    templateType: 1,
    lv: 1,
    upNum: 3,
    drugNum: 2,
    useClothes: 1001,
    clothesList: [2, 1001, 1000],
    skillList: [2, 1],
    equipList: [{ id: 0 }],
  });
  // Level 1 begins with 10, and three steps add 2 each.
  expect(line.GetCurAttr()).toEqual(attack(16));
  // The 176 is 16 from the level, 130 from dresses, 2 * 5 from pills and 20 from skill 7 at level
  // 2. The next level begins with 50 and is reckoned with the steps of the present one: 50 + 6 -
  // 16 = 40.
  expect([line.GetPower(), line.GetDescPower(), line.GetNextAddPower(), line.GetDressPower()]).toEqual([
    16, 176, 40, 130,
  ]);
  // `IsOpen` wants a level above the one in the table, and 1 is not above 1.
  expect([line.IsOpen(0), line.GetActiveDressCount(), line.HasDress(2), line.GetAppaId()]).toEqual([
    false,
    2,
    false,
    50002,
  ]);
  expect([line.GetLevelSkin(1), line.GetSkinConfig().map(({ skinid }) => skinid)]).toEqual([50001, [1, 2]]);
  expect(GG.SubRoles.GetRoleData()!.rideId).toBe(1001);
});

test('an update changes only what it brings', () => {
  push({ lv: 2, upNum: 0, drugNum: 0 });
  // Level 0 counts as not sent, so 2 stays; the skill list is replaced as a whole.
  push({ lv: 0, skillList: [1] });
  // This item is the cost in the second row of skill 7, which the line watches in the bag.
  game.server.push(S2cProtocol.sc_bag_deal_add_item, { data: { handle: 1, id: 200001, count: 1 }, showTip: 0 });
  game.advance(50);
  expect(told).toEqual(['rank', true, false, 'update', 'skill item']);
  expect([line.mLevel, line.mSkills]).toEqual([2, [1]]);
});

test('asks for its own type; a type without a line is told', () => {
  line.SendUpSkill(0);
  line.SendBoost(true);
  expect(game.server.requests(C2sProtocol.cs_template_up_skill)).toEqual([{ skillNo: 1, templateType: 1 }]);
  expect(game.server.requests(C2sProtocol.cs_template_up_level)).toEqual([{ autoBuy: true, templateType: 1 }]);
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  game.server.push(S2cProtocol.sc_template_init_data, { templateType: 12 });
  expect(error).toHaveBeenCalledWith('not impl type => ', 12);
  error.mockRestore();
});
