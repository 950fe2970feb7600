/*
 * Drives a real GeneralModel through a test kernel: server messages go in, and the requests,
 * toasts and opened panels that come out are compared. beforeEach builds a fresh kernel, sets the
 * small tables below and replaces the neighbouring models with stubs before it creates the model.
 * A test then usually calls push with the generals, the battle line and the assistants, acts
 * through the model or the helpers around it, and reads the outcome. Expected sums follow from the
 * tables, so a changed table value changes them too. Growth, returns, formation, dismissal, mutual
 * bonuses and shared skills are covered.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { setTables } from '../config/testing';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { SiShuiGuanModel } from '../fb/pass/SiShuiGuanModel';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { nextSkillStage } from '../shared/general/nextSkillStage';
import { GeneralModel } from './GeneralModel';
import { growthStep } from './growthStep';
import { NewGeneralInfo } from './NewGeneralInfo';
import { clearPlace, placeGeneral } from './placing';
import { GetGeneralRebirthReturnMaterial, GetGeneralResolveReturnMaterial } from './returns';
import { chooseDismissed, type Deed, refusalOf } from './sparing';
import { skillGainAt } from './stagePreview';
import { upgradeBadge } from './upgradeBadge';

/**
 * Both are currencies, of type 0. The number 9 also serves as an item of type 1 in the tables, so
 * that sums keyed by id alone would show up as wrong.
 */
const [gold, lessons] = [1, 9];
const kind = 100;
/**
 * The amounts grow with the level, so a sum tells which levels were counted: levels 3 to 7 take
 * 3+4+5+6+7 = 25 gold and 250 lessons.
 */
const cost = (level: number) => [
  { type: 0, id: lessons, count: 10 * level },
  { type: 0, id: gold, count: level },
];
const attack = (value: number, more = {}) => [{ type: 2, value, ...more }];
/**
 * The limits lie close together on purpose of the growth cases: stage 0 ends at level 10, star 5
 * at 12, stage 1 at 20 and star 6 at 30. Level rows begin with level 1 at index 0, so level 3
 * brings attack 2 and costs cost(3).
 */
const tables = {
  ItemConfig: { 2307: { relationid: kind }, 2308: { relationid: kind + 1 } },
  AttrPowerConfig: { 2: { power: 100 } },
  petBiographyConfig: {
    [kind]: { name: '赵云', atttype: 1, quality: 4, show: 1, reward: [] },
    [kind + 1]: { name: '小兵', atttype: 1, quality: 2 },
    [kind + 2]: { name: '貂蝉', atttype: 4, quality: 4, show: 1 },
  },
  HandBookStarConfig: {
    [kind]: {
      5: { levelmax: 12, attristage: attack(100), decompose: [{ type: 1, id: 9, count: 3 }] },
      6: { levelmax: 30, attristage: attack(200), reborn: [{ type: 1, id: 5, count: 1 }] },
    },
  },
  petLvproConfig: { 4: Array.from({ length: 14 }, (_, at) => ({ attr: attack(at), cost: cost(at + 1) })) },
  HandBookEvolutionConfig: {
    4: {
      0: { class: 0, levelmax: 10, skillLv: [1, 1], stageitem: [{ type: 1, id: 9, count: 2 }] },
      1: { class: 1, levelmax: 20, skillLv: [2, 1], upgradepower: attack(50), unlocktalent: attack(7) },
    },
  },
  petRelationConfig: { 3: { id: 3, team: [kind, kind + 1, kind + 2], maxlevel: [9] } },
  petRelationAttrConfig: { 3: { 0: { 5: { attr: [...attack(10, { field: 1 })] } }, 1: { 4: { attr: attack(5) } } } },
  petbaseConfig: { position1: 1, position2: 2, position3: 3, position4: 4, position5: 5, unlocklv: [1, 5, 50] },
  PetCombinationConfig: { 1: { id: 1, Combination: [kind, kind + 2], skill: [21], effectOpen: [0, 7] } },
  PetCombinationUpgradeConfig: { 21: [{ level: 1, skills: [21] }] },
};

