/*
 * Drives the god soldier model against a fake server and checks which messages reach listeners and
 * what state is left behind. The setup builds a fresh game and model for each test and collects
 * ten kinds of message in one list, which after() empties as it reads. Two tests compare those
 * messages, in order, with what the server replied or pushed. The last one checks the dots that
 * follow from the bag together with the growth state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { growths } from '../../../sample/growths';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { RoleGodSoldierModel } from './RoleGodSoldierModel';

const { ROLEGS_UPDATE_CHANGE: STEPPED, ROLEGS_UPONESTAGE: ROSE, UPLVDAN_USE: PILL } = MessageDef;
const { GODSOLDIER_SPIRIT_UPSKILL: SKILL, ROLEGS_WEAREQUIP: PIECE, UPDATE_DANNUM: ELIXIRS } = MessageDef;
const { ROLEGS_SKINACTIVE: ACTIVE, ROLEGS_SKINUPSTAR: STAR, ROLEGS_WEAR: WEAR } = MessageDef;
const { FIGHT_PLAYER_AVATAR_CHANGE: LOOK } = MessageDef;
const all = [STEPPED, ROSE, PILL, SKILL, PIECE, ELIXIRS, ACTIVE, STAR, WEAR, LOOK];

let game: TestActor;
let model: RoleGodSoldierModel;
let heard: MessageDef[];

/** What is told after something was done. */
function after(act: () => void): MessageDef[] {
  // The list is not cleared first, so a message told between two calls of after() would show up in
  // the second result.
  act();
  game.advance(100);
  return heard.splice(0);
}

beforeEach(() => {
  game = startActor({
    ...sampleTables,
    CharacterConfig: { 164100: { attrs: [], ridernumber: [{ type: 2, value: 7 }], riderandom: 0 } },
  });
  // The growth system record looks the model up in GG on each call, so the new instance has to
  // stand there too and not just in the test's variable.
  model = GG.RoleGodSoldierModel = new RoleGodSoldierModel();
  heard = [];
  for (const event of all) game.bus.addListener(event, () => heard.push(event), {});
});

/**
 * In these messages steps is the stage and stepnum the progress within it. The defaults give stage
 * 1 with 2 steps, a first skill at level 1 and 3 used elixirs.
 */
const begin = (steps = 1, skill = 1, drugNum = 3) =>
  game.server.push(S2cProtocol.sc_roleGodSo_init, { steps, stepnum: 2, skillList: [skill, 0, 0, 0], drugNum });

test('replies tell how far it has come, and an empty one changes nothing', () => {
  const { server } = game;
  begin();
  model._SendUpStage();
  // Progress goes from 2 to 3 while the stage stays at 1, so a step is told but no rise.
  expect(after(() => server.reply(C2sProtocol.cs_roleGodSo_upStep, { steps: 1, stepnum: 3 }))).toEqual([STEPPED]);
  model._SendUpStage(2);
  expect(after(() => server.reply(C2sProtocol.cs_roleGodSo_upStep, {}))).toEqual([]);
  expect(model.m_RoleGSInfo!.levels).toMatchObject({ stage: 1, progress: 3, skills: [1, 0, 0, 0], elixirs: 3 });
  model._SendUpStage();
  const next = { steps: 2, stepnum: 0, skillList: [1, 1, 0, 0] };
  // The stage goes from 1 to 2, which adds the rise after the step. The second skill goes from 0
  // to 1 in the same reply without a skill message.
  expect(after(() => server.reply(C2sProtocol.cs_roleGodSo_upStep, next))).toEqual([STEPPED, ROSE]);
  expect(model.m_RoleGSInfo!.levels).toMatchObject({ stage: 2, progress: 0, skills: [1, 1, 0, 0] });

  const fail = vi.spyOn(GG.UserTips, 'InfoTip').mockReturnValue(undefined);
  model._SendUpSkill(1);
  expect(after(() => server.reply(C2sProtocol.cs_roleGodSo_upSkillLevel, {}))).toEqual([]);
  // An empty reply to a skill request counts as a failure: no message, just one tip.
  expect(fail.mock.calls).toEqual([['升级失败']]);
  model._SendWearEquip(5);
  const pieces = { equipList: [164_100, 0, 0, 0] };
  expect(after(() => server.reply(C2sProtocol.cs_roleGodSo_changeEquip, pieces))).toEqual([PIECE]);
  // What comes by chance comes once at least.
  expect(model.m_RoleGSInfo!.levels.pieceAttributes()).toEqual([{ type: 2, value: 7 }]);
});

test('pills and skins count once there is something to raise, and the same weapon is no news', () => {
  const { server } = game;
  const pill = () => server.push(S2cProtocol.sc_roleGodSo_useZhishengDan, { level: 2, levelupnum: 2 });
  const skin = (star: number) => server.push(S2cProtocol.sc_roleGodSo_skin_update, { skin: { skinId: 3, star } });
  const weapon = () => server.push(S2cProtocol.sc_roleGodSo_skin_adorn, { skinId: 3 });
  // The array is evaluated from left to right, so this is also the order of the pushes. A worn
  // weapon is taken even before the first state has come; the pill and the skin tell nothing yet.
  expect([after(pill), after(() => skin(0)), after(weapon), after(weapon)]).toEqual([[], [], [WEAR, LOOK], []]);
  begin();
  // Skin 3 is new at star 0 and so tells both its activation and its star. At star 1 it is already
  // there, and just the star is told.
  expect([after(pill), after(() => skin(0)), after(() => skin(1))]).toEqual([
    [STEPPED, ROSE, PILL],
    [ACTIVE, STAR],
    [STAR],
  ]);
  expect([model.GetRoleGSStage(), model.m_RoleGSInfo!.GetSkinStarLv(3)]).toEqual([2, 1]);
});

// Each row pairs a dot with the item that lights it and a state that puts it out. That state
// raises one number far up, such as stage 99, while the 99 items are still in the bag.
test.each<[string, TagType, item: number, end: () => void]>([
  ['a step', TagType.RoleGSUpStep, growths.weapon.step, () => begin(99)],
  ['a skill', TagType.RoleGSSkill, growths.weapon.skill, () => begin(1, 99)],
  ['an elixir', TagType.RoleGSAttrDan, growths.weapon.elixir, () => begin(1, 1, 99_999)],
])('a dot lights up when the bag gets what %s needs', (_, tag, id, end) => {
  begin();
  const dot = showRedDot(tag);
  const hasDot = () => {
    game.advance(500);
    return dot.visible;
  };
  expect(hasDot()).toBe(false);
  game.server.push(S2cProtocol.sc_bag_deal_add_item, { data: { handle: 1, id, count: 99 } });
  expect(hasDot()).toBe(true);
  end();
  expect(hasDot()).toBe(false);
});
