/*
 * Drives GuardModel through a simulated server and checks both its state and the messages it sends
 * out. Each test replies to a request or pushes data, then calls hear to collect what listeners
 * were told since the last call. The order in those lists matters, and a message dispatched
 * several times before hear shows up once, at its first place. The last test goes further and
 * watches the red dots that depend on the bag and the model.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { GuardModel } from './GuardModel';

const { GUARD_UPLEVEL, GUARD_UPONELEVEL, GUARD_SKILLUP, GUARD_EQUIPCHANGE, GUARD_ACTIVE, GUARD_SKINUPSTAR } =
  MessageDef;
const { GUARD_CHANGE, GUARD_INFO, UPDATE_DANNUM, UPLVDAN_USE, FIGHT_PLAYER_AVATAR_CHANGE: LOOK_CHANGE } = MessageDef;
const told = [GUARD_UPLEVEL, GUARD_UPONELEVEL, GUARD_SKILLUP, GUARD_EQUIPCHANGE, GUARD_ACTIVE, GUARD_SKINUPSTAR];
const [material, elixir] = [2144, 2145];

let game: TestActor;
let model: GuardModel;
let heard: MessageDef[];
/**
 * Time has to pass before queued messages reach the listeners. Taking all entries out also empties
 * the list for the next call.
 */
const hear = () => {
  game.advance(100);
  return heard.splice(0);
};

beforeEach(() => {
  game = startActor(sampleTables);
  // Also stored in GG, because the guards' system and other code look the model up there.
  model = GG.GuardModel = new GuardModel();
  model.InitConfig();
  heard = [];
  for (const event of [...told, GUARD_CHANGE, GUARD_INFO, UPDATE_DANNUM, UPLVDAN_USE, LOOK_CHANGE]) {
    game.bus.addListener(event, () => heard.push(event), {});
  }
});

test('replies tell how far the guard has come, and the last stage ends every wait', () => {
  const step = (steps: number, stepnum: number) => {
    model.SendGuardUpLv();
    game.server.reply(C2sProtocol.cs_guardianship_upStep, { steps, stepnum, skillList: [1, steps] });
    return [...hear(), model.GetGuardLv(), model.levels.progress];
  };
  expect(step(1, 3)).toEqual([GUARD_UPONELEVEL, GUARD_UPLEVEL, 1, 3]);
  expect(step(1, 4)).toEqual([GUARD_UPLEVEL, 1, 4]);
  // Reaching the last stage dispatches GUARD_UPONELEVEL twice, before and after GUARD_UPLEVEL; the
  // repeat is merged into the first.
  expect(step(10, 0)).toEqual([GUARD_UPONELEVEL, GUARD_UPLEVEL, 10, 0]);
  // Nothing rises here, so GUARD_UPONELEVEL comes solely from the check for the last stage and
  // therefore stands second.
  expect(step(10, 0)).toEqual([GUARD_UPLEVEL, GUARD_UPONELEVEL, 10, 0]);
});

test('what the server refuses changes nothing', () => {
  game.server.push(S2cProtocol.sc_guardianship_init, {
    steps: 3,
    stepnum: 2,
    skillList: [4],
    equipList: [5],
    drugNum: 6,
  });
  // Discards the message caused by the setup, so that the final list can be expected empty.
  hear();
  model.SendGuardUpLv(2);
  model.SendGuardUpSkill(0);
  model.SendWearGuardEquip(7);
  model.SendUseAttrDan(1);
  game.server.reply(C2sProtocol.cs_guardianship_upStep, {});
  game.server.reply(C2sProtocol.cs_guardianship_upSkillLevel, {});
  game.server.reply(C2sProtocol.cs_guardianship_changeEquip, {});
  game.server.reply(C2sProtocol.cs_guardianship_UseDrug, {});
  // All five values still match the init push, and no listener was told anything.
  expect([hear(), model.levels]).toMatchObject([[], { stage: 3, progress: 2, skills: [4], pieces: [5], elixirs: 6 }]);
});