let kernel: Kernel;
let model: GeneralModel;
/**
 * Also stands for the state of the panel: isShow answers true as soon as this has been called,
 * which is why it must be cleared before the next test.
 */
const open = vi.fn();
// The tables must be set before the systems initialise, because YokeBonuses copies
// petRelationConfig into its map in Init.
beforeEach(() => {
  open.mockClear();
  kernel = startKernel();
  setTables(tables);
  // The three numbers differ so that a total shows which of them went in: 9 is the gems alone, 7
  // is 3 + 4.
  const worthless = { GetTreasurePowerByBattleId: () => 3, GetBattlePosPower: () => 4, getGeneralGemPower: () => 9 };
  Object.assign(GG, {
    actorModel: { level: 10, GetNum: () => 1000 },
    UserBag: { AddListenerItem() {}, GetCount: () => 0 },
    ViewManager: { open, isShow: () => open.mock.calls.length > 0 },
    TreasureHuntModel: { isRecruitReward: false },
    JianMenGuanModel: { chooseList: [] },
    SiShuiGuanModel: new SiShuiGuanModel(),
    HeroTreasureModel: worthless,
    HeroEquipModel: worthless,
    genGemModel: worthless,
  });
  model = GG.GeneralModel = new GeneralModel();
  for (const system of GG.AllModule) system.InitConfig();
});

/**
 * Sends the full list, so a second push within one test describes the whole state anew. The battle
 * line and the assistants hold dbids by place, with 0 for an empty place.
 */
const push = (list: Sproto['pet_info'][], outbound: number[] = [], fatelist: number[] = []) =>
  kernel.server.push(S2cProtocol.sc_pet_init, { list, outbound, fatelist });
const general = (dbid: number, more: Sproto['pet_info'] = {}) => ({ dbid, petid: kind, level: 1, star: 5, ...more });
/**
 * One row of five dbids for each line-up request sent so far, oldest first.
 */
const lines = () =>
  kernel.server
    .requests(C2sProtocol.cs_pet_outbound)
    .map((line) => [line?.first, line?.second, line?.third, line?.then4, line?.then5]);

// With star 5 the levels end at 12, whatever the stage allows. Level 5 has room for five levels up
// to 10, level 9 for one. At stage 1, level 11 can gain one more, and level 12 has to wait for a
// star. Level 30 with star 6 has reached the last star in the table. The advance at level 10 needs
// two of item 9, and the stubbed bag holds none, hence the empty badge.
test.each([
  ['gains levels', { level: 9 }, { kind: 'level', levels: 1 }, 'ui_wj_bq3_sj'],
  ['gains five of them', { level: 5 }, { kind: 'level', levels: 5 }, 'ui_wj_bq3_sj'],
  ['must advance, but lacks the means', { level: 10 }, { kind: 'stage' }, ''],
  ['has no further stage', { level: 11, steps: 1 }, { kind: 'level', levels: 1 }, 'ui_wj_bq3_sj'],
  ['needs more stars', { level: 12, steps: 1 }, { kind: 'star' }, ''],
  ['is fully grown', { level: 30, steps: 1, star: 6 }, { kind: 'none' }, ''],
])('a general %s', (_title, state, expected, badge) => {
  push([general(1, state), general(2, state)], [1]);
  expect(growthStep(model.GetActPetInfo(1)!)).toMatchObject(expected);
  // Only generals of the formation show the badge.
  expect([1, 2].map((id) => upgradeBadge(model.GetActPetInfo(id)!))).toEqual([badge, '']);
});

