/*
 * Runs the fashion and title models against a test server: messages are pushed in, and the tests
 * look at the stored state, the toasts, the events and the requests sent. Both models are made
 * anew before each test, with a small configuration whose numbers show which row an answer came
 * from.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { startActor, type TestActor } from '../testing';
import { roleSkinModel } from './roleSkinModel';
import { UserTitle } from './UserTitle';

const { ROLE_SKIN_ACTIVR, ROLE_SKIN_UPSTAR, FIGHT_PLAYER_AVATAR_CHANGE, ROLE_TITLE_UPDATE } = MessageDef;

let game: TestActor;
let heard: MessageDef[];
/**
 * Lets the clock run so that waiting events are delivered, then empties the list. Each call
 * therefore returns what was heard since the last one. An event dispatched several times in
 * between is heard once.
 */
const hear = () => {
  game.advance(100);
  return heard.splice(0);
};

beforeEach(() => {
  // The attribute's value repeats the avatar id, so a result betrays the row it was taken from.
  const fashion = (sex: number, pid: number) => ({ sex, pid, attrpower: [{ type: 2, value: pid }] });
  // Fashion 1 exists for both sexes and fashion 2 for sex 1 alone, though under key 0. Star 1 is
  // the highest of fashion 1.
  game = startActor({
    FashionSkinConfig: { 1: { 0: fashion(0, 11), 1: fashion(1, 12) }, 2: { 0: fashion(1, 22) } },
    FashionSkinprogressConfig: { 1: { 0: {}, 1: { attrs: [{ type: 2, value: 5 }] } } },
    playerBiographyConfig: { 0: { actionid: 1, stanceactionid: 2 }, 1: { actionid: 3, stanceactionid: 4 } },
    TitleConf: {
      1001: { skinid: 1001, persanttype: 39, attrpowerpersant: [{ type: 2, value: 500 }] },
      1002: { skinid: 1002, persanttype: 39, attrpowerpersant: [{ type: 2, value: 300 }] },
      999: { skinid: 999 },
    },
  });
  // The models register their messages in their constructors, so they have to exist before the
  // first push.
  GG.roleSkinModel = new roleSkinModel();
  GG.UserTitle = new UserTitle();
  heard = [];
  for (const event of [ROLE_SKIN_ACTIVR, ROLE_SKIN_UPSTAR, FIGHT_PLAYER_AVATAR_CHANGE, ROLE_TITLE_UPDATE]) {
    game.bus.addListener(event, () => heard.push(event), {});
  }
});

test('fashions follow the server', () => {
  const { server } = game;
  const model = GG.roleSkinModel;
  const update = (star: number) => server.push(S2cProtocol.sc_effect_skin_update, { skin: { skinId: 1, star } });
  server.push(S2cProtocol.sc_effect_skin_init, { skinData: [{ skinId: 2, star: 3 }], wearid: 2 });
  // The second message replaces the first: the star falls from 3 to 1, and the absent `wearid`
  // takes the fashion off.
  server.push(S2cProtocol.sc_effect_skin_init, { skinData: [{ skinId: 2, star: 1 }] });
  expect([model.GetSkinStarLv(2), model.currentSkinId]).toEqual([1, 0]);
  update(0);
  expect(hear()).toEqual([ROLE_SKIN_ACTIVR, ROLE_SKIN_UPSTAR]);
  update(1);
  expect(hear()).toEqual([ROLE_SKIN_UPSTAR]);
  // 16 is the 11 of the row for sex 0 plus the 5 of star 1.
  expect([model.CheckSkinStarIsMax(1), model.getSkinAttr(1)]).toEqual([true, [{ type: 2, value: 16 }]]);

  const wear = (wearid: number) => server.push(S2cProtocol.sc_effect_skin_wear, { wearid });
  wear(1);
  wear(1);
  wear(0);
  // Three answers give two toasts, as wearing the same fashion again is not announced.
  expect(game.toasts).toEqual(['成功穿戴时装', '成功卸下时装']);
  expect([hear(), model.currentSkinId]).toEqual([[FIGHT_PLAYER_AVATAR_CHANGE], 0]);
});

// In order: a fashion for each sex, a fashion that this sex lacks, no fashion, and no ride, where
// the fashion is ignored and the standing avatar is used.
test.each([
  [[0, 1, 9], 11],
  [[1, 1, 9], 12],
  [[0, 2, 9], undefined],
  [[0, 0, 9], 1],
  [[0, 1, 0], 2],
])('the avatar of sex, fashion and ride %j', ([sex, fashion, ride], avatar) => {
  expect(GG.roleSkinModel.getRoleSkinName(sex, fashion, ride)).toBe(avatar);
});

test('titles follow the server, and add up for the system that they strengthen', () => {
  const own = (wearid: number, ...ids: number[]) =>
    game.server.push(S2cProtocol.sc_effect_title_update, { wearid, ownlist: ids.map((titleid) => ({ titleid })) });
  // Id 5 has no row, and holding it must do no harm. The next message drops it and keeps the worn
  // title, so the avatar event is not repeated.
  own(1001, 1001, 1002, 5);
  expect(hear()).toEqual([ROLE_TITLE_UPDATE, FIGHT_PLAYER_AVATAR_CHANGE]);
  own(1001, 1001, 1002);
  expect(hear()).toEqual([ROLE_TITLE_UPDATE]);
  const { UserTitle: model } = GG;
  // 500 and 300 add up under attribute 2. No title strengthens system 47, which gives undefined
  // and not an empty record.
  expect([model.HasValue(39), model.HasValue(47)]).toEqual([{ 2: { type: 2, value: 800 } }, undefined]);
  expect(model.GetSkinConfig().map(({ skinid }) => skinid)).toEqual([1001, 1002]);

  const sent = vi.spyOn(game.server, 'Rpc');
  model.SendActiveDress(1003);
  model.SendActiveDress(1001);
  expect(sent.mock.calls.map(([id, body]) => [id, body])).toEqual([
    [C2sProtocol.cs_effect_title_activate, { id: 1003 }],
    [C2sProtocol.cs_effect_title_change, { id: 1001 }],
  ]);
  // Sending changes nothing by itself: without an answer from the server, 1003 is not owned and
  // 1001 is still worn.
  expect([model.HasDress(1003), model.getWearId()]).toEqual([false, 1001]);
});