test('skills, equipment and elixirs are told by replies, skins and pills by pushes', () => {
  const { server } = game;
  model.SendGuardUpSkill(1);
  // Slot 1 of the model is skill 2 for the server.
  expect(server.requests(C2sProtocol.cs_guardianship_upSkillLevel)).toEqual([{ skillIndex: 2 }]);
  server.reply(C2sProtocol.cs_guardianship_upSkillLevel, { skillList: [1, 2] });
  model.SendWearGuardEquip(7);
  server.reply(C2sProtocol.cs_guardianship_changeEquip, { equipList: [163_100] });
  model.SendUseAttrDan(3);
  server.reply(C2sProtocol.cs_guardianship_UseDrug, { drugNum: 3 });
  expect(hear()).toEqual([GUARD_SKILLUP, GUARD_EQUIPCHANGE, UPDATE_DANNUM]);
  expect(model.levels).toMatchObject({ skills: [1, 2], pieces: [163_100], elixirs: 3 });

  // The first push makes the guard owned, the second raises its star. Both dispatch
  // GUARD_SKINUPSTAR, which is heard once.
  for (const star of [0, 1]) server.push(S2cProtocol.sc_guardianship_skin_update, { skin: { skinId: 2, star } });
  expect([hear(), model.GetGuardSkinStarLv(2)]).toEqual([[GUARD_ACTIVE, GUARD_SKINUPSTAR], 1]);
  // Only the first of the three changes anything: the second repeats the worn guard, and 0 is
  // ignored.
  for (const adornId of [2, 2, 0]) server.push(S2cProtocol.sc_guardianship_skin_adorn, { adornId });
  expect([hear(), model.curGuardId]).toEqual([[LOOK_CHANGE, GUARD_CHANGE], 2]);
  // GUARD_UPONELEVEL is expected although the stage is 0, since a pill push is not compared with
  // the stage before.
  server.push(S2cProtocol.sc_guardianship_useZhishengDan, { level: 0, levelupnum: 4 });
  expect(hear()).toEqual([GUARD_UPLEVEL, GUARD_UPONELEVEL, UPLVDAN_USE]);
});

test('guards that come again with a new connection count once and keep their stars', () => {
  const tell = (star: number, isOpen: number) =>
    game.server.push(S2cProtocol.sc_guardianship_init, { isOpen, adornId: 1, skinData: [{ skinId: 1, star }] });
  // While isOpen is 0, the init is announced without a change of looks.
  tell(2, 0);
  expect(hear()).toEqual([GUARD_INFO]);
  const power = model.GetGuardSkinPower();
  tell(4, 1);
  // The second init names 4 stars for the same guard, yet the power stays as it was with 2, and
  // the guard is counted once.
  expect([hear(), model.GetGuardSkinPower(), model.GetSkinActCount()]).toEqual([[LOOK_CHANGE, GUARD_INFO], power, 1]);
});

// The last entry is a function because model does not exist until beforeEach has run. Stage 10 is
// the last one, and 50 elixirs reach the limit, so either leaves nothing to do.
test.each<[string, TagType, item: number, end: () => void]>([
  ['a step', TagType.GuardUpStep, material, () => Object.assign(model.levels, { stage: 10 })],
  ['an elixir', TagType.GuardAttrDan, elixir, () => Object.assign(model.levels, { elixirs: 50 })],
])('a dot lights up when the bag gets what %s needs', (_, tag, id, end) => {
  game.server.push(S2cProtocol.sc_guardianship_init, { steps: 1 });
  const dot = showRedDot(tag);
  const hasDot = () => {
    // Gives the dot time to be worked out again before it is read.
    game.advance(500);
    return dot.visible;
  };
  expect(hasDot()).toBe(false);
  game.server.push(S2cProtocol.sc_bag_deal_add_item, { data: { handle: 1, id, count: 5 } });
  expect(hasDot()).toBe(true);
  end();
  // The values were written straight into levels without any message, so the change has to be
  // announced by hand.
  noteChange(model);
  expect(hasDot()).toBe(false);
});