// Stage 3 opens the skill at index 3, which is 13. At stage 5 all five are open, and the first,
// 10, goes from level 1 to 2.
test.each([
  ['brings', 3, { skillId: 13, isNew: true, level: 1 }],
  ['raises', 5, { skillId: 10, isNew: false, level: 2 }],
])('a stage %s a skill', (_title, stage, expected) => {
  const petBiographyConfig = { [kind]: { quality: 4, skill: [10, 11, 12, 13, 14] } };
  const HandBookEvolutionConfig = { 4: { 3: { skillLv: [1, 1, 1, 1, 1] }, 5: { skillLv: [2, 1, 1, 1, 1] } } };
  setTables({ ...tables, petBiographyConfig, HandBookEvolutionConfig });
  expect(skillGainAt(NewGeneralInfo.parse(general(1)), stage)).toEqual(expected);
});

it('what a general is worth, costs, and gives back', () => {
  push([general(1, { level: 3, steps: 1 })], [1]);
  const one = model.GetActPetInfo(1)!;
  // Star 5 gives 100, level 3 gives 2, and stage 1 adds 50 and its talent 7, which makes 159.
  expect(one.GetGeneralAllAttrs()).toEqual(attack(100 + 2 + 50 + 7));
  expect([one.GetMainInfoPower(), one.GetZhenRongPower(), one.skillLevelArry]).toEqual([159 + 9, 159 + 7, [2, 1]]);
  expect(one.GetUp5LevelCost().map(({ count }) => count)).toEqual([250, 25]);
  // Currency 9 and item 9 must not be added up.
  expect(GetGeneralResolveReturnMaterial(one)).toEqual([
    { type: 0, id: gold, count: 3 },
    { type: 1, id: 9, count: 5 },
    { type: 0, id: 9, count: 30 },
  ]);
  // Star 6 is the row with a reborn entry. Rebirth gives that back with the costs of levels 1 and
  // 2 and the two stage items, but not the three items of decompose.
  one.mstar = 6;
  expect(GetGeneralRebirthReturnMaterial(one).map(({ id, count }) => [id, count])).toEqual([
    [1, 3],
    [5, 1],
    [9, 30],
    [9, 2],
  ]);
});

// Skills take turns: with five of them, the one at index 2 has its turn at stages 2, 7 and 12. The
// answer lies strictly after the current stage, so stage 7 leads to 12 and stage 6 to 7.
test.each([
  [0, 4, 5, 5],
  [2, 7, 5, 12],
  [2, 6, 5, 7],
])('skill %i of a general at stage %i, who has %i, rises next at stage %i', (skill, stage, skills, next) => {
  expect(nextSkillStage(skill, stage, skills)).toBe(next);
});

describe('the formation', () => {
  // Only general 1 exists, so 7, 8 and assistant 9 go. General 1 keeps his place instead of moving
  // up, and the request for assistants counts places from 1.
  it('takes out all whom the player does not have, with one request', () => {
    push([general(1)], [7, 1, 8, 0, 0], [0, 9]);
    expect(lines()).toEqual([[0, 1, 0, 0, 0]]);
    expect(kernel.server.requests(C2sProtocol.cs_pet_fate_outbound)).toEqual([{ id: 0, pos: 2 }]);
  });

  it('gets the first general by itself, and later ones by the player', () => {
    push([], [0, 0, 0, 0, 0]);
    kernel.server.push(S2cProtocol.sc_pet_update, { petinfo: general(5) });
    kernel.server.push(S2cProtocol.sc_pet_update, { petinfo: general(3, { petid: kind + 2 }) });
    expect([lines(), [...model.mActGeneralList.keys()]]).toEqual([[[5, 0, 0, 0, 0]], [3, 5]]);
    // Places count from 0 here, and -1 takes the general out. The server has not answered the
    // first request, so the second starts from 5 alone and leaves five zeros.
    model.SendBattle(3, 2);
    model.SendBattle(5, -1);
    expect(lines().slice(1)).toEqual([
      [5, 0, 3, 0, 0],
      [0, 0, 0, 0, 0],
    ]);
    // Positions of assistants follow the five battle places, so 3 is found at 6.
    model.SendUpAssistBattle(3, 1);
    kernel.server.reply(C2sProtocol.cs_pet_fate_outbound, { ret: true });
    expect([model.GetBattlePos(3), model.GetCanBattlePos(), model.GetBattleIdx()]).toEqual([6, 1, [1, 0]]);
  });

  it('takes a tapped general on the first free place, but one of a kind', () => {
    push([general(1), general(2), general(3, { petid: kind + 2 })], [1, 0]);
    // Tapping 1 or 2 sends no request, as 1 already stands and 2 is of his kind; 3 goes to the
    // free place. Without an answer from the server that place still counts as empty, so clearing
    // it only shows the hint.
    for (const id of [1, 2, 3]) placeGeneral(model.GetActPetInfo(id)!);
    for (const place of [0, 1]) clearPlace(place);
    expect([kernel.toasts, lines()]).toEqual([
      ['不能上阵相同武将！', '点击下方武将上阵'],
      [
        [1, 3, 0, 0, 0],
        [0, 0, 0, 0, 0],
      ],
    ]);
  });

  it('loses whom the server takes away, and so do all choices', () => {
    push([general(1), general(2), general(3)], [1, 2], [0, 3]);
    const { mCompoundModel, generalExtraInfo } = model;
    mCompoundModel.chooseList.set(2, model.GetActPetInfo(2)!);
    // Makes 3 the remembered result of a transformation first, so that his removal has something
    // to clear.
    kernel.server.push(S2cProtocol.sc_transform_update_info, { dbid: 3, info: general(3) });
    kernel.server.push(S2cProtocol.sc_pet_hero_remove, { heroIdList: [2, 3] });
    expect([model.mBattleList, model.mSZAssistBattleList, mCompoundModel.chooseList.size]).toEqual([[1, 0], [0, 0], 0]);
    expect(generalExtraInfo.afterTransformInfo).toBeUndefined();
  });
});

// The last case is both locked and in the battle line: the lock is the reason given.
test.each<[Deed, string | undefined, object?, number[]?]>([
  ['遣散', undefined],
  ['遣散', '该武将锁定中不能遣散', { lock: true }],
  ['重生', '该武将上阵中不能重生', {}, [1]],
  ['置换', '该武将锁定中不能置换', { lock: true }, [1]],
])('%s is refused to who is needed: %s', (deed, reason, state = {}, line = []) => {
  push([general(1, state)], line);
  expect(refusalOf(model.GetActPetInfo(1)!, deed)).toBe(reason);
  // Nobody has the dbid 77, so it drops out of the request. A lock or a place in the line stops
  // dismissal too, whichever deed the case names.
  model.mCompoundModel.SendResolve([1, 77]);
  expect(kernel.server.requests(C2sProtocol.cs_pet_resolve)).toEqual(reason ? [] : [{ itemdbid_list: [1] }]);
});

it('whoever fights at a pass is neither dismissed nor used up', () => {
  push([general(1), general(2), general(3)]);
  Object.assign(GG.JianMenGuanModel, { chooseList: [1] });
  // General 3 is listed with a count of 0 and therefore does not count as fighting, while 2 with
  // 40 does.
  Object.assign(GG.SiShuiGuanModel, { outPetInfos: [2, 3].map((id) => ({ id, count: id === 2 ? 40 : 0 })) });
  const deeds: Deed[] = ['遣散', '消耗', '重生'];
  expect([1, 2, 3].map((id) => deeds.map((deed) => refusalOf(model.GetActPetInfo(id)!, deed)))).toEqual([
    ['该武将剑门关上阵中不能遣散', '该武将剑门关上阵中不能消耗', undefined],
    ['该武将汜水关上阵中不能遣散', '该武将汜水关上阵中不能消耗', undefined],
    [undefined, undefined, undefined],
  ]);
});

it('of many generals, ten whom nobody needs are chosen to be dismissed', () => {
  const lesser = Array.from({ length: 14 }, (_, at) => general(at + 1, { star: at === 3 ? 4 : 3, lock: at === 4 }));
  push(lesser, [1]);
  Object.assign(GG.JianMenGuanModel, { chooseList: [2] });
  const all = [...model.mActGeneralList.values()];
  // 1 is in the battle line, 2 fights at a pass, 5 is locked and 4 has a higher star. Together
  // with 3, who was chosen before, these nine make ten.
  expect(chooseDismissed(all, new Map([[3, 0]])).map(({ mPetDbid }) => mPetDbid)).toEqual([
    6, 7, 8, 9, 10, 11, 12, 13, 14,
  ]);
  expect(chooseDismissed(all, new Map(all.map((one) => [one.mPetDbid, 0])))).toEqual([]);
});

it('a card becomes a general, who is announced if he is good enough', () => {
  // Card 2308 leads to a kind of quality 2 that is not shown. The two cards 2307 are both
  // recorded, but the panel opens once, since it is already showing for the second.
  for (const card of [2308, 2307, 2307]) {
    model.SendActive(card);
    kernel.server.reply(C2sProtocol.cs_pet_active, { ret: true });
  }
  expect([model.recordShowIds, open.mock.calls]).toEqual([[kind, kind], [['RecruitGetGeneralPanel']]]);
  // During a recruit reward the general is not recorded, so the length stays at 2.
  GG.TreasureHuntModel.isRecruitReward = true;
  model.SendActive(2307);
  kernel.server.reply(C2sProtocol.cs_pet_active, { ret: true });
  expect(model.recordShowIds).toHaveLength(2);
});

it('friends strengthen each other by their stars, the same way however often one asks', () => {
  const extra = model.GetModel();
  push([general(1), general(2, { petid: kind + 1, star: 12 })]);
  expect([extra.GetYokeIdByGeneralId(kind), extra.GetYokeAllMaxStarByYokeId(3)]).toEqual([3, 0]);
  // Stars 5 and 12 mean that two have reached 5, which gives 10. The third general is absent, so
  // the star of all is 0.
  expect(extra.GetYokeTotalAdditionAttr(3)).toEqual(attack(10, { field: 1 }));
  push([general(1), general(2, { petid: kind + 1, star: 12 }), general(3, { petid: kind + 2, star: 4 })]);
  // With a third at star 4, all have reached 4, which adds 5. The second turn would give more if
  // adding up altered the rows of the tables.
  for (let turn = 0; turn < 2; turn++) expect(extra.GetAllTeamYokeAdditionAttr()).toEqual(attack(15));
  expect(extra.GetAllTeamYokeAdditionAttr(true)).toEqual(attack(10));
});

it('a skill of two that changed takes the first slot that is open and empty', () => {
  const skills = model.mGeneralCombSkillModel;
  // Slot 3 comes first in the list and is empty, but opens at level 50 while the player has 10.
  // Slot 1 holds 21, which leaves slot 2.
  const slots = [3, 1, 2].map((pos) => ({ pos, id: pos === 1 ? 21 : 0 }));
  const told = vi.fn();
  GG.MessageCenter.addListener(MessageDef.GENERAL_COMBSKILL_LIST_UPDATE, told, skills);
  kernel.server.push(S2cProtocol.sc_pet_init_combine_skill, { combineList: [], outbound: slots });
  kernel.advance(100);
  expect(told).toHaveBeenCalledTimes(1);
  kernel.server.push(S2cProtocol.sc_pet_combine_skill_upate, { combineList: [{ id: 22 }, { id: 21 }] });
  kernel.server.push(S2cProtocol.sc_pet_combine_skill_upate, { combineList: [] });
  expect(kernel.server.requests(C2sProtocol.cs_pet_combine_skill_outbound)).toEqual([{ id: 22, pos: 2 }]);
  expect(skills.GetTuBiaoDatas(21).map(({ lv }) => lv)).toEqual([5, 7]);
});
